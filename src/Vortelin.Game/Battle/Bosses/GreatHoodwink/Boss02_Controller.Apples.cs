/*
 * Plays the apple attack: the boss goes to its perch, then summons a row, throws feathers at it
 * and pauses, as often as the command says. Summoning and throwing each store a callback and wait
 * until an event of the clip has raised it. The row is kept in listApplesSummonOnce, whose indices
 * run from left to right and stay valid when apples end, unlike those of listApples.
 */
namespace Vortelin.Game;

// Rows of apples fall slowly, and feathers knock all but one of each down faster.
public sealed partial class Boss02_Controller
{
    /// <summary>So many apples count as the left of a row.</summary>
    private const int LeftApples = 2;

    private readonly List<Boss02Apple_Controller> listApplesSummonOnce = [];

    public List<Boss02Apple_Controller> listApples { get; } = [];

    /// <summary>The apples to knock down, from the right and the left of the row in turn.</summary>
    private static List<int> ChooseApples()
    {
        List<int> chosen = [];
        // Draws again until an apple is new and on the wanted side. Five picks go right, left,
        // right, left, right, which uses both left apples (0 and 1) and three of the four right
        // ones. A sixth pick would want a third left apple and loop forever.
        while (chosen.Count < CommandSummAppleRow.featherAmount)
        {
            var apple = Rng.Range(0, CommandSummAppleRow.appleAmount);
            var wantsLeft = int.IsOddInteger(chosen.Count);
            if (!chosen.Contains(apple) && (apple < LeftApples) == wantsLeft)
                chosen.Add(apple);
        }
        return chosen;
    }

    private IEnumerator AttackWithApples()
    {
        yield return DoActionMoveWithDuration(new(0, PerchY), 0.2f);
        for (var row = 0; row < commands.summonAppleRow.times; row++)
        {
            yield return DoActionSummonApples();
            yield return DoActionThrowFeatherAtApple();
            yield return WaitForSeconds(1);
        }
    }

    private IEnumerator DoActionSummonApples()
    {
        // Set before the trigger, so that the clip's event finds it.
        callbackOnSummonApples = SetUpSummomAppleRow;
        Trigger(SummonTrigger);
        while (callbackOnSummonApples != null)
            yield return null;
    }

    private IEnumerator DoActionThrowFeatherAtApple()
    {
        foreach (var apple in ChooseApples().ConvertAll(index => listApplesSummonOnce[index]))
        {
            // An apple may have ended since the row was chosen, and this list still holds it.
            if (apple.Node.IsActive)
                yield return Throw(() => OnShootFeatherAtApple(apple), pause: 0.3f);
        }
    }

    private void SetUpSummomAppleRow()
    {
        const int apples = CommandSummAppleRow.appleAmount;
        AudioManager.PlaySound(Sounds.bossSummon);
        listApplesSummonOnce.Clear();
        for (var i = 0; i < apples; i++)
        {
            // Six apples stand one unit apart, from x = -2.5 to 2.5.
            var place = new Vector2(i - (apples - 1) / 2f, 0.6f * Constant.HalfSizeOfCamera().Y);
            var apple = Conjure(prefabApple, place, listApples);
            apple.MoveDown(commands.summonAppleRow.speedMoveNormal * bulletSpeedMultiplierThisLevel);
            listApplesSummonOnce.Add(apple);
        }
    }

    private void OnShootFeatherAtApple(Boss02Apple_Controller apple)
    {
        AudioManager.PlaySound(Sounds.bossAtk);
        var (command, pace) = (commands.summonAppleRow, bulletSpeedMultiplierThisLevel);
        CreateFeatherController(transformWing.Position)
            .ShotAtApple(apple, command.speedFeather * pace, command.speedMoveHit * pace);
    }
}
