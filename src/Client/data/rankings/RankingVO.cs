using Orvane.Util;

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

    public string ranker_icon_path => UnitMasterVO.FaceIconImagePath(ranker_appearance_code);

    public string rank_text => $"{rank}位";

    public string ranker_rank_text => $"RANK{ranker_rank}";

    public string ranker_power_text => $"総戦闘力{ranker_power}";

    public string? subject =>
        (KIND)kind switch
        {
            KIND.TOWER => "到達階層",
            KIND.SPEED_RUN => "クリアタイム",
            _ => null,
        };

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
        foreach (var tower in MasterVO.Instance.tower_masters.OrderByDescending(tower => tower.code == kind_code))
            for (var floor = 0; floor < tower.floors.Count; floor++)
                if (tower.floors[floor].steps.FindIndex(step => step.position == position) is >= 0 and var step)
                    return $"Area {floor + 1}-{step + 1}";
        throw new KeyNotFoundException($"No tower has a step at position {position}");
    }

    public enum KIND
    {
        TOWER = 1,
        SPEED_RUN = 2,
        MAGEWARS_WEEKLY = 3,
        MAGEWARS_MONTHLY = 4,
        CLAN_PERSONAL = 5,
        CLAN = 6,
        WORLD_BOSS_HIGHEST = 7,
        WORLD_BOSS_TOTAL = 8,
        ITEM_COLLECTION = 9,
        PVP_EVENT = 10,
        SCORE_ATTACK = 11,
        ALL_PLAYERS = 12,
        TEAM_BATTLE = 13,
        SP_SCORE_ATTACK = 1000,
    }

    public enum RankingIconKind
    {
        Top = 1,
        Second = 2,
        Third = 3,
    }
}
