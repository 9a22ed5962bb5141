namespace Redoubt;

/// <summary>
/// Which class comes first when several could serve: lower numbers first, 0 when not given, then by name.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ClassOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
