using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Where the graphics device holds a picture: small ones share a page, so that sprites of many pictures draw in one call.
/// </summary>
internal sealed class PictureUpload
{
    private const int LargestShared = 256;

    private readonly Picture picture;
    private Texture? own;
    private Texture? page;
    private Vector2 scale = Vector2.One;
    private Vector2 offset;

    private PictureUpload(Picture picture) => this.picture = picture;

    /// <summary>The picture alone, for surfaces that repeat it or name it in a material.</summary>
    public Texture Own => own ??= new Texture(picture);

    /// <summary>The texture that sprites are drawn from.</summary>
    public Texture Page => page ??= choosePage();

    public static PictureUpload of(Picture picture)
    {
        if (picture.Upload is PictureUpload known) return known;
        var upload = new PictureUpload(picture);
        picture.Upload = upload;
        return upload;
    }

    /// <summary>From a coordinate in the picture to one in the page.</summary>
    public Vector2 place(Vector2 uv) => uv * scale + offset;

    private Texture choosePage()
    {
        if (picture.Width > LargestShared || picture.Height > LargestShared) return Own;
        var (shared, x, y) = SharedPage.add(picture);
        scale = new Vector2(picture.Width, picture.Height) / SharedPage.Size;
        offset = new Vector2(x, y) / SharedPage.Size;
        return shared;
    }
}
