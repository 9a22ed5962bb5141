using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The air drone's button in the panel of abilities, and beside the panel what the flying drone can be told.</summary>
internal static class AirDroneCommands
{
    private const float Diameter = 68;
    private const float Gap = 14;

    /// <summary>Of all commands, with some air to the panel.</summary>
    public const float Width = (Diameter + Gap) * 3 + 10;

    /// <param name="panelWidth">From the drone's button, which is the first one, to the other edge.</param>
    public static void addTo(SceneObject panel, float panelWidth, bool isAtRight)
    {
        var drone = AbilityPanel.addAbility<AirDroneButton>(panel, Icons.AirDrone, "DRONE");
        drone.remainingTimeVisualisationImage = AbilityPanel.addFilling(drone, new ChargedAbilityPainting(Icons.AirDrone));
        drone.remainingTimeVisualisationImage.SceneObject.Active = false;
        var menu = drone.commandMenuParent = drone.SceneObject.addRow(Gap).at(Place.UpperLeft, isAtRight ? -Width : panelWidth + Gap);
        menu.Active = false;
        var missiles = addCommand<AirDroneMissileButton>(menu, Icons.Rocket);
        missiles.airDroneButton = drone;
        missiles.lightImage = addFilling(missiles, Icons.Rocket);
        var move = addCommand<AirDroneMoveButton>(menu, Icons.Move);
        move.airDroneButton = drone;
        move.lightImage = addFilling(move, Icons.Move);
        var shield = addCommand<AirDroneShieldButton>(menu, Icons.Shield);
        shield.airDroneButton = drone;
        shield.remainingTimeVisualisationImage = addFilling(shield, Icons.Shield);
    }

    private static T addCommand<T>(SceneObject menu, Icon icon) where T : BaseButton, new()
    {
        var slot = menu.addBox(icon.Label, 0, 0, Diameter, Diameter);
        slot.add<UiAudioSourceController>();
        slot.addButton(new RoundIconPainting(icon, RoundButtonState.Charging), 0, 0, Diameter, Diameter);
        return slot.add<T>(command =>
            (command.successfulAudio, command.invalidAudio, command.toggleAudio) = (Sounds.Click, Sounds.Refusal, Sounds.Click));
    }

    private static Image addFilling(BaseButton command, Icon icon)
    {
        var filling = AbilityPanel.addFilling(command, new ChargedAbilityPainting(icon), Diameter);
        filling.Colour = Palette.Amber;
        return filling;
    }
}
