/*
 * Hides the boss under the middle one of three hats, shuffles them and lets the player guess.
 * DoActionSummonHatAndSwap fills listHats, takes the boss out of the enemy list and shrinks it to
 * nothing; DoActionCheckDamageOfHats needs that state and undoes it. Hats leave listHats as they
 * end, so the swaps check its count and the clean-up walks a copy.
 */
namespace Vortelin.Game;

// The shell game.
public sealed partial class Boss02_Controller
{
    private const int Hats = 3;
    private const float HatSpacing = 2;
    private const float ShrinkPerStep = 0.2f;
    private const float DaggerStep = 20;

    /// <summary>From left to right.</summary>
    public List<Boss02Hat_Controller> listHats { get; } = [];

    private static float HatX(int slot) => (slot - 1) * HatSpacing;

    private IEnumerator DoActionAttackWithHats()
    {
        yield return DoActionMoveWithDuration(new(0, Constant.HalfSizeOfCamera().Y), 0.5f);
        yield return DoActionSummonHatAndSwap();
        yield return DoActionCheckDamageOfHats();
    }

    private IEnumerator DoActionSummonHatAndSwap()
    {
        listHats.Clear();
        Trigger(SummonTrigger);
        yield return WaitForSeconds(0.5f);

        AudioManager.PlaySound(Sounds.bossSummon);
        for (var slot = 0; slot < Hats; slot++)
            Conjure(prefabHat, new(HatX(slot), Constant.SizeOfCamera().Y / 4), listHats).isContainBoss = slot == 1;
        var hideout = listHats[1];
        yield return Wait.Seconds(1);

        // Out of the list, so that aiming pets don't give the hat away.
        Battle.enemyContainer.RemoveEnemy(this);
        yield return DoActionMoveWithDuration(hideout.Position, 0.5f);
        yield return Shrink();
        var following = StartRoutine(DoActionFollowHat(hideout));
        yield return DoActionSwapHats();
        following.Stop();
    }

    private IEnumerator Shrink()
    {
        while (Node.Scale.X > 0)
        {
            // Stopping at 0 keeps the scale from going negative, which would mirror the figure.
            Node.Scale = new(Math.Max(0, Node.Scale.X - ShrinkPerStep * moveSpeedMultiplierThisLevel));
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator DoActionFollowHat(Boss02Hat_Controller hat)
    {
        while (true)
        {
            Position = hat.Position;
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator DoActionSwapHats()
    {
        var command = commands.summonHat;
        // A swap picks slots by index, so the shuffle ends early if a hat is gone.
        for (var swap = 0; swap <= command.count && listHats.Count == Hats; swap++)
        {
            var a = Rng.Range(0, Hats);
            var b = Rng.OtherThan(a, Hats);
            var sign = Rng.Sign;
            // Opposite signs send one hat over and the other beneath. With a = 0 and b = 2 they
            // trade x = -2 and x = 2, and the list is swapped too, so that it still runs from left
            // to right for the next draw.
            var first = listHats[a].Move(HatX(b), sign, command.duration);
            var second = listHats[b].Move(HatX(a), -sign, command.duration);
            (listHats[a], listHats[b]) = (listHats[b], listHats[a]);
            AudioManager.PlaySound(Sounds.bossAtk);
            yield return first;
            yield return second;
            yield return WaitForSeconds(command.delay);
        }
    }

    private IEnumerator DoActionCheckDamageOfHats()
    {
        var command = commands.summonHat;
        var (isFound, misses) = (false, 0);
        if (listHats.Count == 0)
            SLog.LogError("DoActionCheckDamageOfHats is Wrong!");
        foreach (var hat in listHats)
            (hat.callbackCheckContainBoss, hat.canBeDamaged) = (Check, true);
        // Two wrong hats end the guess, since only the right one is left.
        for (var time = 0f; !isFound && misses < Hats - 1 && time <= command.timeWait; time += Time.FixedDelta)
            yield return Wait.PhysicsStep;

        Node.Scale = Vector2.One;
        yield return DoActionMoveWithDuration(Position.MoveY(3), 0.1f);
        // Cleared before the remaining hats are destroyed below, or their end would count as
        // guesses and throw daggers.
        listHats.ForEach(hat => hat.callbackCheckContainBoss = null);
        if (isFound)
            TakeDamage(null, command.damageRate * maxHp);
        // This way out skips the clean-up below; DestroyAll also ends the hats and puts the boss
        // back in the enemy list.
        if (hp <= 0)
        {
            SetUpDie();
            yield break;
        }

        foreach (var hat in listHats.ToArray())
            hat.SetUpDie();
        Battle.enemyContainer.AddEnemy(this);
        yield return Wait.Seconds(0.5f);

        // Runs as a hat ends, while its position still tells where the daggers start. Five daggers
        // at 20 degrees lie at -50, -30, -10, 10 and 30 from the aim.
        void Check(Boss02Hat_Controller hat)
        {
            isFound |= hat.isContainBoss;
            if (hat.isContainBoss)
                return;
            misses++;
            ThrowFan(hat.Position, command.daggerAmount, DaggerStep, command.daggerSpeed, rotSpeed: 0);
        }
    }
}
