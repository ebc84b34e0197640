namespace Vortelin.Game;

/// <summary>One place of a team's formation: a plus sign, covered by a member when there is one.</summary>
public sealed class FormationPrefabHolder : Component
{
    public required Node hasContentHolder;
    public required FormationBorder border;
    public bool canChangePos;

    public void SetShowContent(bool isShow) => hasContentHolder.SetActive(isShow);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SetShowMain(bool isShow) => Node.SetActive(isShow);

    public void SetElement(ICharacterController.Element element) => border.SetElement(element);

    /// <summary>Nothing in the game uses it at present.</summary>
    /// <param name="posY">A height in the world.</param>
    public void ChangePos(float posY)
    {
        if (canChangePos)
            Position = Position.SetY(posY);
    }
}

/// <summary>The ring of a place, and its glow, in the colours of an element.</summary>
public sealed class FormationBorder : Component
{
    public required Image border;
    public required Image borderOutline;

    /// <summary>From fire on, in the order of the elements.</summary>
    public required IReadOnlyList<Color> borderElementColor;
    public required IReadOnlyList<Color> borderElementGlowColor;

    public void SetElement(ICharacterController.Element element)
    {
        var index = element - ICharacterController.Element.fire;
        (border.Color, borderOutline.Color) = (borderElementColor[index], borderElementGlowColor[index]);
    }
}
