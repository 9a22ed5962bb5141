namespace Redoubt.Engine;

/// <summary>Something that shows pictures and can have them read before it is seen.</summary>
internal interface IPictureUser
{
    void preparePictures();
}
