/*
 * Turns contacts into damage, effects and kills. A collider's contact is filtered by tag and
 * traced to its bullet record, while a particle brings its record along; both reach SetUpHit,
 * which picks the pet, explosive or plain route. Each route that deals damage goes through
 * SetDamaged to TakeDamage, which only lowers hit points. DieOfWounds then starts the death, so
 * code that calls TakeDamage directly has to see to that itself.
 */
namespace Vortelin.Game;

// From a contact to the loss of hit points.
public abstract partial class IEnemyController : IContactEnter
{
    /// <summary>Where skills, explosions and lasers show their hits, since they have no point of impact.</summary>
    public Node? transformDefaultToAddEffHit;

    private bool showsHealthBar;

    public void OnContactEnter(Collider other)
    {
        if (!IsInvisible)
            OnEventTriggerEnter2D(other);
    }

    public virtual void OnEventTriggerEnter2D(Collider collider)
    {
        if (collider.Tag == Tags.Untagged || collider.Node.Parent is not { } source)
            return;
        if (canBeDamaged && collider.Tag == Tags.DarkHoleAura)
        {
            if (source.Get<DarkHoleController>() is { } hole)
                SetUpGravitated(hole.gravityInfo);
            return;
        }
        // Tags that deal their own damage stop here, so that the same contact isn't charged twice.
        if (!DealsItsOwnDamage(collider.Tag) && RecordOf(source, collider.Tag) is { } bulletInfo)
            SetUpHit(bulletInfo, collider.Position);
    }

    public override void OnParticleTriggerEnter2D(ParticleSystemCollider other)
    {
        if (!IsInvisible && IsAlive)
            SetUpHit(other.bulletInfo, other.Position);
    }

    public virtual void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (!IsAlive || bulletInfo is not { isInstalled: true })
            return;
        // Pet style is tested first, so a pet's exploding shot takes the pet route and not the
        // explosive one.
        if (bulletInfo.style == IBulletInfo.BulletStyle.pet)
            SetUpHitByPet(bulletInfo, posOfHit);
        else if (bulletInfo.canExplode)
            SetUpHitByBublletCreateExplosion(bulletInfo, posOfHit);
        else
            SetUpHitByBullet(bulletInfo, posOfHit);
    }

    public virtual void SetUpHitByPet(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        if (!IsAlive || bulletInfo.mainCollider?.Node.Parent?.Get<IPetController>() is not { canMakeDamage: true })
            return;
        // An exploding pet shot does no direct damage here. It reports the hit and raises its
        // explosion, passing null where the explosive route passes the enemy's node.
        if (bulletInfo.canExplode)
        {
            CallEventHit(bulletInfo);
            bulletInfo.callbackCreateExplosion?.Invoke(bulletInfo, null, posOfHit);
            return;
        }
        var couldKill = canBeDamaged;
        Strike(bulletInfo, posOfHit);
        bulletInfo.callbackShowEffectHit?.Invoke(null, posOfHit);
        DieOfWounds(couldKill, bulletInfo.style, isFromPet: true);
    }

    public virtual void SetUpHitByBublletCreateExplosion(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        if (!IsAlive)
            return;
        // These are read before the callbacks below, because the self-destruction may wipe the
        // record that DieOfWounds still needs facts from.
        var (dealsDamage, couldKill) = (bulletInfo.damagedBeforeExploding, canBeDamaged);
        var (style, isFromPet) = (bulletInfo.style, bulletInfo.whoShot is IPetController);
        if (dealsDamage)
            SetDamaged(bulletInfo, posOfHit);
        CallEventHit(bulletInfo);
        bulletInfo.callbackShowEffectHit?.Invoke(null, posOfHit);
        bulletInfo.callbackCreateExplosion?.Invoke(bulletInfo, Node, posOfHit);
        bulletInfo.callbackSelfDestruction?.Invoke();
        if (dealsDamage)
            DieOfWounds(couldKill, style, isFromPet);
    }

    /// <summary>
    /// Does nothing while the enemy can't be damaged. The status effect is set before the damage is
    /// worked out, so the burn bonus is read as it stands after this hit's own effect. With a bonus
    /// of 25, a damage of 40 becomes 40 + 40 * 25 / 100 = 50.
    /// </summary>
    public virtual void SetDamaged(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        if (!canBeDamaged)
            return;
        if (!bulletInfo.canExplode)
            SetStatusEffect(bulletInfo, posOfHit);
        if (hasArmor)
            CreateEffectArmored();
        var damage = bulletInfo.GetTotalDamage(this, posOfHit, hasArmor);
        TakeDamage(bulletInfo, damage + damage * totalPercentDamageBonusByBurned / 100);
    }

    /// <summary>A negative loss heals. Starting the death is the caller's business.</summary>
    public virtual void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        // Limits the kill callback to the hit that crosses zero. With 30 hit points, a loss of 50
        // leaves 0 and raises it; a further loss finds 0 already and stays silent. A loss of -20
        // at 90 of 100 stops at 100.
        var wasStanding = hp > 0;
        hp = Maths.Clamp(hp - hpLost, 0, maxHp);
        healthBarController?.Health = hp;
        if (hp <= 0 && wasStanding)
            bulletInfo?.callbackKillEnemy?.Invoke(this);
    }

    public virtual void CallEventHit(IBulletInfo? bulletInfo)
    {
        // Hits out of view still do damage, but the shooter's hit callback isn't told of them.
        if (IsInView)
            bulletInfo?.callbackHitEnemy?.Invoke(Node);
    }

    /// <summary>
    /// The answer depends on the enemy's state as well as the tag: an electrified bullet is left
    /// out for a boss even while it can't be damaged, whereas poison gas is not.
    /// </summary>
    private bool DealsItsOwnDamage(string tag) =>
        tag == Tags.PoisonGas ? canBeDamaged : tag == Tags.ElectrifiedBullet && (canBeDamaged || isBoss);

    /// <summary>Null for anything but a shot or a ram, and for a shot that is only just leaving this enemy.</summary>
    private IBulletInfo? RecordOf(Node source, string tag)
    {
        if (tag == Tags.Pet)
            return source.Get<ButtController>()?.myBulletInfo;
        // A bounced or split bullet starts out touching the enemy it has just hit, and would
        // strike it again at once without the first two cases.
        return source.Get<IBulletController>() switch
        {
            BulletPingPongController bounced when bounced.lastEnemy == Node => null,
            BulletAutoSunderController split when split.lastEnemies?.Contains(Node) == true => null,
            var bullet => bullet?.bulletInfo,
        };
    }

    /// <summary>
    /// The hit is reported after the damage, so listeners see the hit points already lowered.
    /// </summary>
    private void Strike(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        SetUpEffectHitToBody();
        SetDamaged(bulletInfo, posOfHit);
        CallEventHit(bulletInfo);
    }

    private void SetUpHitByBullet(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        // The record is wiped when its bullet ends.
        var (style, isFromPet) = (bulletInfo.style, bulletInfo.whoShot is IPetController);

        // Shots keep arriving during a dying act, and must not count its kill again.
        var couldKill = canBeDamaged;
        Strike(bulletInfo, posOfHit);
        ShowImpact(bulletInfo, posOfHit);
        // An electrified hit can take the last hit points but doesn't begin the death. The next
        // hit of another style finds none left and does so.
        if (style == IBulletInfo.BulletStyle.electrified)
            return;

        ShowHealth();
        DieOfWounds(couldKill, style, isFromPet);
    }

    /// <summary>Begins the death of an enemy with no hit points left, and counts whose kill it is.</summary>
    private void DieOfWounds(bool couldKill, IBulletInfo.BulletStyle style, bool isFromPet)
    {
        // Later hits on an enemy without hit points come through here too; SetUpDie ignores them
        // once the death has begun.
        if (hp > 0)
            return;
        if (couldKill)
            CountKillBy(style, isFromPet);
        SetUpDie();
    }

    private void ShowImpact(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        if (
            bulletInfo.style
            is IBulletInfo.BulletStyle.skill
                or IBulletInfo.BulletStyle.explosion
                or IBulletInfo.BulletStyle.Laser
        )
        {
            // These styles show no impact without the default node, and the shot isn't told to
            // destroy itself.
            if (transformDefaultToAddEffHit != null)
                bulletInfo.callbackShowEffectHit?.Invoke(null, transformDefaultToAddEffHit.Position);
            return;
        }
        bulletInfo.callbackShowEffectHit?.Invoke(null, posOfHit);
        // A penetrating shot flies on to hit others, and an electrified one isn't ended by its
        // impact either.
        if (bulletInfo.style != IBulletInfo.BulletStyle.electrified && !bulletInfo.canPenetrated)
            bulletInfo.callbackSelfDestruction?.Invoke();
    }

    private void ShowHealth()
    {
        if (canBeDamaged && showsHealthBar)
            healthBarController.OrNull()?.Node.SetActive(true);
    }

    private static void CountKillBy(IBulletInfo.BulletStyle style, bool isFromPet)
    {
        if (style is IBulletInfo.BulletStyle.SuperShot or IBulletInfo.BulletStyle.Laser)
            Tally.numMonstersKilledUsingSuperShot++;
        else if (style == IBulletInfo.BulletStyle.skill)
            Tally.numMonstersKilledUsingSpecialSkill++;
        else if (style == IBulletInfo.BulletStyle.Monster21Bomb)
            Tally.numMonsterKilledUsingMonster21Bomb++;
        // Counted on top of the style, so a pet's kill with a skill raises both tallies.
        if (isFromPet)
            Tally.numMonstersKilledUsingPet++;
    }
}
