/*
 * Fills the card from one leaderboard line: the labels and badges directly, then the mount, the
 * two pets and the three pieces of equipment through their slot controllers. Each call sets all of
 * them anew, so one card can be shown again for another line.
 */
namespace Vortelin.Game;

/// <summary>The card of a player on a board: who they are, and the team with which they made their score.</summary>
public sealed class ViewPlayerInfoController : BackKeyPanel
{
    public required IReadOnlyList<Sprite> vipLevelSprites;
    public required AvatarView avatar;
    public required Image imgVipLevel;
    public required Label txtName;
    public required Label txtLevel;
    public required Label txtScore;
    public required Label txtId;
    public required Image imgLeagueCurrentSeason;
    public required ViewPlayerInfoPetController mountCtrl;
    public required ViewPlayerInfoPetController leftPetCtrl;
    public required ViewPlayerInfoPetController rightPetCtrl;
    public required ViewPlayerInfoEquipmentController weaponCtrl;
    public required ViewPlayerInfoEquipmentController hatCtrl;
    public required ViewPlayerInfoEquipmentController jewelCtrl;

    /// <summary>The line may come from another player's device, so none of its numbers is trusted as an index.</summary>
    public void Show(WSLeaderBoardItem line, bool showCurrentLeague = true)
    {
        Show();
        txtName.Text = Leagues.NameOn(line);
        txtLevel.Text = TeamSlotView.LevelText(line.level);
        txtScore.Text = $"{line.score:N0}";
        txtId.Text = TextMarkup.Escape($"Id: {line.playerId}");
        avatar.Show(line);
        // The player's own badge follows the local VIP level, even when the line holds a different
        // one.
        var vipLevel = line.isMe() ? DataManager.Instance.playerData.vipData.vipLevel : line.vipLevel;
        // With 5 sprites, level 9 shows the last and level -1 the first. The list needs at least
        // one sprite, because Math.Clamp throws when its maximum is below its minimum.
        imgVipLevel.Sprite = vipLevelSprites[Math.Clamp(vipLevel, 0, vipLevelSprites.Count - 1)];
        imgLeagueCurrentSeason.Sprite = Leagues.TierOfScore(line.score).icon;
        // This badge comes from the score, while the trophy league sorts players into tiers by
        // trophies, so its panel passes false here.
        imgLeagueCurrentSeason.Node.SetActive(showCurrentLeague);

        mountCtrl.SetMount(line.brivelType, line.brivelLevelEvolution, line.brivelLevel);
        leftPetCtrl.SetData(line.leftPetType, line.leftPetLevelEvolution, line.leftPetLevel);
        rightPetCtrl.SetData(line.rightPetType, line.rightPetLevelEvolution, line.rightPetLevel);
        weaponCtrl.SetData(line.weaponType, line.weaponRarity, line.weaponLevel);
        hatCtrl.SetData(line.hatType, line.hatRarity, line.hatLevel);
        jewelCtrl.SetData(line.jewelType, line.jewelRarity, line.jewelLevel);
    }
}
