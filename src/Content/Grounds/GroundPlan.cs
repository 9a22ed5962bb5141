using System.Numerics;

namespace Redoubt.Content.Grounds;

/// <summary>
/// What lies where on a battlefield. The level takes its paths and building sites from here and the studio paints the ground from it,
/// so both always agree. Positions are units on the ground from the middle of the field: x along base right, y along base forward.
/// </summary>
public sealed class GroundPlan
{
    /// <summary>A unit of ground away from the viewer is this long on the screen.</summary>
    private const float Foreshortening = 0.76604444f;

    private Prop[]? allProps;

    public int Seed { get; init; } = 7;

    public GroundTheme Theme { get; init; } = GroundTheme.Ash;

    /// <summary>What the camera may show, in units of the screen: the ground itself is deeper, as it is seen at a slant.</summary>
    public Vector2 PictureSize { get; init; } = new(46, 26);

    /// <summary>Width and depth of what the picture shows.</summary>
    public Vector2 GroundSize => PictureSize with { Y = PictureSize.Y / Foreshortening };

    /// <summary>Corner points of each trodden path, from where enemies arrive to what they attack.</summary>
    public required Vector2[][] Paths { get; init; }

    /// <summary>
    /// Corner points of ways that only groups with their letter take. Between two sections of a trail there is no road: walkers
    /// teleport.
    /// </summary>
    public IReadOnlyDictionary<char, Vector2[][]> Trails { get; init; } = new Dictionary<char, Vector2[][]>();

    /// <summary>All ways on foot that show on the ground: the paths, and trails wherever they leave them.</summary>
    public Vector2[][] TroddenPaths => field ??= [.. Paths, .. Trails.Values.SelectMany(sections => sections).SelectMany(leavePaths)];

    /// <summary>Corner points of the ways of those who fly.</summary>
    public Vector2[][] AirLines { get; init; } = [];

    public float PathWidth { get; init; } = 1.2f;

    /// <summary>Where tower platforms stand.</summary>
    public required Vector2[] TowerSites { get; init; }

    public required Vector2 CommandCentre { get; init; }

    /// <summary>
    /// Middles of fortification walls, with the direction in degrees that their outer face looks to. Guns on two building sites must
    /// reach whom a wall holds.
    /// </summary>
    public (Vector2 Place, float Angle)[] WallSites { get; init; } = [];

    /// <summary>Groups of rocks set by hand.</summary>
    public RockField[] Rocks { get; init; } = [];

    /// <summary>What else lies around, placed by rule wherever there is room; none leaves the field to what is set by hand.</summary>
    public Scenery? Scenery { get; init; }

    /// <summary>Single tall rocks: set just below a road, walkers pass behind them.</summary>
    public RockField[] Boulders { get; init; } = [];

    /// <summary>How high the massif rises that closes the field on all sides; it leaves gaps for the paths.</summary>
    public float RimHeight { get; init; } = 2;

    /// <summary>How much of the border it covers; the rest lies open.</summary>
    public float RimCover { get; init; } = 1;

    public Crater[] Craters { get; init; } = [];

    /// <summary>Where the picture for the loading screen is taken from, and the direction that it looks to.</summary>
    public (Vector2 Place, float Angle) Outlook { get; init; }

    /// <summary>Who comes toward the viewer in that picture, the nearest first, by the codes of the wave table; the first of the waves if none are named.</summary>
    public string Cast { get; init; } = "";

    /// <summary>Dried pans and open water.</summary>
    public Basin[] Basins { get; init; } = [];

    /// <summary>What fills those without water.</summary>
    public PanKind Pans { get; init; }

    /// <summary>What the place is known for: painted into the ground, so it may be as large as it likes.</summary>
    public Landmark[] Landmarks { get; init; } = [];

    /// <summary>Corner points of ways that only wheels have pressed into the soil: they are painted, and nobody walks there.</summary>
    public Vector2[][] WheelTracks { get; init; } = [];

    /// <summary>Corner points of the tracks of a mine. They may lie on a road: nobody minds them.</summary>
    public Vector2[][] Rails { get; init; } = [];

    /// <summary>How much of the sun comes down to the ground; where it is little, lamps light their surroundings.</summary>
    public float Daylight { get; init; } = 1;

    /// <summary>Whether all of it lies in a cave.</summary>
    public bool HasRoof { get; init; }

    public Glow[] Glows { get; init; } = [];

    /// <summary>How much of the open ground long grass covers.</summary>
    public float Grass { get; init; }

    /// <summary>Whether ferns grow around all water.</summary>
    public bool HasFerns { get; init; }

    /// <summary>Whether broken concrete walls hold the banks of the roads, as in a canal.</summary>
    public bool HasWalledRoads { get; init; }

    /// <summary>Things to look at, clear of paths and building sites: those set by hand, and then what the scenery adds.</summary>
    public Prop[] Props
    {
        get => allProps ??= [.. field, .. Scenery?.place(this, field) ?? []];
        init;
    } = [];

    /// <summary>What enemies pass below, come out of or tread out; it keeps clear of buildings, too.</summary>
    public Prop[] RoadProps { get; init; } = [];

    /// <summary>A group of rocks: thick and high in the middle.</summary>
    public readonly record struct RockField(float X, float Y, float Radius, float Height);

    /// <summary>Round; those that touch run into each other.</summary>
    public readonly record struct Basin(float X, float Y, float Radius, bool HasWater = false);

    /// <summary>Something hot or alive below the ground: it shines through cracks and lights what is near.</summary>
    public readonly record struct Glow(float X, float Y, float Radius, string Colour);

    /// <param name="Angle">Where its front looks, as that of a prop.</param>
    public readonly record struct Landmark(LandmarkKind Kind, float X, float Y, float Angle = 0, float Scale = 1);

    public readonly record struct Crater(float X, float Y, float Radius);

    /// <param name="Angle">Where its front looks, in degrees from base forward toward base right.</param>
    /// <param name="IsPainted">Part of the ground's picture, where no two look alike; others are sprites of their own.</param>
    public readonly record struct Prop(PropKind Kind, float X, float Y, float Angle = 0, bool IsPainted = false)
    {
        /// <summary>How much ground it needs.</summary>
        public float Radius => Kind switch
        {
            PropKind.LandingPad => 1.05f,
            PropKind.Wreck or PropKind.Bones or PropKind.Ribs or PropKind.Cables or PropKind.Container => 0.6f,
            PropKind.Lamp or PropKind.Antenna => 0.2f,
            _ => 0.35f,
        };

        /// <summary>Several of a kind in a line, as somebody left or planted them.</summary>
        /// <param name="turn">How much each is turned against the one before.</param>
        public static IEnumerable<Prop> row(PropKind kind, int count, Vector2 first, Vector2 step, float angle = 0, float turn = 0) =>
            Enumerable.Range(0, count).Select(i => new Prop(kind, first.X + i * step.X, first.Y + i * step.Y, (angle + i * turn) % 360));

        /// <summary>The same, but what lies there has aged: turned, moved, robbed of parts, or gone.</summary>
        public static IEnumerable<Prop> lots(PropKind kind, int count, Vector2 first, Vector2 step, float angle = 0) =>
            row(kind, count, first, step, angle).Select(prop => prop with { IsPainted = true });
    }

    /// <summary>All paths with rounded corners.</summary>
    internal Vector2[][] Curves => field ??= [.. TroddenPaths.Select(path => SmoothPath.through(path))];

    /// <summary>The path as units walk it.</summary>
    public Vector2[] curve(int path = 0) => SmoothPath.through(Paths[path]);

    /// <summary>The stretches of a trail that no path shares, each up to the path.</summary>
    private IEnumerable<Vector2[]> leavePaths(Vector2[] section)
    {
        var start = 0;
        for (var i = 1; i < section.Length; i++)
        {
            var isMeeting = isOnPath(section[i]);
            if (isMeeting ? !isOnPath(section[i - 1]) : i == section.Length - 1) yield return section[start..(i + 1)];
            if (isMeeting) start = i;
        }
    }

    private bool isOnPath(Vector2 corner) => Paths.Any(path => path.Contains(corner));
}
