namespace Vortelin.Game;

/// <summary>The weapons that can hang under the mount.</summary>
public sealed class AdditionalGunLauncher
{
    // Given by equipment.
    public required AdditionalGunDetail weaponX00;
    public required AdditionalGunDetail weaponX01;
    public required AdditionalGunDetail weaponX02;

    // Given for a while by power-ups.
    public required AdditionalGunDetail weaponThunderBall;
    public required AdditionalGunDetail weaponIceBall;
    public required AdditionalGunDetail weaponIcePierce;
    public required AdditionalGunDetail weaponHomingLeaf;
    public required AdditionalGunDetail weaponThorn;
    public required AdditionalGunDetail weaponFireStorm;
    public required AdditionalGunDetail weaponFireAir;
    public required AdditionalGunDetail weaponFlyingLeaf;
    public required AdditionalGunDetail weaponTanuki;
    public required AdditionalGunDetail weaponSchoolFish;

    // Given by power-ups until the other one is taken.
    public required AdditionalGunDetail weaponSpreadShot;
    public required AdditionalGunDetail weaponHomingShot;

    public AdditionalGunDetail[] TemporaryWeapons =>
        [
            weaponThunderBall,
            weaponIceBall,
            weaponIcePierce,
            weaponHomingLeaf,
            weaponThorn,
            weaponFireStorm,
            weaponFireAir,
            weaponFlyingLeaf,
            weaponTanuki,
            weaponSchoolFish,
        ];
}

/// <summary>A weapon's template, and its instances: one for each carrier, since a weapon stays bound to its mount.</summary>
public sealed class AdditionalGunDetail(ITemplate<IWeaponXController> prefab, Vector2 localPos = default)
{
    public readonly ITemplate<IWeaponXController> prefab = prefab;
    public readonly Vector2 localPos = localPos;

    private readonly Dictionary<Node, IWeaponXController> instances = [];

    /// <summary>The instance that was last asked for.</summary>
    public IWeaponXController? controller { get; private set; }

    /// <summary>The weapon under this parent, which is made on the first call.</summary>
    public IWeaponXController Create(Node parent)
    {
        if (!instances.TryGetValue(parent, out var weapon))
        {
            weapon = instances[parent] = prefab.Create(parent);
            weapon.Node.LocalPosition = localPos;
        }
        return controller = weapon;
    }
}
