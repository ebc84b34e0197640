namespace Vortelin.Game;

/// <summary>
/// Shows a picture that comes as the bytes of a file, on its node's renderer or else on its image.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class AutoLoadSpriteFromTextAsset : Component
{
    /// <summary>A PNG or a JPEG.</summary>
    public byte[]? myTextAsset;

    private bool isFilled;

    public void LoadData()
    {
        if (myTextAsset == null)
            Log.Error("AutoLoadSpriteFromTextAsset: myTextAsset is Null!");
        else if (Node.Get<SpriteRenderer>() is { } mySpriteRenderer)
            (mySpriteRenderer.Sprite, isFilled) = (Sprite.FromBytes(myTextAsset), true);
        else if (Node.Get<Image>() is { } myImage)
            (myImage.Sprite, isFilled) = (Sprite.FromBytes(myTextAsset), true);
    }

    protected override void OnEnable()
    {
        if (!isFilled)
            LoadData();
    }
}
