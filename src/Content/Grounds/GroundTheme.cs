namespace Redoubt.Content.Grounds;

/// <summary>The colours of a planet's ground.</summary>
public sealed record GroundTheme(string Soil, string Dust, string ColdRock, string WarmRock)
{
    public static readonly GroundTheme Ash = new("#56525A", "#AC8E6E", "#454A55", "#77685F");
}
