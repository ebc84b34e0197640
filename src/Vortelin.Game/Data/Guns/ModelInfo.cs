namespace Vortelin.Game;

/// <summary>Where a creature's portrait, battle template and icon are found.</summary>
public sealed class ModelInfo
{
    public string modelSpritePath = "";
    public string prefabPath = "";
    public string iconPath = "";

    public Sprite? modelSprite => Constant.GetSprite(modelSpritePath);
    public Sprite? icon => Constant.GetSprite(iconPath);
    public Template? prefab => Constant.GetAssest<Template>(prefabPath);
}
