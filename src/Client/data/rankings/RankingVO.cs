/*
 * Carries one ranked entry and turns its raw numbers into the texts shown for it. The kind decides
 * how value is read: subject gives the heading and score the matching text, so both switches must
 * agree on a kind. For towers, score goes on to StepText, which searches the tower masters and
 * needs kind_code to pick the right tower first.
 */
using Orvane.Util;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>One place of a ranking. The proxy that reads it sets <see cref="kind"/>, <see cref="kind_code"/> and <see cref="ranked_at"/>.</summary>
public class RankingVO
{
    /// <summary>The special score attack's ranking over all cost limits.</summary>
    public const string TOTAL_SCORE_CATEGORY = "total_sp_score_attack";

    public string quest_name;
    public string clear_time_str;
    public int kind;

    /// <summary>What is ranked within the kind, such as one of the towers.</summary>
    public string kind_code;
    public int rank;
    public int ranker_id;
    public string ranker_display_id;
    public string ranker_name;
    public int score_attack_crown_kind;
    public string ranker_appearance_code;
    public int ranker_rank;
    public int ranker_power;
    public int ranker_group;
    public string ranker_title_code;

    /// <summary>What it means depends on the kind: see <see cref="score"/>.</summary>
    public string value;
    public DateTime ranked_at;
    public GuardianBattleResultsVO ranker_battle_result = new();
    public List<RankingPartyVO> parties = [];
    public double total_score_rate;
    public string category;
    public string ranker_clan_code;

    /// <summary>
    /// Built from the appearance code, not from ranker_id.
    /// </summary>
    public string ranker_icon_path => UnitMasterVO.FaceIconImagePath(ranker_appearance_code);

    public string rank_text => $"{rank}位";

    public string ranker_rank_text => $"RANK{ranker_rank}";

    public string ranker_power_text => $"総戦闘力{ranker_power}";

    /// <summary>
    /// Null for kinds without a heading of their own; their score is value unchanged.
    /// </summary>
    public string? subject =>
        (KIND)kind switch
        {
            KIND.TOWER => "到達階層",
            KIND.SPEED_RUN => "クリアタイム",
            _ => null,
        };

    /// <summary>
    /// For towers and speed runs value must be a whole number within int, since int.Parse throws on
    /// null, empty or other text. Other kinds pass it through unparsed, so it may be null there.
    /// </summary>
    public string score =>
        (KIND)kind switch
        {
            KIND.TOWER => StepText(int.Parse(value)),
            KIND.SPEED_RUN => Utils.ConvertMiliSecToTimeStringWithFewSec(int.Parse(value)),
            _ => value,
        };

    public bool IsPutCrown => score_attack_crown_kind != 0 && ScoreAttackTermMasterVO.IsAnyOpen;

    /// <summary>Steps are counted in each tower anew: the ranked one comes first.</summary>
    private string StepText(int position)
    {
        // True sorts before false, so the tower with kind_code is searched first and the others
        // follow in their usual order as a fallback. The first step with the position wins: found
        // at floor index 1 and step index 2, it gives "Area 2-3", as both indexes count from 0.
        foreach (var tower in MasterVO.Instance.tower_masters.OrderByDescending(tower => tower.code == kind_code))
            for (var floor = 0; floor < tower.floors.Count; floor++)
                if (tower.floors[floor].steps.FindIndex(step => step.position == position) is >= 0 and var step)
                    return $"Area {floor + 1}-{step + 1}";
        // Reached only when no floor of any tower has the position, so reading score throws then.
        throw new KeyNotFoundException($"No tower has a step at position {position}");
    }

    /// <summary>
    /// The numbers come from the protocol's RankingKind, which lets the int in kind be cast
    /// straight to this enum.
    /// </summary>
    public enum KIND
    {
        TOWER = (int)RankingKind.Tower,
        SPEED_RUN = (int)RankingKind.SpeedRun,
        MAGEWARS_WEEKLY = (int)RankingKind.GuardiansOfWeek,
        MAGEWARS_MONTHLY = (int)RankingKind.GuardiansOfMonth,
        CLAN_PERSONAL = (int)RankingKind.InsideClan,
        CLAN = (int)RankingKind.Clans,
        WORLD_BOSS_HIGHEST = (int)RankingKind.WorldBossBest,
        WORLD_BOSS_TOTAL = (int)RankingKind.WorldBossTotal,
        ITEM_COLLECTION = (int)RankingKind.Collection,
        PVP_EVENT = (int)RankingKind.EventDuels,
        SCORE_ATTACK = (int)RankingKind.ScoreAttack,
        ALL_PLAYERS = (int)RankingKind.AllOfClans,
        TEAM_BATTLE = (int)RankingKind.Teams,
        SP_SCORE_ATTACK = (int)RankingKind.SpecialScoreAttack,
    }

    public enum RankingIconKind
    {
        Top = 1,
        Second = 2,
        Third = 3,
    }
}
