namespace Orvane.VO;

public class MatchingVO
{
    public int id;
    public int owner_id;
    public string owner_name;
    public int owner_rank;
    public int owner_group;
    public string raid_code;
    public string clan_code;
    public int left_sec;
    public int member_count;
    public float published_time;
    public int owner_score_attack_crown_kind;
    public string secret_key;
    public int beginner_bonus_count;
    public UnitKindCounts unit_kind_counts;
    public List<string> passive_ability_codes;
    public string comment;
    public List<RaidUnitVO> party_units_json;
    public int status;
    public List<PlayerVOBase> players_json;
    public DateTime receiveDate;
    public List<int> member_ids;
    public List<int> leader_indexes;

    [NonSerialized]
    public List<RaidPlayerVO> raidPlayerVOs = [];

    public RaidPlayerVO? FindPlayer(int player_id) => raidPlayerVOs.Find(member => member.playerVO.id == player_id);
}
