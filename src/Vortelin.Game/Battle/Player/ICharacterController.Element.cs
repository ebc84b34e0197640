namespace Vortelin.Game;

public abstract partial class ICharacterController
{
    /// <summary>Fire beats wood, wood beats water, water beats fire.</summary>
    public enum Element
    {
        unknown = 0,
        fire = 1,
        wood = 2,
        water = 3,

        /// <summary>The character takes the element of its <see cref="CharacterData"/>.</summary>
        not_set = 4,
    }
}
