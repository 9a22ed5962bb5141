using System.Runtime.CompilerServices;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Spare copies of materials, so that effects don't make new ones in every battle.</summary>
public static class MaterialCache
{
    /// <summary>Weak, as a battle makes some materials for itself alone: their copies go with them.</summary>
    private static readonly ConditionalWeakTable<Material, Queue<Material>> sourceMaterialToInstances = [];

    static MaterialCache() => GameLoop.Resetting += sourceMaterialToInstances.Clear;

    /// <summary>A copy that looks like the source does now, whatever its last user wrote into it.</summary>
    public static Material getInstance(Material sourceMaterial)
    {
        if (!sourceMaterialToInstances.TryGetValue(sourceMaterial, out var spares) || !spares.TryDequeue(out var instance))
            return new Material(sourceMaterial);
        instance.resetTo(sourceMaterial);
        return instance;
    }

    public static void addToCache(Material sourceMaterial, Material instanceToCache)
    {
        if (!sourceMaterialToInstances.TryGetValue(sourceMaterial, out var spares))
            sourceMaterialToInstances.Add(sourceMaterial, spares = new(5));
        spares.Enqueue(instanceToCache);
    }
}
