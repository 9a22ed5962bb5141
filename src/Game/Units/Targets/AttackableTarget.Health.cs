namespace Redoubt;

public abstract partial class AttackableTarget
{
    private const float LeastHealth = 0.01f;

    /// <summary>The health that the unit is made with, before it is scaled by the difficulty.</summary>
    public float baseHealth = 1;

    /// <summary>The interface shows this target's health all the time.</summary>
    public bool linkToHUDHealth;

    public HealthLevelLinkedAudio? healthLevelLinkedAudio;

    private readonly Callback<float, float> onHealthFractionChangedCallback = new();
    private float? health;
    private float? fullHealthValue;

    public virtual float Health
    {
        get => health ?? baseHealth;
        protected set
        {
            if (value < Health && IsShielded) return;
            if (value < LeastHealth) value = 0;
            if (value > FullHealthValue) value = FullHealthValue;
            var oldFraction = HealthFraction;
            health = value;
            var newFraction = HealthFraction;
            onHealthFractionChangedCallback.invoke(oldFraction, newFraction);
            healthBarTemplateInstance?.Instance?.HealthFraction = newFraction;
            healthLevelLinkedAudio?.onHealthChange(SceneObject, newFraction);
            if (linkToHUDHealth) GlobalManagerRegistry.getManager<InGameUIManager>()?.HUDHealth?.setHealthFraction(newFraction);
        }
    }

    /// <summary>The authored health until the first activation, which scales it.</summary>
    public float FullHealthValue => fullHealthValue ?? baseHealth;

    public float HealthFraction => FullHealthValue == 0 ? 0 : Health / FullHealthValue;

    /// <summary>Handlers get the old and the new fraction.</summary>
    public void registerOnHealthFractionChangedCallback(Action<float, float> handler) => onHealthFractionChangedCallback.add(handler);

    public void deregisterOnHealthFractionChangedCallback(Action<float, float> handler) =>
        onHealthFractionChangedCallback.remove(handler);

    /// <summary>Also heals the target completely.</summary>
    public void setMaxHealth(float newMaxHealthValue)
    {
        if (newMaxHealthValue == 0) logError("Health value cannot be zero on start");
        fullHealthValue = getHealthCoefficient() * newMaxHealthValue;
        Health = FullHealthValue;
        Unit?.UnitInfo?.FullHealthValue = (int)FullHealthValue;
    }

    /// <summary>The dead stay dead.</summary>
    public void regenerateHealth(float regenerationAmount)
    {
        if (Health <= 0) return;
        if (regenerationAmount > 0) Health += regenerationAmount;
        else logError($"Health amount must be positive.  Is [{regenerationAmount}]");
    }

    /// <summary>Turns the authored health into the full one.</summary>
    protected abstract float getHealthCoefficient();

    /// <summary>Damage that came before is kept, in proportion.</summary>
    private void scaleHealth()
    {
        var fraction = HealthFraction;
        setMaxHealth(baseHealth);
        if (fraction < 1) Health *= fraction;
    }
}
