/*
 * Turns a RenderQueue into OpenGL draw calls. A target is picked and cleared by begin; draw then
 * sorts the queue, lets IndexWriter cut it into batches, uploads the result into one of the
 * PassBuffers and walks the batches in order. For each batch, apply changes only the device state
 * that differs from what the fields remember. Those fields must therefore match the device
 * throughout a pass: code that changes such state has to update them too, and draw resets them at
 * its start.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>Sends the triangles of a pass to the graphics device, with as few calls as their order allows.</summary>
internal sealed unsafe class GraphicsDevice
{
    private readonly GL gl;
    private readonly bool isEmbedded;
    // Used in turn, so that new triangles need not wait for the device to finish the last ones.
    private readonly PassBuffers[] buffers = new PassBuffers[6];
    private readonly IndexWriter indexWriter = new();
    private Texture? screenCopy;
    /// <summary>
    /// Raised once per drawn pass. It picks the buffers to fill and tells whether a program already
    /// has the uniforms of this pass.
    /// </summary>
    private int passNumber;
    /// <summary>
    /// Counts two programs per shader, one without and one with stencil writing: 5 stands for
    /// shader 2 with it.
    /// </summary>
    private int preparedPrograms;

    // What the device is set to, so that nothing is set twice.
    private ShaderProgram? program;
    private Material? material;
    private Texture? texture;
    private BlendMode? blend;
    private (int Comparison, int Value, bool Writes) stencil;
    private int clip;

    public GraphicsDevice(GL gl)
    {
        this.gl = gl;
        isEmbedded = gl.GetStringS(StringName.Version).Contains("OpenGL ES");
        for (var i = 0; i < buffers.Length; i++) buffers[i] = new PassBuffers(gl);
    }

    /// <summary>
    /// Grows with each pass and is never set back here, so whoever wants a count per frame must
    /// zero it.
    /// </summary>
    public int DrawCalls { get; set; }

    /// <summary>Compiles the next program that nothing has needed yet, so that its first use won't hold the game up.</summary>
    public void prepareNextProgram()
    {
        if (preparedPrograms == Shader.All.Count * 2) return;
        ShaderProgram.of(gl, Shader.All[preparedPrograms / 2], isEmbedded, writesStencil: preparedPrograms % 2 == 1);
        preparedPrograms++;
    }

    /// <summary>
    /// Makes the screen or a texture the target and clears it: always its stencil, and its colour when one is given.
    /// </summary>
    public void begin(RenderTexture? target, Vector2 size, Colour? background)
    {
        if (target is not null) target.bindFrame(gl);
        else gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        // Clearing obeys the scissor rectangle and the stencil mask, so a clip left from an
        // earlier pass would leave part of the target uncleared.
        gl.Disable(EnableCap.ScissorTest);
        gl.StencilMask(0xFF);
        gl.ClearStencil(0);
        var mask = ClearBufferMask.StencilBufferBit;
        if (background is { } colour)
        {
            // Colour is multiplied by alpha because blending expects it so: red 1 at alpha 0.5 is
            // stored as 0.5.
            gl.ClearColor(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A);
            mask |= ClearBufferMask.ColorBufferBit;
        }
        gl.Clear(mask);
    }

    /// <summary>Draws what the queue holds and empties it.</summary>
    public void draw(DrawPass pass, bool isFlipped)
    {
        var queue = pass.Queue;
        if (queue.Count == 0) return;
        queue.sort();
        indexWriter.write(queue);
        if (Graphics.IsDeviceIdle)
        {
            // The queue must be emptied even when nothing is sent, or its items would pile up into
            // the next pass.
            queue.clear();
            return;
        }

        // Other code may have used the device since the last pass.
        passNumber++;
        program = null;
        material = null;
        texture = null;
        // Null matches no blend mode, so the first material has to set one. The stencil and clip
        // values below stand for switched-off tests and hold only together with the Disable calls
        // that follow.
        blend = null;
        stencil = default;
        clip = 0;
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.ActiveTexture(TextureUnit.Texture0);
        buffers[passNumber % buffers.Length].fill(queue, indexWriter);

        foreach (ref readonly var batch in indexWriter.Batches)
        {
            var texture = batch.Texture ?? batch.Material.Texture ?? Texture.White;
            // A texture that is not ready leaves its batch out of this pass; it is not made up for
            // later, as the queue is cleared.
            if (!texture.isReady()) continue;
            apply(batch, texture, pass, isFlipped);
            // The offset is in bytes: a batch that starts at index 6 starts at byte 24.
            gl.DrawElements(PrimitiveType.Triangles, (uint)(batch.End - batch.Start), DrawElementsType.UnsignedInt,
                (void*)(batch.Start * sizeof(uint)));
        }
        DrawCalls += indexWriter.BatchCount;
        queue.clear();
    }

    private void apply(in Batch batch, Texture wanted, DrawPass pass, bool isFlipped)
    {
        // Copied anew for each such batch, so that it sees what earlier batches of this pass have
        // drawn.
        if (batch.Material.Shader.ReadsScreen) copyScreen(pass.PixelSize);
        if (batch.Material != material) applyMaterial(batch.Material, pass, isFlipped);

        // A changed texture is bound again even if it is the current one.
        if (wanted != texture || wanted.IsChanged)
        {
            wanted.bind(gl);
            texture = wanted;
        }
        if (batch.Clip != clip) applyClip(batch.Clip, pass);
        // Sent without comparing, since an item with a place never shares its batch. The program
        // is set by now, because the first batch of a pass always goes through applyMaterial.
        if (batch.Material.Shader.NeedsPlace)
        {
            ref readonly var place = ref pass.Queue.place(batch.Place);
            gl.Uniform4(program!.SpriteRectangle, place.Rectangle);
            gl.Uniform4(program.UvPerUnit, new Vector4(place.UvPerUnit, 0, 0));
        }
    }

    private void applyMaterial(Material wanted, DrawPass pass, bool isFlipped)
    {
        material = wanted;
        var needed = ShaderProgram.of(gl, wanted.Shader, isEmbedded, wanted.WritesStencil);
        if (needed != program)
        {
            program = needed;
            gl.UseProgram(needed.Handle);
        }
        // Uniforms stay with their program when another is used, so these are sent once per
        // program and pass, however often materials alternate.
        if (needed.PassNumber != passNumber)
        {
            needed.PassNumber = passNumber;
            var matrix = pass.ViewProjection;
            // Not transposed: System.Numerics keeps matrices for row vectors in rows, which OpenGL
            // reads as columns, giving the matrix for column vectors.
            gl.UniformMatrix4(needed.ViewProjection, 1, false, (float*)&matrix);
            var pixel = Vector2.One / pass.PixelSize;
            // At 1920 by 1080 this is (1/1920, 1/1080, 0, 0), or (1/1920, -1/1080, 1, 0) when
            // flipped.
            gl.Uniform4(needed.Screen, isFlipped ? new Vector4(pixel.X, -pixel.Y, 1, 0) : new Vector4(pixel.X, pixel.Y, 0, 0));
            // A float loses fine steps as it grows, so time wraps at 1000; a shader's motion jumps
            // there unless its period divides 1000.
            gl.Uniform1(needed.Time, (float)(Time.Scaled % 1000));
        }
        // The values belong to the material, so they are sent at each change of material, even
        // when the program stays.
        fixed (Vector4* values = wanted.Values) gl.Uniform4(needed.Values, (uint)wanted.Values.Length, (float*)values);
        applyBlend(wanted.Blend);
        applyStencil(((int)wanted.Values[Shader.StencilComparisonSlot].X, (int)wanted.Values[Shader.StencilValueSlot].X,
            wanted.WritesStencil));
    }

    private void applyBlend(BlendMode wanted)
    {
        if (blend == wanted) return;
        if (wanted == BlendMode.Replace) gl.Disable(EnableCap.Blend);
        else if (blend is null or BlendMode.Replace) gl.Enable(EnableCap.Blend);
        blend = wanted;
        switch (wanted)
        {
            // Source colours count as already multiplied by alpha, hence the factor One.
            case BlendMode.Alpha:
                gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
            // Adds colour but leaves the target's alpha as it was.
            case BlendMode.Additive:
                gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
            // Target times (source + 1 - source alpha): 0.8 under a source of 0.25 with alpha 0.5
            // becomes 0.8 * 0.75 = 0.6. The target's alpha stays.
            case BlendMode.Multiply:
                gl.BlendFuncSeparate(BlendingFactor.DstColor, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero,
                    BlendingFactor.One);
                break;
        }
    }

    private void applyStencil((int Comparison, int Value, bool Writes) wanted)
    {
        if (stencil == wanted) return;
        stencil = wanted;
        // Comparison 0 without writing needs no test. With writing the test must be on, and 0
        // falls through to Always below.
        if (wanted.Comparison == 0 && !wanted.Writes)
        {
            gl.Disable(EnableCap.StencilTest);
            return;
        }
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(wanted.Comparison switch
        {
            1 => StencilFunction.Never,
            2 => StencilFunction.Less,
            3 => StencilFunction.Equal,
            4 => StencilFunction.Lequal,
            5 => StencilFunction.Greater,
            6 => StencilFunction.Notequal,
            7 => StencilFunction.Gequal,
            _ => StencilFunction.Always,
        }, wanted.Value, 0xFF);
        // The depth test is off, so a pixel that passes the stencil test takes the third
        // operation.
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, wanted.Writes ? StencilOp.Replace : StencilOp.Keep);
    }

    private void applyClip(int wanted, DrawPass pass)
    {
        clip = wanted;
        if (wanted == 0)
        {
            gl.Disable(EnableCap.ScissorTest);
            return;
        }
        gl.Enable(EnableCap.ScissorTest);
        var area = pass.Queue.clip(wanted);
        // The area holds left, bottom, right and top. Edges are rounded, not the width, so that
        // rectangles sharing an edge still meet: 10.4 to 20.6 gives left 10 and width 11. A
        // negative width would turn huge as uint, so it becomes 0, which draws nothing.
        int left = (int)MathF.Round(area.X), bottom = (int)MathF.Round(area.Y);
        int width = Math.Max((int)MathF.Round(area.Z) - left, 0), height = Math.Max((int)MathF.Round(area.W) - bottom, 0);
        gl.Scissor(left, bottom, (uint)width, (uint)height);
    }

    private void copyScreen(Vector2 size)
    {
        if (screenCopy is null || screenCopy.Width != (int)size.X || screenCopy.Height != (int)size.Y)
        {
            screenCopy?.Dispose();
            screenCopy = new RenderTexture("Screen copy", (int)size.X, (int)size.Y);
        }
        // Unit 1 keeps the texture remembered for unit 0 in place. Unit 0 must be active again
        // afterwards, since apply binds there.
        gl.ActiveTexture(TextureUnit.Texture1);
        screenCopy.bind(gl);
        gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0, (uint)size.X, (uint)size.Y);
        gl.ActiveTexture(TextureUnit.Texture0);
    }
}
