namespace Redoubt.Engine;

/// <summary>
/// Keeps the picture of a sprite on the graphics device for as long as somebody looks at it. For screens that show one thing
/// after the other: without it, all that they have shown would stay until their scene ends.
/// </summary>
public sealed class PictureLoan : IDisposable
{
    private Texture? texture;
    private readonly int sceneNumber;

    public PictureLoan(Sprite sprite)
    {
        if (Graphics.Gl is null || sprite.Painting is not null) return;
        var page = SpriteShape.of(sprite).Texture;
        // Asked for by the scene itself, which will need it again.
        if (page.Borrowers == 0 && (page.Handle != 0 || PictureTextures.isArriving(page))) return;
        texture = page;
        texture.Borrowers++;
        texture.prepare();
        sceneNumber = texture.SceneNumber;
    }

    public void Dispose()
    {
        // A younger scene may have asked for it meanwhile.
        if (texture is not null && --texture.Borrowers == 0 && texture.SceneNumber == sceneNumber) PictureTextures.free(texture);
        texture = null;
    }
}
