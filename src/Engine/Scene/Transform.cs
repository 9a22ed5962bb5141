using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Place, turn and size of a scene object, relative to its parent and in the world.
/// x is right, y up, z away from the viewer; a positive turn about up takes forward toward right.
/// </summary>
public sealed class Transform : IDestroyable
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private bool isStale = true;
    private int version;

    internal Transform(SceneObject owner) => SceneObject = owner;

    public SceneObject SceneObject { get; }

    public bool IsDestroyed => SceneObject.IsDestroyed;

    /// <summary>Changes whenever the place in the world has changed.</summary>
    public int Version
    {
        get
        {
            refresh();
            return version;
        }
    }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            markStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            markStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            markStale();
        }
    }

    public Vector3 Position
    {
        get
        {
            refresh();
            return position;
        }
        set => LocalPosition = Above is { } parent ? parent.toLocalPoint(value) : value;
    }

    public Quaternion Rotation
    {
        get
        {
            refresh();
            return rotation;
        }
        set => LocalRotation = Above is { } parent ? Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value) : value;
    }

    /// <summary>Size in the world, each axis by itself: a turned child of a stretched parent is not sheared.</summary>
    public Vector3 Scale
    {
        get
        {
            refresh();
            return scale;
        }
        set => LocalScale = Above is { } parent ? ownWhereFolded(parent.Scale, value / parent.Scale) : value;
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            refresh();
            var matrix = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
            matrix.Translation = position;
            return matrix;
        }
    }

    /// <summary>Decides on the world place in place of the parent.</summary>
    internal ITransformDriver? Driver { get; set; }

    /// <summary>Transforms that are driven by this one without being its children.</summary>
    internal List<Transform>? Followers { get; set; }

    private Transform? Above => SceneObject.Parent?.Transform;

    public Vector3 toWorldPoint(Vector3 local)
    {
        refresh();
        return position + Vector3.Transform(local * scale, rotation);
    }

    public Vector3 toLocalPoint(Vector3 world)
    {
        refresh();
        return divide(Vector3.Transform(world - position, Quaternion.Inverse(rotation)), scale);
    }

    /// <summary>Turns only: length and place do not count.</summary>
    public Vector3 toWorldDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 toLocalDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    public void rotate(Vector3 worldAxis, float degrees) =>
        Rotation = Quaternion.CreateFromAxisAngle(worldAxis, float.DegreesToRadians(degrees)) * Rotation;

    /// <summary>Place and world vectors of one local unit right and up: all that flat things need, without a matrix.</summary>
    internal void planeAxes(out Vector3 origin, out Vector3 right, out Vector3 up)
    {
        refresh();
        origin = position;
        if (rotation.IsIdentity)
        {
            right = new(scale.X, 0, 0);
            up = new(0, scale.Y, 0);
            return;
        }

        var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
        right = new Vector3(1 - 2 * (y * y + z * z), 2 * (x * y + w * z), 2 * (x * z - w * y)) * scale.X;
        up = new Vector3(2 * (x * y - w * z), 1 - 2 * (x * x + z * z), 2 * (y * z + w * x)) * scale.Y;
    }

    internal void place(Vector3 worldPosition, Quaternion worldRotation, Vector3 worldScale)
    {
        var above = Above?.Scale ?? Vector3.One;
        LocalScale = ownWhereFolded(worldScale * above, worldScale / above);
        Rotation = worldRotation;
        Position = worldPosition;
    }

    public override string ToString() => SceneObject.ToString();

    internal void parentChanged() => markStale();

    /// <summary>
    /// What has no size in the world because something above it is folded to 0 keeps its own size for when that opens.
    /// </summary>
    private Vector3 ownWhereFolded(Vector3 worldSize, Vector3 otherwise) => new(
        worldSize.X == 0 ? localScale.X : otherwise.X,
        worldSize.Y == 0 ? localScale.Y : otherwise.Y,
        worldSize.Z == 0 ? localScale.Z : otherwise.Z);

    private static Vector3 divide(Vector3 value, Vector3 by) => new(
        by.X == 0 ? 0 : value.X / by.X,
        by.Y == 0 ? 0 : value.Y / by.Y,
        by.Z == 0 ? 0 : value.Z / by.Z);

    internal void markStale()
    {
        // Below a stale transform everything is stale already: values are only refreshed from the top down.
        if (isStale) return;
        isStale = true;
        SceneObject.markCollidersMoved();
        var children = SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++) children[i].Transform.markStale();
        for (var i = 0; i < Followers?.Count; i++) Followers[i].markStale();
    }

    private void refresh()
    {
        if (!isStale) return;
        isStale = false;
        version++;
        if (Driver is not null)
        {
            Driver.drive(out position, out rotation, out scale);
            return;
        }

        if (Above is not { } parent)
        {
            (position, rotation, scale) = (localPosition, localRotation, localScale);
            return;
        }

        parent.refresh();
        position = parent.position + Vector3.Transform(localPosition * parent.scale, parent.rotation);
        rotation = parent.rotation * localRotation;
        scale = parent.scale * localScale;
    }
}
