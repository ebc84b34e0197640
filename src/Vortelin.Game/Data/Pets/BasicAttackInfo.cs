/*
 * Keeps a sprite path and two text keys, and looks up the sprite or text on each read.
 */
namespace Vortelin.Game;

/// <summary>How a pet's attack is presented.</summary>
public sealed class BasicAttackInfo
{
    public string spritePath = "";
    public string myNameTerm = "";
    public string descriptionTerm = "";

    public Sprite? sprite => Constant.GetSprite(spritePath);
    public string myName => Loc.Get(myNameTerm);
    public string description => Loc.Get(descriptionTerm);
}
