using Redoubt.Engine;

namespace Redoubt;

/// <summary>For who wants to begin anew: the menu opens again as on the first day.</summary>
public sealed class DeleteAllSavedData : EnhancedBehaviour
{
    public void onClick()
    {
        Log.info("Deleting all saved data");
        if (PersistenceManager.deleteAll()) Scenes.load(Scenes.Active.Name);
    }
}
