/*
 * Holds the effect templates for teleporting units, split by arrival or departure and by fast or
 * not; each starts as a new description, never null.
 */
namespace Redoubt;

/// <summary>What the level shows where units teleport.</summary>
public sealed class SceneVfxManager : SingletonManager
{
    public TemplateDesc<EffectBundle> TeleportArriveEffectBundle { get; set; } = new();

    public TemplateDesc<EffectBundle> TeleportDepartEffectBundle { get; set; } = new();

    public TemplateDesc<EffectBundle> TeleportArriveFastEffectBundle { get; set; } = new();

    public TemplateDesc<EffectBundle> TeleportDepartFastEffectBundle { get; set; } = new();
}
