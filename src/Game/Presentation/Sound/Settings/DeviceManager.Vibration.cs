namespace Redoubt;

public sealed partial class DeviceManager
{
    public static bool IsVibrationSupported => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    /// <summary>No device that the game runs on can.</summary>
    public void vibrate()
    {
    }
}
