namespace Vortelin.Game;

/// <summary>The trees that the gifted road's seasons take turns with, each with its art and its roads.</summary>
public class FortuneTreeEvent_Data
{
    /// <summary>A tree and its number.</summary>
    public class FortuneTreePair
    {
        public int TreeID;
        public FortuneTreeData Data = new();
    }

    /// <summary>The look and the roads of one tree.</summary>
    public class FortuneTreeData
    {
        public Sprite? TokenSprite;
        public Color TokenGlowColor = Color.White;
        public Sprite? LogoSprite;
        public Sprite? BgSprite;

        /// <summary>The key of the event's information text, for a season without a description of its own.</summary>
        public string TokenNameTermKey = "";

        /// <summary>The key of the token's name.</summary>
        public string TermNameKey = "";

        public FireBase_MetaEvent_RoadGift_Value Roads = new();

        /// <summary>The roads as the JSON that an event's description carries.</summary>
        public string TreeData => ServiceJson.Write(Roads);
    }

    public List<FortuneTreePair> FortuneTreeAssets = [];

    public static int CurrentEventSeasonID => DataManager.Instance.FortuneTreeOperatingSeason;

    public static int CurrentEventTreeID =>
        GameInformation.instance.MiniFortuneTreeConfig.DictSeasonConfig.GetValueOrDefault(CurrentEventSeasonID)?.TreeID
        ?? 1;

    public FortuneTreeData? GetTreeDataByID(int treeId) => FortuneTreeAssets.Find(pair => pair.TreeID == treeId)?.Data;

    public FortuneTreeData? GetCurrentSeasonTreeData() => GetTreeDataByID(CurrentEventTreeID);
}
