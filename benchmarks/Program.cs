/*
 * Runs the one benchmark whose name is given as the only argument and returns 0; otherwise it
 * prints the usage and returns 1. The same table serves the search and the printed list, so a new
 * benchmark needs just one more entry.
 */
using Redoubt.Benchmarks;

(string Name, string Purpose, Action Run)[] benchmarks =
[
    ("battle", "enemies on a path past 40 turrets: all rules, nothing drawn", BattleBenchmark.run),
    ("mission", "the first mission with hundreds of real enemies: all rules, nothing drawn", MissionBenchmark.run),
    ("towers", "what each tower does for its price to whoever walks past", TowerBenchmark.run),
    ("balance", "bots play all missions in all modes: a table of how hard they are (MISSION=\"White Anvil\", SEED=1 for the first of three)", BalanceBenchmark.run),
    ("campaign", "all missions in all modes, played by code in one game: what stays in memory (SEED=1)", CampaignBenchmark.run),
    ("tour", "wild taps, drags and keys over all screens and missions: no errors, no dead ends (SEED=1)", TourBenchmark.run),
    ("defeats", "battles that are lost at any moment, with all lessons: each one reaches its results (SEED=1)", DefeatBenchmark.run),
    ("rounds", "orders that get in each other's way: afterwards nothing stays open, held or silent (SEED=1)", RoundsBenchmark.run),
    ("fights", "bots and wild orders in all missions: no enemy or tower breaks a rule (MISSION=\"White Anvil\", SEED=1 for the first battle)", FightsBenchmark.run),
    ("walking", "enemies on a path, nothing else", WalkingBenchmark.run),
    ("physics", "a crowd that walks through the ranges of towers", PhysicsBenchmark.run),
    ("navigation", "rebuilds of the walkable ground, and questions about it", NavigationBenchmark.run),
    ("pool", "objects taken from the pool and given back", PoolBenchmark.run),
    ("callbacks", "events that tell handlers, and what the usual way would cost", CallbackBenchmark.run),
    ("pictures", "reads all baked art and packs it for the graphics chip", PictureBenchmark.run),
    ("sprites", "20,000 moving sprites (opens a window)", SpriteBenchmark.run),
    ("particles", "10,000 particles (opens a window)", ParticleBenchmark.run),
    ("lightning", "40 bolts (opens a window)", LightningBenchmark.run),
];

// The first match returns, so names must be unique: a second entry with the same name would be
// listed but could not be started.
foreach (var (name, _, run) in benchmarks)
{
    // The pattern fits exactly one argument; with none or with two, all entries are skipped. The
    // comparison heeds case, so "Pool" does not find "pool".
    if (args is not [var wanted] || wanted != name) continue;
    run();
    return 0;
}

Console.WriteLine("""
    Usage: dotnet run -c Release --project benchmarks -- NAME

    Each line tells the time and the managed memory that one frame, step or call takes.
    Other programs disturb the times: run it a few times and compare the lowest.

    """);
// Names are padded to 12 columns. The longest, "navigation", has 10 letters; one of 12 or more
// would touch its purpose.
foreach (var (name, purpose, _) in benchmarks) Console.WriteLine($"  {name,-12}{purpose}");
// Not zero, so that a calling script notices that nothing was measured.
return 1;
