namespace Vortelin.Game;

/// <summary>The mount and its pets on a result screen.</summary>
public sealed class PanelCharacterController : Component
{
    public required Image mount;
    public required PetExperienceView petOnLeft;
    public required PetExperienceView petOnRight;

    public void Install(MountDetail? mountDetail, PetDetail? left, PetDetail? right, CollectionInfo tally)
    {
        mount.Sprite = mountDetail?.GetCurrentModelInfo().modelSprite;
        petOnLeft.Install(left, tally.lastLvOfPetOnLeft, tally.lastExpOfPetOnLeft);
        petOnRight.Install(right, tally.lastLvOfPetOnRight, tally.lastExpOfPetOnRight);
    }

    /// <summary>Ends as soon as either side has; the other fills on by itself.</summary>
    public IEnumerator Show()
    {
        petOnLeft.Show();
        petOnRight.Show();
        yield return Wait.While(() => petOnLeft.IsFilling && petOnRight.IsFilling);
    }
}
