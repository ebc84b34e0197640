namespace Vortelin.Game;

/// <summary>
/// A special skill: it throws waves over the view, each of them one pooled bullet that brings its own motion and reach.
/// </summary>
public abstract class WaveSkillController : IBrivelSkillController
{
    /// <summary>The bullet for each level of the skill.</summary>
    public List<BulletPrefab> bulletPrefabs = [];

    /// <summary>Shown under the mount while the skill runs.</summary>
    public Follow? aura;

    /// <summary>How far from the middle of the view a wave may fall.</summary>
    public Vector2 posRange = Vector2.One;

    /// <summary>The wait between the last wave's turn and the skill's end.</summary>
    public float delayAfterShot;

    private int lastFiring;

    public IMountController? host { get; private set; }

    public int lvBullet { get; private set; }

    public int numWavePerShot { get; private set; }

    public float damagePerhit { get; private set; }

    protected abstract string sfx { get; }

    /// <summary>The wait after each wave.</summary>
    protected abstract float WaveGap { get; }

    public virtual void Install(IMountController host, int lvBullet, float damagePerHit, int numWavePerShot)
    {
        if (isInstalled)
            return;
        (this.host, this.lvBullet, damagePerhit, this.numWavePerShot) = (host, lvBullet, damagePerHit, numWavePerShot);
        CreatePrefabInPoolFirst();
        if (Pools.BulletsOfPlayer.FindSubPool(GetCurrentBulletPrefab()) == null)
            Pools.BulletsOfPlayer.For(GetCurrentBulletPrefab()).PreloadOverTime(numWavePerShot);
        isInstalled = true;
    }

    public ITemplate GetCurrentBulletPrefab() => bulletPrefabs[lvBullet - 1].prefab;

    public override void SetUpShot()
    {
        if (!isInstalled)
            return;
        ShowAura();
        StartRoutine(Shot());
    }

    public void SetUpStopShot()
    {
        if (!isInstalled)
            return;
        aura?.Node.SetActive(false);
        OneShot.Raise(ref onFinished);
    }

    protected virtual IEnumerator Shot()
    {
        var firing = ++lastFiring;
        for (var wave = 0; wave < numWavePerShot; wave++)
        {
            if (host == null)
                yield break;
            ThrowWave(host, wave);
            yield return Wait.Seconds(WaveGap);
        }
        if (delayAfterShot > 0)
            yield return Wait.Seconds(delayAfterShot);
        if (firing == lastFiring)
            SetUpStopShot();
    }

    protected virtual Vector2 PlaceOfWave(int wave) => CameraController.CameraPosition + RandomSpread();

    protected Vector2 RandomSpread() => new(Rng.Range(-posRange.X, posRange.X), Rng.Range(-posRange.Y, posRange.Y));

    protected virtual bool IsMirrored(int wave) => wave % 2 == 1;

    protected virtual void ThrowWave(IMountController mount, int wave)
    {
        var bullet = Pools.BulletsOfPlayer.SpawnNode(GetCurrentBulletPrefab(), PlaceOfWave(wave));
        bullet.Depth = -wave;
        bullet.Turn = IsMirrored(wave) ? 180 : 0;
        bullet.Require<BulletController>().bulletInfo.ArmForSkill(mount, damagePerhit);
        AudioManager.PlaySound(sfx);
    }

    private void ShowAura()
    {
        if (aura == null || host == null)
            return;
        (aura.target, aura.Position) = (host.Node, host.Position);
        aura.Node.SetActive(true);
    }
}
