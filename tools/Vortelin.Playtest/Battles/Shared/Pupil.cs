/*
 * Picks one pointer action a call from the state of the tutorial battle, and the first matching
 * case in Act wins. Reading and button presses go through Tap, which spaces them by ReadingTime.
 * Fetch instead keeps the pointer held from one call to the next to steer the mount, so Tap and
 * the idle case let go of it first.
 */
namespace Vortelin.Playtest;

/// <summary>Plays the tutorial battle through the pointer: it reads on, presses what it is shown, and flies.</summary>
/// <param name="movesUnasked">False for a player who only moves to fetch what Master Veza has asked for.</param>
public sealed class Pupil(bool movesUnasked)
{
    private const float ReadingTime = 0.6f;
    private const float HandSpeed = 5;

    private readonly Bot bot = new() { UsesSkill = false };
    private double nextTap;

    /// <summary>Call before every frame.</summary>
    public void Act()
    {
        // While earlier input is still pending nothing is added, so a choice is made only after
        // the last press has been taken in.
        if (Input.HasPendingEvents || GameplayTutorialManager.instance is not { Mount: { } mount } battle)
            return;

        var step = battle.tutorialController.currentStep;
        if (
            Dialogue_Manager.instance.IsPlaying
            || PopupManager.Instance.IsAsking
            || step == TutorialStep.ShowHandGuideAndStartMove
        )
            Tap(Screen.Size / 2);
        else if (battle.panelAskForRevive.Node.IsActive)
            Tap(UiProbe.PointToTap(battle.panelAskForRevive.btn_Cancel));
        else if (step == TutorialStep.LetPlayerPressButtonSkill)
            Tap(UiProbe.PointToTap(battle.btnSkill.myButton));
        else if (AskedFor(step) is { } item)
            Fetch(mount, item.Position);
        else if (movesUnasked)
            bot.Act();
        else
            Bot.LetGo();
    }

    private static Component? AskedFor(TutorialStep step) =>
        step switch
        {
            TutorialStep.CreateWaveDropTeamLevelUp1 => Pools.Items.Node.GetInChildren<PowerUpController>(),
            TutorialStep.LetPlayerCollectEgg => Pools.Items.Node.GetInChildren<ItemEggController>(),
            _ => null,
        };

    private static void Fetch(IMountController mount, Vector2 place)
    {
        // The first call only presses; dragging starts in a later call, once the pointer is down.
        if (Input.IsPointerDown)
            Bot.DragTowards(mount, place, HandSpeed);
        else
            Input.SendPress(Screen.Size / 2);
    }

    private void Tap(Vector2? point)
    {
        // Comes before the wait, so a held pointer is released even when no tap is due. After a
        // tap at 10.0 s, the next can go out from 10.6 s.
        Bot.LetGo();
        if (point is not { } place || Time.RealNow < nextTap)
            return;
        nextTap = Time.RealNow + ReadingTime;
        Input.SendPress(place);
        Input.SendRelease(place);
    }
}
