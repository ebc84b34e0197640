namespace Vortelin.Game;

public partial class EndlessModeRankUpController
{
    /// <summary>The ranking in which the player has climbed.</summary>
    public enum TypeRankUp
    {
        League = 0,
        Friend = 1,
        Global = 2,
    }
}
