/*
 * Verbs that reach the menu, close what it shows, and give the player things. Some act as a player
 * would, through taps and the back key of the session; others call the game's managers or the
 * cheat helpers directly and so need a running game. Collect is the shared piece for rewards: take
 * calls it after its tap, and draw-to-pity after each purchase.
 */
namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    /// <summary>
    /// With the pause of a second after each press, popups get about a minute to go away.
    /// </summary>
    private const int MostCollectPresses = 60;

    [Verb("menu", "Goes straight to the home screen, as a player who has seen every introduction.")]
    private void OpenMenu(Line line) => session.OpenMenu();

    [Verb("menu-at MAPS LEVEL", "The same, with so many story maps cleared and at that player level.")]
    private void OpenMenuAt(Line line) => session.OpenMenu((int)line.Number(0), (int)line.Number(1));

    /// <summary>
    /// Only the exact form of "until" and one target sets a goal; any other words are passed over,
    /// and the menu is cleared until it rests at home.
    /// </summary>
    [Verb(
        "dismiss [until TARGET]",
        "Taps through whatever the menu shows, guided tutorials too, until it rests at home or the target can be tapped."
    )]
    private void Dismiss(Line line) => session.Dismiss(line.Words is ["until", var goal] ? new Target(goal) : null);

    [Verb("give-pet KIND STARS", "Adds a pet by the value of its PetType, 1 for Pet_00: a cheat.")]
    private void GivePet(Line line) => PetCheats.Add((int)line.Number(0), (int)line.Number(1));

    /// <summary>
    /// Reads nothing from its line, so other verbs can pass their own.
    /// </summary>
    [Verb("collect", "Waits for a reward popup, and closes it and those that follow it.")]
    private void Collect(Line line)
    {
        // Toasts don't count, so one alone neither ends the wait for a reward nor keeps the loop
        // going.
        static bool IsPopupOpen() => PopupManager.Instance.popupsActive.Any(popup => popup is not ToastController);
        session.WaitUntil(IsPopupOpen, "a reward popup");
        for (var presses = 0; IsPopupOpen(); presses++)
        {
            if (presses == MostCollectPresses)
                throw session.Failure("The reward popups don't close.");
            session.Press(Key.Back);
            // Gives the popup time to close and the next one time to come before the loop looks
            // again; one that comes later than this is not collected.
            session.Wait(1);
        }
    }

    [Verb("take TARGET", "Taps a target, and collects the rewards that it brings.")]
    private void Take(Line line)
    {
        Tap(line);
        Collect(line);
    }

    /// <summary>
    /// The button is found by its localized text, so the step doesn't depend on the language in
    /// use.
    /// </summary>
    [Verb("buy TARGET", "Taps a price in marbles, and agrees when the store asks.")]
    private void Buy(Line line)
    {
        Tap(line);
        session.Tap(Loc.Get("UI/Buy"));
    }

    /// <summary>
    /// Names must match ItemID to the letter, in case too, or the parse throws. The count is cut to
    /// a whole number.
    /// </summary>
    [Verb("give ITEM COUNT", "Credits an item such as gold, diamond or silverEgg: a cheat.")]
    private void Give(Line line) =>
        ApplicationManager.instance.ReceiveReward(
            new WSRewardData(Enum.Parse<ItemInfo.ItemID>(line[0]), (int)line.Number(1))
        );

    [Verb("prize ITEM COUNT", "The same as a prize: with its popups, and by mail what finds no room.")]
    private void Prize(Line line) =>
        Scheduler.Run(
            UtilitiesForWebserviceOffline.ClaimReward(
                [new(Enum.Parse<ItemInfo.ItemID>(line[0]), (int)line.Number(1))],
                MailDetail.MailType.Event
            )
        );

    /// <summary>
    /// Passes the key alone. Screens that need data or a certain state first have their own ways in
    /// MenuPlace.
    /// </summary>
    [Verb("open KEY", "Opens a screen of the menu by its key: for those to which no button leads.")]
    private void OpenScreen(Line line) => MainMenuScreenController.instance.TriggerShowUI(line[0]);

    [Verb("dungeon KIND", "Puts an event such as DungeonEvent_01 first in the list of dungeons: a cheat.")]
    private void OpenDungeon(Line line) => DungeonCheats.Open(Enum.Parse<IEventData.Type>(line[0]));

    [Verb("give-mounts", "Summons every mount: a cheat.")]
    private void GiveMounts(Line line) => DungeonCheats.SummonEveryMount();

    /// <summary>
    /// Both words are parsed before anything is given, so a misspelt rarity leaves the bag as it
    /// was.
    /// </summary>
    [Verb("give-gear ITEM RARITY", "Puts a piece such as \"Equipment_Weapon_00 Rare\" in the bag: a cheat.")]
    private void GiveGear(Line line) =>
        MenuCheats.GiveEquipment(Enum.Parse<ItemInfo.ItemID>(line[0]), Enum.Parse<Rarity>(line[1]));
}
