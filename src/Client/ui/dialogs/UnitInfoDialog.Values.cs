/*
 * Fills in level, affection, cost, soul rank, status and passive ability for the fighter that
 * UpdateUnitInfo hands over. A UnitVO brings its own values, while for a UnitMasterVO they are put
 * together from the master tables, for the first stage or the last as showMax says. Both ways end
 * in ShowGrowth, ShowStatus and ShowPassive, and so share one layout.
 */
using Orvane.VO;

namespace Orvane.SceneController;

// The numbers: those that he has, or those that he begins and ends with.
public sealed partial class UnitInfoDialog
{
    private static readonly Colour highestLevel = new(0.9882353f, 0.88235295f, 0.30588236f);

    private void UpdateHaveUnitInfo(UnitVO unit, bool isBeginnerBonus)
    {
        ShowGrowth(unit.job_level, unit.grade, unit.cost, unit.enhancement_code);
        _levelText.Colour = unit.job_level == unit.max_level ? highestLevel : Colour.White;
        ShowPassive(unit.PassiveAbilityMaster);
        // The beginner values win: noEquip counts only without them.
        ShowStatus(isBeginnerBonus ? unit.beginnerBuffStatusVO : unit.GetStatusVO(noEquip));
    }

    private void UpdateUnitMasterInfo(UnitMasterVO unit)
    {
        var rows = MasterVO.Instance;
        // The top level is the highest key of the whole level table, not a limit of this unit;
        // without showMax, level and grade are both 1.
        int level = showMax ? rows.UnitLevelMasterDic.Keys.Max() : 1;
        int grade = showMax ? unit.limitGrade : 1;
        // Whoever joins has none yet.
        string soul = showMax ? rows.enhancement_masters.FindLast(row => row.unit_code == unit.code)?.code ?? "" : "";
        ShowGrowth(level, grade, UnitVO.CalcCost(unit.code, grade), soul);

        // Adds up one row each for the unit, its level, its grade and its soul; every key must
        // exist in its table.
        var status = new StatusVO();
        status.Sum(rows.UnitAttributeMasterDic[unit.unit_attribute_code]);
        status.Sum(rows.UnitLevelAttributeMasterDic[unit.unit_level_attribute_group_code][level]);
        status.Sum(rows.UnitGradeAttributeMasterDic[unit.unit_grade_attribute_group_code][grade]);
        status.Sum(rows.EnhancementAttributeMasterDic[unit.enhancement_attribute_group_code][EnhancementMasterVO.GetEnhanceLevel(soul)]);
        ShowStatus(status);

        // Not everybody grows so fond that his passive ability reaches its last level.
        ShowPassive(
            PassiveAbilityMasterVO.Find(rows.UnitGradeAttributeMasterDic[unit.unit_grade_attribute_group_code][grade].passive_ability_code)
        );
    }

    private void ShowGrowth(int level, int grade, int cost, string soul)
    {
        _levelText.Text = $"Lv.{level}";
        _loveText.Text = $"親愛度 {grade}";
        _costText.Text = $"Cost {cost}";
        _soulRank.SetData(soul, blinkNextLevel: false);
    }

    private void ShowStatus(StatusVO status) =>
        _statusDisplay.SetData(status, isWeapon: false, isMemorialBonus: false, isBeginnerBonus: false);

    private void ShowPassive(PassiveAbilityMasterVO? passive)
    {
        // Told of a missing ability too, since a switch of showMax may lead from a grade that has
        // one to a grade without.
        _passiveAbilityItem.SelectDrawObject(passive is not null, drawInfoButton: true);
        if (passive is not null)
            _passiveAbilityItem.SetData(passive);
    }
}
