namespace Vortelin.Game;

/// <summary>A thrown horn. It loops out to the player's height and vanishes halfway home.</summary>
public sealed class Boss08BoomerangController : BossBullet
{
    /// <summary>The sideways bulge of the loop.</summary>
    public Vector2 shorDistance;

    /// <summary>Its y is that of each throw.</summary>
    public Vector2 longDistance;

    /// <summary>The seconds of the way out.</summary>
    public required float duration;

    private float bulletSpeedMultiplier = 1;

    public void Install(Boss08Controller _boss)
    {
        bulletSpeedMultiplier = _boss.bulletSpeedMultiplierThisLevel;
        _boss.listBoomerangs.Add(this);
        Arm(() => _boss.listBoomerangs.Remove(this));
    }

    /// <summary>A side of -1 mirrors the loop and the spin.</summary>
    public void StartShoot(int side, float shootDistance) => StartRoutine(Shoot(side, shootDistance));

    private IEnumerator Shoot(int side, float shootDistance)
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.bossAtk);
        var (start, reach, bulge) = (Position, longDistance.SetY(shootDistance), shorDistance * new Vector2(side, 1));

        // 1 is the far end, and 2 would be home.
        for (var way = 0f; way < 1.5f; )
        {
            var delta = Time.Delta * bulletSpeedMultiplier;
            way += delta / duration;
            var share = Maths.PingPong(way, 1);
            var swing = 1 - 2 * Maths.SmoothStep(0, 1, Math.Abs(share - 0.5f));
            Position = start + reach * Maths.SmoothStep(0, 1, share) + bulge * (way < 1 ? -swing : swing);
            Node.Rotation += rotSpeed * side * delta;
            yield return null;
        }
        SelfDestruction();
    }
}
