namespace Vortelin.Game;

// Poison from shots and from clouds adds up to one total, which is taken ten times a second.
public abstract partial class IEnemyController
{
    /// <summary>Physics steps between two ticks. Frames would make them rarer at some frame rates.</summary>
    private const int PoisonTickSteps = 5;

    private readonly List<CommandDamagedByPoisonGas> commandsDamagedByPoisonGas = [];
    private Routine? actionPoison;

    public float totalDamagedByPoison { get; private set; }
    public bool isPoisoned => totalDamagedByPoison > 0;

    public virtual void SetUpPoison(IBulletInfo bulletInfo, float timePoison, float damagePoison)
    {
        if (!IsAlive)
            return;
        AddPoisonToCollectionInfo();
        AddPoison(bulletInfo, damagePoison);
        StartRoutine(Expire(timePoison, FinishPoison, damagePoison));
    }

    /// <summary>The enemy has entered a cloud. Its poison lasts until some seconds after it is out again.</summary>
    public virtual void SetUpPoison(PoisonGasController toxicSmoke, float timePoison, float damagePoison)
    {
        if (!IsAlive)
            return;
        AddPoisonToCollectionInfo();
        if (CommandOf(toxicSmoke) is { } running)
        {
            running.isResetTimePoison = true;
            return;
        }
        AddPoison(toxicSmoke.bulletInfo, damagePoison);
        StartRoutine(Breathe(new(toxicSmoke, timePoison), damagePoison));
    }

    public virtual void SetUpOutOfPoisonGas(PoisonGasController toxicSmoke)
    {
        if (IsAlive)
            CommandOf(toxicSmoke)?.isResetTimePoison = false;
    }

    public virtual void FinishPoison(float damagePoison)
    {
        if (IsAlive)
            totalDamagedByPoison = Settled(totalDamagedByPoison - damagePoison);
    }

    private CommandDamagedByPoisonGas? CommandOf(PoisonGasController cloud) =>
        commandsDamagedByPoisonGas.Find(command => command.poisonGas == cloud);

    private void AddPoison(IBulletInfo source, float damagePoison)
    {
        ChangeBodyColor(PoisonTint, TintStrength);
        totalDamagedByPoison = Settled(totalDamagedByPoison + damagePoison);
        if (!actionPoison.IsActive)
            actionPoison = StartRoutine(TickPoison(source));
    }

    private IEnumerator TickPoison(IBulletInfo source)
    {
        // The source's own record is wiped when its bullet ends.
        var poison = new IBulletInfo
        {
            style = source.style,
            whoShot = source.whoShot,
            callbackKillEnemy = enemy => source.callbackKillEnemy?.Invoke(enemy),
        };
        while (isPoisoned)
        {
            for (var step = 0; step < PoisonTickSteps; step++)
                yield return Wait.PhysicsStep;
            var wasStanding = hp > 0;
            TakeDamage(poison, totalDamagedByPoison);
            if (hp > 0)
                continue;
            DieOfWounds(wasStanding, poison.style, poison.whoShot is IPetController);
            yield break;
        }
        ShowRemainingTint();
    }

    private IEnumerator Breathe(CommandDamagedByPoisonGas command, float damagePoison)
    {
        commandsDamagedByPoisonGas.Add(command);
        yield return command.CountDown();
        if (commandsDamagedByPoisonGas.Remove(command))
            FinishPoison(damagePoison);
    }

    private void ClearPoison()
    {
        totalDamagedByPoison = 0;
        actionPoison?.Stop();
        commandsDamagedByPoisonGas.Clear();
    }

    /// <summary>The timer of one cloud's poison.</summary>
    private sealed class CommandDamagedByPoisonGas
    {
        /// <summary>Null once the cloud has ended.</summary>
        public PoisonGasController? poisonGas;

        /// <summary>The enemy is inside the cloud, which keeps the timer full.</summary>
        public bool isResetTimePoison = true;

        private readonly float timePoison;

        public CommandDamagedByPoisonGas(PoisonGasController cloud, float seconds)
        {
            (poisonGas, timePoison) = (cloud, seconds);
            cloud.onFinished += () => (poisonGas, isResetTimePoison) = (null, false);
        }

        public IEnumerator CountDown()
        {
            for (var left = timePoison; left > 0; left = isResetTimePoison ? timePoison : left - Time.FixedDelta)
                yield return Wait.PhysicsStep;
        }
    }
}
