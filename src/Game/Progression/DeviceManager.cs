using Redoubt.Engine;

namespace Redoubt;

/// <summary>How much the game asks of the device.</summary>
public sealed partial class DeviceManager : SingletonManager
{
    private const int GameFrameRate = 60;

    public int TargetFrameRate
    {
        set => Device.TargetFrameRate = value;
    }

    /// <summary>For active play.</summary>
    public void startGameMode()
    {
        Device.StaysAwake = true;
        TargetFrameRate = GameFrameRate;
    }
}
