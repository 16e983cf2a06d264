using Orvane.Core;
using Rules.Lessons;
using static BattleServer.Unit;

namespace Orvane.VO;

/// <summary>The battle that is being fought: whose parties, against whom, where, to which music, and how it ended.</summary>
public partial class BattleVO
{
    public const int UNIT_TYPE_PLAYER = (int)UNIT_TYPE.player;
    public const int UNIT_TYPE_ENEMY = (int)UNIT_TYPE.enemy;
    public const int UNIT_TYPE_PVPENEMY = (int)UNIT_TYPE.rival;
    public const int TYPE_NONE = (int)VALUE_TYPE.none;
    public const int TYPE_PLUS = (int)VALUE_TYPE.heal;
    public const int TYPE_MINUS = (int)VALUE_TYPE.damage;

    /// <summary>The kind of parties that fight it, one of <see cref="PartyVO.KINDS"/> or the number of a raid: it tells what is fought.</summary>
    public int partyKind;

    public string quest_code;

    /// <summary>Only in a battle against a world boss.</summary>
    public string enemy_boss_enemy_code;

    public TowerVO towerVO;
    public SpeedRunVO speed_run_vo;
    public HuntingVO hunting_vo;

    /// <summary>The quest had been cleared before this battle.</summary>
    public bool isClearQuest;

    /// <summary>The player has come back to it, straight from the login.</summary>
    public bool isRejoined;

    /// <summary>Leave the game when the series of battles is over.</summary>
    public bool isApplicationQuit;

    /// <summary>How many battles the player asked for in a row, 0 for a single one, and how many are done.</summary>
    public int repeatNum;

    public int currentRepeatNum;
    public string private_faye_url;
    public BattleType battleType;
    public int questKind;
    public long totalDamage;

    /// <summary>Milliseconds, as the time that has passed.</summary>
    public int limit_time;

    public long transitTime;
    public int owner_id;
    public List<BattlePartyVO> battle_partyVOs = [];

    /// <summary>Those on the field, in their order there.</summary>
    public List<BattlePartyVO> sort_battle_partyVOs = [];

    public List<UnitVO> active_unitVOs = [];
    public List<EnemyUnitVO> enemy_unitVOs = [];
    public PvPRivalVO pvpRivalVO;
    public BattleResultVO battleResultVO = new();

    /// <summary>One for each wave.</summary>
    public List<string> iEnemyGroupCodes = [];

    /// <summary>Hears when the player's own party leaves (1) or enters (2) the field.</summary>
    public Action<int> OnChangePartyAction = static _ => { };

    public enum BattleType
    {
        SOLO = 0,
        RAID = 1,
    }

    /// <summary>Names the battle's realtime channels.</summary>
    public int id { get; set; }

    public QuestMasterVO? GetQuestMasterVO => MasterVO.Instance.QuestMasterDic.Find(quest_code);

    /// <summary>What is different because the battle teaches something; null when it does not.</summary>
    public LessonBattle? Lesson => LessonBattle.Of(quest_code);

    /// <summary>It is fought against another player's party.</summary>
    public bool IsDuel => PartyVO.IsOfDuel(partyKind);

    /// <summary>Several players fight for one quest. Other battles may run on the battle server too.</summary>
    public bool IsRaidBattle => GetQuestMasterVO?.isRaid ?? false;

    /// <summary>The run up the tower as the battle has left it; null in any other battle.</summary>
    public TowerVO? TowerNow =>
        towerVO is null ? null : App.core.playerVO.towers.Find(own => own.tower_code == towerVO.tower_code) ?? towerVO;

    public bool IsEventTower => towerVO?.masterVO?.IsEventTower ?? false;

    public bool IsOwner => owner_id == App.core.playerVO.id;

    public int partiesNum => battle_partyVOs.Count;

    public int activePartiesNum => battle_partyVOs.Count(static party => party.inBattle);
}
