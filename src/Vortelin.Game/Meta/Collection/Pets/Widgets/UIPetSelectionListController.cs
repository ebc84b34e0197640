/*
 * Draws the chosen pets in a row of slots, where slot i holds pet i in the order of choice.
 * Callers change listPetSelected, maxAmount or petDetailMain and then call StartRefresh, as
 * nothing here redraws by itself.
 */
namespace Vortelin.Game;

/// <summary>The row of pets that the player has chosen as material.</summary>
public sealed class UIPetSelectionListController : Component
{
    private const float SecondsPerSacrifice = 0.3f;

    public required ITemplate<UIPetSelectionController> slotTemplate;
    public int maxAmount;
    public PetDetail? petDetailMain;
    public Action<PetDetail?>? callbackOnClickPet;
    public readonly List<UIPetSelectionController> listItemController = [];

    /// <summary>In the order of choice.</summary>
    public readonly List<PetDetail> listPetSelected = [];

    public bool IsFull => listPetSelected.Count >= maxAmount;

    public void StartRefresh()
    {
        listItemController.GrowTo(maxAmount, slotTemplate, Node);
        foreach (var (i, slot) in listItemController.Index())
        {
            // If maxAmount has dropped from 6 to 4, slots 4 and 5 are only hidden.
            slot.Node.SetActive(i < maxAmount);
            (slot.petDetailMain, slot.petDetail) = (petDetailMain, listPetSelected.ElementAtOrDefault(i));
            slot.callbackOnClick = callbackOnClickPet;
            slot.StartRefresh();
        }
    }

    /// <summary>Flies the chosen pets into the one on show, one after another.</summary>
    public IEnumerator SacrificePet(UIPetDetailMain_Controller mainView)
    {
        // Choices fill the slots from the left, so the first Count slots are those with a pet.
        foreach (var slot in listItemController.Take(listPetSelected.Count))
        {
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.petSacrifice);
            slot.SacrificePet(mainView.viewObject.imageAvatar);
            // A slot's flight takes 0.2 seconds, so the picture has landed before the particles
            // play.
            yield return Wait.Seconds(SecondsPerSacrifice);
            mainView.viewObject.particleSacrifice.Play();
        }
    }
}
