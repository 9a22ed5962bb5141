/*
 * Hands a Template, possibly null, to its base class; the implicit conversion lets one be assigned
 * directly.
 */
namespace Redoubt;

public sealed class UnitSelectionReticleTemplateInstance : TemplateInstance<UnitSelectionReticle>
{
    public UnitSelectionReticleTemplateInstance() { }

    public UnitSelectionReticleTemplateInstance(Template? template) : base(template) { }

    public static implicit operator UnitSelectionReticleTemplateInstance(Template? template) => new(template);
}
