namespace Redoubt.Content;

internal static class Damage
{
    /// <summary>The same damage to every kind of armour.</summary>
    public static float[] toAll(float damage) => [damage, damage, damage, damage, damage];
}
