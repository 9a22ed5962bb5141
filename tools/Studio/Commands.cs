using Redoubt.Studio.Compositions;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Planets;
using Redoubt.Studio.Sound;

namespace Redoubt.Studio;

/// <summary>What the studio can do, by the first word of the command line.</summary>
public static class Commands
{
    private static readonly Command[] all =
    [
        new("bake", "[NAME...] [--all]", "bakes the art whose models changed", ArtCommands.bake),
        new("sizes", "", "tells what the baked art takes, and what the finished game will", SizeCommand.run),
        new("look", "NAME [CLIP...] [--draft]", "writes contact sheets to artifacts/look", ArtCommands.look),
        new("ground", "[X Y WIDTH HEIGHT]", "paints a window of a battlefield to artifacts/look", ArtCommands.ground),
        new("maps", "", "makes the small maps of the baked battlefields", MapCommand.run),
        new("planets", "[NAME...]", "makes the worlds of menus and loading screens", PlanetCommand.run),
        new("battle", "[X Y PIXELS]", "puts baked pieces together as in a battle", BattleScene.run),
        new("sounds", "[NAME...]", "makes sounds and music", arguments => SoundCommand.run(Project.Root, arguments)),
    ];

    public static int run(string[] arguments)
    {
        var command = all.FirstOrDefault(command => command.Name == arguments.FirstOrDefault());
        if (command is not null) return command.Run(arguments[1..]);
        foreach (var known in all) Console.WriteLine($"studio {known.Name + ' ' + known.Arguments,-32} {known.Purpose}");
        return arguments.Length == 0 ? 0 : 1;
    }

    private sealed record Command(string Name, string Arguments, string Purpose, Func<string[], int> Run);
}
