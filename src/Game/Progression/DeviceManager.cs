using Redoubt.Engine;

namespace Redoubt;

/// <summary>How much the game asks of the device.</summary>
public sealed partial class DeviceManager : SingletonManager
{
    private const int GameFrameRate = 60;
    private const int LowPowerFrameRate = 30;

    public int TargetFrameRate
    {
        set => Device.TargetFrameRate = value;
    }

    /// <summary>The player comes to rest: a good moment to save.</summary>
    public Callback OnLowerPowerModeStartCallbacks { get; } = new();

    /// <summary>For active play.</summary>
    public void startGameMode()
    {
        Device.StaysAwake = true;
        TargetFrameRate = GameFrameRate;
    }

    /// <summary>For reading a menu: the screen may go dark.</summary>
    public void startLowPowerMode()
    {
        Device.StaysAwake = false;
        TargetFrameRate = LowPowerFrameRate;
        OnLowerPowerModeStartCallbacks.invoke();
    }
}
