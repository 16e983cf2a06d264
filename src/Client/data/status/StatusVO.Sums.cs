/*
 * Adds up statuses, compares them and counts bonus shares in. The order matters: Sum first brings
 * the plain numbers together, then MemorialBonusUpSum and BeginnerBonusBuffSum derive shares from
 * them, and AddBonusStatus comes last, as shares taken after it would rest on numbers already
 * raised. Sum, WeaponSum, GetDiffStatusVO and AdjustStatusForSupportUnit all loop over summedSet,
 * so a field missing there is skipped by all four. The bonus methods name their fields one by one
 * and need their own line for a new number.
 */
using Rules.Formulas;

namespace Orvane.VO;

public partial class StatusVO
{
    public const float BEGINNER_BONUS_RATIO = StatusBonus.BeginnerRatio;

    /// <summary>
    /// The ref return lets one accessor both read and write a field, which is why a single table
    /// can serve sums, differences and lending.
    /// </summary>
    internal delegate ref int Number(StatusVO status);

    /// <summary>The numbers that sums carry, each with its weapon share. The guardian roles' numbers and heaven and hell stay out.</summary>
    private static readonly (Number Plain, Number Weapon)[] summedSet =
    [
        (static status => ref status.hp, static status => ref status.hp_w),
        (static status => ref status.mp, static status => ref status.mp_w),
        (static status => ref status.offense, static status => ref status.offense_w),
        (static status => ref status.defense, static status => ref status.defense_w),
        (static status => ref status.agility, static status => ref status.agility_w),
        (static status => ref status.mind, static status => ref status.mind_w),
        (static status => ref status.double_ratio, static status => ref status.double_ratio_w),
        (static status => ref status.stun_resistance_ratio, static status => ref status.stun_resistance_ratio_w),
        (static status => ref status.critical_ratio, static status => ref status.critical_ratio_w),
        (static status => ref status.poison_resistance_ratio, static status => ref status.poison_resistance_ratio_w),
        (static status => ref status.silence_resistance_ratio, static status => ref status.silence_resistance_ratio_w),
        (static status => ref status.counter_ratio, static status => ref status.counter_ratio_w),
        (static status => ref status.hate_inc_ratio, static status => ref status.hate_inc_ratio_w),
        (static status => ref status.hate_dec_ratio, static status => ref status.hate_dec_ratio_w),
        (static status => ref status.atb_adjust_ratio, static status => ref status.atb_adjust_ratio_w),
        (static status => ref status.resistance_attr1, static status => ref status.resistance_attr1_w),
        (static status => ref status.resistance_attr2, static status => ref status.resistance_attr2_w),
        (static status => ref status.resistance_attr3, static status => ref status.resistance_attr3_w),
        (static status => ref status.resistance_attr10, static status => ref status.resistance_attr10_w),
        (static status => ref status.resistance_attr11, static status => ref status.resistance_attr11_w),
        (static status => ref status.resistance_attr12, static status => ref status.resistance_attr12_w),
        (static status => ref status.resistance_attr20, static status => ref status.resistance_attr20_w),
        (static status => ref status.resistance_attr21, static status => ref status.resistance_attr21_w),
    ];

    public void Sum(StatusVO addStatus)
    {
        // Only plain numbers move. The shares that addStatus holds, its _w included, stay behind.
        foreach (var (plain, _) in summedSet)
            plain(this) += plain(addStatus);
    }

    /// <summary>Notes a weapon's numbers as the weapons' share. The numbers themselves come in through <see cref="Sum"/>.</summary>
    public void WeaponSum(StatusVO addStatus)
    {
        // Reads the plain number of the weapon, not its _w: a weapon with offense 50 raises
        // offense_w by 50 and leaves offense alone. Each weapon therefore needs a call of Sum as
        // well.
        foreach (var (plain, weapon) in summedSet)
            weapon(this) += plain(addStatus);
    }

    /// <summary>The change from one status to another.</summary>
    public static StatusVO GetDiffStatusVO(StatusVO vo1, StatusVO vo2)
    {
        // Counts from vo1 to vo2: hp 100 and then 130 gives 30, and a loss comes out negative.
        // Shares and fields outside summedSet stay 0 in the result.
        var change = new StatusVO();
        foreach (var (plain, _) in summedSet)
            plain(change) = plain(vo2) - plain(vo1);
        return change;
    }

    /// <summary>Multiplies the numbers as they stand now; the factors of chances are added as they are.</summary>
    /// <param name="addStatus">Holds every kind.</param>
    public void MemorialBonusUpSum(Dictionary<MemorialCollectBonusVO.STATUS, decimal> addStatus)
    {
        // These shares depend on the current numbers, so all sums must be done by now. They are
        // added to what is there, so a second call counts the collection twice. A kind missing
        // from the dictionary throws, with the earlier shares already changed.
        hp_m += StatusBonus.Memorial(hp, addStatus[MemorialCollectBonusVO.STATUS.HP]);
        mp_m += StatusBonus.Memorial(mp, addStatus[MemorialCollectBonusVO.STATUS.MP]);
        offense_m += StatusBonus.Memorial(offense, addStatus[MemorialCollectBonusVO.STATUS.OFFENCE]);
        defense_m += StatusBonus.Memorial(defense, addStatus[MemorialCollectBonusVO.STATUS.DEFENCE]);
        mind_m += StatusBonus.Memorial(mind, addStatus[MemorialCollectBonusVO.STATUS.MIND]);
        // Chances gain a fixed amount, whatever their current value is.
        double_ratio_m += (double)addStatus[MemorialCollectBonusVO.STATUS.DOUBLE];
        stun_resistance_ratio_m += (double)addStatus[MemorialCollectBonusVO.STATUS.STUN];
        critical_ratio_m += (double)addStatus[MemorialCollectBonusVO.STATUS.CRITICAL];
        poison_resistance_ratio_m += (double)addStatus[MemorialCollectBonusVO.STATUS.POISON];
        silence_resistance_ratio_m += (double)addStatus[MemorialCollectBonusVO.STATUS.SILENCE];
        counter_ratio_m += (double)addStatus[MemorialCollectBonusVO.STATUS.COUNTER];
    }

    /// <summary>Sets the beginners' share from the numbers as they stand now.</summary>
    public void BeginnerBonusBuffSum()
    {
        // Assigned, not added, so a repeated call before AddBonusStatus replaces the share and
        // does no harm.
        hp_b = StatusBonus.Beginner(hp);
        mp_b = StatusBonus.Beginner(mp);
        offense_b = StatusBonus.Beginner(offense);
        mind_b = StatusBonus.Beginner(mind);
    }

    /// <summary>Counts the shares in. They keep their values, so call it once.</summary>
    public void AddBonusStatus()
    {
        // The shares of a number go in together and come back as one int, so fractions are dealt
        // with once per number.
        hp += StatusBonus.OfPoints(hp_p, hp_m, hp_b);
        mp += StatusBonus.OfPoints(mp_p, mp_m, mp_b);
        offense += StatusBonus.OfPoints(offense_p, offense_m, offense_b);
        // Zeros fill in for shares that don't exist: defense has no _b, and agility has neither _m
        // nor _b.
        defense += StatusBonus.OfPoints(defense_p, defense_m, 0);
        mind += StatusBonus.OfPoints(mind_p, mind_m, mind_b);
        agility += StatusBonus.OfPoints(agility_p, 0, 0);
        // Hate, atb_adjust_ratio and the resistances have no such shares and remain as they are.
        double_ratio += StatusBonus.OfRate(double_ratio_p, double_ratio_m);
        critical_ratio += StatusBonus.OfRate(critical_ratio_p, critical_ratio_m);
        counter_ratio += StatusBonus.OfRate(counter_ratio_p, counter_ratio_m);
        poison_resistance_ratio += StatusBonus.OfRate(poison_resistance_ratio_p, poison_resistance_ratio_m);
        stun_resistance_ratio += StatusBonus.OfRate(stun_resistance_ratio_p, stun_resistance_ratio_m);
        silence_resistance_ratio += StatusBonus.OfRate(silence_resistance_ratio_p, silence_resistance_ratio_m);
    }

    /// <summary>What a supporting unit lends: a part of what its soul rank gives it, and of nothing else.</summary>
    public static StatusVO AdjustStatusForSupportUnit(UnitVO unitVO)
    {
        var masters = MasterVO.Instance;
        var ratio = masters.application_config.support_unit_status_ratio;
        // The master data must have a row for the unit's group and its current enhancement_level;
        // there is no fallback.
        var soul = masters.EnhancementAttributeMasterDic[unitVO.unitMaster.enhancement_attribute_group_code][unitVO.enhancement_level];
        var lent = new StatusVO();
        // Writes to a new status, because the soul row belongs to the master data and must not
        // change.
        foreach (var (plain, _) in summedSet)
            plain(lent) = StatusBonus.Lent(plain(soul), ratio);
        return lent;
    }
}
