/*
 * Moves the two battle slots as a pair and refreshes them together. Each slide starts or ends at a
 * direction times a distance, and the flag for the home screen picks the direction.
 */
namespace Vortelin.Game;

/// <summary>The two battle slots. They come and go sideways from the home screen, and upwards from a pet's.</summary>
public sealed class UIPetListUsingList_Controller : Component
{
    private const float ShowDistance = 400;
    private const float HideDistance = 500;

    public required UIPetListUsingListItem_Controller petUsingLeft;
    public required UIPetListUsingListItem_Controller petUsingRight;

    public void StartShow(bool isFromMainMenu)
    {
        petUsingLeft.StartShow(Away(-1, isFromMainMenu) * ShowDistance);
        petUsingRight.StartShow(Away(1, isFromMainMenu) * ShowDistance);
    }

    public void StartHide(bool isToMainMenu)
    {
        petUsingLeft.StartHide(Away(-1, isToMainMenu) * HideDistance);
        petUsingRight.StartHide(Away(1, isToMainMenu) * HideDistance);
    }

    public void Refresh()
    {
        petUsingLeft.Refresh();
        petUsingRight.Refresh();
    }

    /// <summary>
    /// On the way home the left slot ends at (-500, 0) and the right one at (500, 0). Otherwise the
    /// direction is ignored and both end at (0, 500).
    /// </summary>
    private static Vector2 Away(int direction, bool isSideways) => isSideways ? new(direction, 0) : Vector2.UnitY;
}
