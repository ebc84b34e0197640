namespace Vortelin.Game;

/// <summary>A passive skill that is an object of its own, and lives on its mount's events for the whole battle.</summary>
/// <typeparam name="TLevel">A row of the skill's level table.</typeparam>
public abstract class PassiveSkillController<TLevel> : IBrivelSkillController
    where TLevel : class, new()
{
    public IMountController host
    {
        get => field ?? throw new InvalidOperationException($"{Node.Name} has no mount yet.");
        private set;
    }

    public int level { get; private set; }

    public bool isInitFirst { get; private set; }

    protected TLevel Row { get; private set; } = new();

    /// <summary>Ties the skill to its mount; it installs itself when the mount has its gun.</summary>
    public void InitFirst(LevelledPassiveSkillInfo<TLevel> skillInfo, IMountController host, int level)
    {
        if (isInitFirst)
            return;
        (this.host, this.level, Row, isInitFirst) = (host, level, skillInfo.levelInfo[level - 1], true);
        host.myCallbackManager.onInstallGun += Install;
        host.myCallbackManager.onShot += SetUpShot;
        host.myCallbackManager.onCollectItemLevelUp += SetUpHostGetPowerUp;
        Subscribe(host.myCallbackManager);
    }

    public void Install()
    {
        if (!isInitFirst || isInstalled)
            return;
        OnInstall();
        CreatePrefabInPoolFirst();
        isInstalled = true;
    }

    public void SetUpHostGetPowerUp()
    {
        if (isInstalled)
            OnHostLevelUp();
    }

    protected abstract void Subscribe(IMountCallbackManager mountEvents);

    protected virtual void OnInstall() { }

    protected virtual void OnHostLevelUp() { }

    /// <summary>A percentage of what the mount's own bullets do right now.</summary>
    protected float ShareOfHostDamage(float percent) => host.gunController.currentDamageOfBullet * percent / 100;
}
