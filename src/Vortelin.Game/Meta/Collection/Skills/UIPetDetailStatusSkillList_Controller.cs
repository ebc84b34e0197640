/*
 * Shows a row for each passive skill of a pet, one after another, while the whole tab fades in.
 * StartShow stops the run before it, so two runs don't work on listItem at once. Rows are reused
 * and report to this component, which passes their taps on to its own callbacks.
 */
namespace Vortelin.Game;

/// <summary>The skills tab of a pet.</summary>
public sealed class UIPetDetailStatusSkillList_Controller : Component
{
    private const float FadeSeconds = 0.2f;

    public required ITemplate<UIPetDetailStatusSkillItem_Controller> assetItem;
    public required ScrollView scrollView;
    public required CanvasGroup canvasGroup;
    public required Node noteNoSkills;
    public readonly List<UIPetDetailStatusSkillItem_Controller> listItem = [];
    public Action<PassiveSkillDetail>? callbackOnClickUpgradeSkill;
    public Action<PassiveSkillDetail>? callbackOnClickRerollSkill;

    public Routine StartShow(PetDetail pet)
    {
        StopAllRoutines();
        // An earlier fade would compete with the new one for the same alpha.
        Tween.KillAll(canvasGroup);
        return StartRoutine(ScreenOverlayCanvasManager.During(Show(pet)));
    }

    public UIPetDetailStatusSkillItem_Controller CreateItemController()
    {
        var row = assetItem.Create(scrollView.Content);
        // Binding to a method means that the public callback is read at the tap, so it may be set
        // after the rows exist.
        row.callbackOnClickUpgradeSkill = OnClickUpgradePassiveSkill;
        row.callbackOnClickRerollSkill = OnClickRerollPassiveSKill;
        listItem.Add(row);
        return row;
    }

    public void OnClickUpgradePassiveSkill(PassiveSkillDetail skill) => callbackOnClickUpgradeSkill?.Invoke(skill);

    public void OnClickRerollPassiveSKill(PassiveSkillDetail skill) => callbackOnClickRerollSkill?.Invoke(skill);

    private IEnumerator Show(PetDetail pet)
    {
        canvasGroup.TweenAlpha(1, FadeSeconds).From(0);
        yield return null;

        var skills = pet.passiveSkills;
        noteNoSkills.SetActive(skills.Count == 0);
        SkillRow.Fit(listItem, skills.Count, CreateItemController);
        // Rows that Fit adds are switched off, and StartShow switches each on in its turn.
        for (var i = 0; i < skills.Count; i++)
            yield return listItem[i].StartShow(skills[i], pet);
    }
}
