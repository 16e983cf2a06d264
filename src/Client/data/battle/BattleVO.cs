namespace Orvane.VO;

public class BattleVO
{
    public string quest_code;
    public string enemy_boss_enemy_code;
    public bool isClearQuest;
    public bool isApplicationQuit;
    public int repeatNum;
    public int currentRepeatNum;
    public string private_faye_url;
    public int battleType;
    public int questKind;
    public long totalDamage;
    public int limit_time;
    public long transitTime;
    public int owner_id;
    public List<BattlePartyVO> battle_partyVOs;
    public List<BattlePartyVO> sort_battle_partyVOs;
    public List<UnitVO> active_unitVOs;
    public List<EnemyUnitVO> enemy_unitVOs;
    public BattleResultVO battleResultVO;
    public List<string> iEnemyGroupCodes;
    public TowerVO towerVO;
    public PvPRivalVO pvpRivalVO;

    public enum BattleType
    {
        SOLO = 0,
        RAID = 1,
    }

    /// <summary>Names the battle's realtime channels.</summary>
    public int id { get; set; }

    public BattlePartyVO? GetBattlePartyVO(int player_id) => battle_partyVOs.Find(party => party.player_id == player_id);
}
