namespace Vortelin.Game;

/// <summary>Chooses the battle's scenery, changes it behind a cloud between stages, sets its pace and dims it.</summary>
public sealed class BackgroundManager : Component
{
    public enum TypeBackground
    {
        Begin = 0,
        Advance = 1,
        Hell = 2,
        SurvivalDodging = 3,
        Tutorial = 4,
    }

    private const float DimAlpha = 0.5f;
    private const float DimDuration = 0.2f;
    private const float MusicFadeDuration = 1;

    public required BackgroundController backgroundController;
    public required BannerController bannerController;
    public required SpriteRenderer dimMask;

    /// <summary>The paths of the backgrounds of each type.</summary>
    public required Dictionary<TypeBackground, List<string>> styles;

    /// <summary>The share of the mount's sideways move by which the scenery shifts the other way.</summary>
    public float ratioToSpeedOfWaveAtHorizontalOfBg = 0.05f;

    public bool isInstalled { get; private set; }

    public string currentPathBg { get; private set; } = "";

    private static CloudController Cloud => GamePlayManager.instance.cloudController;

    public void Install(TypeBackground _type) => Install(PickOther(_type));

    public void Install(string _spriteBg)
    {
        if (isInstalled)
            return;
        isInstalled = true;
        Show(_spriteBg);
    }

    /// <summary>The tutorial never changes its place; asked to, it ends up in the last lands.</summary>
    /// <inheritdoc cref="SetUpChangeBackground(string, Func{Routine?}?, Func{Routine?}?)"/>
    public void SetUpChangeBackground(
        TypeBackground _type,
        Func<Routine?>? _onShowFinished,
        Func<Routine?>? _onHideFinished
    ) =>
        SetUpChangeBackground(
            PickOther(_type == TypeBackground.Tutorial ? TypeBackground.Hell : _type),
            _onShowFinished,
            _onHideFinished
        );

    /// <summary>
    /// Covers the view with cloud, changes the picture, waits for the routine of the first callback and clears the
    /// cloud again, after which the second is called.
    /// </summary>
    public void SetUpChangeBackground(
        string _spriteBg,
        Func<Routine?>? _onShowFinished,
        Func<Routine?>? _onHideFinished
    )
    {
        if (isInstalled)
            Cloud.Show(() => StartRoutine(Change(_spriteBg, _onShowFinished, _onHideFinished)));
    }

    public void SetSpeedNormal(float _time) => SetSpeed(scenery => scenery.speedNormal, _time, 2 * _time);

    public void SetSpeedWhenFightBoss(float _time) => SetSpeed(scenery => scenery.speedFightBoss, _time, 2 * _time);

    public void SetSpeedWhenAfterFightBoss(float _time) =>
        SetSpeed(scenery => scenery.speedAfterFightBoss, _time, 4 * _time);

    /// <summary>Shifts the scenery against a sideways move of the mount, as far as it still covers the view.</summary>
    public void SetSpeedAtHorizontalAgain(float _speed)
    {
        var slack = Math.Max(0, backgroundController.sizeOfBg.X - Constant.SizeOfCamera().X) / 2;
        var middle = CameraController.CameraPosition.X;
        var x = backgroundController.Position.X - ratioToSpeedOfWaveAtHorizontalOfBg * _speed;
        backgroundController.Position = backgroundController.Position.SetX(
            Maths.Clamp(x, middle - slack, middle + slack)
        );
    }

    public void DimBG()
    {
        dimMask.Node.SetActive(true);
        FadeMask(DimAlpha);
    }

    public void UnDimBG() => FadeMask(0).OnComplete(() => dimMask.Node.SetActive(false));

    private Tween FadeMask(float alpha)
    {
        Tween.KillAll(dimMask);
        return dimMask.TweenAlpha(alpha, DimDuration).Linear();
    }

    private void SetSpeed(Func<ScrollingScenery, float> speed, float time, float bannerTime)
    {
        if (!isInstalled)
            return;
        backgroundController.tweenSpeed(backgroundController.currentSpeed, speed(backgroundController), time);
        bannerController.tweenSpeed(bannerController.currentSpeed, speed(bannerController), bannerTime);
    }

    /// <summary>Any background of the type, but not the one on show if there is a choice.</summary>
    private string PickOther(TypeBackground type) =>
        styles[type].FindAll(path => path != currentPathBg) is { Count: > 0 } others ? Rng.Pick(others) : currentPathBg;

    private void Show(string path)
    {
        if (path != currentPathBg)
            backgroundController.ChangeSpriteBg(path);
        currentPathBg = path;
    }

    private IEnumerator Change(string path, Func<Routine?>? onShowFinished, Func<Routine?>? onHideFinished)
    {
        backgroundController.canroll = false;
        Show(path);
        yield return null;
        yield return onShowFinished?.Invoke();

        backgroundController.canroll = true;
        AudioManager.FadeMusic(MusicFadeDuration, 0);
        SetSpeedNormal(0);
        Cloud.Hide(onHideFinished);
    }
}
