namespace Redoubt;

public sealed class HealthBarTemplateInstance : TemplateInstance<HealthBar>
{
    public HealthBarTemplateInstance() { }

    public HealthBarTemplateInstance(Template? template) : base(template) { }

    public static implicit operator HealthBarTemplateInstance(Template? template) => new(template);
}
