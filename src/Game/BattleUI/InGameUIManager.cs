namespace Redoubt;

/// <summary>The battle's interface.</summary>
public sealed partial class InGameUIManager : SingletonManager
{
    public HUDHealth? HUDHealth { get; set; }
}
