/*
 * Plays back how a pet grew from its state before the battle to its present one. Install puts the
 * old level and experience on display, and Show starts Fill, which works towards the values in the
 * pet itself. IsFilling tells a caller when the playback is done.
 */
namespace Vortelin.Game;

/// <summary>A pet whose bar fills, level by level, with the experience of the battle.</summary>
public sealed class PetExperienceView : Component
{
    private const float BarsPerSecond = 1.5f;

    public required Image picture;
    public required ProgressBar expBar;
    public required Label txtLevel;
    public required Node panelLevelUp;

    private PetDetail? pet;
    private int shownLevel;

    public bool IsFilling { get; private set; }

    public void Install(PetDetail? petDetail, int lastLevel, int lastExp)
    {
        pet = petDetail;
        Node.SetActive(pet != null);
        if (pet == null)
            return;
        picture.Sprite = pet.GetCurrentModelInfo().modelSprite;
        expBar.Value = Share(pet, lastExp, lastLevel);
        ShowLevel(lastLevel);
    }

    /// <summary>
    /// Without a pet no routine starts and IsFilling stays false, so the wait in
    /// PanelCharacterController ends at once.
    /// </summary>
    public void Show()
    {
        if (pet != null)
            StartRoutine(Fill(pet));
    }

    /// <summary>A pet that can't level up any more shows a full bar, as on its page.</summary>
    private static float Share(PetDetail pet, int exp, int level) =>
        level >= PetData.LevelCap(pet.levelEvolution)
            ? 1
            : Maths.Clamp01((float)exp / Math.Max(1, PetData.ExpNeedToUpLevel(level)));

    private IEnumerator Fill(PetDetail grown)
    {
        IsFilling = true;
        // From level 3 to 5 the bar fills up twice, and the step after the loop fills the share of
        // level 5.
        while (shownLevel < grown.level)
        {
            yield return FillTo(1);
            panelLevelUp.SetActive(true);
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundPetLevelUp);
            ShowLevel(shownLevel + 1);
            expBar.Value = 0;
        }
        yield return FillTo(Share(grown, grown.exp, grown.level));
        IsFilling = false;
    }

    /// <summary>
    /// The time grows with the distance, which keeps the speed even: from 0.25 to 1 takes 0.75 /
    /// 1.5 = 0.5 seconds.
    /// </summary>
    private Wait FillTo(float share) =>
        expBar.TweenValue(share, Math.Abs(share - expBar.Value) / BarsPerSecond).Linear().WaitForEnd();

    private void ShowLevel(int level) => txtLevel.Text = Loc.Format("Result/Level", shownLevel = level);
}
