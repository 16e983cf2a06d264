using Orvane.Core;

namespace Orvane.VO;

/// <remarks>Level, grade (raised by souls or presents), enhancement (the soul rank), and what each of them opens.</remarks>
public partial class UnitVO
{
    public int cost => CalcCost(unit_code, grade);

    /// <summary>No unit rises above its player's rank.</summary>
    public int max_level =>
        Math.Min(
            App.core.playerVO.rank,
            MasterVO.Instance.UnitLevelAttributeMasterDic[unitMaster.unit_level_attribute_group_code].Keys.Max()
        );

    /// <summary>How far he is on his way to the next level, from 0 to 1.</summary>
    public float ExpRate =>
        MasterVO.Instance.UnitLevelMasterDic.TryGetValue(job_level, out var level) && level.required_exp > 0
            ? (float)exp / level.required_exp
            : 0;

    public int limitGrade => unitMaster.limitGrade;

    public bool isLimitGrade => grade == limitGrade;

    /// <summary>How many of the unit's souls the player has.</summary>
    public int grade_exp =>
        App.core.items.Find(item => item.master is { kind: (int)ItemMasterVO.ITEM_KIND.SOUL } master && master.kind_code == unit_code)?.num
        ?? 0;

    public UnitGradeMasterVO? unitGradeMaster => MasterVO.Instance.unit_grade_masters.Find(row => row.level == grade);

    /// <summary>Whether there are souls enough for the next grade.</summary>
    public bool max_grade_exp => grade_exp >= unitGradeMaster!.required_exp;

    /// <summary>The presents that lead to the next grade.</summary>
    public UnitGradePresentMasterVO? present_masters =>
        MasterVO.Instance.unit_grade_present_masters.Find(row => row.level == grade + 1 && row.unit_code == unit_code);

    public List<UnitGradePresentItemMasterVO>? required_item_masters => present_masters?.required_item_masters;

    /// <summary>The items among them; at a grade without presents those of the last one that had some.</summary>
    public List<string>? present_item_codes =>
        required_item_masters is { } items ? field = items.ConvertAll(item => item.item_code) : field;

    /// <summary>Whether the player has all presents that lead to the next grade.</summary>
    public bool able_to_present =>
        required_item_masters is { } items
        && items.TrueForAll(item => MasterVO.Instance.ItemMasterDic[item.item_code].have_num >= item.quantity);

    public bool ableToGradeUp => !isLimitGrade && (max_grade_exp || able_to_present);

    public int enhancement_level => EnhancementMasterVO.GetEnhanceLevel(enhancement_code);

    public EnhancementMasterVO? nextEnhancementMaster
    {
        get
        {
            var next = enhancement_level + 1;
            return MasterVO.Instance.enhancement_masters.Find(row => row.level == next && row.unit_code == unit_code);
        }
    }

    public EnhancementGradeMasterVO.SOUL_GRADE_COLOR soulGradeColor => EnhancementGradeMasterVO.GetEnhanceColor(enhancement_level);

    /// <summary>Whether the player has the items and the money for the next enhancement.</summary>
    public bool ableToEnhance =>
        nextEnhancementMaster is { } next
        && next.required_item_masters.TrueForAll(needed =>
            App.core.items.Find(item => item.item_code == needed.item_code) is { } owned && owned.num >= needed.quantity
        )
        && App.core.playerVO.money >= next.required_money;

    /// <summary>Whether the player has a ticket that enhances units of this rarity. Tickets work below the golden ranks only.</summary>
    public bool ableToEnhanceByTicket
    {
        get
        {
            if (soulGradeColor > EnhancementGradeMasterVO.SOUL_GRADE_COLOR.SILVER)
                return false;
            var ticket = unitMaster.rarity.ToString();
            return MasterVO.Instance.item_masters.Exists(item =>
                item.kind == (int)ItemMasterVO.ITEM_KIND.GOLD_TICKET && item.kind_code == ticket && item.have_num > 0
            );
        }
    }

    public UnitGradeAttributeMasterVO? unitGradeAttributeMaster => unitMaster.GradeRows.FirstOrDefault(row => row.level == grade);

    public string _passiveAbilityCode => unitGradeAttributeMaster!.passive_ability_code;

    public PassiveAbilityMasterVO? PassiveAbilityMaster =>
        string.IsNullOrEmpty(unitMaster.passive_ability_group_code) ? null : PassiveAbilityMasterVO.Find(_passiveAbilityCode);

    /// <summary>The next grade that raises the passive ability, or -1.</summary>
    public int GetNextPassiveGrade => LevelOf(unitMaster.GradeRows.FirstOrDefault(row => row.level > grade && row.isPassiveLvUp));

    /// <summary>The grade that opens the unit's first memory, or -1.</summary>
    public int GetFirstMemorialGrade =>
        LevelOf(unitMaster.GradeRows.FirstOrDefault(row => row.haveMemoryIllustration && !row.isBBMemoryIllustration));

    /// <summary>How many burst breaks the unit's grade has opened.</summary>
    public int currentMaxBreakLevel =>
        Enumerable.Range(1, unitMaster.burst_break_count).LastOrDefault(stage => grade >= UnitGradeAttributeMasterVO.BREAK_LEVELS[stage]);

    /// <summary>What a unit takes of a party's cost: less at higher grades.</summary>
    public static int CalcCost(string unitCode, int grade)
    {
        var master = MasterVO.Instance.UnitMasterDic[unitCode];
        return master.cost - MasterVO.Instance.UnitGradeAttributeMasterDic[master.unit_grade_attribute_group_code][grade].discounted_cost;
    }

    /// <summary>Lets the unit rise by the one level that it may have been waiting for until its player's rank rose.</summary>
    /// <param name="isAfterBattle">Whether the experience of the battle just fought counts as well.</param>
    public void UpdateLevel(bool isAfterBattle)
    {
        if (job_level >= max_level)
            return;
        var required = MasterVO.Instance.UnitLevelMasterDic[job_level].required_exp;
        var collected = exp + (isAfterBattle ? App.core.foughtBattleVO?.battleResultVO.reward?.exp ?? 0 : 0);
        if (collected < required)
            return;
        job_level++;
        exp = collected - required;
        ResetStatusVO();
    }

    /// <summary>Experience from battles that the client counts itself.</summary>
    public void Learn(int experience)
    {
        (job_level, exp) = Learn(job_level, exp, experience, max_level);
        ResetStatusVO();
        App.core.UpdateSpScoreAttackUnitStatus(this);
    }

    /// <summary>Where so much experience leads. At the highest level it fills that and goes no further.</summary>
    /// <param name="passed">Hears of each level on the way, with what was and what then is learned of it.</param>
    public static (int Level, int Exp) Learn(int level, int exp, int experience, int highest, Action<int, int, int>? passed = null)
    {
        while (experience > 0)
        {
            int required = MasterVO.Instance.UnitLevelMasterDic[level].required_exp;
            int learned = Math.Min(exp + experience, required);
            passed?.Invoke(level, exp, learned);
            if (learned < required || level >= highest)
                return (level, learned);
            experience -= required - exp;
            (level, exp) = (level + 1, 0);
        }
        return (level, exp);
    }

    private static int LevelOf(UnitGradeAttributeMasterVO? row) => row?.level ?? -1;
}
