/*
 * Holds one condition as data only and tests no party itself. Its kind, a plain int, tells by KIND
 * which trait of the party counts, and a camp lists its conditions in party_bonus_codes.
 */
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A condition on the party that makes a camp's success more likely.</summary>
public class TrainingCampPartyBonusMasterVO
{
    public string code;
    public int kind;
    public List<string> kind_codes;
    public List<int> kind_values;
    public int target_num;
    public int success_ratio;
    public string description;

    /// <summary>
    /// The values come from CampWish, so kind can be cast directly, but the names differ:
    /// ENHANCEMENT is Soul there, and ROLE is Positions.
    /// </summary>
    public enum KIND
    {
        ATTRIBUTE = (int)CampWish.Attributes,
        ATTRIBUTE_TYPE_NUM = (int)CampWish.DifferentAttributes,
        COST = (int)CampWish.Costs,
        LEVEL = (int)CampWish.Level,
        GRADE = (int)CampWish.Grade,
        ENHANCEMENT = (int)CampWish.Soul,
        ROLE = (int)CampWish.Positions,
        GROUP_KIND = (int)CampWish.Forces,
        SPECIAL_LEVEL_SUM = (int)CampWish.SpecialLevels,
        UNIT = (int)CampWish.Units,
    }
}
