namespace Redoubt.Engine;

public enum BlendMode
{
    /// <summary>Covers by alpha. Light stored without alpha is added, so most glows need no mode of their own.</summary>
    Alpha,
    Additive,
    Multiply,
}
