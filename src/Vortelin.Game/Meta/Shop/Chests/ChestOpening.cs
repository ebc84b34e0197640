namespace Vortelin.Game;

/// <summary>Shows an egg bursting open and then what it held. The rewards are the player's before it starts.</summary>
public static class ChestOpening
{
    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    public static void Play(Sprite? picture, IEnumerator showRewards, Action onShown, bool inNest = false)
    {
        Hub.eggOpener.Show(picture, hideTheNest: !inNest);
        Hub.eggOpener.Hide(() => Hub.StartRoutine(Finish()), haveFinishAnimation: true);

        IEnumerator Finish()
        {
            yield return showRewards;
            onShown();
            Hub.UpdateCashValue();
        }
    }

    /// <summary>Shows several rewards on one card, and a single one large.</summary>
    public static IEnumerator Together(List<WSRewardData> rewards)
    {
        yield return rewards.Count > 1
            ? PopupManager.Instance.CreatePopupRewardList(rewards)
            : PopupManager.Instance.ShowInTurn(rewards);
    }
}
