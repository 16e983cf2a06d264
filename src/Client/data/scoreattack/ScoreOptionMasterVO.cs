using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A condition that the player may take upon himself for a higher score.</summary>
public class ScoreOptionMasterVO
{
    public const int PARTY_EDIT_OPTION_COUNT = 4;

    /// <summary>The kinds that the party screen offers.</summary>
    public static readonly int[] partyEditOptions =
    [
        (int)KINDS.total_attribute_kind,
        (int)KINDS.total_weapon_kind,
        (int)KINDS.total_fc_lv,
        (int)KINDS.total_rental_unit_count,
    ];

    public string code;

    /// <summary>All options of one term.</summary>
    public string option_group_code;

    /// <summary>Options within the term that exclude each other.</summary>
    public string kind_group_code;
    public string kind_group_name;
    public int kind;
    public int kind_num;
    public string kind_code;
    public float score_rate;
    public bool is_default;

    private string? labelText;

    public int[] PartyEditOptions => partyEditOptions;

    public bool isTowerRule => kind == (int)KINDS.tower_rule;

    public bool isPassiveRule => kind == (int)KINDS.passive;

    public bool isBattleOption => isTowerRule || isPassiveRule;

    /// <summary>What a battle option changes; other kinds have no text.</summary>
    public string? GetLabel => labelText ??= FindLabel();

    private string? FindLabel() =>
        (KINDS)kind switch
        {
            KINDS.passive => PassiveAbilityMasterVO.Find(kind_code)?.description,
            KINDS.tower_rule => MasterVO.Instance.tower_rule_choice_masters.Find(row => row.group_code == kind_code)?.rule_description,
            _ => null,
        };

    public enum KINDS
    {
        max_cost = (int)ScoreOption.MostCost,
        total_attribute_kind = (int)ScoreOption.Attributes,
        total_weapon_kind = (int)ScoreOption.WeaponKinds,
        total_fc_lv = (int)ScoreOption.SpecialLevels,
        total_rental_unit_count = (int)ScoreOption.LentFighters,
        tower_rule = (int)ScoreOption.TowerRule,
        passive = (int)ScoreOption.Handicap,
    }
}
