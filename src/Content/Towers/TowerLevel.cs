namespace Redoubt.Content;

/// <summary>
/// A tower as it can be built or upgraded to. Its values are read when they are first needed, so the order of definitions
/// doesn't matter.
/// </summary>
public sealed class TowerLevel
{
    private readonly Func<TowerValues> read;

    public TowerLevel(string name, Func<TowerValues> read)
    {
        Name = name;
        this.read = read;
        Weapon = Template.define($"Towers/{name}/Weapon", weapon => TowerBuilder.buildWeapon(weapon, Values));
        Template = Template.define($"Towers/{name}", tower => TowerBuilder.build(tower, Values, Weapon));
    }

    public string Name { get; }

    public Template Template { get; }

    /// <summary>Each tower takes one from the pool and keeps it.</summary>
    public Template Weapon { get; }

    public TowerValues Values => field ??= describe(read());

    /// <summary>The database tells what the weapon can do.</summary>
    private TowerValues describe(TowerValues values)
    {
        values.Entry.PrimaryWeapon = () => Weapon.read<Weapon>();
        return values;
    }
}
