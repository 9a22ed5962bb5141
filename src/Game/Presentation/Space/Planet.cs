using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A turning world with moving clouds, in the light of a sun far away. Its north is its object's up. It is drawn as one square that
/// faces the viewer: the graphics chip finds for each pixel which place of the world lies there, so its edge is round at any size.
/// </summary>
public sealed partial class Planet : Renderer
{
    /// <summary>In radii: the glow of the air ends here.</summary>
    private const float GlowEnd = 1.17f;

    /// <summary>Parts of a whole turn in a second.</summary>
    private const float TurnSpeed = 1 / 420f;

    private const float CloudSpeed = 1 / 1500f;

    private static readonly int northProperty = ShaderProperty.idOf("_North");
    private static readonly int meridianProperty = ShaderProperty.idOf("_Meridian");
    private static readonly int sunProperty = ShaderProperty.idOf("_Sun");
    private static readonly int airProperty = ShaderProperty.idOf("_Air");
    private static readonly int cloudsProperty = ShaderProperty.idOf("_Clouds");

    private readonly Material material = new(shader);

    public float Radius { get; set; } = 1;

    /// <summary>Where its sun stands, seen from the world.</summary>
    public Vector3 ToSun { get; set; } = Vector3.Normalize(new(-0.66f, 0.5f, -0.56f));

    /// <summary>Which side it shows at first, in parts of a turn.</summary>
    public float StartTurn { get; set; }

    public PlanetSurface Surface
    {
        get;
        set
        {
            field = value;
            value.Map.Repeats = true;
            material.setColour(airProperty, value.Air);
            material.setColour(cloudsProperty, value.Clouds);
        }
    } = null!;

    public override Bounds Bounds => new(Transform.Position - new Vector3(Radius * GlowEnd), Transform.Position + new Vector3(Radius * GlowEnd));

    protected override void onCreated() => SharedMaterial = material;

    protected override void onEnabled()
    {
        base.onEnabled();
        Surface.Map.prepare();
    }

    protected override void draw(DrawPass pass)
    {
        var centre = Transform.Position;
        var away = pass.directionTo(centre);
        var facing = Rotations.look(away, pass.Camera!.Transform.Up);
        Vector3 right = Vector3.Transform(Vector3.UnitX, facing), up = Vector3.Transform(Vector3.UnitY, facing);

        // From near, the edge of a ball hides its widest circle.
        var distance = MathF.Max(Vector3.Distance(centre, pass.Camera.Transform.Position), Radius * 1.01f);
        var seenRadius = Radius / MathF.Sqrt(1 - Radius * Radius / (distance * distance));
        var (sin, cos) = MathF.SinCos(MathF.Tau * (StartTurn - turns(TurnSpeed)));
        var meridian = Transform.Right * sin - Transform.Forward * cos;
        var pixels = seenRadius / pass.unitsPerPixel(centre);
        material.setVector(northProperty, new(seen(Transform.Up), MathF.Log2(Surface.Map.Width / (MathF.Tau * pixels))));
        material.setVector(meridianProperty, new(seen(meridian), turns(CloudSpeed)));
        material.setVector(sunProperty, new(seen(ToSun), GlowEnd));

        var state = stateFor(pass, material);
        state.Texture = Surface.Map;
        var corners = pass.Queue.addQuads(state, 1);
        right *= seenRadius * GlowEnd;
        up *= seenRadius * GlowEnd;
        corners[0] = new(centre - right - up, new(0, 1), Colour32.White);
        corners[1] = new(centre + right - up, new(1, 1), Colour32.White);
        corners[2] = new(centre + right + up, new(1, 0), Colour32.White);
        corners[3] = new(centre - right + up, new(0, 0), Colour32.White);

        // To the right, up, and toward the viewer.
        Vector3 seen(Vector3 direction) => new(Vector3.Dot(direction, right), Vector3.Dot(direction, up), -Vector3.Dot(direction, away));
    }

    private static float turns(float speed) => (float)(Time.Scaled * speed % 1);
}
