/*
 * Gives the particle renderer on the same object a randomly chosen set of sprites whenever it is
 * enabled, so a reused explosion can look different.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Chooses one of several fireballs for each explosion.</summary>
internal sealed class FireballVariation : Component
{
    /// <summary>
    /// Needs at least one entry before the object is enabled, as onEnabled picks from it unchecked.
    /// </summary>
    public Sprite[][] Choices { get; set; } = [];

    protected override void onEnabled()
    {
        var renderer = getComponent<ParticleRenderer>()!;
        var chosen = Choices[GameRandom.Looks.Next(Choices.Length)];
        if (renderer.Sprites != chosen) renderer.Sprites = chosen;
    }
}
