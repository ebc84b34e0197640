namespace Vortelin.Game;

/// <summary>The fireball of a mount's passive skill.</summary>
public sealed class FireballController : BulletController;

/// <summary>A skill's whale of fire, which its animation moves.</summary>
public sealed class FireWhaleController : BulletController;

/// <summary>A skill's flock of sheep, which its animation moves.</summary>
public sealed class MarchOfSheepController : BulletController;
