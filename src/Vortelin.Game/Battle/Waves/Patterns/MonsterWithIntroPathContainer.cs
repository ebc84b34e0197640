namespace Vortelin.Game;

/// <summary>A slot for a monster that never retreats, and so has to be taken away.</summary>
public sealed class MonsterWithIntroPathContainer : WaveContainer
{
    /// <summary>Removes the slot's monster, unless that is dying or its pool has handed it to another slot.</summary>
    public void DestroyMonsterByTween()
    {
        if (monster is MonsterWithIntroPathController { IsAlive: true } member && member.endPosition == Node)
            member.LeaveField();
    }
}
