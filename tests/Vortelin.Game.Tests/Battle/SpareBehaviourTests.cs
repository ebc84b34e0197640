namespace Vortelin.Tests;

/// <summary>Small behaviours that are at a designer's disposal.</summary>
public class SpareBehaviourTests : BattleTest
{
    public SpareBehaviourTests() => StartEmptyBattle();

    [Fact]
    public void Spinners_turn_swing_and_aim()
    {
        var spinner = Put(new RotateSelf { direction = 1, speed = 90 });
        var swing = Put(new RotateZOvertime { range = new(-20, 20), speed = 30 });
        var eye = Put(new LookAtPlayer());
        eye.Position = Mount.Position + new Vector2(-2, 0);
        RunSeconds(1);

        Assert.Equal(90, spinner.Node.Rotation, 2f);
        Assert.Equal(10, swing.Node.Rotation, 2f);
        Assert.Equal(-90, Maths.DeltaAngle(0, eye.Node.Rotation), 2f);
    }

    [Fact]
    public void A_follower_stays_on_its_target_until_that_is_gone()
    {
        var target = Put(new AutoDisable { time = 0.5f });
        var follower = Put(new FollowController { target = target.Node });
        target.Position = Vector2.One;
        RunSeconds(1);
        target.Position = Vector2.Zero;
        RunSeconds(1);

        Assert.Equal((false, Vector2.One), (target.Node.IsActive, follower.Position));
    }

    [Fact]
    public void A_repeating_sound_stops_with_its_node()
    {
        var count = 0;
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
        RunSeconds(2);
        range.Damage = 0;
        RunSeconds(2);
        Assert.Equal((1, true), (shields, range.Damage == 0));

        gunner.SetUpFinishSilent();
        guard.SetUpFinishSilent();
        RunUntil(() => shields == 2 && range.Damage > 0);
    }

    private static T Put<T>(T component)
        where T : Component
    {
        var node = new Node(typeof(T).Name);
        node.Attach(component);
        Scenes.Root.Add(node);
        return component;
    }

    private static T Summon<T>(T pet)
        where T : IPetController
    {
        var node = new Node(typeof(T).Name);
        var builder = new PetBuilder(node, "Creatures/Pets/Pet_06", ICharacterController.Element.wood, "acorn");
        builder.Is(pet, builder.Straight(builder.Sized(0.34f), speed: 11));
        Scenes.Root.Add(node);
        pet.Install(new PetDetail(IPetInfo.PetType.Pet_06, "", 1), Mount);
        pet.SetUpFollow(Mount.slotPetOnLeft);
        pet.InstallGun();
        pet.SetUpFly();
        return pet;
    }
}
