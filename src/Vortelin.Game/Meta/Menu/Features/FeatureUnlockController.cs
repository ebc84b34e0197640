/*
 * Plays the unlock of one feature from beginning to end. Show fills in the texts and pictures,
 * activates the node and starts Present, which runs Appear, holds until the tapped flag is set,
 * then runs FlyAway. A tap and the back key both set that flag through TapToContinue. When the
 * flight is over the node goes inactive, the hiding is reported and OnFinished gets the feature's
 * key.
 */
namespace Vortelin.Game;

/// <summary>Presents a new feature: its icon pops up, waits for a tap, and flies to where the feature now lives.</summary>
public sealed class FeatureUnlockController : Component
{
    private const float FadeSeconds = 0.2f;
    private const float FlightSeconds = 0.5f;
    private const float EffectSeconds = 1;

    public required Canvas mainCanvas;
    public required Label txtTitle;
    public required CanvasGroup tittleCanvasGroup;
    public required CanvasGroup overlay;
    public required Node tapToContinue;
    public required Image effectGO;
    public required Image icon;

    /// <summary>Sets the season's logo apart from the light behind it.</summary>
    public required Outline outline;
    public required ITemplate arrivalEffect;

    private bool tapped;

    public void Show(FeatureUnlockUIData data)
    {
        // Without a feature the hiding is still reported, but OnFinished isn't called.
        if (data.Data is not { } feature)
        {
            data.ReportHidden();
            return;
        }
        data.ApplyOrderTo(mainCanvas);
        txtTitle.Text = Loc.Get(feature.featureName);
        effectGO.Color = feature.EffectColor;
        icon.Sprite = feature.featureSprite;
        outline.Enabled = feature.Key == FeatureKeys.FortuneTree;
        Node.SetActive(true);
        StartRoutine(Present(data, feature));
    }

    public void TapToContinue() => tapped = true;

    private IEnumerator Present(FeatureUnlockUIData data, FeatureUnlockData feature)
    {
        const string BackKeyEntry = "FeatureUnlockController_TapToContinue";
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, TapToContinue);
        yield return Appear();
        tapToContinue.SetActive(true);
        // Appear clears the flag as it starts, so a tap during the entrance is kept and this wait
        // then ends at once.
        yield return Wait.Until(() => tapped);
        yield return FlyAway(feature);

        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        Node.SetActive(false);
        data.ReportHidden();
        data.OnFinished?.Invoke(feature.Key);
    }

    private IEnumerator Appear()
    {
        // Forgets the tap that ended an earlier presentation; otherwise the next one would fly off
        // without waiting.
        tapped = false;
        tapToContinue.SetActive(false);
        tittleCanvasGroup.Node.SetActive(false);
        effectGO.Node.SetActive(true);
        (icon.Node.LocalPosition, icon.Node.Scale) = (Vector2.Zero, Vector2.Zero);
        // Not waited for: the fade takes 0.2 seconds and is over within the 0.3 second pause
        // below.
        overlay.TweenAlpha(1, FadeSeconds).From(0);
        yield return Wait.Seconds(0.3f);

        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundBeginShowGiftBox);
        yield return icon.Node.TweenScale(2, 0.25f).WaitForEnd();
        // Settles back from 2 to 1.8 while the title is already coming in.
        icon.Node.TweenScale(1.8f, FadeSeconds);
        tittleCanvasGroup.Node.SetActive(true);
        tittleCanvasGroup.TweenAlpha(1, 0.15f).From(0);
        yield return tittleCanvasGroup.Node.TweenScale(1, 0.25f).From(Vector2.Zero).Eased(Ease.OutBack).WaitForEnd();
    }

    private IEnumerator FlyAway(FeatureUnlockData feature)
    {
        tapToContinue.SetActive(false);
        effectGO.Node.SetActive(false);
        tittleCanvasGroup.Node.SetActive(false);
        yield return overlay.TweenAlpha(0, FadeSeconds).WaitForEnd();

        // Without a target node the icon stays where it is for the length of the flight.
        var target = feature.targetTrans.OrNull()?.Position ?? icon.Position;
        // Starts halfway and takes the other half, 0.25 seconds each, so the shrinking ends as the
        // icon lands. A multiplier of 1 brings it from 1.8 to 0.5.
        icon.Node.TweenScale(feature.IconScaleMultiplier * 0.5f, FlightSeconds / 2).Delayed(FlightSeconds / 2);
        yield return icon.Node.TweenPosition(target, FlightSeconds).Eased(Ease.InOutQuad).WaitForEnd();
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundRewardAppear);
        // Asked again because the node may have gone during the flight.
        if (feature.targetTrans != null)
            ParticleSystemManager.CreateEffect(arrivalEffect, target, feature.targetTrans, EffectSeconds);
    }
}
