using System.Numerics;

namespace Redoubt.Engine;

public enum ParticleForceShape
{
    Sphere,

    /// <summary>Around the object's up axis, half of the length to each side.</summary>
    Cylinder,

    /// <summary>A cube with the end range as half its width.</summary>
    Box,
}

/// <summary>Pushes the particles of systems that heed it, inside a shape around its object.</summary>
public sealed class ParticleForceField : Component
{
    private static readonly List<ParticleForceField> active = [];

    public ParticleForceShape Shape { get; set; }

    /// <summary>Up to here the force is full, from here to the end range it falls to nothing.</summary>
    public float StartRange { get; set; }

    public float EndRange { get; set; } = 1;

    /// <summary>Of a cylinder.</summary>
    public float Length { get; set; } = 1;

    /// <summary>Units per second² along the object's own axes.</summary>
    public Vector3 Push { get; set; }

    /// <summary>Units per second² toward the middle, or the axis of a cylinder; below 0 away from it.</summary>
    public float Attraction { get; set; }

    /// <summary>Units per second² round the up axis.</summary>
    public float Swirl { get; set; }

    /// <summary>How much of its speed a particle loses in a second.</summary>
    public float Drag { get; set; }

    internal static List<ParticleForceField> Active => active;

    internal static void reset() => active.Clear();

    protected internal override void onEnabled() => active.Add(this);

    protected internal override void onDisabled() => active.Remove(this);

    /// <summary>Prepared for one update of many particles, in world space.</summary>
    internal readonly struct Moment(ParticleForceField field)
    {
        private readonly Vector3 centre = field.Transform.Position;
        private readonly Vector3 up = field.Transform.Up;
        private readonly Quaternion toLocal = Quaternion.Inverse(field.Transform.Rotation);
        private readonly Vector3 push = field.Transform.toWorldDirection(field.Push);
        private readonly float scale = Math.Max(field.Transform.Scale.X, 1e-6f);

        public Vector3 forceAt(Vector3 position, Vector3 velocity)
        {
            var offset = (position - centre) / scale;
            var along = Vector3.Dot(offset, up);
            var radial = offset - up * along;
            float distance;
            switch (field.Shape)
            {
                case ParticleForceShape.Cylinder:
                    if (MathF.Abs(along) > field.Length / 2) return default;
                    distance = radial.Length();
                    break;
                case ParticleForceShape.Box:
                    var local = Vector3.Abs(Vector3.Transform(offset, toLocal));
                    distance = Math.Max(local.X, Math.Max(local.Y, local.Z));
                    break;
                default:
                    distance = offset.Length();
                    break;
            }

            if (distance >= field.EndRange) return default;
            var strength = distance <= field.StartRange ? 1 : (field.EndRange - distance) / (field.EndRange - field.StartRange);
            var inward = field.Shape == ParticleForceShape.Cylinder ? -radial : -offset;
            var force = push - velocity * field.Drag;
            if (inward.LengthSquared() > 1e-8f) force += Vector3.Normalize(inward) * field.Attraction;
            if (field.Swirl != 0 && radial.LengthSquared() > 1e-8f)
                force += Vector3.Normalize(Vector3.Cross(up, radial)) * field.Swirl;
            return force * strength;
        }
    }
}
