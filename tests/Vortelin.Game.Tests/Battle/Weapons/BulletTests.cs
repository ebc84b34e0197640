using Vortelin.Content;

namespace Vortelin.Tests;

public sealed class BulletTests : WeaponTest
{
    [Fact]
    public void EveryKindHurtsAndLeavesNothingBehind()
    {
        foreach (var (name, build) in Armoury.Samples)
        {
            Dummy[] dummies = [Dummy.Place(0, 2), Dummy.Place(1, 2), Dummy.Place(-1, 2)];
            var gun = Armoury.Stand(build, Low);
            gun.SetUpShot();
            RunSeconds(3);
            gun.SetUpStopShot();
            Assert.True(dummies.Sum(dummy => dummy.Damage) > 0, $"{name} did no damage.");

            Array.ForEach(dummies, dummy => dummy.DestroyEnemy());
            RunSeconds(7);
            var left = Pools.BulletsOfPlayer.SpawnedCount + Pools.Explosions.SpawnedCount + Pools.Effects.SpawnedCount;
            Assert.True(left == 0, $"{name} left {left} objects behind.");
        }
    }

    [Fact]
    public void PiercingBouncingAndSplittingHitWhomTheyShould()
    {
        (GunController Gun, Template Bullet, int[] Hits)[] cases =
        [
            (new GunNormalController(), Bullets.Plain(Dart), [1, 0, 0, 0]),
            (new GunNormalController(), Bullets.Plain(Dart with { Pierces = true }), [1, 1, 1, 0]),
            (
                new GunNormalController(),
                Bullets.Of(Dart, _ => new BulletOfPet93Controller { numHitToTransform = 1 }),
                [1, 1, 0, 0]
            ),
            (new GunPingPongController { maxCountPingPong = 1 }, Bullets.PingPong(Dart), [1, 0, 0, 1]),
            (new GunNormalController(), Bullets.Splitting(Dart, copies: 3, degrees: 40), [1, 1, 0, 1]),
            (
                new GunNormalController(),
                Bullets.Plain(Dart with { Explosion = Explosions.Blast("steel", 1.2f) }),
                [1, 0, 0, 1]
            ),
        ];
        foreach (var (gun, bullet, hits) in cases)
        {
            Dummy[] dummies = [Dummy.Place(0, 0), Dummy.Place(0, 2), Dummy.Place(0, 4), Dummy.Place(0.7f, 0.5f)];
            FireOnce(gun, bullet);
            RunSeconds(2);
            Assert.Equal(hits, dummies.Select(dummy => dummy.Hits));
            Array.ForEach(dummies, dummy => dummy.DestroyEnemy());
        }
    }

    [Fact]
    public void AnEnemyCarriesThreeBubblesWhichBurstWhenItLeaves()
    {
        var blast = Explosions.Blast("water");
        var (dummy, bubble) = (Dummy.Place(0, 0), Bullets.ClingingBubble(Dart with { Explosion = blast }, 9));
        Stand(new GunBubbleController { HarmlessBulletPrefab = Bullets.BubbleSeed(Dart) }, bubble, 10).SetUpShot();
        RunSeconds(1);
        Assert.Equal(3, Flying(bubble).Count);

        dummy.DestroyEnemy();
        Assert.Empty(Flying(bubble));
        AssertNear([1.6f, 1.6f, 1.6f], Pools.Explosions.For(blast).Spawned.Select(node => node.Scale.X));
    }

    [Fact]
    public void ADarkHoleBulletExplodesOnceHoweverOftenItIsEnded()
    {
        var (hole, bullet) = (Explosions.DarkHole("steel"), Bullets.DarkHole(Dart));
        FireOnce(new GunNormalController(), bullet);
        var shot = Flying(bullet)[0].Require<BulletController>();
        shot.AddEffectExplode(shot.bulletInfo, null, shot.Position);
        shot.SelfDestruction();
        shot.SelfDestruction();
        RunSeconds(0.3f);

        Assert.Single(Pools.Explosions.For(hole).Spawned);
        Assert.Empty(Flying(bullet));
    }

    [Fact]
    public void ABulletTakenBackInFlightNeverArrives()
    {
        var exploding = Dart with { Explosion = Explosions.Blast("water") };
        Template[] bullets =
        [
            Bullets.Of(exploding, _ => new FrostBallController()),
            Bullets.Of(Dart, _ => new HomingOrbController { frozenRayPrefab = Logged, numFrozenRay = 3 }),
        ];
        foreach (var bullet in bullets)
        {
            FireOnce(new GunNormalController { rangeShot = 3 }, bullet);
            RunFrames(3);
            Pool.Release(Flying(bullet)[0]);
            RunSeconds(0.5f);
        }

        Assert.Empty(Launches);
        Assert.Equal(0, Pools.Explosions.SpawnedCount);
    }

    [Fact]
    public void TheGravityBulletAndTheSlashWorkUnderAClimbedCamera()
    {
        var (gravity, slash) = (Bullets.Gravity(Dart), Bullets.Slash(Dart));
        var slasher = Armoury.Stand(host => Guns.Slasher(host, Dart), Low);
        slasher.ShotAtTarget(Dummy.Place(0, 0));
        RunSeconds(0.5f);
        Battle.MainCamera.Node.Position = new Vector2(0, 30);
        RunSeconds(0.1f);

        Armoury.Stand(host => Guns.Friend(host, new GunNormalController(), gravity), new Vector2(0, 27)).SetUpShotOne();
        slasher.ShotAtTarget(Dummy.Place(2, 30));
        RunSeconds(0.1f);

        Assert.Single(Flying(gravity));
        Assert.Single(Flying(slash));
    }

    [Fact]
    public void SownPiecesKeepTheirShooterAndAreThrownOnce()
    {
        var piece = Bullets.Patch(Dart);
        var record = new IBulletInfo { whoShot = Mount };
        var explosion = Battle.explosionManager.CreateExplosion(
            Explosions.Sowing("wood", 1, piece, 4, 1),
            default,
            record
        );
        explosion?.SelfDestruction();
        explosion?.SelfDestruction();

        Assert.Equal(4, Flying(piece).Count(node => node.Require<BulletController>().bulletInfo.whoShot == Mount));
        Assert.Equal(4, Flying(piece).Count);
    }

    [Fact]
    public void RecallableBulletsWaitAtTheEdgeAndFlyHome()
    {
        var bullet = Bullets.Of(Dart, _ => new BulletRecallableController());
        var gun = FireOnce(new GunNormalRecallController { canAddBulletToSaveList = true }, bullet);
        RunSeconds(2);
        Assert.InRange(Assert.Single(Flying(bullet)).Position.Y, 4.6f, 4.9f);

        gun.Recall();
        RunSeconds(0.2f);
        Assert.Empty(Flying(bullet));
        Assert.Empty(gun.listBulletSaved);
    }

    [Fact]
    public void ACancellingBulletPutsOutOneEnemyBullet()
    {
        Armoury.Stand(host => Guns.Foe(host, new GunNormalController()), new Vector2(0, 2)).SetUpShotOne();
        FireOnce(new GunNormalController(), Bullets.Cancelling(Dart));
        RunSeconds(0.5f);

        Assert.Equal(
            (1, 0, 0),
            (Tally.numBulletsDestroyed, Pools.BulletsOfEnemy.SpawnedCount, Pools.BulletsOfPlayer.SpawnedCount)
        );
    }

    [Fact]
    public void AnAuraLastsWhileItIsRenewedAndReportsItsEndOnce()
    {
        var (aura, ends) = (Pools.Effects.Spawn(Effects.Mark("armour", 1, 1)), 0);
        aura.Install(new Vector2(0.5f, 2), () => ends++);
        for (var i = 0; i < 4; i++)
        {
            RunSeconds(0.5f);
            aura.ResetCountTime();
        }
        Assert.Equal((true, new Vector2(1, 2)), (aura.isSpawned, aura.Node.Scale));

        aura.ForcedToDisappear();
        RunFrames(2);
        Assert.Equal((false, 1), (aura.isSpawned, ends));
    }

    [Fact]
    public void AMissileTurnsOnToItsTargetAndHoldsWhenStopped()
    {
        var target = Dummy.Place(2, 0);
        var missile = new HomingMissle
        {
            targetTransform = target,
            originVelocty = 1,
            originRotationSpeed = MathF.PI,
        };
        Node.Create("Missile").Attach(missile).Shoot(2);
        RunUntil(() => Vector2.Distance(missile.Position, target.Position) < 0.1f, timeLimit: 1.5f);

        missile.StopMove();
        var place = missile.Position;
        RunSeconds(0.2f);
        Assert.Equal(place, missile.Position);
    }

    [Fact]
    public void ATrappingBubbleSlowsTheMountWithoutHurtingIt()
    {
        var health = Mount.hp;
        RunUntil(() => !Mount.immortal);
        Armoury
            .Stand(
                host => Guns.Foe(host, new GunNormalController(), Bullets.TrappingBubble()),
                Mount.Position + new Vector2(0, 2)
            )
            .SetUpShotOne();
        RunSeconds(1);

        Assert.Equal((health, 0.5f, 0), (Mount.hp, MainGun.attackSpeedMultiplier, Pools.BulletsOfEnemy.SpawnedCount));
    }

    [Fact]
    public void TheCreatureShotCrossesTheScreenAndEndsItself()
    {
        var template = Bullets.Of(
            Dart,
            parts => new OrrowenSkillController
            {
                body = parts.Picture.Node.Attach(new OrrowenSkillBodyController { speed = 20 }),
            }
        );
        var body = Pools.BulletsOfPlayer.Spawn(template).body;
        Assert.Equal(-3, body.Position.X);

        RunUntil(() => Flying(template).Count == 0, timeLimit: 2);
        Assert.Equal(12, body.Position.X);
    }

    [Fact]
    public void AnAlchemyBangSweepsEnemyBulletsOnlyAndPaysTheSurplusAsOneCoin()
    {
        var template = Bullets.Of(
            Dart,
            parts =>
            {
                (parts.HitArea.Radius, parts.HitArea.Layer, parts.HitArea.Node.Tag) = (2, Layers.Skill, Tags.Skill);
                return new AlchemyBangController { itemGoldHolder = Items.GoldHolder.Prototype, LimitGold = 3 };
            }
        );
        var bang = Pools.BulletsOfPlayer.Spawn(template, new Vector2(0, 2));
        Armoury
            .Stand(host => Guns.Foe(host, new GunNormalController { numerOfBulletPerWave = 5 }), bang.Position)
            .SetUpShotOne();
        FireOnce(new GunNormalController(), Logged);
        RunSeconds(0.4f);
        Assert.Equal((5, 3, 1), (Tally.numBulletsDestroyed, Pools.Items.SpawnedCount, Flying(Logged).Count));

        bang.SelfDestruction();
        Assert.Equal(4, Pools.Items.SpawnedCount);
    }
}
