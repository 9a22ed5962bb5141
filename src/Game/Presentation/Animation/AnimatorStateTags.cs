namespace Redoubt;

/// <summary>The tags of animation states that the rules wait for.</summary>
public static class AnimatorStateTags
{
    public const string Dying = "Dying";
}
