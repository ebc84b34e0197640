/*
 * Halts the monster when an attack begins and lets it move on when OnAttackFinished is called.
 */
namespace Vortelin.Game;

/// <summary>Stops on its path to strike with its body.</summary>
public sealed class Monster20Controller : TimelineMonster
{
    public string? sfxAtk;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_20;

    public override void Attack()
    {
        if (state != State.attack)
            return;
        PauseMoving();
        Trigger(AnimatorConstants.Attack);
    }

    public void PlaySfxAttack() => PlaySound(sfxAtk);

    public void OnAttackFinished()
    {
        // One that has left the attack state meanwhile isn't set moving by this.
        if (state == State.attack)
            ResumeMoving();
    }
}
