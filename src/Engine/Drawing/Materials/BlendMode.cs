namespace Redoubt.Engine;

public enum BlendMode
{
    /// <summary>Covers by alpha. Light stored without alpha is added, so most glows need no mode of their own.</summary>
    Alpha,
    Additive,
    Multiply,

    /// <summary>Takes the place of all that lies behind, so the device need not read that: for grounds and skies without holes.</summary>
    Replace,
}
