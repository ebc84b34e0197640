namespace Vortelin.Game;

// The shot cycle that all kinds share, and the steps of it that they replace.
public abstract partial class GunController
{
    private Routine? shotAction;

    /// <summary>What this shot has spent between its waves. It counts towards the gap that follows.</summary>
    protected float WaveDelayTotal { get; set; }

    protected virtual bool MayFire => CheckLogicGamePlay.CanAttack(this);

    /// <summary>Whether the passives hear of each shot.</summary>
    protected virtual bool AnnouncesShots => true;

    /// <summary>Whether what was just fired counts towards <see cref="numberOfShot"/>.</summary>
    protected virtual bool HasCompletedShot => true;

    /// <summary>The wait before another try when <see cref="PrepareShot"/> declines; null for a frame.</summary>
    protected virtual Wait? RetryWait => null;

    protected Vector2 BulletSize => (bulletPrefabController?.currentBodySize ?? Vector2.Zero) * bulletScale;

    private bool HasFiredAllShots => numberOfShot >= 0 && countTimeShot >= numberOfShot;
    private float RemainingGap => (timeDelayToShot - WaveDelayTotal) / attackSpeedMultiplier;

    public override void SetUpShot() => SetUpShot(Ease.Default);

    /// <summary>Starts shooting; the ease is that of every bullet's flight.</summary>
    public void SetUpShot(Ease bulletEase)
    {
        if (!TryStartShooting())
            return;
        if (numberOfShot >= 0)
            countTimeShot = 0;
        SetUpShotAction(bulletEase);
    }

    /// <summary>Fires one shot and stops, whatever the gun's own limit.</summary>
    public void SetUpShotOne()
    {
        if (!isInstalled)
            return;
        (numberOfShot, countTimeShot, isFiringOnce) = (1, 0, true);
        SetUpShot(Ease.Default);
    }

    protected virtual void SetUpShotAction(Ease bulletEase) => shotAction = StartRoutine(Shot(bulletEase));

    protected override void OnStopped()
    {
        RestoreShotLimit();
        shotAction?.Stop();
    }

    /// <summary>Aims or picks a target before a shot; false puts the shot off.</summary>
    protected virtual bool PrepareShot() => true;

    protected virtual IEnumerator FireShot(Ease bulletEase)
    {
        for (var wave = 0; wave < numWavePerShot; wave++)
        {
            ShowWave();
            FireWave(wave, bulletEase);
            if (numWavePerShot > 1)
                yield return PauseWithinShot(timeDelayForEachWave);
        }
    }

    protected virtual void FireWave(int wave, Ease bulletEase) { }

    /// <summary>The sound and the muzzle effect.</summary>
    protected virtual void ShowWave()
    {
        PlayShotSound();
        HitEffects.Show(effShot, Position);
    }

    protected Wait PauseWithinShot(float seconds)
    {
        WaveDelayTotal += seconds;
        return Wait.Seconds(seconds);
    }

    /// <summary>Takes a bullet from the pool, placed and turned but not yet installed.</summary>
    protected T Spawn<T>(ITemplate? template, Vector2 position, float heading)
        where T : IBulletController
    {
        var prefab = template ?? throw new InvalidOperationException($"{this} has no bullet at its level.");
        return BulletPool.SpawnNode(prefab, position, parentOfBullet, heading).Require<T>();
    }

    /// <summary>Installs a spawned bullet from this gun, or from another that lends its values.</summary>
    protected BulletController Load(BulletController bullet, Vector2 destination, GunController? lender = null)
    {
        bullet.isBulletOfEnemy = isGunOfEnemy;
        bullet.Install(lender ?? this, destination);
        return bullet;
    }

    /// <summary>One of the gun's own bullets, installed and bound for a point straight along its heading.</summary>
    protected BulletController LoadAhead(Vector2 position, float heading, float range) =>
        Load(Spawn<BulletController>(bulletPrefab, position, heading), position + Heading.Ahead(heading, range));

    /// <summary>
    /// Where a bullet of a wave starts in a row that is centred on the gun, half a bullet ahead of it.
    /// </summary>
    protected Vector2 PlaceInRow(int index, bool isSpacedBySize, float spacing)
    {
        var size = BulletSize;
        var across = (isSpacedBySize ? size.X : spacing) * (index - (numerOfBulletPerWave - 1) / 2f);
        return Position + new Vector2(across, size.Y / 2).Rotated(Node.Rotation);
    }

    protected virtual IEnumerator Shot(Ease bulletEase)
    {
        var waited = 0f;
        while (state == State.shot)
        {
            WaveDelayTotal = 0;
            if (MayFire && !HasFiredAllShots)
            {
                if (!PrepareShot())
                {
                    yield return RetryWait;
                    continue;
                }
                if (AnnouncesShots)
                    AnnounceShot();
                yield return FireShot(bulletEase);
                if (numberOfShot >= 0 && HasCompletedShot)
                    countTimeShot++;
            }
            if (HasFiredAllShots)
            {
                SetUpStopShot();
                yield break;
            }

            // Counted here, so that a slow that starts or ends within the gap takes effect at once.
            do
            {
                yield return null;
                waited += Time.Delta;
            } while (waited < RemainingGap - Time.Tolerance || Time.Delta == 0);

            // Shots fall on whole frames. What a pet's comes late counts towards its next, or small bonuses would be lost.
            waited = isGunOfEnemy ? 0 : Maths.Clamp(waited - RemainingGap, 0, Time.Delta);
        }
    }
}
