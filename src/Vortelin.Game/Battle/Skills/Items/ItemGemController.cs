/*
 * Raises the battle's diamond tally by one when credited.
 */
namespace Vortelin.Game;

/// <summary>One diamond.</summary>
public sealed class ItemGemController : ItemController
{
    protected override void Apply(IMountController mount) => Tally.diamond++;
}
