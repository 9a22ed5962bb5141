using Redoubt.Engine;

namespace Redoubt;

/// <summary>Leads from a part of an instance to the instance's root.</summary>
public sealed class ChildToTemplateParentLink : Component
{
    public SceneObject? TemplateParent =>
        SceneObject.getComponentInParents<InstanceSerialisationIdentifier>(includeSelf: true)?.SceneObject;
}
