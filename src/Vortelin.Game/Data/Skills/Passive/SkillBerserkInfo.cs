using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises attack speed for a while after a run of kills.</summary>
public sealed class SkillBerserkInfo()
    : LevelledPassiveSkillInfo<SkillBerserkValueLevelDetail>(
        Type.Berserk,
        TypeNameValue.Duration,
        TypeValue.Second,
        "Skill Berserk Lv "
    )
{
    public string pathOfAuraPrefab = "";

    /// <summary>Creates the aura, hidden, on a mount or pet.</summary>
    public AuraController? GetAuraController(Node parent)
    {
        var aura = Constant.GetAssest<ITemplate<AuraController>>(pathOfAuraPrefab)?.Create(parent);
        aura?.SetDisable();
        return aura;
    }

    protected override float MainValue(SkillBerserkValueLevelDetail level) => level.timeDuration;
}

/// <summary>One level of <see cref="SkillBerserkInfo"/>.</summary>
public sealed class SkillBerserkValueLevelDetail
{
    public float percentAtkSpeedBonus;
    public float timeDuration;

    // The rest is running state of the copy in a character's bonus block.
    public Action? callbackBerserk { get; set; }
    public Action? callbackFinishBerserk { get; set; }
    public int totalEnemyKilled { get; set; }
    public float totalpercentAtkSpeedBonus { get; set; }

    public bool isBerserk
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            (value ? callbackBerserk : callbackFinishBerserk)?.Invoke();
        }
    }

    public void RemoveAllCallback()
    {
        callbackBerserk = null;
        callbackFinishBerserk = null;
    }
}
