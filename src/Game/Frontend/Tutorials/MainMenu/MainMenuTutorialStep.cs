using Redoubt.Engine;

namespace Redoubt;

/// <param name="Subject">What the player shall press; marked until he has.</param>
/// <param name="IsDone">Also when he has found out by himself, or in another order.</param>
/// <param name="Begin">Called each time that the step comes up.</param>
/// <param name="Complete">Called when the player has gone on from here.</param>
/// <param name="Margin">Of the mark around it. Where the surroundings cut it off, it lies inside.</param>
public sealed record MainMenuTutorialStep(
    string Line, Func<SceneObject> Subject, Func<bool> IsDone, Action? Begin = null, Action? Complete = null, float Margin = 6);
