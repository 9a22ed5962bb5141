/*
 * Binds the template instance to HealthBar and adds no behaviour.
 */
namespace Redoubt;

public sealed class HealthBarTemplateInstance : TemplateInstance<HealthBar>
{
    public HealthBarTemplateInstance() { }

    public HealthBarTemplateInstance(Template? template) : base(template) { }
}
