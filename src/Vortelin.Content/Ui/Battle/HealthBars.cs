/*
 * Builds a monster's health bar from three sprite layers that share one sorting layer, and hands
 * the upper two to the controller that runs the bar.
 */
namespace Vortelin.Content;

/// <summary>The health bars that hang in the field.</summary>
public static class HealthBars
{
    public static readonly Template<HealthBarController> Monster = new(
        "MonsterHealthBar",
        node =>
        {
            Layer(node, "barBack", 0);
            return node.Attach(
                new HealthBarController
                {
                    damageSpriteRenderer = Layer(node, "barFill?palette=cream", 1),
                    objectCenterRenderder = Layer(node, "barFill", 2),
                }
            );
        }
    );

    /// <summary>
    /// Subtracting 10 turns the orders 0, 1 and 2 into -10, -9 and -8, so the back stays lowest.
    /// </summary>
    private static SpriteRenderer Layer(Node node, string art, int order) =>
        node.Attach(new SpriteRenderer($"Ui/Battle/{art}", SortingLayer.Item, order - 10));
}
