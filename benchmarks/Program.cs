using Redoubt.Benchmarks;

// Each is run by its name: dotnet run -c Release --project benchmarks -- pool
var commands = new Dictionary<string, Action>
{
    ["physics"] = PhysicsBenchmark.run,
    ["sprites"] = SpriteBenchmark.run,
    ["navigation"] = NavigationBenchmark.run,
    ["particles"] = ParticleBenchmark.run,
    ["battle"] = BattleBenchmark.run,
    ["pool"] = PoolBenchmark.run,
    ["walking"] = WalkingBenchmark.run,
};

if (args is [var name] && commands.TryGetValue(name, out var command))
{
    command();
    return 0;
}

Console.WriteLine($"Usage: benchmarks {string.Join(" | ", commands.Keys)}");
return 1;
