/*
 * Turns the command line into one checked set of wishes for Session. The method parse walks
 * through the arguments, and the small readers at the end turn a value into a number, size or
 * name, or throw. Then check looks at the whole set once: it fills in what follows from other
 * options, sorts the timed lists and refuses combinations that can't work. Whether the scene
 * exists is found out only later, by Session.
 */
using System.Globalization;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.App;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    /// <summary>
    /// Nothing ties this text to the switch in parse, so an option that is added there must be
    /// listed here by hand.
    /// </summary>
    public const string Help = """
        Usage: ./play [OPTION...]

        Without options the game starts as for a player. For development:
          --development        checks and texts that players don't get; always on with --seconds
          --tutorials          teach also in runs with --seconds, --bot or --mode
          --scene NAME         start with this scene
          --headless           run without a window; needs --seconds or --bot
          --seconds N          simulate N seconds as fast as possible, print one line of results and quit
          --seed N             seed of all chance in the rules (0)
          --speed N            simulate N frames for each one that is shown: N times as fast as real time
          --window WxH         size of the window; players get one that suits their display
          --screenshot FILE    save a picture as PNG, at the end or at the time given by --at
          --at SECONDS         when to take the screenshot; repeatable, the files are numbered then
          --view X,Y,HEIGHT    what the camera shows at first: its middle and its height in units
          --tap X,Y@SECONDS    tap at a place in the view, as fractions from its lower left corner; repeatable
          --steps              play by lines from the standard input, which also say when time goes on; "help" lists them
          --pictures FORMAT    send pictures to the device as Plain, Blocks or HalfSize, not as suits it best
          --idle-device        draw nothing, but do all the game's own work for it, to see in the results how long that takes
          --mode MODE          play missions in this mode: Medium, Hard or Survival
          --bot NAME           let code play the mission of --scene; a headless run ends with it:
                               wide, high, whole, front, hasty, careless play by such plans, to try the balance;
                               taps uses nothing but the menus, to try the interface
          --saves FOLDER       where the player's progress is kept; development runs begin without any otherwise
          --record-sound FILE  write what would be heard as WAV instead of playing it; needs --seconds
          --help               show this text
        """;

    /// <summary>Simulated seconds after which a bot must be done.</summary>
    private const float LongestMission = 3600;

    /// <summary>
    /// Also set by check whenever Seconds has a value, which includes headless bot runs without
    /// --seconds.
    /// </summary>
    public bool IsDevelopment { get; private set; }

    /// <summary>
    /// Matters only for runs with Seconds, Bot or Mode; Session shows the tutorials in others
    /// anyway.
    /// </summary>
    public bool HasTutorials { get; private set; }

    /// <summary>
    /// None for the first scene of the content. With a bot it is set, and names a mission that bots
    /// can play.
    /// </summary>
    public string? Scene { get; private set; }

    public bool IsHeadless { get; private set; }

    /// <summary>Simulated seconds after which the program ends.</summary>
    public float? Seconds { get; private set; }

    public int Seed { get; private set; }

    /// <summary>
    /// At least 1, since Session simulates this many frames in each round of its loop and at 0
    /// would never get on.
    /// </summary>
    public int Speed { get; private set; } = 1;

    /// <summary>None for the one that suits the display.</summary>
    public (int Width, int Height)? Window { get; private set; }

    /// <summary>
    /// With several times, Session puts a number before the extension: a.png becomes a-1.png,
    /// a-2.png.
    /// </summary>
    public string? Screenshot { get; private set; }

    /// <summary>In their order; none for the end of the run.</summary>
    public List<float> ScreenshotTimes { get; } = [];

    /// <summary>The middle of the view, and its height.</summary>
    public (float X, float Y, float Height)? View { get; private set; }

    /// <summary>
    /// Sorted by time once parse has returned.
    /// </summary>
    public List<Tap> Taps { get; } = [];

    /// <summary>None for the one that the player chose.</summary>
    public MissionMode? Mode { get; private set; }

    public string? Bot { get; private set; }

    public bool IsStepped { get; private set; }

    /// <summary>None for the one that suits the device.</summary>
    public PictureFormat? Pictures { get; private set; }

    public bool IsDeviceIdle { get; private set; }

    /// <summary>None for the player's own.</summary>
    public string? SaveFolder { get; private set; }

    public string? SoundRecording { get; private set; }

    public bool IsHelpWanted { get; private set; }

    /// <summary>
    /// X and Y are multiplied by the size of the screen: 0.5,0.5 in 1280x720 is the point 640,360.
    /// Seconds count simulated time.
    /// </summary>
    public readonly record struct Tap(float X, float Y, float Seconds);

    /// <summary>Throws an <see cref="OptionException"/> with one clear line for whatever can't be understood.</summary>
    public static Options parse(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            // Moves the loop's own index on, so the value isn't read as an option afterwards, even
            // if it starts with a dash like the -5 in --seed -5. The name was taken before that,
            // so messages still tell the option and not its value.
            string next() => ++i < arguments.Count ? arguments[i] : throw new OptionException($"{name} needs a value");
            switch (name)
            {
                case "--development": options.IsDevelopment = true; break;
                case "--tutorials": options.HasTutorials = true; break;
                case "--scene": options.Scene = next(); break;
                case "--headless": options.IsHeadless = true; break;
                case "--seconds": options.Seconds = positive(name, next()); break;
                case "--seed": options.Seed = whole(name, next()); break;
                case "--speed": options.Speed = speed(name, next()); break;
                case "--window": options.Window = size(name, next()); break;
                case "--screenshot": options.Screenshot = next(); break;
                case "--at": options.ScreenshotTimes.Add(positive(name, next())); break;
                case "--view": options.View = view(name, next()); break;
                case "--tap": options.Taps.Add(tap(name, next())); break;
                case "--mode": options.Mode = oneOf<MissionMode>(name, next()); break;
                case "--bot": options.Bot = next(); break;
                case "--steps": options.IsStepped = true; break;
                case "--pictures": options.Pictures = oneOf<PictureFormat>(name, next()); break;
                case "--idle-device": options.IsDeviceIdle = true; break;
                case "--saves": options.SaveFolder = folder(name, next()); break;
                case "--record-sound": options.SoundRecording = next(); break;
                case "--help" or "-h": options.IsHelpWanted = true; break;
                default: throw new OptionException($"unknown option {name}; --help lists them");
            }
        }

        // Only now, when all arguments are read, so that their order on the command line doesn't
        // matter.
        options.check();
        return options;
    }

    private void check()
    {
        if (Bot is not null)
        {
            if (!Bots.Names.Contains(Bot)) throw new OptionException($"there is no bot [{Bot}]; there are: {string.Join(", ", Bots.Names)}");
            if (Scene is null || !Bots.canPlay(Scene)) throw new OptionException("--bot needs --scene with the name of a mission");
            // Must come before the lines below: it gives a headless bot run its end, which turns
            // on IsDevelopment and satisfies the rule for --headless. A length given by --seconds
            // stays. With a window, a bot's run gets no such limit.
            if (IsHeadless) Seconds ??= LongestMission;
        }

        IsDevelopment |= Seconds is not null;
        // Session goes through the taps with one index and stops at the first that isn't due, so a
        // late tap in front would hold up earlier ones. Taps of the same second may come out in
        // either order, as this sort isn't stable.
        Taps.Sort((a, b) => a.Seconds.CompareTo(b.Seconds));
        // Session takes them by index, too, and the last one has to be the latest for the
        // comparison with Seconds below.
        ScreenshotTimes.Sort();
        if (IsHeadless && Seconds is null) throw new OptionException("--headless needs --seconds or --bot, else it never ends");
        if (IsStepped && IsHeadless) throw new OptionException("--steps needs a window, so not --headless");
        if (SoundRecording is not null && Seconds is null) throw new OptionException("--record-sound needs --seconds");
        if (IsHeadless && Screenshot is not null) throw new OptionException("--screenshot needs a window, so not --headless");
        if (Screenshot is not null && Seconds is null && ScreenshotTimes.Count == 0)
            throw new OptionException("--screenshot needs --seconds or --at");
        if (ScreenshotTimes.Count > 0 && Screenshot is null) throw new OptionException("--at needs --screenshot");
        // With --at 5 --at 2 --seconds 4 the sorted list ends with 5, which is refused; a time
        // equal to the end passes. Without Seconds the comparison with null is false, so any time
        // is accepted.
        if (ScreenshotTimes.Count > 0 && ScreenshotTimes[^1] > Seconds)
            throw new OptionException("--at lies behind the end given by --seconds");
    }

    /// <summary>
    /// The invariant culture reads 2.5 alike on every system. NaN and infinity are refused here, so
    /// that callers can compare and calculate without looking for them.
    /// </summary>
    private static float number(string name, string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw new OptionException($"{name} takes a number, not [{text}]");

    /// <summary>
    /// Zero is refused, too: a run or a screenshot time must lie after the start.
    /// </summary>
    private static float positive(string name, string text) =>
        number(name, text) is var value and > 0 ? value : throw new OptionException($"{name} takes a number above 0, not [{text}]");

    /// <summary>
    /// Resolved against the current folder at once, so that a later change of that folder doesn't
    /// matter. Empty text is caught first, because GetFullPath would throw an exception that
    /// Program doesn't turn into a message.
    /// </summary>
    private static string folder(string name, string text) =>
        text.Length > 0 ? Path.GetFullPath(text) : throw new OptionException($"{name} takes a folder");

    /// <summary>
    /// Negative numbers pass; 2.5 and whatever doesn't fit into an int are refused.
    /// </summary>
    private static int whole(string name, string text) =>
        int.TryParse(text, out var value) ? value : throw new OptionException($"{name} takes a whole number, not [{text}]");

    /// <summary>
    /// The names are compared first, exactly and with their case, because Enum.Parse alone would
    /// also take numbers like 1 and lists with commas. So Hard is accepted, but hard and 1 are not.
    /// </summary>
    private static T oneOf<T>(string name, string text) where T : struct, Enum =>
        Enum.GetNames<T>().Contains(text)
            ? Enum.Parse<T>(text)
            : throw new OptionException($"{name} takes {string.Join(", ", Enum.GetNames<T>())}, not [{text}]");

    private static int speed(string name, string text) =>
        whole(name, text) is var value and > 0
            ? value : throw new OptionException($"{name} takes a whole number above 0, not [{text}]");

    /// <summary>
    /// Only a small x separates: 1920x1080 gives 1920 and 1080, while 1920, 0x720 and 1920X1080 are
    /// refused.
    /// </summary>
    private static (int Width, int Height) size(string name, string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height)
            && width > 0 && height > 0
            ? (width, height)
            : throw new OptionException($"{name} takes a size like 1920x1080, not [{text}]");
    }

    /// <summary>
    /// The height must be above 0, as half of it becomes the camera's orthographic size; the middle
    /// may be negative. So 0,2.5,9 shows 4.5 units above and below 2.5.
    /// </summary>
    private static (float X, float Y, float Height) view(string name, string text)
    {
        var parts = text.Split(',');
        return parts.Length == 3 && number(name, parts[2]) > 0
            ? (number(name, parts[0]), number(name, parts[1]), number(name, parts[2]))
            : throw new OptionException($"{name} takes X,Y,HEIGHT like 0,2.5,9, not [{text}]");
    }

    /// <summary>
    /// Both separators split alike, so 0.5,0.5@2 gives three parts. Unlike --at, a tap may have
    /// second 0, and Session then sends it before the first frame.
    /// </summary>
    private static Tap tap(string name, string text)
    {
        var parts = text.Split(',', '@');
        return parts.Length == 3
            ? new Tap(number(name, parts[0]), number(name, parts[1]), number(name, parts[2]))
            : throw new OptionException($"{name} takes X,Y@SECONDS like 0.5,0.5@2, not [{text}]");
    }
}

/// <summary>
/// Its message reaches the user as a single line, so it must make sense without a stack trace.
/// Session throws it, too, for what shows only at the start.
/// </summary>
internal sealed class OptionException(string message) : Exception(message);
