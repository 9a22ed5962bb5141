namespace Redoubt;

/// <summary>A template reference that also keeps the instance taken from it.</summary>
public class TemplateInstance<T> : TemplateDesc<T> where T : class
{
    public TemplateInstance() { }

    public TemplateInstance(Template? template) : base(template) { }

    public T? Instance { get; set; }

    public static implicit operator TemplateInstance<T>(Template? template) => new(template);
}
