namespace Vortelin.Game;

/// <summary>The shards held of one pet kind. The names and order of its fields are the save format.</summary>
public sealed class PetShard
{
    public IPetInfo.PetType petType;
    public int quantity;

    /// <summary>0 until the shard list copies it from the kind.</summary>
    public int shardRequired;

    public PetShard() { }

    public PetShard(IPetInfo.PetType petType, int quantity)
    {
        this.petType = petType;
        this.quantity = quantity;
    }
}
