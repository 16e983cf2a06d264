/*
 * Shows a recorded party of four with its power, units, leader mark and soul colours. Set spreads
 * the record's numbered fields over the places 0 to 3 through SetUnit, then SetUnderChips colours
 * the bases. The bound lists run in parallel: one place number picks the icon, leader mark, level
 * and grade of the same unit.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>A party with which somebody has won his place, as it was then.</summary>
public sealed class RankingParty : Component
{
    public void Set(RankingPartyVO party)
    {
        _power.Text = $"{party.power}";
        // The place is also the index into the bound lists, so there must be four unit icons even
        // for a smaller party.
        SetUnit(0, party, party.unit_code_0, party.unit_level_0, party.unit_grade_0);
        SetUnit(1, party, party.unit_code_1, party.unit_level_1, party.unit_grade_1);
        SetUnit(2, party, party.unit_code_2, party.unit_level_2, party.unit_grade_2);
        SetUnit(3, party, party.unit_code_3, party.unit_level_3, party.unit_grade_3);
        SetUnderChips(party);
    }

    public void SetUnderChips(RankingPartyVO party)
    {
        int[] souls =
        [
            party.unit_enhancement_grade_0,
            party.unit_enhancement_grade_1,
            party.unit_enhancement_grade_2,
            party.unit_enhancement_grade_3,
        ];
        // Zip pairs by position and stops at the shorter list, so a layout with fewer bases is
        // allowed.
        foreach (var (chip, soul) in _underChips.Zip(souls))
            chip.Set(ColourOf(soul));
    }

    /// <summary>By the places of the party.</summary>
    [Bound]
    private List<UnderChipRankBase> _underChips = [];

    [Bound]
    private List<UnitIcon> _unitIcons = [];

    [Bound]
    private List<Node> _leaderIcons = [];

    [Bound]
    private List<Label> _levels = [];

    [Bound]
    private List<LoveIcon> _grades = [];

    [Bound]
    private Label _power = null!;

    /// <summary>
    /// The number is a key into the enhancement table, not a colour yet; a missing row gives grade
    /// 0.
    /// </summary>
    private static EnhancementGradeMasterVO.SOUL_GRADE_COLOR ColourOf(int soul) =>
        (EnhancementGradeMasterVO.SOUL_GRADE_COLOR)(Orvane.Core.App.core.enhancemetnGradeMasterDic.GetValueOrDefault(soul)?.grade ?? 0);

    /// <summary>A place in which nobody stood is left empty.</summary>
    private void SetUnit(int place, RankingPartyVO party, string? code, int level, int grade)
    {
        // A code that the unit master doesn't know counts as nobody.
        bool isThere = MasterVO.Instance.UnitMasterDic.ContainsKey(code ?? "");
        // Set either way, so a place emptied by one party comes back with the next. The parent is
        // switched, and with it whatever else it holds.
        _unitIcons[place].Node.Parent!.Active = isThere;
        if (!isThere)
            return;
        _unitIcons[place].Initialize(code!);
        // The leader's index counts from 0 like the places: 2 marks the third unit.
        _leaderIcons[place].Active = party.leader_index == place;
        _levels[place].Text = $"Lv.{level}";
        _grades[place].SetIcon(grade);
    }
}
