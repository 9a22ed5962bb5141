namespace Redoubt.Engine;

/// <summary>
/// Something that draws without being a <see cref="Renderer"/>, such as a whole interface canvas. See
/// <see cref="Graphics.add"/>.
/// </summary>
public interface IDrawSource
{
    /// <summary>Called once for each camera that draws; the source heeds <see cref="DrawPass.shows"/> for its objects.</summary>
    void draw(DrawPass pass);
}
