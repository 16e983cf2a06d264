namespace Orvane.VO;

/// <summary>The numbers that a unit starts from.</summary>
public class UnitAttributeMasterVO : StatusVO
{
    public int id;
    public string code;
    public int power;

    /// <summary>One number of a unit at its highest level, grade and soul rank, without weapons and bonuses.</summary>
    /// <param name="sortType">As the unit list sorts: HP 9, SP 10, attack 11, defence 12, recovery 13, agility 14.</param>
    public int MaxStatus(int sortType, UnitMasterVO unitMasterVO)
    {
        var masters = MasterVO.Instance;
        var soul = masters.enhancement_masters.FindLast(row => row.unit_code == unitMasterVO.code);
        var highest = new StatusVO();
        highest.Sum(masters.UnitAttributeMasterDic[unitMasterVO.unit_attribute_code]);
        highest.Sum(
            masters.UnitLevelAttributeMasterDic[unitMasterVO.unit_level_attribute_group_code][masters.unit_level_masters[^1].level]
        );
        highest.Sum(masters.unit_grade_attribute_masters.FindLast(row => row.group_code == unitMasterVO.unit_grade_attribute_group_code)!);
        highest.Sum(
            masters.EnhancementAttributeMasterDic[unitMasterVO.enhancement_attribute_group_code][
                EnhancementMasterVO.GetEnhanceLevel(soul?.code)
            ]
        );
        return sortType switch
        {
            9 => highest.hp,
            10 => highest.mp,
            11 => highest.offense,
            12 => highest.defense,
            13 => highest.mind,
            14 => highest.agility,
            _ => 0,
        };
    }
}
