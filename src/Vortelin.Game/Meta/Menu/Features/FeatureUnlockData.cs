namespace Vortelin.Game;

/// <summary>One presentation of a feature.</summary>
public sealed class FeatureUnlockData
{
    public required string Key;

    /// <summary>Where the icon flies to.</summary>
    public Node? targetTrans;
    public Sprite? featureSprite;

    /// <summary>A text key.</summary>
    public string featureName = "";
    public Color EffectColor;
    public float IconScaleMultiplier = 1;
}
