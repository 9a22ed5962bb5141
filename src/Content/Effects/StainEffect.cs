using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Leaves a stain where the target is.</summary>
internal sealed class StainEffect : Effect
{
    public Template? Stain { get; set; }

    public override void apply(SceneObject target)
    {
        ResourceManager.Instance.loadInstance(Stain!, target.Transform.Position);
        onEffectComplete();
    }
}
