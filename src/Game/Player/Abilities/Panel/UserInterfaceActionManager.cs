namespace Redoubt;

/// <summary>Carries out an ability for which the player has picked a place or a unit.</summary>
public abstract class UserInterfaceActionManager : SingletonManager
{
    /// <summary>The ability has really begun; handlers get its length in seconds.</summary>
    public Callback<float> OnActionExecutedCallback { get; } = new();
}
