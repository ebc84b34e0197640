namespace Vortelin.Game;

/// <summary>The node tags by which battle objects recognise what touched them. An untagged node has the empty tag.</summary>
public static class Tags
{
    public const string Untagged = "";
    public const string Player = "Player";
    public const string Pet = "Pet";
    public const string Enemy = "Enemy";
    public const string Skill = "Skill";
    public const string BulletOfPlayer = "BulletOfPlayer";
    public const string BulletOfEnemy = "BulletOfEnemy";
    public const string ElectrifiedBullet = "ElectrifiedBullet";
    public const string MagnetAura = "MagnetAura";
    public const string DarkHoleAura = "DarkHoleAura";
    public const string PoisonGas = "PoisonGas";
    public const string Explosion = "Explosion";
    public const string SilentGas = "SilentGas";

    /// <summary>Whether the tag is that of an enemy, its shot or an explosion.</summary>
    public static bool IsHostile(string tag) => tag is Enemy or BulletOfEnemy or Explosion;
}

/// <summary>The collision layers of a battle, and which of them meet. Layer 0, the default, meets nothing.</summary>
public static class Layers
{
    /// <summary>The mount's body, and decoys.</summary>
    public const int Player = 1;

    /// <summary>A pet's body: it feels gas, and some kinds ram or swallow shots.</summary>
    public const int Pet = 2;

    /// <summary>Whatever hurts enemies only: shots, beams, explosions, gas.</summary>
    public const int BulletOfPlayer = 3;

    /// <summary>Whatever hurts enemies and also meets their bullets.</summary>
    public const int Skill = 4;

    /// <summary>Whatever only stops enemy bullets: barriers, pets that eat them.</summary>
    public const int Shield = 5;
    public const int Enemy = 6;
    public const int BulletOfEnemy = 7;

    /// <summary>An enemy bullet that can be shot down.</summary>
    public const int BreakableBullet = 8;

    public const int EnemyMask = 1 << Enemy;
    public const int EnemyBulletMask = 1 << BulletOfEnemy | 1 << BreakableBullet;

    public static void InstallMatrix() =>
        Physics.CollideOnly(
            (Enemy, Player),
            (Enemy, Pet),
            (Enemy, BulletOfPlayer),
            (Enemy, Skill),
            (BulletOfEnemy, Player),
            (BulletOfEnemy, Pet),
            (BulletOfEnemy, Skill),
            (BulletOfEnemy, Shield),
            (BreakableBullet, Player),
            (BreakableBullet, Pet),
            (BreakableBullet, Skill),
            (BreakableBullet, Shield),
            (BreakableBullet, BulletOfPlayer)
        );
}

/// <summary>The pools of a battle. Each is made in the battle's scene when it is first used.</summary>
public static class Pools
{
    public static Pool BulletsOfPlayer => Pool.Named("BulletsOfPlayer");
    public static Pool BulletsOfEnemy => Pool.Named("BulletsOfEnemy");
    public static Pool Effects => Pool.Named("Effects");
    public static Pool EffectsOfEnemy => Pool.Named("EffectsOfEnemy");
    public static Pool Explosions => Pool.Named("Explosions");
    public static Pool Monsters => Pool.Named("Monsters");
    public static Pool Bosses => Pool.Named("Bosses");
    public static Pool Waves => Pool.Named("Waves");
    public static Pool WavesLeader => Pool.Named("WavesLeader");
    public static Pool Items => Pool.Named("Items");
    public static Pool FloatingText => Pool.Named("FloatingText");
    public static Pool Other => Pool.Named("Other");
}
