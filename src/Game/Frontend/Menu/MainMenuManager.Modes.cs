using System.Globalization;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>How the selected mission will be played.</summary>
public sealed partial class MainMenuManager
{
    public TextLabel bestScoreText = null!;

    /// <summary>What the chosen mode means.</summary>
    public TextLabel? modeText;

    public Func<MissionMode, string> describeMode = static _ => "";

    private readonly List<MissionModeButton> missionModeButtons = [];

    /// <summary>Saved with the mission's record when the player starts it or chooses another one.</summary>
    public void onMissionModeButtonClicked(MissionMode mode)
    {
        if (SelectedMissionData is null) return;
        SelectedMissionData.SelectedMissionMode = mode;
        showMode();
    }

    private void showMode()
    {
        var mode = SelectedMissionData!.SelectedMissionMode;
        bestScoreText.Text = SelectedMissionData.getBestScore(mode).ToString("n0", CultureInfo.InvariantCulture);
        modeText?.Text = describeMode(mode);
        foreach (var button in missionModeButtons) button.setActive(button.missionMode == mode);
    }
}
