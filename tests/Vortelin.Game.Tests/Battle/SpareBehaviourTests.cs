/*
 * Tries out small components one at a time in an empty battle. Put hangs a component on a fresh
 * node under the scene root and Summon does the same for a complete pet, after which the tests let
 * time pass and compare positions, counters or active flags. Components report through callbacks
 * that raise local counters, so several checks are about how often something happened within a
 * given time. A few tests set Time.Scale to tell game time from real time.
 */
namespace Vortelin.Tests;

/// <summary>Small behaviours that are at a designer's disposal.</summary>
public class SpareBehaviourTests : BattleTest
{
    /// <summary>
    /// xUnit creates a new instance for each test and each theory row, so all of them begin with a
    /// fresh battle.
    /// </summary>
    public SpareBehaviourTests() => StartEmptyBattle();

    [Fact]
    public void Spinners_turn_swing_and_aim()
    {
        var spinner = Put(new RotateSelf { direction = 1, speed = 90 });
        var wheel = Put(new RotateParticles());
        var swing = Put(new RotateZOvertime { range = new(-20, 20), speed = 30 });
        var eye = Put(new LookAtPlayer());
        eye.Position = Mount.Position + new Vector2(-2, 0);
        RunSeconds(1);

        // Expected after one second: 90 degrees at 90 per second for the spinner, and 60 frames of
        // mprSpeed each for the wheel. The swing starts at -20 and gains 30, which makes 10.
        Assert.Equal(90, spinner.Node.Rotation, 2f);
        Assert.Equal(60 * wheel.mprSpeed, wheel.Node.Turn, 2f);
        Assert.Equal(10, swing.Node.Rotation, 2f);
        // The eye sits 2 to the left of the mount and must look right. That is -90, as no rotation
        // means up; DeltaAngle makes 270 count as the same angle.
        Assert.Equal(-90, Maths.DeltaAngle(0, eye.Node.Rotation), 2f);
    }

    [Fact]
    public void A_follower_stays_on_its_target_until_that_is_gone()
    {
        var target = Put(new AutoDisable { time = 0.5f });
        var follower = Put(new FollowController { target = target.Node });
        target.Position = Vector2.One;
        RunSeconds(1);
        // By now the target has switched itself off after 0.5 s. Moving it shows that the follower
        // keeps its last place instead of trailing an inactive node.
        target.Position = Vector2.Zero;
        RunSeconds(1);

        Assert.Equal((false, Vector2.One), (target.Node.IsActive, follower.Position));
    }

    [Fact]
    public void Children_are_laid_out_in_rows_and_along_an_arc()
    {
        var rows = Put(
            new ArrangeChildren
            {
                xRange = new(-1, 1),
                yRange = new(0, 4),
                column = 2,
            }
        );
        var arc = Put(new ArrangeChildrenRadial { radius = 2 });
        foreach (var parent in new[] { rows.Node, arc.Node })
            parent.Add(new Node("a"), new Node("b"), new Node("c"), new Node("d"));
        arc.Node.Children[1].SetActive(false);

        rows.Arrange();
        arc.CalculateRadial();

        // The x values alternate between the two columns, while y climbs by 4 / 4 = 1 with each
        // child and not with each row. The upper bound of 4 is not reached.
        Assert.Equal([new(-1, 0), new(1, 1), new(-1, 2), new(1, 3)], rows.Node.Children.Select(at => at.LocalPosition));
        // The three active children share the half circle at 0, 90 and 180 degrees, and the
        // inactive one is skipped and stays at zero. Rounding removes the noise of sine and
        // cosine.
        var places = arc.Node.Children.Select(child => Vector2.Round(child.LocalPosition));
        Assert.Equal([new(2, 0), Vector2.Zero, new(0, 2), new(-2, 0)], places);
    }

    [Fact]
    public void A_guarded_area_calls_for_help_ten_times_a_second_while_an_enemy_is_in_it()
    {
        var (calls, sparkles) = (0, new Node("Sparkles").Attach(new ParticleEmitter { Rate = 50 }));
        var guard = Put(new ColliderCheckToProtectMountController { callbackProtect = () => calls++ });
        guard.Node.Attach(new CircleCollider { Radius = 1, Layer = Layers.Player });
        guard.Node.Attach(new Body());
        // Lies at the same spot as the guard, so the two circles overlap from the start.
        var enemy = Put(new CircleCollider { Radius = 1, Layer = Layers.Enemy });
        enemy.Node.Tag = Tags.Enemy;
        RunSeconds(1);
        Assert.InRange(calls, 8, 10);

        enemy.Node.SetActive(false);
        // With time stopped and the enemy gone, at most one more call is accepted.
        Time.Scale = 0;
        // The emitter joins the scene only now, so any particle it holds afterwards was born
        // during the pause.
        Put(new ParticleSystemPlayUnScaleTime { myParticleSystem = sparkles }).Node.Add(sparkles);
        RunSeconds(1);
        Assert.InRange(calls, 8, 11);
        Assert.NotEqual(0, sparkles.Count);
    }

    /// <summary>
    /// A scale of 0 is a full pause and 0.5 merely slow motion; real time is kept in the first case
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0.5f, false)]
    public void An_effect_can_keep_real_time_in_a_pause_alone(float timeScale, bool keepsRealTime)
    {
        var sparkles = new Node("Sparkles").Attach(new ParticleEmitter());
        Put(new UnscaledTimeParticle { myParticleSystem = sparkles });
        Time.Scale = timeScale;
        RunFrames(2);
        Assert.Equal(keepsRealTime, sparkles.UsesRealTime);
    }

    [Fact]
    public void Something_calls_back_when_it_comes_into_view_with_or_without_a_picture()
    {
        var calls = 0;
        var picture = Put(new SpriteRenderer { Sprite = Sprite.Load(UiIcon.Star) });
        // Above the view, so neither the watcher nor the waiting routine may report yet.
        picture.Position = new(0, 8);
        var activator = picture.Node.Attach(
            new ActivatorController
            {
                watcher = picture.Node.Attach(new VisibilityWatcher { Target = picture }),
                onBecameVisible = () => calls++,
            }
        );
        activator.StartRoutine(activator.WaitForView());
        RunFrames(2);
        Assert.Equal(0, calls);

        picture.Position = new(0, 5);
        RunFrames(3);
        // Two ways of noticing the view are set up, a watcher on the picture and the WaitForView
        // routine, and the callback has to run twice in all.
        Assert.Equal(2, calls);
    }

    [Fact]
    public void The_ring_of_an_element_tells_when_it_has_been_shown()
    {
        var (wood, fire, water, calls) = (new Node("Wood"), new Node("Fire"), new Node("Water"), 0);
        var ring = Put(
            new AuraRingLifeController
            {
                wood = wood,
                fire = fire,
                water = water,
                onElementSwitch = () => calls++,
            }
        );
        ring.Node.Add(wood, fire, water);

        ring.Run(ICharacterController.Element.fire);
        RunSeconds(1);
        // After one second just the fire part is shown and the callback is still due. It must have
        // run once by 2.1 s, with the ring switched off.
        Assert.Equal((false, true, false, 0), (wood.IsActive, fire.IsActive, water.IsActive, calls));
        RunSeconds(1.1f);
        Assert.Equal((false, 1), (ring.Node.IsActive, calls));
    }

    [Fact]
    public void An_effect_goes_off_when_its_first_particles_have_lived()
    {
        var sparks = Put(new ParticleEmitter { StartLifetime = 0.5f });
        sparks.Node.Attach(new ParticleAutoUnActive { myParticleSystem = sparks });
        // The lifetime of 0.5 s lies between the two checks, at 0.4 s and 0.6 s.
        RunSeconds(0.4f);
        Assert.True(sparks.Node.IsActive);
        RunSeconds(0.2f);
        Assert.False(sparks.Node.IsActive);
    }

    [Fact]
    public void Enemies_that_were_placed_by_hand_can_be_set_going()
    {
        IMonsterController[] placed = [Place(), Place()];
        // An inactive enemy must be passed over, so the container ends up with the first one
        // alone.
        placed[1].Node.SetActive(false);

        Put(new BehaviorActivator { enemyController = [.. placed] }).Install();
        RunSeconds(2);

        Assert.Equal([placed[0]], Battle.enemyContainer.listEnemies);
        Assert.True(placed[0].canBeDamaged);

        static IMonsterController Place() =>
            (IMonsterController)Pools.Monsters.Spawn(Monsters.Of("Monster01"), Vector2.One);
    }

    [Fact]
    public void A_repeating_sound_stops_with_its_node()
    {
        var count = 0;
        // Started is a shared event, so the handler is taken off again below; otherwise it would
        // go on counting sounds after this test.
        Sound.Started += Count;
        var player = Put(
            new AudioSourcePlayer
            {
                audioClip = "shopCoin",
                playOnEnable = true,
                loop = true,
                duration = 9,
                interval = 0.4f,
            }
        );
        RunSeconds(1);
        player.Node.SetActive(false);
        RunSeconds(1);
        Sound.Started -= Count;

        // Sounds at 0, 0.4 and 0.8 s make three in the first second. The node then goes inactive
        // and ends the loop, although its duration of 9 has not run out.
        Assert.Equal(3, count);

        void Count(string name) => count += name == "shopCoin" ? 1 : 0;
    }

    [Fact]
    public void The_prototype_pets_fire_and_renew_a_shield_only_in_flight()
    {
        var range = PetRange.Open();
        var shields = 0;
        var gunner = Summon(new PetTemp01Controller());
        var guard = Summon(
            new PetTemp00Controller { timeDelayToCreateShieldAgain = 1, OnCreateShield = () => shields++ }
        );
        RunUntil(() => range.Damage > 0);

        gunner.SetUpSilent();
        guard.SetUpSilent();
        guard.SetUpBreakShield();
        // Two seconds let shots in the air land before the damage is cleared, and two more show
        // that nothing new arrives. Together they far exceed the shield delay of 1, so a guard
        // that still worked would have renewed its broken shield.
        RunSeconds(2);
        range.Damage = 0;
        RunSeconds(2);
        Assert.Equal((1, true), (shields, range.Damage == 0));

        gunner.SetUpFinishSilent();
        guard.SetUpFinishSilent();
        RunUntil(() => shields == 2 && range.Damage > 0);

        gunner.HideAndWaitToRevive();
        guard.HideAndWaitToRevive();
        RunSeconds(2);
        range.Damage = 0;
        RunSeconds(2);
        Assert.Equal((2, true), (shields, range.Damage == 0));
        gunner.SetUpRevive();
        guard.SetUpRevive();
        // Reviving alone leaves the pet idle with no new shield. It takes SetUpFly to set gun and
        // shield going again.
        Assert.Equal((TempPetController.State.none, 2), (guard.currentState, shields));
        gunner.SetUpFly();
        guard.SetUpFly();
        RunUntil(() => shields == 3 && range.Damage > 0);

        gunner.SetUpStopAction();
        guard.SetUpStopAction();
        Assert.Equal((false, TempPetController.State.none), (gunner.gunController.canShot, guard.currentState));
    }

    [Fact]
    public void A_ram_goes_for_the_target_it_is_given_and_rests_as_long_as_its_speed_asks()
    {
        var pet = Summon(new PetTemp01Controller(), builder => builder.Ram(reach: 9));
        var ram = pet.Node.Require<ButtController>();
        // The other dummy is clearly closer, so a ram that chose its own target would be likely to
        // hit it. Zero hits there show that the given target was kept.
        var (near, far) = (Dummy.Place(-2, Mount.Position.Y + 1), Dummy.Place(2, Mount.Position.Y + 4));
        double back = 0;
        List<double> rests = [];
        (ram.pushAtTarget, ram.findTargetController) = (true, null);
        ram.callbackComeBackFinished = () => back = Time.Now;
        // A rest runs from the end of the return to the next push. The first entry has no return
        // before it and just measures from time 0, so the check uses the third one.
        ram.callbackStartPush = () => rests.Add(Time.Now - back);
        ram.SetTarget(far.Node);

        RunUntil(() => rests.Count == 3, timeLimit: 15);

        Assert.Equal((true, 0), (far.Hits > 0, near.Hits));
        Assert.Equal(ram.timeDelayToButt, rests[2], 0.1);
    }

    /// <summary>
    /// The component is attached before its node joins the scene, so the values set in its
    /// initializer are in place when the scene first runs it.
    /// </summary>
    private static T Put<T>(T component)
        where T : Component
    {
        var node = new Node(typeof(T).Name);
        node.Attach(component);
        Scenes.Root.Add(node);
        return component;
    }

    /// <summary>
    /// Builds any pet type on the same body, with a straight gun unless arm supplies another. The
    /// node enters the scene first; then the pet is installed for the mount, given a slot to
    /// follow, armed, and at last sent flying, so it returns ready to act.
    /// </summary>
    private static T Summon<T>(T pet, Func<PetBuilder, IGunController>? arm = null)
        where T : IPetController
    {
        var node = new Node(typeof(T).Name);
        var builder = new PetBuilder(node, "Creatures/Pets/Pet_06", ICharacterController.Element.wood, "acorn");
        builder.Is(pet, arm?.Invoke(builder) ?? builder.Straight(builder.Sized(0.34f), speed: 11));
        Scenes.Root.Add(node);
        pet.Install(new PetDetail(IPetInfo.PetType.Pet_06, "", 1), Mount);
        pet.SetUpFollow(Mount.slotPetOnLeft);
        pet.InstallGun();
        pet.SetUpFly();
        return pet;
    }
}
