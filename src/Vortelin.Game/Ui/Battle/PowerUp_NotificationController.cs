/*
 * Puts the sprite that belongs to a kind of pick-up on the sign's renderer, through a single call
 * to Init.
 */
namespace Vortelin.Game;

/// <summary>The sign that rises from one of the five commonest pick-ups.</summary>
public sealed class PowerUp_NotificationController : EffectController
{
    /// <summary>
    /// The numbers are written out, so reordering the names doesn't change them.
    /// </summary>
    public enum Type
    {
        SuperShotPowerUp = 0,
        DoubleScorePowerUp = 1,
        SpecialSkillPowerUp = 2,
        CollectEgg = 3,
        TeamLevelUp = 4,
    }

    public required SpriteRenderer mySprite;
    public required Sprite? superShotPowerUpSprite;
    public required Sprite? doubleScorePowerUpSprite;
    public required Sprite? specialSkillPowerUpSprite;
    public required Sprite? collectEggSprite;
    public required Sprite? teamLevelUpSprite;

    /// <summary>
    /// A value outside the enum, such as (Type)7, reaches the last arm, which assigns the present
    /// sprite again and so changes nothing. A listed type whose sprite is null does set null.
    /// </summary>
    public void Init(Type type) =>
        mySprite.Sprite = type switch
        {
            Type.SuperShotPowerUp => superShotPowerUpSprite,
            Type.DoubleScorePowerUp => doubleScorePowerUpSprite,
            Type.SpecialSkillPowerUp => specialSkillPowerUpSprite,
            Type.CollectEgg => collectEggSprite,
            Type.TeamLevelUp => teamLevelUpSprite,
            _ => mySprite.Sprite,
        };
}
