namespace Redoubt.Engine;

/// <summary>A light that dazzles the viewer: its spots lie on a line from the light through the middle of the view.</summary>
public sealed class LensFlare : Renderer
{
    /// <summary>0 shows nothing.</summary>
    public float Brightness { get; set; } = 1;

    public FlareSpot[] Spots { get; set; } = [];

    /// <summary>Only the light itself: without it in view there are no spots.</summary>
    public override Bounds Bounds => new(Transform.Position, Transform.Position);

    protected internal override void draw(DrawPass pass)
    {
        if (SharedMaterial is null || pass.Camera is not { } camera || Brightness * GroupAlpha <= 0) return;
        var light = Transform.Position;
        var middle = pass.ViewPosition + pass.ViewForward * pass.distanceTo(light);
        var state = stateFor(pass, SharedMaterial);
        foreach (var (sprite, place, size, colour) in Spots)
        {
            var shape = SpriteShape.of(sprite);
            state.Texture = shape.Texture;
            var scale = size / sprite.Size.X;
            SpriteWriter.write(pass.Queue, state, shape, light + (middle - light) * place, camera.Transform.Right * scale,
                camera.Transform.Up * scale, colour.withAlpha(colour.A * Brightness * GroupAlpha));
        }
    }
}
