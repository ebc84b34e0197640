/*
 * Adds an element to the shared dungeon values, read from the event's JSON, and picks the
 * background by it.
 */
namespace Vortelin.Game;

/// <summary>The elemental land, whose monsters are all of one element.</summary>
public class DungeonEvent_02_Data : DungeonEventData
{
    public enum ElementLand
    {
        Fire,
        Wood,
        Water,
    }

    public ElementLand elementalLand;

    /// <summary>
    /// The enum name ends the path, as in "_Fire", so renaming a member changes which sprite loads.
    /// </summary>
    public override Sprite? spriteBg => Sprite.Load($"{BackgroundPath}_{elementalLand}");

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSDungeonEvent_02_Data>() is not { } value)
            return;

        ReadCommonValues(value);
        elementalLand = value.elementalLand;
    }
}
