using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets all animators of a pooled object begin anew when it is used again.</summary>
public sealed class ResetAnimatorsOnLoadFromCache : EnhancedBehaviour
{
    private readonly List<Animator> animators = [];

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        animators.Clear();
        SceneObject.getComponentsInChildren(animators, includeInactive: false);
        foreach (var animator in animators) animator.rebind();
    }
}
