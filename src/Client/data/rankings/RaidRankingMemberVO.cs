/*
 * Keeps one party member with four fighters laid out in numbered fields, and reshapes them into
 * the objects that rankings use elsewhere. RaidRankingVO finds its members by player_id; rankingVO
 * and partyVO then copy the fields into new objects, so a change to a returned object does not
 * reach the member. TotalDamageRankingMemberVO starts from partyVO and puts its own index, leader
 * and power over the copied ones.
 */
namespace Orvane.VO;

/// <summary>One player of a ranked raid party, with the units that he fought with.</summary>
public abstract class RaidRankingMemberVO
{
    public int player_id;
    public int player_rank;
    public string name;
    public int score_attack_crown_kind;
    public string favorite_unit_code;
    public string title_code;
    /// <summary>
    /// Becomes the party's power in partyVO, where leader_index is set to -1 because this class
    /// keeps no leader.
    /// </summary>
    public int power;
    public bool npc_flg;
    /// <summary>
    /// The four unit ids stay here: partyVO copies only code, level, grade and enhancement grade,
    /// so a new field per fighter must be added there by hand for each of the four.
    /// </summary>
    public int unit_id_0;
    public string unit_code_0;
    public int unit_level_0;
    public int unit_grade_0;
    public int unit_enhancement_grade_0;
    public int unit_id_1;
    public string unit_code_1;
    public int unit_level_1;
    public int unit_grade_1;
    public int unit_enhancement_grade_1;
    public int unit_id_2;
    public string unit_code_2;
    public int unit_level_2;
    public int unit_grade_2;
    public int unit_enhancement_grade_2;
    public int unit_id_3;
    public string unit_code_3;
    public int unit_level_3;
    public int unit_grade_3;
    public int unit_enhancement_grade_3;

    /// <summary>The player as the lists of rankings show him. New at each read.</summary>
    public RankingVO rankingVO =>
        new()
        {
            ranker_id = player_id,
            ranker_name = name,
            score_attack_crown_kind = score_attack_crown_kind,
            ranker_appearance_code = favorite_unit_code,
            ranker_rank = player_rank,
            ranker_title_code = title_code,
        };

    /// <summary>The member's fighters as a party that can be looked at.</summary>
    public RankingPartyVO partyVO =>
        new()
        {
            leader_index = -1,
            power = power,
            unit_code_0 = unit_code_0,
            unit_level_0 = unit_level_0,
            unit_grade_0 = unit_grade_0,
            unit_enhancement_grade_0 = unit_enhancement_grade_0,
            unit_code_1 = unit_code_1,
            unit_level_1 = unit_level_1,
            unit_grade_1 = unit_grade_1,
            unit_enhancement_grade_1 = unit_enhancement_grade_1,
            unit_code_2 = unit_code_2,
            unit_level_2 = unit_level_2,
            unit_grade_2 = unit_grade_2,
            unit_enhancement_grade_2 = unit_enhancement_grade_2,
            unit_code_3 = unit_code_3,
            unit_level_3 = unit_level_3,
            unit_grade_3 = unit_grade_3,
            unit_enhancement_grade_3 = unit_enhancement_grade_3,
        };

    /// <summary>
    /// Needs both a crown kind other than 0 and an open score attack term; with kind 0 the terms
    /// are not looked at.
    /// </summary>
    public bool IsPutCrown => score_attack_crown_kind != 0 && ScoreAttackTermMasterVO.IsAnyOpen;
}
