using Redoubt.Engine;

namespace Redoubt;

/// <summary>A unit's name and picture.</summary>
public abstract class UnitInfoBox<T> : ToasterInfoBox<T> where T : UnitInfo
{
    public TextLabel nameText = null!;
    public Image image = null!;

    protected override void populateInfo(T info, Unit? unit)
    {
        nameText.Text = info.TitleName;
        // What has no picture yet shows none, rather than somebody else's.
        image.Sprite = info.NotificationThumbNailSprite;
        image.Enabled = image.Sprite is not null;
    }
}
