using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Runtime;
using System.Runtime.InteropServices;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.App;

/// <summary>One run of the program, from the first scene to the last frame.</summary>
internal sealed class Session(Options options)
{
    /// <summary>A run of a given length or in steps counts frames, not the clock, so that it always comes out the same.</summary>
    public const float FixedFrame = 1f / 60;

    /// <summary>A few short frames also follow a long one.</summary>
    private const int HurriedFramesWithoutRhythm = 10;

    private const int SecondsBetweenCollections = 3;

    /// <summary>Seconds. Shorter runs take half of their time for it, but nobody knows how long a bot will play.</summary>
    private const float LongestWarmUp = 60;

    private static readonly (int Width, int Height) usualWindow = (1280, 720);

    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly SteppedPlay? steps = options.IsStepped ? new() : null;
    private readonly RunFigures figures = new();
    private Window? window;
    private MissionReport? mission;
    private double simulated;
    private double lastClock;
    private double nextCollection;
    private int hurriedFrames;
    private long pictureMemory;
    private int screenshotsTaken;
    private int nextTap;
    private bool isFullscreen;
    private volatile bool isInterrupted;
    private string lastScenes = "";

    private bool CountsFrames => options.Seconds is not null || options.IsStepped;

    private bool IsScreenshotDue =>
        options.Screenshot is not null && screenshotsTaken < options.ScreenshotTimes.Count
        && options.ScreenshotTimes[screenshotsTaken] <= simulated + FixedFrame / 2;

    /// <summary>Pictures reach the device only with frames that are drawn, and loading screens wait for them.</summary>
    private bool IsOutOfSight => window is { IsMinimised: true } && !Graphics.IsLoadingPictures;

    private bool IsOver => isInterrupted || Device.IsQuitting || window is { IsClosing: true } || simulated >= options.Seconds - FixedFrame / 2
        || options.IsHeadless && mission is { IsOver: true };

    public int run()
    {
        // Windows starts a program inside an archive without all that lies beside it.
        if (!Directory.Exists(Path.Combine(AppContext.BaseDirectory, "assets")))
            throw tell("The game's other files are missing. If you opened it inside an archive, extract the whole folder first.");
        Log.IsDevelopment = options.IsDevelopment;
        // Full collections hold the game up only between scenes, where they are asked for.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        // Such runs always come out the same: they neither know nor change the player's progress.
        var isTrial = options.Seconds is not null || options.Bot is not null || options.Mode is not null;
        var saves = isTrial && options.SaveFolder is null ? Directory.CreateTempSubdirectory("redoubt-") : null;
        if ((saves?.FullName ?? options.SaveFolder) is { } folder) Device.SaveFolder = folder;
        GameRandom.seed(options.Seed);
        DifficultyManager.TrialMode = options.Mode;
        Tutorials.AreShown = options.HasTutorials || !isTrial;
        GameContent.define();
        var scene = options.Scene ?? GameContent.FirstScene;
        if (!Scenes.isDefined(scene))
            throw new OptionException($"there is no scene [{scene}]; there are: {string.Join(", ", Scenes.Names)}");
        if (options.Bot is not null && saves is not null) Bots.prepareProgress(scene);
        var size = options.Window ?? usualWindow;
        if (options.IsHeadless) Screen.Size = new Vector2(size.Width, size.Height);
        else openWindow(size);
        if (options.SoundRecording is { } recording) record(recording);
        Scenes.load(scene);

        // Who logs out or presses Ctrl+C closes the game like its window does, so that it can save.
        using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, interrupt);
        using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, interrupt);
        while (!IsOver && steps?.prepareFrame() != false) runFrame();

        if (options.Screenshot is not null && screenshotsTaken == 0) takeScreenshot();
        lastScenes = string.Join(", ", Scenes.Loaded.Select(static scene => scene.Name));
        var results = new List<IRunResult>();
        Scenes.findAll(results, includeInactive: false);
        var lines = results.ConvertAll(result => result.describe());
        pictureMemory = Graphics.PictureMemory;
        GameLoop.shutDown();
        PersistenceManager.close();
        saves?.Delete(recursive: true);
        AudioSystem.close();
        window?.Dispose();
        if (options.Seconds is null) return 0;
        lines.ForEach(Console.WriteLine);
        report();
        return Log.ErrorCount == 0 ? 0 : 1;
    }

    private void interrupt(PosixSignalContext signal)
    {
        // A run in steps that waits for its next line would never notice.
        signal.Cancel = steps is null;
        isInterrupted = true;
    }

    private void openWindow((int Width, int Height) size)
    {
        GameContent.prepareInterface();
        try
        {
            window = new Window("Redoubt", size.Width, size.Height,
                verticalSync: !CountsFrames, suitsDisplay: !CountsFrames && options.Window is null);
        }
        catch (InvalidOperationException failure)
        {
            throw tell(failure.Message);
        }

        window.showEmblem(new EmblemPainting());
        Graphics.IsDeviceIdle = options.IsDeviceIdle;
        if (options.Pictures is { } format) Graphics.PictureFormat = format;
        window.EventReceived += new WindowInput(window).handle;
        window.FullscreenSwitched += DisplaySettings.switchFullscreen;
        if (options.SoundRecording is null && steps is null) AudioSystem.open();
        // A run that counts frames must not depend on how fast files are read.
        Graphics.WaitsForPictures = CountsFrames;
    }

    /// <summary>A player sees it, too, not only who reads the console.</summary>
    private OptionException tell(string failure)
    {
        if (!CountsFrames) Window.tellFailure("Redoubt", failure);
        return new OptionException(failure);
    }

    /// <summary>Only when the player has changed his mind: a system may end the full screen by itself.</summary>
    private void fitWindow()
    {
        if (window is null || isFullscreen == DisplaySettings.Current.IsFullscreen) return;
        window.IsFullscreen = isFullscreen = DisplaySettings.Current.IsFullscreen;
    }

    private static void record(string file)
    {
        try
        {
            AudioSystem.record(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new OptionException($"the sound can't be recorded: {failure.Message}");
        }
    }

    private void runFrame()
    {
        window?.handleEvents();
        fitWindow();
        var now = clock.Elapsed.TotalSeconds;
        var frameTime = CountsFrames ? FixedFrame : (float)(now - lastClock);
        lastClock = now;
        for (var i = 0; i < options.Speed && !IsOver && !IsScreenshotDue; i++)
        {
            sendTaps();
            simulated += frameTime;
            Graphics.SkipsFrames = (i < options.Speed - 1 || steps is { IsFrameSeen: false } || IsOutOfSight) && !IsScreenshotDue;
            var start = clock.Elapsed;
            GameLoop.runFrame(frameTime);
            figures.count(clock.Elapsed - start, isWarm: simulated >= Math.Min(options.Seconds / 2 ?? 0, LongestWarmUp));
            if (figures.Frames == 1 && options.Bot is { } bot) mission = Bots.join(bot);
            if (figures.Frames == 1 && options.View is { } view) show(view.X, view.Y, view.Height);
        }

        if (window is null || steps is { IsFrameSeen: false }) return;
        collectYoungObjects();
        if (IsScreenshotDue) takeScreenshot();
        window.present();
        if (!CountsFrames) waitForNextFrame();
    }

    /// <summary>The display sets the rhythm. Only where it evidently doesn't, frames are held back here.</summary>
    private void waitForNextFrame()
    {
        var period = 1.0 / Device.TargetFrameRate;
        var taken = clock.Elapsed.TotalSeconds - lastClock;
        hurriedFrames = taken < period / 2 ? hurriedFrames + 1 : 0;
        if (hurriedFrames > HurriedFramesWithoutRhythm) Thread.Sleep(TimeSpan.FromSeconds(period - taken));
    }

    /// <summary>
    /// The game makes so little garbage that minutes may pass without a collection. The next one would then hold it up for several
    /// milliseconds, as it looks at all that has changed meanwhile; this way each takes about one.
    /// </summary>
    private void collectYoungObjects()
    {
        if (simulated < nextCollection) return;
        nextCollection = simulated + SecondsBetweenCollections;
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
    }

    private void sendTaps()
    {
        while (nextTap < options.Taps.Count && options.Taps[nextTap].Seconds <= simulated)
        {
            var tap = options.Taps[nextTap++];
            var position = new Vector2(tap.X, tap.Y) * Screen.Size;
            Input.touchBegan(0, position);
            Input.touchEnded(0, position);
        }
    }

    private void takeScreenshot()
    {
        screenshotsTaken++;
        var file = options.Screenshot!;
        if (options.ScreenshotTimes.Count > 1)
            file = $"{Path.ChangeExtension(file, null)}-{screenshotsTaken}{Path.GetExtension(file)}";
        var allocated = GC.GetTotalAllocatedBytes();
        try
        {
            Graphics.saveScreenshot(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.error($"The screenshot can't be saved: {failure.Message}");
        }

        figures.leaveOut(GC.GetTotalAllocatedBytes() - allocated);
    }

    private static void show(float x, float y, float height)
    {
        if (Scenes.findFirst<Camera>(includeInactive: true) is not { } camera) return;
        camera.Transform.Position = new(x, y, camera.Transform.Position.Z);
        camera.OrthographicSize = height / 2;
        // A level would move it back to what players may see.
        if (camera.getComponent<OrthographicCameraConstraints>() is { } limits) limits.Enabled = false;
    }

    private void report() => Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
        $"run: scene=[{lastScenes}] simulated={simulated:0.0} wall={clock.Elapsed.TotalSeconds:0.0} frames={figures.Frames}"
        + $" errors={Log.ErrorCount} pictures={pictureMemory >> 20}MiB {figures.describe()}"));
}
