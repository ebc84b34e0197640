/*
 * Plays two battles in a row and checks that a hit effect despawns itself within two seconds in
 * the second as in the first.
 */
namespace Vortelin.Tests;

public sealed class EffectCleanUpTests : BattleTest
{
    [Fact]
    public void Timed_effects_go_away_in_later_battles_too()
    {
        for (var battle = 0; battle < 2; battle++)
        {
            StartEmptyBattle();
            var effect = Pools.Effects.Spawn(Effects.Hit("fire"), Vector2.Zero);
            RunSeconds(2);
            Assert.False(effect.isSpawned);
            Battle.Quit();
            RunUntilMenu();
        }
    }
}
