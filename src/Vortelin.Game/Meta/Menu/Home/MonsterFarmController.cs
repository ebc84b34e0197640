/*
 * Fills the island's three places from the saved mount and pet choices and passes clicks on to
 * whoever set the callbacks, here the home panel. The holders swap in a stone for a missing
 * creature, so null details are fine.
 */
namespace Vortelin.Game;

/// <summary>The current mount and its two pets, standing on the home screen's island.</summary>
public sealed class MonsterFarmController : Component
{
    public required MonsterFarmControllerHolder panelMountHolder;
    public required MonsterFarmControllerHolder panelPet1Holder;
    public required MonsterFarmControllerHolder panelPet2Holder;
    public Action? callbackOnClickButtonMount;
    public Action? callbackOnClickButtonPet;

    public void Refresh()
    {
        var data = DataManager.Instance;
        panelMountHolder.Show(data.mountData.currentMountDetail);
        panelPet1Holder.Show(data.petData.currentPetOnLeftDetail);
        panelPet2Holder.Show(data.petData.currentPetOnRightDetail);
    }

    /// <summary>
    /// Redraws the mount alone, with its stars and size, and leaves both pets untouched.
    /// </summary>
    public void StarsRefreshMount() => panelMountHolder.Show(DataManager.Instance.mountData.currentMountDetail);

    public void OnClickButtonMount() => callbackOnClickButtonMount?.Invoke();

    public void OnClickButtonPet() => callbackOnClickButtonPet?.Invoke();
}
