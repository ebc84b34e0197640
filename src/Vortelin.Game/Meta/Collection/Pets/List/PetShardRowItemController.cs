/*
 * Draws one cell of the shard grid and remembers which shard it shows. Show fills the cell or
 * blanks it, and OnClickItem passes the remembered kind to the callback, while a blank cell
 * ignores taps.
 */
namespace Vortelin.Game;

/// <summary>A kind of pet, and how near its shards are to summoning one.</summary>
public sealed class PetShardRowItemController : Component
{
    public required Node contentContainer;
    public required CanvasGroup canvasGroup;
    public required Image imagePetAvatar;
    public required Image imageItemFrame;
    public required ProgressBar shardProgressBar;
    public required Label txtShardProgress;
    public Action<IPetInfo.PetType>? callbackOnClickItem;

    private PetShard? petShard;

    public void Show(PetShard? shard)
    {
        var kind = shard == null ? null : GameInformation.instance.GetPetInfo(shard.petType);
        // A shard whose kind has no info is treated as no shard, so its cell is blank too.
        petShard = kind == null ? null : shard;
        contentContainer.SetActive(petShard != null);
        if (kind == null || shard == null)
            return;
        imagePetAvatar.Sprite = kind.models[0].icon;
        imageItemFrame.Sprite = RewardLook.FrameOf(kind.element);
        // The cast avoids integer division: 15 shards of 20 give 0.75, not 0.
        shardProgressBar.Fraction = (float)shard.quantity / kind.shardRequired;
        txtShardProgress.Text = $"{shard.quantity:N0}/{kind.shardRequired}";
    }

    public void OnClickItem()
    {
        if (petShard != null)
            callbackOnClickItem?.Invoke(petShard.petType);
    }
}
