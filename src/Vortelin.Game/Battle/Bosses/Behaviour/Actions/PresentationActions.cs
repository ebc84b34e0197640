/*
 * Scripted actions that drive the boss's animator, play sounds and dim the background. A script's
 * Action record runs each Execute as a coroutine and changes its variables once that has ended.
 * The animation and a looped sound can hold up the script through WaitForCompletion, while the
 * dimming takes one frame whatever that says.
 */
namespace Vortelin.Game;

/// <summary>Plays a state of the boss's animator.</summary>
public sealed class BossActPlayAnimation : IBossAction
{
    public string animationName = "";

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        if (behaviorController.bossController.myAnimator is not { } animator)
        {
            Log.Warning("Animator is null in BossActPlayAnimation action.");
            yield break;
        }
        animator.Play(animationName);
        // The state is first compared a frame after Play. The wait then ends once NormalizedTime
        // reaches 1 or another state has taken over, so an interrupted animation doesn't hold up
        // the script.
        yield return null;

        // The animator of a limb that has fallen stands still.
        while (
            action.WaitForCompletion
            && animator is { IsActiveAndEnabled: true, NormalizedTime: < 1 }
            && animator.CurrentState == animationName
        )
            yield return null;
    }
}

/// <summary>Plays a sound once, or again and again for a time.</summary>
public sealed class BossActPlaySFX : IBossAction
{
    public string? audioClip;
    public float volume = 1;
    public bool loop;
    public float duration = 1;
    public float interval = 0.1f;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        // PlaySFXLoop stands first in the test below because the call itself starts the loop:
        // behind WaitForCompletion, a sound that isn't waited for would never play.
        if (!loop)
            BossBehaviorController.PlaySFX(audioClip, volume);
        else if (
            behaviorController.PlaySFXLoop(audioClip, duration, interval, volume) is { } playing
            && action.WaitForCompletion
        )
            yield return playing;
        yield return null;
    }
}

/// <summary>Darkens the background, or brings it back.</summary>
public sealed class BossActDimBG : IBossAction
{
    public enum DimMode
    {
        dim = 0,
        undim = 1,
    }

    public DimMode Mode;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var background = GamePlayManager.instance.backgroundManager;
        if (Mode == DimMode.dim)
            background.DimBG();
        else if (Mode == DimMode.undim)
            background.UnDimBG();
        yield return null;
    }
}
