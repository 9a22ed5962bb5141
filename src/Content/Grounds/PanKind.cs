namespace Redoubt.Content.Grounds;

/// <summary>What a level place without water is made of.</summary>
public enum PanKind
{
    Salt, Ice, Furrows,
}
