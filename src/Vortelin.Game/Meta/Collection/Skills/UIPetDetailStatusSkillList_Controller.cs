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
    public PetDetail? petDetail;

    public Routine StartShow(PetDetail pet) => StartBlocking(Show(pet));

    public Routine StartHide() => StartBlocking(Hide());

    public UIPetDetailStatusSkillItem_Controller CreateItemController()
    {
        var row = assetItem.Create(scrollView.Content);
        row.callbackOnClickUpgradeSkill = OnClickUpgradePassiveSkill;
        row.callbackOnClickRerollSkill = OnClickRerollPassiveSKill;
        listItem.Add(row);
        return row;
    }

    public void OnClickUpgradePassiveSkill(PassiveSkillDetail skill) => callbackOnClickUpgradeSkill?.Invoke(skill);

    public void OnClickRerollPassiveSKill(PassiveSkillDetail skill) => callbackOnClickRerollSkill?.Invoke(skill);

    private Routine StartBlocking(IEnumerator routine)
    {
        Node.SetActive(true);
        StopAllRoutines();
        Tween.KillAll(canvasGroup);
        return StartRoutine(ScreenOverlayCanvasManager.During(routine));
    }

    private IEnumerator Show(PetDetail pet)
    {
        petDetail = pet;
        Node.MoveToLast();
        canvasGroup.BlocksPointer = true;
        canvasGroup.TweenAlpha(1, FadeSeconds);
        yield return null;

        var skills = pet.passiveSkills;
        noteNoSkills.SetActive(skills.Count == 0);
        SkillRow.Fit(listItem, skills.Count, CreateItemController);
        for (var i = 0; i < skills.Count; i++)
            yield return listItem[i].StartShow(skills[i], pet);
    }

    private IEnumerator Hide()
    {
        (canvasGroup.Alpha, canvasGroup.BlocksPointer) = (0, false);
        yield return null;
    }
}
