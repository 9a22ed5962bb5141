namespace Redoubt.Content;

/// <summary>Heard now and then while its building is hurt.</summary>
internal sealed class DamageSound : CompRefEnhancedBehaviour
{
    public Audio audio = null!;

    protected override void onCreated()
    {
        base.onCreated();
        getRequiredComponent<TargetOfEnemyUnit>().OnHealthChange.add(change =>
        {
            if (change < 0) audio.playRandom(SceneObject);
        });
    }
}
