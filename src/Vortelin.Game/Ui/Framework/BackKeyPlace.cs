namespace Vortelin.Game;

/// <summary>An open panel's place on the stack of the back key. Two panels of one class have one each.</summary>
public sealed class BackKeyPlace
{
    private string? identifier;

    /// <summary>Takes the top of the stack, or of the part of it that is drawn no higher.</summary>
    /// <param name="name">The entry's identifier, numbered if another panel has it already.</param>
    public void Take(string name, Action onBack, int canvasOrder = 0)
    {
        Leave();
        var stack = PressBackKeyController.instance;
        identifier = name;
        for (var copy = 2; stack.HasCallback(identifier); copy++)
            identifier = $"{name}_{copy}";
        stack.RegisterCallback(identifier, onBack, canvasOrder);
    }

    public void Leave()
    {
        if (identifier != null)
            PressBackKeyController.Current?.RemoveCallback(identifier);
        identifier = null;
    }
}
