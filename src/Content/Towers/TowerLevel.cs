using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// A tower as it can be built or upgraded to. Its values are read when they are first needed, so the order of definitions
/// doesn't matter.
/// </summary>
public sealed class TowerLevel
{
    private readonly Func<TowerValues> read;
    private UnitFilm? film;

    /// <param name="next">The level that it can be upgraded to.</param>
    public TowerLevel(string family, int number, Func<TowerLevel?> next, Func<TowerValues> read,
        Action<SceneObject, TowerLevel, int>? buildStep = null)
    {
        Name = $"{family} {number}";
        this.read = read;
        Weapon = Template.define($"Towers/{Name}/Weapon", weapon => TowerBuilder.buildWeapon(weapon, Values));
        SecondWeapon = Template.define($"Towers/{Name}/Second weapon", weapon => TowerBuilder.buildWeapon(weapon, Values.SecondWeapon));
        Template = Template.define($"Towers/{Name}", tower => TowerBuilder.build(tower, this, next()));
        Step = Template.define($"Towers/{Name}/Step", step => (buildStep ?? TowerBuilder.buildStep<TowerUpgrade>)(step, this, number));
    }

    public string Name { get; }

    public Template Template { get; }

    /// <summary>What menus offer for it.</summary>
    public Template Step { get; }

    /// <summary>Each tower takes one from the pool and keeps it.</summary>
    public Template Weapon { get; }

    /// <summary>Empty for towers that have only one.</summary>
    public Template SecondWeapon { get; }

    public TowerValues Values => field ??= describe(read());

    /// <summary>The database tells what the weapon can do.</summary>
    private TowerValues describe(TowerValues values)
    {
        if (values.AddWeapon is not null) values.Entry.PrimaryWeapon = () => Weapon.read<Weapon>();
        values.Entry.Film ??= () => film ??= values.Look.createFilm(values);
        return values;
    }
}
