namespace Vortelin.Game;

/// <summary>A scripted conversation, and what the player is given with it.</summary>
public class DataDialogueList : DataObject<DataDialogueList>
{
    public List<Dialogue> listDialogue = [];
    public List<MissionRewardInfo> rewards = [];
}
