namespace Vortelin.Content;

/// <summary>Builds rigged creatures for templates. Each has the state "Idle" and flinches at the trigger "Hit".</summary>
public static class Creature
{
    /// <summary>A mount or pet in the field, on a new child of the node.</summary>
    public static CreatureRig Friend(Node parent, string drawing, int stage = 1)
    {
        var rig = Rig(parent).Show(drawing, stage);
        (rig.SortingLayer, rig.FacesUp, rig.Banks) = (SortingLayer.Player, true, true);
        return rig;
    }

    /// <summary>A monster or boss in the field, on a new child of the node.</summary>
    public static CreatureRig Foe(Node parent, string drawing, int stage = 1, string? palette = null)
    {
        var rig = Rig(parent).Show(drawing, stage, palette);
        rig.SortingLayer = SortingLayer.Enemy;
        return rig;
    }

    /// <summary>
    /// A creature for a screen, on a new child of the node, fitted into a box of canvas units. It moves while the
    /// game is paused. Give it its drawing with <see cref="CreatureRig.Show"/>.
    /// </summary>
    public static CreatureRig Portrait(Node parent, float width, float height)
    {
        var rig = Rig(parent);
        (rig.SortingLayer, rig.Fit, rig.Animator.UsesRealTime) = (SortingLayer.UI, new(width, height), true);
        return rig;
    }

    private static CreatureRig Rig(Node parent)
    {
        var model = parent.AddChild("Model");
        var animator = model.Attach(new Animator()).Add(new Clip(CreatureRig.IdleState, 1).Loop());
        var rig = model.Attach(new CreatureRig { Animator = animator });
        animator.OnTrigger("Hit", rig.Flinch);
        return rig;
    }
}
