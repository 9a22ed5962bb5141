using Redoubt.Engine;

namespace Redoubt;

/// <summary>Returns the animated object, or the instance that it belongs to, to the pool when the animator's state ends.</summary>
public sealed class ReleaseOnStateExit : AnimatorStateHook
{
    public override void onExit(Animator animator, AnimatorState state)
    {
        var released = animator.SceneObject;
        if (released.getComponent<ChildToTemplateParentLink>() is { } link)
        {
            if (link.TemplateParent is not { } parent)
            {
                Log.error($"The template-parent link of [{released.Name}] has no template parent", animator);
                return;
            }

            released = parent;
        }

        ResourceManager.IfPresent?.release(released);
    }
}
