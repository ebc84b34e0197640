namespace Vortelin.Game;

/// <summary>A member of a wave that shows a conversation, and ends with it.</summary>
public sealed class DialogDisplayerController : Component, IWaveController
{
    public required DataDialogueList dialogue;

    public Action<IWaveController>? OnFinished { get; set; }

    public void Install(int hpLevel, int atkLevel, int index) { }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void Install(int hpLevel, int atkLevel, int index, DataDialogueList dialogue) => this.dialogue = dialogue;

    public void Run()
    {
        Node.SetActive(true);
        StartRoutine(Show());
    }

    public void Retreat()
    {
        OnFinished?.Invoke(this);
        Node.SetActive(false);
    }

    private IEnumerator Show()
    {
        yield return Dialogue_Manager.StartShowDialogueList(dialogue, false, 0, -1);
        Retreat();
    }
}
