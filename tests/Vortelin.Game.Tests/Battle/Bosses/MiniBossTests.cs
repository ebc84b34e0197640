namespace Vortelin.Tests;

public sealed class MiniBossTests : MonsterTest
{
    [Fact]
    public void TheChameleonIsSafeUntilItReappearsAndItsBladesComeBack()
    {
        var boss = BossArena.Summon("MiniBoss10");
        RunUntil(() => boss.Position.Y > 50);
        Assert.False(boss.canBeDamaged);

        var blades = boss._listGuns[1].listBulletSaved;
        RunUntil(() => boss.myAnimator?.CurrentState == "Recall");
        Assert.Equal(6, blades.Count);
        RunUntil(() => blades.Count == 0, timeLimit: 3);
    }

    [Fact]
    public void TheDjinnDivesThroughTheMountAndDiesInView()
    {
        Mount.Position = Mount.Position.WithX(1.3f);
        var boss = BossArena.Summon("MiniBoss11");
        RunUntil(() => boss.Position.Y < -7);
        Assert.Equal(Mount.Position.X, boss.Position.X, 0.01f);

        boss.SetUpDie();
        RunSeconds(1);
        Assert.True(Constant.IsInsideViewPort(boss.Position));
    }

    [Fact]
    public void TheGeodeBouncesAllRoundTheViewButNeverOutOfIt()
    {
        var boss = BossArena.Summon("MiniBoss14");
        RunUntil(() => boss.canBeDamaged);
        var lowest = 0f;
        for (var end = Time.Now + 45; Time.Now < end; RunFrames(1))
        {
            Assert.True(Constant.IsInsideViewPort(boss.Position));
            lowest = Math.Min(lowest, boss.Position.Y);
        }
        Assert.True(lowest < -4);
    }

    [Fact]
    public void TheWitchKeepsHerLastMinionHomeAndHasTwoAgainInHerNextLife()
    {
        for (var life = 0; life < 2; life++)
        {
            var boss = BossArena.Summon("MiniBoss35");
            var minions = Enemies.OfType<Miniboss35MinionController>().ToList();
            Assert.Equal(2, minions.Count);
            RunUntil(() => minions[0]._listGuns[0].listBulletSaved.Count > 0);

            Kill(minions[0]);
            Assert.NotEmpty(minions[0]._listGuns[1].listBulletSaved);
            RunSeconds(7);
            var home = minions[1].Position;
            RunSeconds(30);
            Assert.Equal(home, minions[1].Position);

            Hit(boss, Lethal);
            Assert.Equal(0, BulletsInFlight);
            RunUntil(() => Enemies.Count == 0);
        }
    }

    [Fact]
    public void TheToadLandsOnItsMarkAndNotOnAMountThatHasMoved()
    {
        var toad = Assert.IsType<MiniBoss37Controller>(BossArena.Summon("MiniBoss37"));
        RunUntil(() => toad.myAnimator?.CurrentState == "KneeDown");
        var stood = Mount.Position;
        Mount.Position += Vector2.Right;

        RunUntil(() => toad.marker.IsActive);
        Assert.False(toad.canBeDamaged);
        RunUntil(() => toad.canBeDamaged);
        Assert.Equal((stood, stood.X), (toad.marker.Position, toad.Position.X));

        toad.SetUpDie();
        Assert.False(toad.marker.IsActive);
    }
}
