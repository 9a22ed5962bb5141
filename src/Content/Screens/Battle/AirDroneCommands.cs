using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The air drone's button in the panel of abilities, and above it what the flying drone can be told.</summary>
internal static class AirDroneCommands
{
    private const float Diameter = 68;
    private const float Gap = 26;

    public static void addTo(SceneObject panel)
    {
        var drone = AbilityPanel.addAbility<AirDroneButton>(panel, Icons.AirDrone, "DRONE");
        drone.remainingTimeVisualisationImage = AbilityPanel.addFilling(drone, new ChargedAbilityPainting(Icons.AirDrone));
        drone.remainingTimeVisualisationImage.SceneObject.Active = false;
        var menu = drone.commandMenuParent = drone.SceneObject.addRow(spacing: 14).at(Place.UpperLeft, marginY: -Diameter - Gap);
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
