namespace Redoubt.Content;

/// <summary>One kind of enemy. Its values are read when they are first needed, so the order of definitions doesn't matter.</summary>
public sealed class EnemyKind
{
    private readonly Func<EnemyValues> read;

    public EnemyKind(string name, Func<EnemyValues> read)
    {
        Name = name;
        this.read = read;
        Template = Template.define($"Enemies/{name}", enemy => EnemyBuilder.build(enemy, Values));
    }

    public string Name { get; }

    public Template Template { get; }

    public EnemyValues Values => field ??= describe(read());

    /// <summary>The database shows how it moves.</summary>
    private static EnemyValues describe(EnemyValues values)
    {
        values.Entry.Film = () => values.Look.Film;
        return values;
    }
}
