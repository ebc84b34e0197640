/*
 * Checks the slots that LiveRota.Load returns, then the drop modes in the tables. Run compares
 * each slot's length with its period and passes its turns to one of two Inspect methods, for
 * events or for banners. The event one compares featured pets and gear with the pools of the eggs
 * and chests in GameInformation, through FindPets, FindPieces and FindWeights. Problems are
 * reported one by one, and the walk goes on.
 */
using PetType = Vortelin.Game.IPetInfo.PetType;

namespace Vortelin.Playtest;

/// <summary>
/// No run on the rota outlasts its period, every word can be spelled with the letters that are found, and eggs and chests
/// can hold what their events feature.
/// </summary>
internal sealed class RotaCheck : ContentCheck
{
    /// <summary>Any other counts as the story.</summary>
    private static readonly string[] DropModes = ["story", "league", "toweroftrial", "boss"];

    private static ListResourceInfo Eggs => GameInformation.instance.listResourceInfo;

    public override string Run()
    {
        var slots = LiveRota.Load().slots;
        foreach (var slot in slots)
        {
            // A run may fill its period: 7 days out of 7 pass, while 8 would overlap the next
            // begin.
            if (slot.days > slot.periodDays)
                Report($"{slot.key} runs for {slot.days} days, but begins anew after {slot.periodDays}.");
            // A slot of another kind makes the cast null and so has no turns here. The same goes
            // for the banners below.
            foreach (var turn in (slot as EventRotaSlot)?.turns ?? [])
                Inspect(turn);
            foreach (var turn in (slot as BannerRotaSlot)?.turns ?? [])
                Inspect(slot.key, turn);
        }
        // Contains compares exactly, so "Story" with a capital is reported too.
        foreach (var drop in Tables.Records.OfType<EventItemDropConfig>().Where(drop => !DropModes.Contains(drop.mode)))
            Report(
                $"An event's items drop in the mode \"{drop.mode}\", which is none of {string.Join(", ", DropModes)}."
            );
        return $"{slots.Count} slots of the rota";
    }

    private static void Inspect(FireBase_Event_Value turn)
    {
        switch (turn)
        {
            // Small and capital letters both pass, but a space, a digit or an accented letter does
            // not. A turn without a word is left alone.
            case FireBase_EventInGame_04_Value { wordEvent: { } word } when !word.All(char.IsAsciiLetter):
                Report($"Nobody can spell \"{word}\" of live-rota.json, as only the letters A to Z are found.");
                break;
            case FireBase_MetaEvent_06_Value eggs:
                // Each list is held against the egg or chest it belongs to, as a pet may be in the
                // rare egg's pool and not in the normal one's.
                FindPets(Eggs.shopNormalPetEggRewardInfo, eggs.listRewardsConfigInNormalPetEgg);
                FindPets(Eggs.shopRarePetEggRewardInfo, eggs.listRewardsConfigInRarePetEgg);
                FindPieces(Eggs.shopNormalEquipmentEggRewardInfo, eggs.listRewardsConfigInNormalEquipmentEgg);
                FindPieces(Eggs.shopRareEquipmentEggRewardInfo, eggs.listRewardsConfigInRareEquipmentEgg);
                break;
            case FireBase_MetaEvent_21_Value festival:
                FindPets(Eggs.shopEvent21EggRewardInfo, festival.overridenPets);
                FindWeights(festival.overridenPets?.Select(pet => pet.weightDelta));
                break;
            case FireBase_MetaEvent_22_Value festival:
                FindPieces(Eggs.shopEvent21EquipmentEggRewardInfo, festival.overridenEquipments);
                FindWeights(festival.overridenEquipments?.Select(piece => piece.weightDelta));
                break;
        }
    }

    private static void Inspect(string banner, FirebaseBannerValue turn)
    {
        // At a price of 100, ten may cost 1000 but not 1001.
        if (turn.priceX10 > 10 * turn.price)
            Report($"{banner} asks more for ten at once than for ten one by one.");
        // Ordered by rarity, so that rarity 1 reads index 0. A rarity outside 1 to 5 would throw
        // below.
        float[] weights = [turn.droprate1, turn.droprate2, turn.droprate3, turn.droprate4, turn.droprate5];
        foreach (var listed in turn.listDrones)
        {
            // The banner counts pets from one lower than PetType does: drone_id 0 is the PetType
            // of value 1. The report names the number as the banner has it.
            var pet = GameInformation.instance.GetPetInfo((PetType)(listed.drone_id + 1));
            // The test for null has to come first, as the others read the pet. A rarity with a
            // drop rate of 0 can't be drawn, even if the pet exists.
            if (pet == null || IPetInfo.IsFood(pet.petType) || weights[pet.rarityValue - 1] <= 0)
                Report($"{banner} features the pet {listed.drone_id}, which it can't bring.");
        }
    }

    private static void FindWeights(IEnumerable<float>? weights)
    {
        // A missing list compares as null with true and passes. A weightDelta left out of the JSON
        // reads as 0, which is why 0 is reported as well as less.
        if (weights?.Any(weight => weight <= 0) == true)
            Report(
                "A festival of live-rota.json features something without a weightDelta, which never grows likelier."
            );
    }

    private static void FindPets(RewardCollectInfo egg, List<RewardPetCollectInfo>? featured)
    {
        foreach (var type in (featured ?? []).Select(entry => entry.petType))
        {
            var stars = GameInformation.instance.GetPetInfo(type)?.rarityValue ?? 0;
            // The pet must be in the pool, and its rarity must have a chance: 3 stars read
            // groupRarity[2]. The pool is asked first, so an unknown pet with 0 stars that no pool
            // lists is reported before index -1 could be read.
            if (!egg.poolRewardPet.Exists(entry => entry.petType == type) || egg.groupRarity[stars - 1] <= 0)
                Report($"live-rota.json features {type} in an egg that can't hold it.");
        }
    }

    private static void FindPieces(RewardCollectInfo chest, List<RewardEquipmentCollectInfo>? featured)
    {
        foreach (var type in (featured ?? []).Select(entry => entry.equipmentType))
        {
            // Gear is looked up in the pool alone, whereas pets also need a chance for their
            // rarity.
            if (!chest.poolRewardEquipment.Exists(entry => entry.equipmentType == type))
                Report($"live-rota.json features {type} in a chest that can't hold it.");
        }
    }
}
