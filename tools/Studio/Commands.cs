/*
 * Maps the first word of the command line to a studio command and runs it with the remaining
 * words. run looks the command up, checks the options against the command's own help text and
 * turns mistaken arguments into a message and exit code 1. The table is thus both the help and the
 * list of allowed options. Most entries lead straight to other classes; bakeLevels joins several
 * of them into one command.
 */
using Redoubt.Studio.Compositions;
using Redoubt.Studio.Films;
using Redoubt.Studio.Grounds;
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
        new("sizes", "", "tells what the baked art takes", SizeCommand.run),
        new("look", "NAME [CLIP...] [--draft] [--still] [--big]", "writes contact sheets to artifacts/look", ArtCommands.look),
        new("ground", "[LEVEL] [X Y WIDTH HEIGHT]", "paints a window of a battlefield to artifacts/look", GroundCommand.run),
        new("level", "[LEVEL...]", "bakes the grounds, maps, planets and outlooks of levels that changed", bakeLevels),
        new("planets", "[LEVEL...]", "only their planets", PlanetCommand.run),
        new("outlooks", "[LEVEL...] [--draft]", "only their pictures for the loading screen", OutlookCommand.run),
        new("battle", "[LEVEL] [X Y PIXELS]", "paints a battlefield with baked pieces on it, as in a battle", BattlePicture.run),
        new("film", "", "draws the moving signal of the first screen", SignalFilm.run),
        new("emblem", "", "draws the game's icon for its file on Windows", EmblemCommand.run),
        new("sounds", "[NAME] [--wav]", "makes sounds and music", arguments => SoundCommand.run(Project.Root, arguments)),
    ];

    public static int run(string[] arguments)
    {
        var command = all.FirstOrDefault(command => command.Name == arguments.FirstOrDefault());
        if (command is null)
        {
            foreach (var known in all) Console.WriteLine($"studio {known.Name + ' ' + known.Arguments,-50} {known.Purpose}");
            // Asking for nothing is a plain request for help and succeeds, while an unknown
            // command prints the same list but fails.
            return arguments.Length == 0 ? 0 : 1;
        }

        try
        {
            foreach (var option in arguments[1..].Where(argument => argument.StartsWith("--")))
                if (!command.Arguments.Contains($"[{option}]")) throw new ArgumentException($"There is no option {option}.");
            return command.Run(arguments[1..]);
        }
        catch (ArgumentException mistake)
        {
            // Only mistakes in the arguments end here, with a reminder of the usage; other
            // exceptions pass through.
            Console.Error.WriteLine($"{mistake.Message}\nstudio {command.Name} {command.Arguments}");
            return 1;
        }
        finally
        {
            Progress.clear();
        }
    }

    private static int bakeLevels(string[] names)
    {
        // Finds the levels before anything is baked. Art and maps go by file name, planets and
        // outlooks by the names as given.
        string[] files = [.. LevelArguments.levels(names).Select(level => level.FileName)];
        // All four steps run in this order even if one returns a failure code, and the highest
        // code becomes the result.
        return new[] { ArtCommands.bake(files), MapCommand.run(files), PlanetCommand.run(names), OutlookCommand.run(names) }.Max();
    }

    private sealed record Command(string Name, string Arguments, string Purpose, Func<string[], int> Run);
}
