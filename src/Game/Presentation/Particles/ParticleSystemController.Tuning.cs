/*
 * Spreads one setting over the effect's systems, or over their renderers for the drawing order. No
 * copy is kept here: a setter writes straight into the lists that onCreated completes, and a
 * getter reads back from them. With an empty list a setter changes nothing, and a getter gives 0,
 * false or a scale of one. Only the drawing order can be undone from here, out of the defaults
 * recorded at creation.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

// Writing reaches all systems, reading asks the first one unless it says otherwise.
public partial class ParticleSystemController
{
    /// <summary>Of the longest one, with its delay.</summary>
    public float Duration
    {
        get
        {
            // Delay and duration are added per system before comparing: 0.5 + 2 beats 0 + 2.2,
            // giving 2.5. ParticleSystemRecycler waits this long before it releases the object.
            var longest = 0f;
            foreach (var system in particleSystems) longest = MathF.Max(longest, system.StartDelay.Constant + system.Duration);
            return longest;
        }
        set
        {
            // Delays stay and aren't subtracted, so after setting 2, a system with a delay of 0.5
            // makes the getter return 2.5.
            foreach (var system in particleSystems) system.Duration = value;
        }
    }

    public float ParticleSystemStartLife
    {
        set
        {
            foreach (var system in particleSystems) system.StartLifetime = value;
        }
    }

    public float StartSpeed
    {
        get => First?.StartSpeed.Constant ?? 0;
        set
        {
            foreach (var system in particleSystems) system.StartSpeed = value;
        }
    }

    public float MaxStartSpeed
    {
        get
        {
            // Starting from 0 means that no systems, or only negative speeds, give 0.
            var highest = 0f;
            foreach (var system in particleSystems) highest = MathF.Max(highest, system.StartSpeed.Constant);
            return highest;
        }
    }

    public float StartSize
    {
        get => First?.StartSize.Constant ?? 0;
        set
        {
            foreach (var system in particleSystems) system.StartSize = value;
        }
    }

    public float ConstantEmissionRateOverTime
    {
        get => First?.Rate.Constant ?? 0;
        set
        {
            // Only the constant is replaced; the other parts of the rate stay.
            foreach (var system in particleSystems) system.Rate = system.Rate with { Constant = value };
        }
    }

    public float ConstantEmissionRateOverTimeMultiplier
    {
        set
        {
            // Scales the rate instead of replacing it: emitDue multiplies both, so 10 with a
            // multiplier of 1.5 emits 15 a second.
            foreach (var system in particleSystems) system.RateMultiplier = value;
        }
    }

    public Vector3 ShapeScale
    {
        get => First?.Shape.Scale ?? Vector3.One;
        set
        {
            foreach (var system in particleSystems) system.Shape.Scale = value;
        }
    }

    public bool IsParticleCollisionEnabled
    {
        get => First?.Collision.IsEnabled ?? false;
        set
        {
            foreach (var system in particleSystems) system.Collision.IsEnabled = value;
        }
    }

    public int RenderLayerId
    {
        // Systems without a renderer aren't in this list, so its first entry may belong to a later
        // system than First.
        get => particleSystemRenderers.Count == 0 ? 0 : particleSystemRenderers[0].SortingLayerId;
        set
        {
            foreach (var renderer in particleSystemRenderers) renderer.SortingLayerId = value;
        }
    }

    public int RenderOrderInLayer
    {
        get => particleSystemRenderers.Count == 0 ? 0 : particleSystemRenderers[0].SortingOrder;
        set
        {
            foreach (var renderer in particleSystemRenderers) renderer.SortingOrder = value;
        }
    }

    private ParticleSystem? First => particleSystems.Count == 0 ? null : particleSystems[0];

    public void restoreDefaultRenderingOrder()
    {
        // Systems that had no renderer at creation were recorded with zeros.
        foreach (var (system, _, _, _, order, layerId) in particleSystemDefaults)
            if (system.Renderer is { } renderer) (renderer.SortingOrder, renderer.SortingLayerId) = (order, layerId);
    }
}
