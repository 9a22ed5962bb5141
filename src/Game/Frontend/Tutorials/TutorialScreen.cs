using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What tutorials put on the screen: their lines, and a grey still of all that doesn't matter now.</summary>
public sealed class TutorialScreen : SingletonManager
{
    private const float EndSaturation = 0.9f;
    private const float DesaturationTime = 0.9f;

    /// <summary>Of the still, so that even something pale stands out.</summary>
    private const float StillBrightness = 0.6f;

    /// <summary>What lies further up in the view, as a part of its height, would be covered by lines at the upper edge.</summary>
    private const float UpperZone = 0.7f;

    private const float SecondsForEachLine = 2;
    private const float SecondsForEachLetter = 0.06f;
    private const float ShortestTime = 4;

    /// <summary>A tap so soon was meant for something else.</summary>
    private const float TimeToNotice = 0.7f;

    /// <summary>World units around the middle of what a line is about.</summary>
    private static readonly Vector2 surroundings = new(2, 1.5f);

    private readonly List<(SceneObject Part, int Layer)> savedLayers = [];
    private readonly Action<Finger> onTapAction;
    private RenderCameraToCachedTextureHelper? desaturateCameraHelper;

    /// <summary>What alone is in colour.</summary>
    private SceneObject? subject;

    private Action? onLineRead;
    private float timeToRead;
    private double saidAt;

    /// <summary>Holds everything here, and is away while the player is in the pause menu.</summary>
    public SceneObject content = null!;

    public SceneObject textBox = null!;
    public TextLabel text = null!;

    /// <summary>Seen while a tap anywhere goes on.</summary>
    public SceneObject? goOnMark;

    /// <summary>Puts the lines to the upper or the lower edge, away from what they are about.</summary>
    public Action<bool> placeText = static _ => { };

    /// <summary>Behind everything else, on the layer that is always drawn.</summary>
    public RawImage cameraImposterImage = null!;

    public TutorialScreen() => onTapAction = onTap;

    /// <summary>And still there.</summary>
    public bool IsLineRead => textBox.Active && timeToRead <= 0;

    /// <summary>While a lesson holds the battle, there is nothing else that a tap on the ground could mean.</summary>
    private bool CanTapToGoOn => onLineRead is not null && InputManager.IfPresent is { AreInGameButtonsEnabled: false };

    /// <summary>The line stays when it has been read, until another one comes or <see cref="hideText"/>.</summary>
    public void say(string line, Action onRead)
    {
        text.Text = line;
        textBox.Active = true;
        timeToRead = MathF.Max(ShortestTime, SecondsForEachLine + line.Length * SecondsForEachLetter);
        saidAt = Time.Real;
        onLineRead = onRead;
        holdNotificationsBack();
    }

    public void hideText()
    {
        textBox.Active = false;
        onLineRead = null;
        placeText(true);
    }

    public void hideTextWhenRead() => onLineRead = hideText;

    /// <summary>The player has read faster.</summary>
    public void onTextClicked() => timeToRead = 0;

    /// <summary>Only these parts stay in colour and can be touched.</summary>
    public void desaturateAllBut(params ReadOnlySpan<SceneObject> parts)
    {
        resaturateAllInstantly();
        foreach (var part in parts) moveToAlwaysDrawn(part);
        if (CameraManager.IfPresent is not { } camera) return;
        subject = parts is [var first, ..] ? first : null;
        placeTextClearOfSubject();
        camera.drawAllButMandatory();
        desaturateCameraHelper = camera.renderScreenshotToImageAndDesaturate(cameraImposterImage, ignoreTimeScale: true, EndSaturation, DesaturationTime);
        camera.onlyDrawMandatory();
        cameraImposterImage.Colour = Colour.White;
        cameraImposterImage.colourTo(new(StillBrightness, StillBrightness, StillBrightness), DesaturationTime).inRealTime(true);
    }

    /// <summary>Until the text is hidden.</summary>
    public void placeTextClearOf(Vector3 place) =>
        placeText(CameraManager.Instance.MainCamera.worldToViewport(place).Y < UpperZone);

    /// <summary>The signs at the entrances.</summary>
    public IReadOnlyList<NextWaveStartButton> listWaveStartButtons()
    {
        var buttons = new List<NextWaveStartButton>();
        InGameUIManager.IfPresent?.ForegroundUIParentObject?.getComponentsInChildren(buttons, includeInactive: false);
        return buttons;
    }

    public void resaturateAllInstantly()
    {
        desaturateCameraHelper?.release();
        if (desaturateCameraHelper is not null) CameraManager.Instance.drawAll();
        (desaturateCameraHelper, subject) = (null, null);
        foreach (var (part, layer) in savedLayers)
            if (part.exists()) part.Layer = layer;
        savedLayers.Clear();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        CameraManager.IfPresent?.PlayerOrthographicCameraController?.OnFittedToScreenCallback.add(keepSubjectInView);
        if (InGameUIManager.IfPresent is not { } menus) return;
        menus.OnInGameMenuOpenCallback.add(() => content.Active = false);
        menus.OnInGameMenuClosedCallback.add(() =>
        {
            content.Active = true;
            if (desaturateCameraHelper is not null) CameraManager.Instance.onlyDrawMandatory();
        });
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        Input.FingerTapped += onTapAction;
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        Input.FingerTapped -= onTapAction;
    }

    protected override void onFrame()
    {
        // Nobody learns while he reads how the mission has ended.
        if (SceneManager.IfPresent is { IsBattleOver: true }) content.Active = false;
        holdNotificationsBack();
        if (onLineRead is null || !content.Active) return;
        timeToRead -= Time.RealDeltaTime;
        if (timeToRead > 0) return;
        var onRead = onLineRead;
        onLineRead = null;
        onRead();
    }

    /// <summary>The lesson may let go of the battle right after the line, to have it done.</summary>
    protected override void onAfterFrame() => goOnMark?.Active = CanTapToGoOn;

    /// <summary>The player can't move the view himself now. Parts of the interface are always in it.</summary>
    private void keepSubjectInView()
    {
        if (!subject.exists()) return;
        var place = subject.Transform.Position.asVector2();
        if (subject.getComponent<RectTransform>() is null)
            CameraManager.Instance.PlayerOrthographicCameraController?.bringIntoView(Rect.between(place - surroundings, place + surroundings));
        placeTextClearOfSubject();
    }

    private void placeTextClearOfSubject()
    {
        if (subject.exists()) placeTextClearOf(subject.Transform.Position);
    }

    private void onTap(Finger finger)
    {
        if (!finger.BeganOverInterface && content.Active && CanTapToGoOn && Time.Real - saidAt > TimeToNotice) onTextClicked();
    }

    /// <summary>Until the line has been read. In menus both have the same place.</summary>
    private void holdNotificationsBack() =>
        PlayerNotificationManager.IfPresent?.AreNewOnesHeldBack = textBox.ActiveInHierarchy && (InGameUIManager.IfPresent is null || onLineRead is not null);

    /// <summary>Only what is drawn: colliders keep their layer.</summary>
    private void moveToAlwaysDrawn(SceneObject part)
    {
        if (part.getComponent<Renderer>() is not null || part.getComponent<Graphic>() is not null)
        {
            savedLayers.Add((part, part.Layer));
            part.Layer = GlobalLayers.alwaysDraw;
        }

        foreach (var child in part.Children) moveToAlwaysDrawn(child);
    }
}
