/*
 * Spawns six bullets on one spot inside a skill's collider and checks that the skill destroys
 * them.
 */
namespace Vortelin.Tests;

public class BulletManagerTests : BattleTest
{
    [Fact]
    public void Each_bullet_of_a_dense_volley_meets_a_skill_once_and_not_again_from_its_pool()
    {
        const int Volley = 6;
        StartEmptyBattle();
        var spot = new Vector2(2, 3);
        var blast = Node.Create("Skill").AddChild("Area", spot);
        blast.Tag = Tags.Skill;
        blast.Attach(new CircleCollider { Radius = 1, Layer = Layers.Skill });
        for (var i = 0; i < Volley; i++)
            Pools.BulletsOfEnemy.Spawn(Bullets.FoeOrb, spot).Install(new IBulletInfo(), spot);

        RunSeconds(1);

        // A bullet met twice would push the tally above six; one missed would stay spawned.
        Assert.Equal((Volley, 0), (Tally.numBulletsDestroyed, Pools.BulletsOfEnemy.SpawnedCount));
    }
}
