/*
 * Queues gains of experience and plays them one at a time: pieces fly to the bar, and when the
 * last lands, TakeGain adds the gain and SetLevel starts the fill. The fill tweens a single
 * number, made of the level and the share of the next, which UpdateUI draws frame by frame. The
 * fields level and exp hold the target of the fill, and shownLevel the level drawn last. With the
 * queue empty, CatchUp aligns the target with the player's data.
 */
namespace Vortelin.Game;

/// <summary>The player's level and experience in the top bar. Gained experience flies into it and fills it.</summary>
public sealed class LevelBarController : Component
{
    private const float FillSeconds = 1;
    /// <summary>
    /// A gain of 40 asks for 5 pieces. FlyingPieces holds the number between 4 and 15, so small
    /// gains still show some.
    /// </summary>
    private const int ExpPerPiece = 8;

    public required ITemplate expPiece;

    /// <summary>Above every screen, so that pieces can start from any.</summary>
    public required Node pieceHolder;
    public required Animator anim;
    public required Label txtLevel;
    public required Label txtExp;
    public required ProgressBar sliderExp;
    public Action<int>? onLevelUp;

    private readonly Queue<(int Exp, Vector2 From)> listEffectGainExp = new();
    private Action? onShowGainExpEffectFinished;
    private Tween? fill;
    private int level = 1;
    private int exp;
    private int shownLevel;

    /// <summary>Experience is on its way, or fills the bar.</summary>
    public bool IsGaining => listEffectGainExp.Count > 0 || fill is { IsAlive: true };

    private static GameInformation Info => GameInformation.instance;

    public void SetLevel(int newLevel, int newExp, bool animated)
    {
        // Both ends are worked out before the fields are overwritten, as the fill starts from the
        // former target.
        var (from, to) = (Progress(level, exp), Progress(newLevel, newExp));
        (level, exp) = (newLevel, newExp);
        // An older fill would go on drawing its own values, and an older sound loop would play
        // over the new one.
        fill?.Kill();
        StopAllRoutines();
        if (!animated)
        {
            UpdateUI(level, exp, levelUpEffect: false);
            return;
        }

        StartRoutine(PlayProgressSound());
        anim.SetBool("GainExp", true);
        fill = Tween.Value(from, to, FillSeconds, ShowProgress).Linear().For(this).OnComplete(FinishFilling);
    }

    /// <summary>Fills up with experience that came without an effect.</summary>
    public void CatchUp()
    {
        var player = DataManager.Instance.playerData;
        // Waits while gains are queued, as each is added when its pieces land.
        if (listEffectGainExp.Count == 0 && (level, exp) != (player.level, player.exp))
            SetLevel(player.level, player.exp, animated: true);
    }

    /// <param name="onFinished">Runs when no gain is left in flight; it replaces an earlier one.</param>
    public void ShowEffectAndGainExp(int gained, Vector2 fromPosition, Action? onFinished = null)
    {
        onShowGainExpEffectFinished = onFinished;
        listEffectGainExp.Enqueue((gained, fromPosition));
        // A gain stays in the queue until it lands, so a count of one means that nothing else was
        // in flight. Later gains are started by TakeGain.
        if (listEffectGainExp.Count == 1)
            ThrowPieces();
    }

    public void UpdateUI(int toLevel, int toExp, bool levelUpEffect)
    {
        // Compared before shownLevel changes, so that a fill celebrates a level once and not on
        // each frame.
        var hasRisen = levelUpEffect && shownLevel < toLevel;
        shownLevel = toLevel;
        txtLevel.Text = $"{toLevel}";
        var isMaxed = Info.isLevelMaxed(toLevel);
        // At the top level the bar is drawn full, with the need of the level below as both
        // numbers.
        var needed = Info.GetExpForLevel(isMaxed ? toLevel - 1 : toLevel);
        var earned = isMaxed ? needed : toExp;
        txtExp.Text = $"{earned:N0}/{needed:N0}";
        sliderExp.Fraction = (float)earned / needed;
        if (!hasRisen)
            return;
        anim.SetTrigger("LevelUp");
        onLevelUp?.Invoke(toLevel);
    }

    /// <summary>The level, with the share of the way to the next as its fraction.</summary>
    private static float Progress(int level, int exp) =>
        Info.isLevelMaxed(level) ? Info.maxLevel : level + (float)exp / Info.GetExpForLevel(level);

    private static IEnumerator PlayProgressSound()
    {
        while (true)
        {
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.levelProgress);
            yield return Wait.Seconds(0.1f);
        }
    }

    /// <summary>
    /// Undoes Progress: 3.25 is level 3 with a quarter of its need, or 50 if that is 200.
    /// </summary>
    private void ShowProgress(float value) =>
        UpdateUI((int)value, (int)(value % 1 * Info.GetExpForLevel((int)value)), levelUpEffect: true);

    private void FinishFilling()
    {
        // Draws the exact target, as the fraction may have been cut to a point less.
        UpdateUI(level, exp, levelUpEffect: true);
        StopAllRoutines();
        anim.SetBool("GainExp", false);
    }

    private void ThrowPieces()
    {
        var (gained, from) = listEffectGainExp.Peek();
        FlyingPieces.Throw(expPiece, pieceHolder, gained / ExpPerPiece, from, txtLevel, TakeGain);
    }

    private void TakeGain()
    {
        var (newLevel, newExp) = (level, exp + listEffectGainExp.Dequeue().Exp);
        // Carries the surplus over several levels. With needs of 100 and 200, level 2 with 230
        // becomes level 3 with 130.
        while (!Info.isLevelMaxed(newLevel) && newExp >= Info.GetExpForLevel(newLevel))
            newExp -= Info.GetExpForLevel(newLevel++);
        SetLevel(newLevel, newExp, animated: true);
        if (listEffectGainExp.Count > 0)
            ThrowPieces();
        else
        {
            CatchUp();
            // Runs when the last fill has started, not when it has ended.
            onShowGainExpEffectFinished?.Invoke();
        }
    }
}
