namespace Redoubt;

/// <summary>A sound for some ways of playing only; who holds it has to ask.</summary>
public sealed record MissionModeDependentAudio(Audio Audio, MissionMode MissionModes = (MissionMode)(-1));
