using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>A shader compiled for the graphics device in use.</summary>
internal sealed class ShaderProgram
{
    // A surface that can't be missed, for shaders that don't compile.
    private static readonly Shader standIn = new("Stand-in",
        "vec4 surface(vec4 texel, vec4 tint) { return vec4(1.0, 0.0, 1.0, 1.0) * texel.a; }");

    private ShaderProgram(GL gl, uint handle)
    {
        Handle = handle;
        // A uniform that the linked program doesn't use has location -1, and OpenGL ignores values
        // set there.
        ViewProjection = gl.GetUniformLocation(handle, "viewProjection");
        Values = gl.GetUniformLocation(handle, "values");
        SpriteRectangle = gl.GetUniformLocation(handle, "spriteRectangle");
        UvPerUnit = gl.GetUniformLocation(handle, "uvPerUnit");
        Screen = gl.GetUniformLocation(handle, "screen");
        Time = gl.GetUniformLocation(handle, "time");
        // Uniform1 acts on the program in use, so this one is bound first, and it stays bound
        // afterwards.
        gl.UseProgram(handle);
        gl.Uniform1(gl.GetUniformLocation(handle, "mainTexture"), 0);
        gl.Uniform1(gl.GetUniformLocation(handle, "screenTexture"), 1);
    }

    public uint Handle { get; }

    public int ViewProjection { get; }

    public int Values { get; }

    public int SpriteRectangle { get; }

    public int UvPerUnit { get; }

    public int Screen { get; }

    public int Time { get; }

    /// <summary>The pass for which the uniforms shared by all materials were set last.</summary>
    public int PassNumber { get; set; }

    /// <summary>
    /// Index 0 holds the variant without stencil writing, 1 the one with it.
    /// </summary>
    public static ShaderProgram of(GL gl, Shader shader, bool isEmbedded, bool writesStencil) =>
        shader.Programs[writesStencil ? 1 : 0] ??= compile(gl, shader, isEmbedded, writesStencil);

    private static ShaderProgram compile(GL gl, Shader shader, bool isEmbedded, bool writesStencil)
    {
        var vertex = compileStage(gl, ShaderType.VertexShader, ShaderSource.vertex(shader, isEmbedded), out var faults);
        var fragment = compileStage(gl, ShaderType.FragmentShader, ShaderSource.fragment(shader, isEmbedded, writesStencil),
            out var moreFaults);
        var program = gl.CreateProgram();
        gl.AttachShader(program, vertex);
        gl.AttachShader(program, fragment);
        // Attribute places take effect only at linking, so they must be bound before it.
        gl.BindAttribLocation(program, 0, "position");
        gl.BindAttribLocation(program, 1, "uv");
        gl.BindAttribLocation(program, 2, "colour");
        gl.LinkProgram(program);
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        gl.GetProgram(program, ProgramPropertyARB.LinkStatus, out var isLinked);
        if (isLinked != 0) return new ShaderProgram(gl, program);

        // A stage that failed to compile makes linking fail too, so its log comes first; the link
        // log serves when both stages compiled. It must be read before the program is deleted.
        var reason = (faults + moreFaults).Trim();
        Log.error($"The shader {shader.Name} can't be used: {(reason.Length > 0 ? reason : gl.GetProgramInfoLog(program))}");
        gl.DeleteProgram(program);
        if (shader == standIn) throw new InvalidOperationException("This graphics device compiles no shaders.");
        return of(gl, standIn, isEmbedded, writesStencil);
    }

    private static uint compileStage(GL gl, ShaderType type, string source, out string faults)
    {
        var stage = gl.CreateShader(type);
        gl.ShaderSource(stage, source);
        gl.CompileShader(stage);
        gl.GetShader(stage, ShaderParameterName.CompileStatus, out var isCompiled);
        faults = isCompiled != 0 ? "" : gl.GetShaderInfoLog(stage);
        return stage;
    }
}
