using System.Numerics;

namespace Redoubt;

/// <summary>A template whose root carries a component of type <typeparamref name="T"/>, and how to place its instances.</summary>
public class TemplateDesc<T> where T : class
{
    public TemplateDesc() { }

    public TemplateDesc(Template? template) => Template = template;

    public Template? Template { get; init; }

    /// <summary>Added to the position that is asked for.</summary>
    public Vector3 PositionOffset { get; init; }

    /// <summary>The local scale of every instance.</summary>
    public Vector3 Scale { get; set; } = Vector3.One;

    public static implicit operator TemplateDesc<T>(Template? template) => new(template);
}
