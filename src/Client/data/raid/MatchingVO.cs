using System.Collections.ObjectModel;
using Orvane.Core;
using R3;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A room in which players meet for a raid.</summary>
public partial class MatchingVO : IRecordHooks
{
    public const int STATUS_MATCHING = (int)RoomStatus.Open;
    public const int STATUS_READY = (int)RoomStatus.Ready;
    public const int STATUS_IN_BATTLE = (int)RoomStatus.InBattle;
    public const int STATUS_AFTER_BATTLE = (int)RoomStatus.AfterBattle;

    /// <summary>The room's owner has closed it.</summary>
    public const int STATUS_QUITED = (int)RoomStatus.Closed;

    /// <summary>The player was removed from it.</summary>
    public const int STATUS_KICKED = (int)RoomStatus.SentAway;

    public const int STATUS_AFTER_EXPIRED = (int)RoomStatus.Expired;
    public const int MAX_MEMBER_NUM = GameLimits.RaidMembers;
    public const int MIN_MEMBER_NUM = 1;

    public int id;
    public int owner_id;
    public string owner_name;
    public int owner_rank;
    public int owner_group;
    public string raid_code;

    /// <summary>Only members of this clan may come in; empty for everybody.</summary>
    public string clan_code;

    /// <summary>Seconds until it closes, from <see cref="receiveDate"/> on.</summary>
    public int left_sec;

    public int member_count;

    /// <summary>The server's stamp: news with a smaller one is old.</summary>
    public double published_time;

    public int owner_score_attack_crown_kind;
    public string secret_key;
    public int beginner_bonus_count;
    public UnitKindCounts unit_kind_counts = new();

    /// <summary>With the next two: what each member has chosen.</summary>
    public List<int> member_ids;

    public List<int> leader_indexes;
    public List<string> passive_ability_codes;
    public string comment;

    /// <summary>Four places for each member, those without a unit null.</summary>
    [KeepsNulls]
    public List<RaidUnitVO?> party_units_json;

    public int status;
    public List<PlayerVOBase> players_json;

    [NonSerialized]
    public DateTime receiveDate;

    /// <summary>What the screens see of <see cref="status"/>.</summary>
    [NonSerialized]
    public ReactiveProperty<int> reactiveStatus = new(0);

    [NonSerialized]
    public ObservableCollection<RaidPlayerVO> reactiveRaidPlayerVOs = [];

    /// <summary>The room's screen is set up: its battle may load from then on.</summary>
    [NonSerialized]
    public ReactiveProperty<bool> isJoinRoomSceneLoaded = new(false);

    public RaidMasterVO raidMasterVO => field ??= MasterVO.Instance.RaidMasterDic[raid_code];

    public int required_rank => raidMasterVO.required_rank;

    /// <summary>The lists leave out what the player's rank does not let him join.</summary>
    public bool IsListedFor(PlayerVO player) =>
        MasterVO.Instance.RaidMasterDic.TryGetValue(raid_code ?? "", out var raid) && raid.required_rank <= player.rank;

    public EnemyGroupMasterVO enemyGroupMasterVO => raidMasterVO.enemyGroupMaster;

    public string? enemy_unit_code => enemyGroupMasterVO.enemy_unit_codes.LastOrDefault();

    public EnemyUnitMasterVO enemyUnitMasterVO => field ??= MasterVO.Instance.EnemyUnitMasterDic[enemy_unit_code!];

    public QuestMasterVO? questMasterVO =>
        MasterVO.Instance.quest_masters.Find(quest => quest.isRaid && quest.target_codes.FirstOrDefault() == raid_code);

    public bool isBeginnerBonus => beginner_bonus_count < questMasterVO?.beginner_bonus_count_limit;

    /// <summary>All raids of a room are of the same.</summary>
    public int difficulty => 1;

    public bool isOwner => owner_id == App.core.playerVO.id;

    public bool IsPutCrown =>
        owner_score_attack_crown_kind != 0 && MasterVO.Instance.score_attack_term_masters.Exists(static term => term.IsOpen);

    public RaidPlayerVO? FindPlayer(int player_id) => reactiveRaidPlayerVOs.FirstOrDefault(member => member.playerVO.id == player_id);

    public void InitReactiveProperty() => isJoinRoomSceneLoaded = new(false);
}
