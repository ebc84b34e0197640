/*
 * Keeps a boss's hit points and shows them as a fraction on the slider and its gloss. Install must
 * come first: it fills the bar once and is ignored until ResetData clears the installed flag, and
 * until then Show and the setters do nothing. A hit enters through SetCurrentHp, which turns it
 * into a fraction for SetProgress, and that moves the bar and then decides on the aura, the shake
 * and the blink.
 */
namespace Vortelin.Game;

/// <summary>The boss's hit points. The bar shakes with every blow, and blinks and glows near the end.</summary>
public sealed class BossHealthBarController : HudPart
{
    private const float BlinkAt = 0.3f;
    private const float AlertBelow = 0.2f;
    private const float BlinkAlpha = 0.2f;
    private const float EaseTime = 0.1f;
    private const float ShakeTime = 0.2f;
    private const float ShakeStrength = 5;
    private const float ShakeScale = 0.1f;
    private const float ShakeDegrees = 15;

    public required Node aura;
    public required ProgressBar slider;

    /// <summary>The gloss along the slider, which follows it more softly.</summary>
    public required Image imgProgress;

    private float maxHp;
    private float currentHp;
    private bool blinking;

    public bool isInstalled { get; private set; }

    public float currentPercent { get; private set; }

    private bool IsInUse => isInstalled && IsAvailable;

    public void ResetData()
    {
        isInstalled = false;
        Fill(0);
        ResetSlider();
    }

    public void Install(float hp)
    {
        if (isInstalled || disableForever)
            return;
        Fill(hp);
        isInstalled = true;
    }

    public override void Show(bool setNow)
    {
        if (!isInstalled || disableForever)
            return;
        Node.SetActive(true);
        ResetSlider();
        base.Show(setNow);
    }

    public override void Hide(bool setNow)
    {
        if (IsInUse)
            myCanvasGroup.FadeAway(setNow);
    }

    public float GetCurrentHp() => currentHp;

    public void SetCurrentHp(float hp, bool setNow)
    {
        if (!IsInUse)
            return;
        // Clamping keeps overkill at 0 and healing at the maximum. With 1000 hit points, a value
        // of 250 gives 0.25, which blinks with a mild shake; 150 gives 0.15, which shakes harder
        // and, outside a boss raid, lights the aura.
        currentHp = Maths.Clamp(hp, 0, maxHp);
        SetProgress(currentHp / maxHp, setNow);
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void MinusHp(float hp)
    {
        if (currentHp > 0)
            SetCurrentHp(currentHp - hp, setNow: false);
    }

    public void SetProgress(float percent, bool setNow)
    {
        if (!IsInUse)
            return;
        slider.Value = currentPercent = Maths.Clamp01(percent);
        SetFill(imgProgress, currentPercent, setNow, EaseTime);
        CheckAlert();
        Shake();
        Blink();
    }

    /// <summary>
    /// Only switches the aura on; Fill is what puts it out again.
    /// </summary>
    public void CheckAlert()
    {
        if (IsInUse && currentPercent < AlertBelow && GameSetting.gamePlayMode != GameSetting.GamePlayMode.BossRaid)
            aura.SetActive(true);
    }

    private void Fill(float hp)
    {
        maxHp = currentHp = hp;
        // The fraction is set to 1 rather than computed, since ResetData passes 0 hit points and
        // would divide zero by zero.
        imgProgress.FillAmount = currentPercent = 1;
        aura.SetActive(false);
    }

    private void ResetSlider()
    {
        slider.Value = 1;
        // Ends a running shake at its resting pose, so that the bar isn't left displaced.
        slider.Node.CompleteTweens();
        if (!blinking)
            return;
        blinking = false;
        myCanvasGroup.Fade(shown: true, setNow: true);
    }

    /// <summary>A shake under way is left to finish: hits come faster than it lasts.</summary>
    private void Shake()
    {
        var bar = slider.Node;
        if (currentPercent >= 1 || Tween.IsTweening(bar))
            return;
        // At 0.2 or less the position shake doubles to 10, the scale shake lasts 0.4 seconds
        // instead of 0.2, and a rotation joins in.
        var violence = currentPercent > AlertBelow ? 1 : 2;
        bar.ShakePosition(ShakeStrength * violence, ShakeTime);
        bar.ShakeScale(ShakeScale, ShakeTime * violence);
        if (violence > 1)
            bar.ShakeRotation(ShakeDegrees, ShakeTime * violence);
    }

    private void Blink()
    {
        if (blinking || currentPercent > BlinkAt)
            return;
        // Later hits must not stack a second tween; the flag falls only in ResetSlider, which also
        // restores full alpha.
        blinking = true;
        myCanvasGroup.Fade(shown: true, setNow: true);
        myCanvasGroup.TweenAlpha(BlinkAlpha, ShakeTime).Eased(Ease.InOutSine).Yoyo();
    }
}
