namespace Vortelin.Game;

/// <summary>
/// The splitting machine. It is fought as seven forms: a large one, the two that it splits into, and their four. The
/// boss itself stays out of sight, adds up their health, fires for them and dies with the last.
/// </summary>
public sealed class Boss06Controller : StoryBossController
{
    /// <summary>What each form is worth on the health bar, whatever its own hit points.</summary>
    private const float HpPerForm = 100;
    private const int BurstBullets = 4;

    private static readonly Vector2 LargePost = new(0, 2.7f);
    private static readonly Vector2[] MiddlePosts = [new(-1.5f, 3), new(1.5f, 3)];
    private static readonly Vector2[] SmallPosts = [new(-1.5f, 3), new(-1.5f, 1), new(1.5f, 1), new(1.5f, 3)];

    public required ITemplate<Boss06GunController> prefabGunController;
    public required ITemplate<Boss06ExplosionController> prefabExplosionController;
    public required ITemplate<Boss06FormController1> prefabForm1Controller;
    public required ITemplate<Boss06FormController2> prefabForm2Controller;
    public required ITemplate<Boss06FormController3> prefabForm3Controller;

    /// <summary>Shown only at its death.</summary>
    public required Node viewObject;

    private readonly List<Boss06FormController> forms = [];

    public Boss06FormController1? form1Controller { get; private set; }
    public List<Boss06FormController2> listForm2Controller { get; private set; } = [];
    public List<Boss06FormController3> listForm3Controller { get; private set; } = [];
    public Boss06ExplosionController? explosionController { get; private set; }
    public Boss06GunController? myGunController { get; private set; }

    public override TypeEnemy typeEnemy => TypeEnemy.Boss06;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        viewObject.SetActive(false);
        Position = new(0, 6);
        forms.Clear();
        form1Controller = CreateForm(prefabForm1Controller, new(0, 8));
        listForm2Controller = [.. MiddlePosts.Select(_ => CreateForm(prefabForm2Controller, Position))];
        listForm3Controller = [.. SmallPosts.Select(_ => CreateForm(prefabForm3Controller, Position))];
        explosionController = CreateGunController(prefabExplosionController);
        myGunController = CreateGunController(prefabGunController);
        hp = maxHp = HpPerForm * forms.Count;
    }

    /// <summary>However many of its forms were poisoned, it counts as one poisoned monster.</summary>
    public override void CountTotalEnemiesKilled()
    {
        base.CountTotalEnemiesKilled();
        if (Tally.boss06Poisoned)
            Tally.numMonstersPoisoned++;
        Tally.boss06Poisoned = false;
    }

    protected override IEnumerator Appear()
    {
        yield return Wait.PhysicsStep;
        form1Controller?.Run();
        yield return form1Controller?.StartAppear(LargePost);
    }

    /// <summary>The forms act by themselves once the first has been started.</summary>
    protected override IEnumerator NextAttack()
    {
        form1Controller?.StartControl();
        while (true)
            yield return null;
    }

    /// <summary>Forms are left only when the boss has died by another hand, or when the last ones fall together.</summary>
    protected override void DestroyAll() => IBossUnderlingController.Despawn(forms);

    private static void Show(Boss06FormController form, Vector2 from, Vector2 to)
    {
        form.Position = from;
        form.Run();
        form.StartShow(to);
    }

    private T CreateForm<T>(ITemplate<T> prefab, Vector2 position)
        where T : Boss06FormController
    {
        var form = SpawnInstalled(prefab, position);
        (form.callbackOnTakeDamage, form.callbackOnDestroy) = (OnUnderlingTakeDamage, OnDestroyUnderling);
        (form.callbackOnShoot, form.callbackOnSkill) = (OnUnderlingShoot, OnHitBySkill);
        forms.Add(form);
        return form;
    }

    private void OnUnderlingTakeDamage(IBulletInfo? bulletInfo)
    {
        var wasStanding = hp > 0;
        hp = 0;
        foreach (var form in forms)
            hp += HpPerForm * form.ratioCurrentHp;
        Battle.bossHealthBar.SetCurrentHp(hp, false);
        if (wasStanding && hp <= 0 && bulletInfo != null)
            CountFinishingBlow(bulletInfo);
    }

    private void OnDestroyUnderling(Boss06FormController form)
    {
        var place = form.Position;
        explosionController?.StartEmit(place, BurstBullets);
        switch (form)
        {
            case Boss06FormController1:
                for (var i = 0; i < MiddlePosts.Length; i++)
                    Show(listForm2Controller[i], place, MiddlePosts[i]);
                break;
            case Boss06FormController2 middle:
                var first = 2 * listForm2Controller.IndexOf(middle);
                for (var i = first; i < first + 2; i++)
                    Show(listForm3Controller[i], place, SmallPosts[i]);
                break;
            case Boss06FormController3 when hp <= 0 && IsAlive && canBeDamaged:
                Position = place;
                viewObject.SetActive(true);
                SetUpDie();
                break;
        }
    }

    private void OnUnderlingShoot(Vector2 position)
    {
        if (AimFrom(position) is { } aim)
            myGunController?.StartShoot(position, aim);
    }
}
