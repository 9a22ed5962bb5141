namespace Redoubt.Content.Grounds;

/// <summary>The colours of a planet's ground, and what wind, water and frost have made of it.</summary>
public sealed record GroundTheme(string Soil, string Dust, string ColdRock, string WarmRock)
{
    public static readonly GroundTheme Ash = new("#56525A", "#AC8E6E", "#454A55", "#77685F");

    public GroundCover Cover { get; init; }

    public RockForm Rocks { get; init; }

    /// <summary>Colour of what has run down the rocks wherever the ground glows; none if empty.</summary>
    public string Drips { get; init; } = "";
}

/// <summary>What breaks up the open soil: bedrock in cracked plates, ripples of sand or snow, fields of small stones, cushions of moss.</summary>
public enum GroundCover
{
    Plates, Ripples, Scree, Moss,
}

/// <summary>How rocks are weathered; it changes neither their places nor their heights.</summary>
public enum RockForm
{
    Hewn, Layered, Round,
}
