namespace Vortelin.Game;

public partial class GachaControllerV2
{
    /// <summary>The pets of one star count and the chance of drawing among them.</summary>
    public class GroupPetGacha
    {
        public int Star;
        public float Weight;
        public List<PetWeightInfo> listWeightInfo = [];
    }

    /// <summary>A pet's chance within its star group.</summary>
    public class PetWeightInfo
    {
        public IPetInfo.PetType petID;
        public float customWeight;

        public float Weight => customWeight;
    }

    /// <summary>A time-limited banner as the shop shows and sells it.</summary>
    public class TLDBBannerInfo
    {
        public string droneBoxID = "";
        public Sprite? artWork;
        public float timeLeftInSeconds;
        public List<RateInfo> poolInfo = [];

        /// <summary>Draws within which a five-star pet is certain.</summary>
        public int bannerPity;
        public int priceBuyOne;
        public int priceBuyTen;

        /// <summary>One weight per star group, from one star up.</summary>
        public float[] groupWeight = [];
        public List<DroneFeatureDisplayInfo> listDroneFeatureDisplay = [];
    }

    /// <summary>The weight that a banner gives a pet.</summary>
    public class RateInfo
    {
        public IPetInfo.PetType petID;
        public int levelEvolution;
        public float rate;
    }

    /// <summary>Draws made on a banner since its last five-star pet.</summary>
    public class PityInfo
    {
        public int pityCount;
    }

    /// <summary>A pet pictured on a banner.</summary>
    public class DroneFeatureDisplayInfo
    {
        public IPetInfo.PetType petID;
        public int levelEvolution;
    }
}
