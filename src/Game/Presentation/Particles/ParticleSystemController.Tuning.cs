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
            var longest = 0f;
            foreach (var system in particleSystems) longest = MathF.Max(longest, system.StartDelay.Constant + system.Duration);
            return longest;
        }
        set
        {
            foreach (var system in particleSystems) system.Duration = value * system.SimulationSpeed;
        }
    }

    public float ParticleSystemStartLife
    {
        set
        {
            foreach (var system in particleSystems) system.StartLifetime = value * system.SimulationSpeed;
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
            foreach (var system in particleSystems) system.Rate = system.Rate with { Constant = value };
        }
    }

    public float ConstantEmissionRateOverTimeMultiplier
    {
        set
        {
            foreach (var system in particleSystems) system.RateMultiplier = value;
        }
    }

    public float AverageEmissionRateOverTime
    {
        get
        {
            var sum = 0f;
            foreach (var system in particleSystems) sum += system.Rate.Constant;
            return particleSystems.Count == 0 ? 0 : sum / particleSystems.Count;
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

    public Vector3 PrimarySystemBoxShape => ShapeScale * Transform.Scale;

    /// <summary>World units: the longest side of a box, else the radius.</summary>
    public float PrimarySystemShapeLength
    {
        get
        {
            if (First is not { } system) return 0;
            var scale = system.Transform.Scale;
            if (system.Shape.Kind != ParticleShapeKind.Box) return system.Shape.Radius * scale.X;
            var box = system.Shape.Scale * scale;
            return MathF.Max(box.X, MathF.Max(box.Y, box.Z));
        }
        set
        {
            if (First is { } system) system.Shape.Radius = value / system.Transform.Scale.X;
        }
    }

    public int RenderLayerId
    {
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
        foreach (var (system, _, _, _, order, layerId) in particleSystemDefaults)
            if (system.Renderer is { } renderer) (renderer.SortingOrder, renderer.SortingLayerId) = (order, layerId);
    }
}
