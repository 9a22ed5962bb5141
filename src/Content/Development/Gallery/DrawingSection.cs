/*
 * Lays out a camera and a grid of labelled exhibits, each showing one ability of the renderer. The
 * build method hands a shared counter, wrapped in next, to four methods in turn, so the order of
 * calls decides where an exhibit stands. Helpers add the renderers and make materials and pictures
 * in code, and exhibits that change get a Moving component through move, which calls their step
 * each frame.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All that the renderer can do, each with its name.</summary>
internal static class DrawingSection
{
    private const int Columns = 8;

    private static readonly TextStyle lettering = Lettering.Label with { FontSize = 0.17f };

    public static void build()
    {
        var camera = new SceneObject("Camera");
        camera.Transform.Position = new(0, 0, -50);
        camera.add<Camera>(view => (view.OrthographicSize, view.Background) = (4.5f, Colour.parse("#4A474D")));

        var place = 0;
        // The first three methods take eight places each and so fill one row each; another exhibit
        // among them shifts all that follow.
        SceneObject next(string label) => addPlace(label, place++);
        addSprites(next);
        addFills(next);
        addStrips(next);
        addPictures(next, camera.getComponent<Camera>()!);
    }

    private static void addSprites(Func<string, SceneObject> next)
    {
        addRipper(next("Sprite"));
        addRipper(next("Tint")).Colour = Palette.Cyan;
        // A single number fills all four parts of the vector, which lets plain factors such as the
        // outline size travel in the same list as colours.
        addRipper(next("Outline, overlay")).SharedMaterial = material(Shader.Highlight,
            ("_OutlineColor", Palette.Amber.toVector()), ("_OutlineSize", new(0.04f)),
            ("_OverLayColor", Palette.Amber.withAlpha(0.25f).toVector()));

        var flash = addRipper(next("Flash"));
        // White fades out in the first quarter of each second: at 2.1 the alpha is 0.6, from 2.25
        // on it's 0.
        move(flash, time => flash.ownMaterial().setColour("_OverLayColor", Colour.White.withAlpha(MathF.Max(0, 1 - time % 1 * 4))));
        flash.SharedMaterial = new(Shader.Flash);

        var dissolve = addRipper(next("Dissolve"));
        dissolve.SharedMaterial = material(Shader.Dissolve);
        // The added second shifts the phase, so this exhibit doesn't move in step with the shield.
        move(dissolve, time => dissolve.ownMaterial().setFloat("_DissolveAmount", Moving.wave(time + 1)));

        var shield = addRipper(next("Shield, second material"));
        var skin = material(Shader.Shield, ("_Color", Palette.Cyan.toVector()));
        shield.addOverlay(skin);
        // The skin was made for this one renderer, so it's changed directly rather than through
        // ownMaterial. The factor keeps the amount between 0 and 0.6.
        move(shield, time => skin.setFloat("_DissolveAmount", Moving.wave(time) * 0.6f));

        var grey = addRipper(next("Desaturate"));
        grey.SharedMaterial = material(Shader.Desaturate);
        move(grey, time => grey.ownMaterial().setFloat("_ColorSaturation", Moving.wave(time + 1.5f)));

        addDistortion(next("Distortion"));
    }

    private static void addFills(Func<string, SceneObject> next)
    {
        var stencil = next("Stencil");
        // Figure and glow carry the same mask value, 30. The next exhibit uses 31, so the two
        // pairs don't mix. The glow's sorting order of 1 puts it after the figure that writes the
        // mask.
        addRipper(stencil).SharedMaterial = material(Shader.Sprite, ("StencilMaskValue", new(30)), ("StencilWrite", new(1)));
        addGlow(stencil, Palette.Amber, 2.4f, material(Shader.Sprite, ("StencilMaskValue", new(30)), ("StencilCompOp", new(6))));

        var hidden = next("Invisible in stencil");
        var ghost = addRipper(hidden);
        // Alpha 0 hides the figure, yet it is still drawn to write its mask, so the glow alone
        // shows its shape.
        ghost.Alpha = 0;
        ghost.SharedMaterial = material(Shader.Sprite, ("StencilMaskValue", new(31)), ("StencilWrite", new(1)));
        addGlow(hidden, Palette.Cyan, 2.4f, material(Shader.Sprite, ("StencilMaskValue", new(31)), ("StencilCompOp", new(6))));

        addFill(next("Directional fill"), Shader.Fill);
        addFill(next("Radial fill"), Shader.RadialFill);

        var sliced = next("Nine-slice").add<SpriteRenderer>(renderer => renderer.Sprite = createFrame());
        // Width runs from 0.4 to 1.4 and height from 0.4 to 1.1 at another pace, which shows the
        // border keeping its size in any proportion.
        move(sliced, time => sliced.SlicedSize = new Vector2(0.4f + Moving.wave(time), 0.4f + Moving.wave(time * 0.7f) * 0.7f));

        var additive = next("Light adds up");
        for (var i = 0; i < 3; i++)
        {
            // Red, green and blue in turn, so the overlaps show the mixed colours.
            var glow = addGlow(additive, new(i == 0 ? 1 : 0, i == 1 ? 1 : 0, i == 2 ? 1 : 0), 1.1f,
                new Material(Shader.Sprite) { Blend = BlendMode.Additive });
            // 2.094 is a third of a full turn in radians: the first glow sits on top, the others
            // 120 degrees apart.
            glow.Transform.LocalPosition = new Vector3(MathF.Sin(i * 2.094f), MathF.Cos(i * 2.094f), 0) * 0.22f;
        }

        var order = next("Sorting order");
        for (var i = 0; i < 5; i++)
        {
            var card = order.addChild("Card").add<SpriteRenderer>(renderer => renderer.Sprite = createFrame());
            // Cards are 0.5 wide but 0.2 apart, so they overlap and their order can be seen. The
            // middle one gets 10 and covers even those added after it.
            card.Transform.LocalPosition = new(i * 0.2f - 0.4f, 0, 0);
            (card.SlicedSize, card.SortingOrder) = (new(0.5f, 0.7f), i == 2 ? 10 : i);
            if (i == 2) card.Colour = Palette.Amber;
        }

        var noise = next("Screen noise").add<MeshRenderer>(renderer => renderer.Mesh = Mesh.createSquare());
        noise.SharedMaterial = new(Shader.ScreenNoise);
    }

    private static void addStrips(Func<string, SceneObject> next)
    {
        var joins = addLine(next("Line with joins"), 0.14f, new(-0.6f, -0.3f, 0), new(-0.3f, 0.4f, 0), new(0, -0.35f, 0),
            new(0.25f, 0.4f, 0), new(0.6f, 0.4f, 0));
        joins.Colour = Palette.Cyan.withAlpha(0.7f);
        // Four points give three sides; IsClosed draws the fourth.
        addLine(next("Closed line"), 0.1f, new(-0.5f, -0.3f, 0), new(-0.5f, 0.4f, 0), new(0.5f, 0.4f, 0),
            new(0.5f, -0.3f, 0)).IsClosed = true;

        var coloured = addLine(next("Colours and width"), 0.4f, new(-0.65f, -0.1f, 0), new(-0.4f, 0.05f, 0), new(-0.15f, 0.12f, 0),
            new(0.15f, 0.12f, 0), new(0.4f, 0.05f, 0), new(0.65f, -0.1f, 0));
        coloured.Colours = new Gradient((0, Palette.Red), (0.5f, Palette.Amber), (1, Palette.Cyan.withAlpha(0)));
        coloured.WidthCurve = Curve.smooth((0, 0.1f), (0.4f, 1), (1, 0.1f));

        var textured = addLine(next("Textured line"), 0.3f, new(-0.65f, -0.2f, 0), new(-0.2f, 0.3f, 0), new(0.2f, -0.2f, 0),
            new(0.65f, 0.3f, 0));
        textured.SharedMaterial = createBeam();
        textured.TextureLength = 0.4f;
        // The remainder keeps the sign, so at 1.3 seconds the offset is -0.6. The leap from nearly
        // -1 to 0 can't be seen because the texture repeats. Changing the shared material is fine
        // here, as createBeam makes a new one for this line.
        move(textured, time => textured.SharedMaterial!.setTextureOffset(ShaderProperty.MainTexture, new(-time * 2 % 1, 0)));

        // The trail runs on a child, so the place and its label stay where they are.
        var trail = next("Trail").addChild("Runner").add<TrailRenderer>();
        trail.Width = 0.2f;
        trail.Lifetime = 0.8f;
        trail.WidthCurve = Curve.Falling;
        trail.Colours = new Gradient(Palette.AmberLight, Palette.Red.withAlpha(0));
        // The height swings twice as fast as the width, which draws a figure of eight in about
        // 1.57 seconds. A lifetime of 0.8 leaves roughly half of it visible.
        move(trail, time => trail.Transform.LocalPosition = new(MathF.Sin(time * 4) * 0.6f, MathF.Sin(time * 8) * 0.35f, 0));

        var mesh = next("Mesh made each frame").add<MeshRenderer>();
        move(mesh, time => drawFan(mesh.Mesh, time));

        var hair = addLine(next("Thin lines"), 0.003f, new(-0.6f, -0.3f, 0), new(0.6f, 0.1f, 0), new(-0.6f, 0.2f, 0),
            new(0.6f, 0.5f, 0));
        hair.Colour = Palette.Bone;

        var turret = next("Facings").add<SpriteRenderer>();
        // One turn in six seconds. The angle grows without limit here, so it's left to the sheet
        // to wrap it.
        move(turret, time => turret.Sprite = Art.MachineGun1.Turret.at(time * 60, 0));
    }

    private static void addPictures(Func<string, SceneObject> next, Camera camera)
    {
        // Holds a picture of the whole gallery, taken anew a few times a second.
        var target = new RenderTexture("Gallery", 480, 270);
        // The new screen stands in this camera's own view, so the gallery's picture includes the
        // screen itself.
        addPicture(next("Camera into a texture"), camera, target, every: 15);

        var depth = new RenderTexture("Perspective", 480, 270);
        var view = new SceneObject("Perspective camera").add<Camera>(eye =>
        {
            // Switched off so that it doesn't draw to the display by itself; addPicture calls
            // renderTo when a new picture is due.
            eye.Enabled = false;
            eye.IsOrthographic = false;
            eye.FieldOfView = 55;
            eye.Background = Palette.Ink;
            eye.Transform.Position = new(-1.5f, -1.6f, -2.2f);
            // From its position this direction meets the plane of the exhibits at x -1.5, y 1,
            // close to the second row.
            eye.Transform.Rotation = Rotations.look(new(0, 2.6f, 2.2f), Vector3.UnitY);
        });
        addPicture(next("With perspective"), view, depth, every: 4);

        var tilted = next("Turned in space").addChild("Plate").add<MeshRenderer>(renderer => renderer.Mesh = Mesh.createSquare());
        tilted.Colour = Palette.Amber;
        move(tilted, time => tilted.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(time, time * 0.7f, 0));

        var text = next("Text in the world").addChild("Text").add<TextRenderer>();
        text.Text = "+25";
        text.Style = Lettering.Number with { FontSize = 0.5f };
        text.Colour = Palette.Amber;
        move(text, time => text.Transform.LocalScale = new(0.8f + Moving.wave(time) * 0.5f));
    }

    /// <summary>Shows what a camera sees, taken anew every few frames.</summary>
    private static void addPicture(SceneObject place, Camera camera, RenderTexture target, int every)
    {
        var screen = place.addChild("Picture").add<MeshRenderer>(renderer => renderer.Mesh = Mesh.createSquare());
        // Nearly the 16 to 9 of the 480 by 270 textures, so the picture isn't distorted.
        screen.Transform.LocalScale = new(1.5f, 0.84f, 1);
        screen.SharedMaterial = new(Shader.Sprite);
        screen.SharedMaterial.Texture = target;
        move(screen, _ =>
        {
            // The remainder 2 demands an interval above 2, or no picture would be taken. With 15
            // and 4, both cameras draw in the same frame once in 60.
            if (Time.FrameCount % every == 2) camera.renderTo(target);
        });
    }

    private static SceneObject addPlace(string label, int number)
    {
        var place = new SceneObject(label);
        // Number 9 is column 1 of row 1: x -4.85, y 1.2. The division is between whole numbers and
        // comes before the factor, so a row keeps one height.
        place.Transform.Position = new(number % Columns * 1.95f - 6.8f, 3.3f - number / Columns * 2.1f, 0);
        var text = place.addChild("Label").add<TextRenderer>();
        text.Transform.LocalPosition = new(0, -0.9f, 0);
        text.Text = label;
        text.Style = lettering;
        text.Colour = Palette.LightGrey;
        return place;
    }

    /// <summary>
    /// The renderer sits on the place itself, so moving its transform would take the label along.
    /// </summary>
    private static SpriteRenderer addRipper(SceneObject place) =>
        place.add<SpriteRenderer>(renderer => renderer.Sprite = Art.Ripper.Walk.at(135, 0));

    private static SpriteRenderer addGlow(SceneObject place, Colour colour, float size, Material material)
    {
        var glow = place.addChild("Glow").add<SpriteRenderer>(renderer => renderer.Sprite = Art.Effects.Glow);
        // Dividing by the sprite's own width makes size the width in units, whatever picture is
        // used.
        glow.Transform.LocalScale = new(size / Art.Effects.Glow.Size.X);
        glow.Colour = colour;
        glow.SharedMaterial = material;
        glow.SortingOrder = 1;
        return glow;
    }

    private static void addDistortion(SceneObject place)
    {
        addRipper(place);
        var lens = addGlow(place, Colour.White, 1.2f, material(Shader.Distortion, ("_DistortionStrengthScaled", new(0.05f))));
        // Opaque in the centre and clear from half the width outwards: at x 0.75, y 0.5 the value
        // is 0.5.
        lens.Sprite = new Sprite(new Picture("Lens", 64, 64, () => drawPixels(64, 64, (x, y) =>
            new Vector4(Math.Clamp(1 - new Vector2(x - 0.5f, y - 0.5f).Length() * 2, 0, 1)))), 64);
        // The scale from addGlow was worked out for the glow sprite and doesn't fit the lens.
        lens.Transform.LocalScale = Vector3.One;
        move(lens, time => lens.Transform.LocalPosition = new(MathF.Sin(time * 2) * 0.4f, 0, 0));
    }

    /// <summary>
    /// Serves both fill shaders, which therefore have to know the same two property names.
    /// </summary>
    private static void addFill(SceneObject place, Shader shader)
    {
        var renderer = place.add<MeshRenderer>(mesh => mesh.Mesh = Mesh.createSquare());
        renderer.SharedMaterial = material(shader, ("_EmptyColor", Palette.SteelDark.toVector()));
        renderer.Colour = Palette.Cyan;
        move(renderer, time => renderer.ownMaterial().setFloat("_Fillpercentage", Moving.wave(time + 1.1f)));
    }

    private static LineRenderer addLine(SceneObject place, float width, params ReadOnlySpan<Vector3> points)
    {
        var line = place.add<LineRenderer>();
        (line.UsesWorldSpace, line.Width) = (false, width);
        line.setPoints(points);
        return line;
    }

    private static void drawFan(Mesh mesh, float time)
    {
        const int blades = 24;
        // The same mesh is filled again each frame, so the old vertices must go first.
        mesh.clear();
        var centre = mesh.addVertex(default, default, Palette.Cyan.withAlpha(0.1f));
        // Runs to 24 inclusive: the last rim vertex repeats the first one's position and closes
        // the ring.
        for (var i = 0; i <= blades; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / blades);
            // Lengths lie between 0.3 and 0.6, with five bulges that wander round as time goes on.
            var length = 0.45f + 0.15f * MathF.Sin(i * MathF.Tau / blades * 5 + time * 3);
            mesh.addVertex(new Vector3(x, y, 0) * length, default, Palette.Cyan);
            // The rim starts right after the centre, so step 1 joins centre + 1 and centre + 2,
            // the two rim vertices made so far.
            if (i > 0) mesh.addTriangle(centre, centre + i, centre + i + 1);
        }
    }

    private static Material material(Shader shader, params ReadOnlySpan<(string Name, Vector4 Value)> values)
    {
        var material = new Material(shader);
        foreach (var (name, value) in values) material.setVector(name, value);
        return material;
    }

    private static void move(Component exhibit, Action<float> step) => exhibit.SceneObject.add<Moving>(moving => moving.Step = step);

    private static Material createBeam()
    {
        // Across the strip the light falls from the middle to nothing at the edges. Along it the
        // sine is 0 at both ends, so both have the factor 0.35 and the repeats join without a
        // seam.
        var picture = new Texture("Beam", 64, 16, drawPixels(64, 16, (x, y) =>
            new Vector4(0.4f, 0.85f, 1, 0.3f) * MathF.Pow(1 - MathF.Abs(y * 2 - 1), 1.5f)
                * (0.35f + 0.65f * MathF.Pow(MathF.Abs(MathF.Sin(x * MathF.PI)), 3))))
        { Repeats = true };
        var material = new Material(Shader.Sprite, "Beam");
        material.Texture = picture;
        return material;
    }

    private static Sprite createFrame()
    {
        var picture = new Picture("Frame", 48, 48, () => drawPixels(48, 48, (x, y) =>
        {
            // Distance to the nearest edge in pixels: dark below 2, pale below 8, then the
            // filling. The border of 10 takes in both rings, so stretching affects the plain
            // middle.
            var edge = MathF.Min(MathF.Min(x, 1 - x), MathF.Min(y, 1 - y)) * 48;
            return edge < 2 ? new(0, 0, 0, 1) : edge < 8 ? new(0.85f, 0.84f, 0.8f, 1) : new(0.2f, 0.25f, 0.3f, 1);
        }));
        return new("Frame", picture, 0, 0, 48, 48, new(24), 135) { Border = new(10) };
    }

    private static byte[] drawPixels(int width, int height, Func<float, float, Vector4> colourAt)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            // Samples the centre of each pixel, row by row: with width 64 the first x is 0.5 / 64,
            // and both coordinates stay between 0 and 1.
            var colour = colourAt((i % width + 0.5f) / width, (i / width + 0.5f) / height);
            // Clamped first, as a value outside the range wouldn't fit a byte. Adding 0.5 rounds
            // to the nearest: 0.85 gives 216.75 and is stored as 217.
            for (var part = 0; part < 4; part++) pixels[i * 4 + part] = (byte)(Math.Clamp(colour[part], 0, 1) * 255 + 0.5f);
        }
        return pixels;
    }
}
