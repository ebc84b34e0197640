/*
 * Runs a timer that adds minions to the pet's chain and shows the wait on a bar and an optional
 * image. Flying off and reviving both start the timer afresh. The base class builds each minion
 * and keeps the chain's limit.
 */
namespace Vortelin.Game;

/// <summary>Quackline hatches a minion every so often, while its chain has room.</summary>
public class Pet70Controller : PetMinionGroupController
{
    public required SpriteRenderer myRendererProgressBar;
    /// <summary>
    /// Seconds to wait for each minion; must be above zero, since the shown share is divided by it.
    /// </summary>
    public float delayGenerateMinion = 10;

    /// <summary>Shows the same share as the bar, if there is one.</summary>
    public Image? fillImage;

    private Routine? generation;

    public override void ResetState() => ShowProgress(0);

    public override void SetUpFly()
    {
        base.SetUpFly();
        RestartGeneration();
    }

    public override void SetUpRevive()
    {
        base.SetUpRevive();
        RestartGeneration();
    }

    public override void HideAndWaitToRevive()
    {
        base.HideAndWaitToRevive();
        ResetState();
    }

    public void SetFillImageAmount(float fill)
    {
        if (fillImage != null)
            fillImage.FillAmount = fill;
    }

    private void RestartGeneration()
    {
        // Without this, a flight followed by a revival would leave two timers adding minions.
        generation?.Stop();
        generation = StartRoutine(GenerateMinion());
    }

    private IEnumerator GenerateMinion()
    {
        var waited = 0f;
        while (true)
        {
            yield return null;
            // A full chain holds the wait at zero, so a lost minion takes a whole delay to
            // replace. With a delay of 10, a wait of 2.5 shows 0.25.
            waited = IsChainFull ? 0 : waited + Time.Delta;
            if (waited >= delayGenerateMinion)
            {
                waited = 0;
                CreateMinion();
            }

            ShowProgress(waited / delayGenerateMinion);
        }
    }

    private void ShowProgress(float share)
    {
        myRendererProgressBar.Progress = share;
        SetFillImageAmount(share);
    }
}
