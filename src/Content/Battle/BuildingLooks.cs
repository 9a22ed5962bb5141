using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How the player's buildings are seen.</summary>
public static class BuildingLooks
{
    /// <summary>The building with its shadow and its radar, which unfolds and then turns.</summary>
    public static void addCommandCentre(this SceneObject centre)
    {
        centre.add<SpriteRenderer>(building => building.Sprite = Art.CommandCentre.Building);
        centre.addChild("Shadow").add<SpriteRenderer>(shadow =>
            (shadow.Sprite, shadow.SortingLayerId) = (Art.CommandCentre.Building.Shadow, GlobalSortingsLayers.behindDefault));
        centre.addChild("Radar", radar =>
        {
            radar.Transform.LocalPosition = new(0, 0, -0.01f);
            radar.add<UpdateManager>();
            radar.add<SpriteRenderer>(dish => dish.Sprite = Art.CommandCentre.RadarOpen.First);
            radar.add<CommandCentreRadarSpriteAnimationManager>(animation =>
                (animation.openAnimation, animation.rotateAnimation) = (new(Art.CommandCentre.RadarOpen),
                    new(Art.CommandCentre.RadarTurn)));
        });
    }
}
