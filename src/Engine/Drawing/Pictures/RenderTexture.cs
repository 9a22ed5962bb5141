/*
 * Pairs a texture with a framebuffer, so that what is drawn after bindFrame lands in its pixels.
 * The first bindFrame creates the device objects and later calls only bind them; Dispose deletes
 * them, after which bindFrame builds them anew.
 */
using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>A texture that a camera draws into.</summary>
public sealed class RenderTexture : Texture
{
    private uint frame;
    private uint stencil;

    public RenderTexture(string name, int width, int height) : base(name, width, height, isTarget: true)
    {
    }

    public override void Dispose()
    {
        if (frame != 0 && Graphics.Gl is { } gl)
        {
            gl.DeleteFramebuffer(frame);
            gl.DeleteRenderbuffer(stencil);
        }
        // Zero makes the next bindFrame build a new frame instead of binding a deleted one.
        frame = stencil = 0;
        base.Dispose();
    }

    /// <summary>From now on drawing goes into this texture.</summary>
    internal void bindFrame(GL gl)
    {
        if (frame == 0)
        {
            // Creates the handle and, as a target has no pixels, storage without content, which
            // the frame needs as its colour attachment.
            bind(gl);
            stencil = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, stencil);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)Width, (uint)Height);
            frame = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
                TextureTarget.Texture2D, Handle, 0);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment,
                RenderbufferTarget.Renderbuffer, stencil);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
    }
}
