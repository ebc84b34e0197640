/*
 * Stores speed, destination and removal out of view before the inherited move starts; the boss
 * calls Install first, with its sting list.
 */
namespace Vortelin.Game;

/// <summary>The bullet that a bee drops.</summary>
public sealed class Boss01MiniSting_Controller : BossBullet
{
    public void Install(Boss01_Controller boss) => ArmAsShot(this, boss.listMiniStings);

    public void SetUpMove(float speed, Vector2 destination)
    {
        (this.speed, this.destination, autoDestroyWhenOutOfCamera) = (speed, destination, true);
        SetUpMove();
    }
}
