/*
 * Lets a developer change a running battle: speed up time, switch the mount's collision, raise its
 * gun level or fire its own weapon. The mount is looked up afresh on each use, and without a
 * battle or a mount those options do nothing. The speed is global and can be set anywhere.
 */
using static Vortelin.Game.IMountInfo;

namespace Vortelin.Game;

/// <summary>Battle cheats that can be switched on and off again.</summary>
public sealed class CheatAndGUIGamePlay : Component, IHasOptions
{
    private const string Category = "Battle";
    private const float ToastSpeed = 2;
    private const float FastTimeScale = 4;

    [Option(Category)]
    public bool FourTimesSpeed
    {
        // The exact comparison holds because the setter stores this same constant; any other scale
        // reads as off. Switching off sets the scale to 1, not to what it was before.
        get => Time.Scale == FastTimeScale;
        set => ToggleIncreaseTimeScale(value);
    }

    private static IMountController? Mount => GamePlayManager.Current?.Mount;

    [Option(Category)]
    public void ToggleMountCollision()
    {
        if (Mount?.myMainCollider.Node is not { } body)
            return;
        // Toggles the whole node that carries the collider, so the message is taken from the
        // node's state after the change.
        body.SetActive(!body.ActiveSelf);
        PopupManager.Instance.CreateToast($"Mount collision {(body.ActiveSelf ? "enabled" : "disabled")}!", ToastSpeed);
    }

    [Option(Category)]
    public void ToggleIncreaseGunLevel()
    {
        if (Mount is not { } mount)
            return;
        mount.GetItemLevelUp(1, 1);
        PopupManager.Instance.CreateToast("Increase Gun Level", ToastSpeed);
    }

    public void ToggleIncreaseTimeScale(bool key) => Time.Scale = key ? FastTimeScale : 1;

    [Option(Category)]
    public void ToggleSuperShoot()
    {
        if (SceneNames.IsBattle(Scenes.CurrentName) && Mount is { } mount)
            OwnWeaponOf(mount)?.Invoke();
    }

    /// <summary>
    /// Pairs each of the ten mounts with its weapon method without calling it. Other mounts give
    /// null, and the caller then fires nothing.
    /// </summary>
    private static Action? OwnWeaponOf(IMountController mount) =>
        mount.mountDetail.mountType switch
        {
            MountType.Brivel_00 => mount.GetItemWeaponFireStorm,
            MountType.Brivel_01 => mount.GetItemWeaponFlyingLeaf,
            MountType.Brivel_02 => mount.GetItemWeaponIcePierce,
            MountType.Brivel_03 => mount.GetItemWeaponHomingLeaf,
            MountType.Brivel_04 => mount.GetItemWeaponSchoolFish,
            MountType.Brivel_05 => mount.GetItemWeaponTanuki,
            MountType.Brivel_06 => mount.GetItemWeaponIceBall,
            MountType.Brivel_07 => mount.GetItemWeaponThunderBall,
            MountType.Brivel_08 => mount.GetItemWeaponFireAir,
            MountType.Brivel_09 => mount.GetItemWeaponThorn,
            _ => null,
        };
}
