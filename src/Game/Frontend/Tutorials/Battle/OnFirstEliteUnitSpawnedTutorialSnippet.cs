namespace Redoubt;

/// <summary>Only tells in passing that the tactical database has an entry.</summary>
public sealed class OnFirstEliteUnitSpawnedTutorialSnippet : TutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsEliteEnemyTutorialComplete;
        set => Progress.IsEliteEnemyTutorialComplete = value;
    }

    protected override void listen() => EnemyUnitManager.Instance.OnEliteUnitSpawnedCallback.add(() =>
    {
        if (SceneObject.Active) learnWithoutLesson();
    });
}
