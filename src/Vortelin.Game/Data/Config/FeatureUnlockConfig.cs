namespace Vortelin.Game;

/// <summary>How the menu presents a feature when it unlocks.</summary>
public class FeatureUnlockConfig
{
    public string Key = "";
    public Sprite? featureSprite;

    /// <summary>The text key of the feature's name.</summary>
    public string featureName = "";
    public Color EffectColor;
    public bool IsNeedShowShortcut;

    /// <summary>How many story maps come before its presentation, for a feature that is there from the start.</summary>
    public int FromMap;
    public float IconScaleMultiplier = 1;
}
