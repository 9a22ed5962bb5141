using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What several scenes are made of.</summary>
internal static class SceneParts
{
    /// <summary>
    /// Those that outlive all scenes. Each stands on an object of its own, as a later copy destroys its whole object.
    /// The loading screen and the empty scene must do without: they only ever appear between others.
    /// </summary>
    public static void addPermanentManagers()
    {
        addPermanent<TimeManager>();
        addPermanent<SceneLoader>();
        addPermanent<DeviceManager>();
        addPermanent<TroubleNotice>();
        addPermanent<RemoteConfigManager>(config => config.Source = new StorePage());
    }

    /// <summary>What the player has earned, wherever it grows or is spent.</summary>
    public static void addProgress(this SceneObject managers)
    {
        managers.add<TechPointsManager>();
        managers.add<ExperiencePointsManager>(experience => experience.sharedExperiencePointLevelsDefinition = ExperienceLevels.All);
        managers.add<DiscoveryManager>();
        managers.add<PurchasedUpgradeManager>(purchases => purchases.sharedPurchasableUpgradeRegistry = ResearchTree.All);
    }

    public static CameraManager addMenuCamera() => new SceneObject("Camera").add<CameraManager>(manager =>
    {
        manager.SceneObject.add<Camera>(camera => camera.Background = Palette.Ink);
        manager.StartColour = Colour.Black;
        manager.FadeDelay = 0;
    });

    public static void addMenuSound()
    {
        new SceneObject("Music").add<MenuMusicManager>(music => music.music = Sounds.MenuMusic);
        new SceneObject("Wind").add<AudioClipPlayer>(wind =>
        {
            wind.audioSource = wind.SceneObject.add<AudioSource>(source => source.Group = AudioManager.AudioMixerSettings.UIAudioMixerGroup);
            (wind.audioClip, wind.loop) = (Sounds.Wind, true);
        });
        // The player's volumes hold from the first screen on.
        new SceneObject("Volumes").add<AudioManager>();
    }

    /// <summary>The last part of a screen: it lets the others appear softly.</summary>
    public static void addCurtain(this SceneObject screen)
    {
        var curtain = screen.addBox("Curtain", 0, 0, 0, 0).add<Image>(image => image.WantsTouches = false);
        curtain.Rectangle.stretch();
        curtain.SceneObject.add<FadeOutImageOnStart>(fade => (fade.startColour, fade.fadeDelay, fade.fadeTime) = (Palette.Ink, 0, 0.6f));
    }

    /// <summary>As large as the screen, to fade and to silence what it holds.</summary>
    public static CanvasGroup addLayer(this SceneObject screen, string name)
    {
        var layer = screen.addBox(name, 0, 0, 0, 0);
        layer.getComponent<RectTransform>()!.stretch();
        return layer.add<CanvasGroup>();
    }

    /// <summary>Such a layer that dims what is behind it.</summary>
    public static CanvasGroup addReadingLayer(this SceneObject screen, string name)
    {
        var layer = screen.addLayer(name);
        layer.SceneObject.addShade(0.7f).WantsTouches = false;
        return layer;
    }

    /// <summary>Darkens all that lies behind. It needs no pixels of its own, which would be those of a whole screen.</summary>
    public static Image addShade(this SceneObject parent, float strength)
    {
        var shade = parent.addBox("Shade", 0, 0, 0, 0).add<Image>(image => image.Colour = Palette.Ink.withAlpha(strength));
        shade.Rectangle.stretch();
        return shade;
    }

    /// <summary>Covers the screen without distorting the picture; what is too much lies outside.</summary>
    public static Image addPicture(this SceneObject parent, Sprite sprite)
    {
        var image = parent.addBox(sprite.Name, 0, 0, 0, 0).add<Image>(image => image.Sprite = sprite);
        image.Rectangle.pin(new(0.5f), Vector2.Zero, image.NativeSize);
        image.SceneObject.add<ResizeToHorizontallyFillScreenWithImage>();
        image.SceneObject.add<ScreenFiller>();
        return image;
    }

    /// <param name="holder">Makes the sound instead of a button that is gone after the click.</param>
    public static Button withSound(this Button button, AudioClip clip, SceneObject? holder = null)
    {
        var source = (holder ?? button.SceneObject).addSound(clip);
        button.Clicked += () => source.play();
        return button.withTick();
    }

    /// <summary>One of the interface, which sounds also while the battle stands still.</summary>
    public static AudioSource addSound(this SceneObject holder, AudioClip clip) => holder.add<AudioSource>(source =>
        (source.Clip, source.Group) = (clip, AudioManager.AudioMixerSettings.UIAudioMixerGroup));

    /// <summary>The key does what a click does.</summary>
    public static Button withKey(this Button button, Key key)
    {
        button.SceneObject.add<Shortcut>(shortcut => (shortcut.Key, shortcut.Pressed) = (key, button.click));
        return button;
    }

    /// <summary>Up and down go through a list.</summary>
    /// <param name="go">By one entry, backwards or forwards.</param>
    public static void addListKeys(this SceneObject page, Action<int> go)
    {
        page.add<Shortcut>(up => (up.Key, up.Pressed) = (Key.Up, () => go(-1)));
        page.add<Shortcut>(down => (down.Key, down.Pressed) = (Key.Down, () => go(1)));
    }

    /// <summary>Nothing that took long is thrown away by one slip.</summary>
    public static void askFirst(this Button button, string question, Action confirmed) =>
        button.Clicked += button.addQuestion(question, confirmed);

    /// <returns>What to call at each press.</returns>
    public static Action addQuestion(this Button button, string question, Action confirmed) => button.SceneObject.add<SecondThought>(thought =>
    {
        thought.Label = button.Target!.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
        (thought.Question, thought.Confirmed) = (question, confirmed);
    }).onPressed;

    /// <summary>Heard when the pointer comes onto the button, not when a click has ended.</summary>
    public static Button withTick(this Button button)
    {
        var tick = button.SceneObject.addSound(Sounds.Hover);
        var before = ControlState.Normal;
        button.StateChanged += now =>
        {
            if (now == ControlState.Highlighted && before == ControlState.Normal) tick.play();
            before = now;
        };
        return button;
    }

    private static void addPermanent<T>(Action<T>? configure = null) where T : SingletonManager, new()
    {
        var holder = new SceneObject(typeof(T).Name);
        holder.add<DoNotDestroy>();
        holder.add(configure);
    }
}
