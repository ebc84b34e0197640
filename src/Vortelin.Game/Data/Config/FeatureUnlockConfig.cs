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
    public float IconScaleMultiplier = 1;
}
