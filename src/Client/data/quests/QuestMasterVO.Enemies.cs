using Rules.Lessons;

namespace Orvane.VO;

public partial class QuestMasterVO
{
    private readonly Dictionary<string, int> enemyNumDic = [];

    /// <summary>The quest's own groups and, in a free quest, those of every open event. None for a delivery.</summary>
    public List<EnemyGroupMasterVO>? enemyGroupMasters => FindEnemyGroups();

    public List<EnemyUnitMasterVO>? enemyUnitMasters =>
        enemyGroupMasters is { } groups ? [.. groups.SelectMany(group => group.enemyUnitMasterVOs).Distinct()] : null;

    /// <summary>The events that are open now, whatever the quest.</summary>
    public List<EventMasterVO> eventMasterVOs => MasterVO.Instance.event_masters.FindAll(row => row.isOpen);

    public List<EnemyGroupMasterVO>? eventEnemyGroupVOs =>
        eventMasterVOs is { Count: > 0 } events ? [.. events.SelectMany(row => row.enemyGroupMasterVOs)] : null;

    public string? OpenEventCode => kind == (int)KIND.FREE ? MasterVO.Instance.event_masters.Find(row => row.isOpen)?.code : null;

    public List<EnemyUnitMasterVO>? sarchContactEnemies => field ??= enemyUnitMasters is { Count: > 0 } enemies ? enemies : null;

    /// <summary>The enemies of all quests on the way here, by the first quest that each one asks for.</summary>
    public List<EnemyUnitMasterVO> sarchBeforeContactedEnemies
    {
        get
        {
            var met = new List<EnemyUnitMasterVO>();
            var codes = new HashSet<string>();
            var quest = this;
            // Quests that ask for each other in a ring must not hold the client up for ever.
            for (var left = MasterVO.Instance.quest_masters.Count; left > 0 && quest.requiredQuestMasters.Count > 0; left--)
            {
                quest = quest.requiredQuestMasters[0];
                met.AddRange((quest.enemyUnitMasters ?? []).Where(enemy => codes.Add(enemy.code)));
            }
            return met;
        }
    }

    /// <summary>The enemies that the player has met in no quest before this one.</summary>
    public List<EnemyUnitMasterVO>? sarchFirstContactEnemies => field ??= FindFirstContactEnemies();

    // Battles that can be fought again and again take part in events; those with missions, a lesson or a boss do not.
    private bool TakesPartInEvents => !hasMission && tutorial_party_id == 0 && !boss_flg && !only_once;

    /// <summary>How many enemies of this code the quest has, over all its groups.</summary>
    public int GetEnemyNum(string enemyCode)
    {
        if (!enemyNumDic.TryGetValue(enemyCode, out var count))
            enemyNumDic[enemyCode] = count = EnemyCount.Of(enemyCode, enemyGroupMasters);
        return count;
    }

    private List<EnemyGroupMasterVO>? FindEnemyGroups()
    {
        if (target_kind == (int)TARGET_KIND.DELIVERY)
            return null;
        var masters = MasterVO.Instance;
        List<EnemyGroupMasterVO> groups =
        [
            .. target_codes.Select(code => masters.EnemyGroupMasterDic[isRaid ? masters.RaidMasterDic[code].enemy_group_code : code]),
        ];
        if (TakesPartInEvents && kind == (int)KIND.FREE)
            groups.AddRange(eventEnemyGroupVOs ?? []);
        return groups;
    }

    private List<EnemyUnitMasterVO>? FindFirstContactEnemies()
    {
        if (enemyUnitMasters is not { Count: > 0 } enemies)
            return null;
        var before = sarchBeforeContactedEnemies.Select(enemy => enemy.code).ToHashSet();
        enemies.RemoveAll(enemy => before.Contains(enemy.code));
        return enemies.Count > 0 ? enemies : null;
    }

    /// <summary>
    /// Whoever looks for something can be sent there: neither to the story's own battles, nor to contests, which have parties and doors of their own, nor
    /// to the raid that only its lesson leads to.
    /// </summary>
    public bool CanBeSought =>
        !only_once && (KIND)kind is not (KIND.MAIN or KIND.DAMAGERACE or KIND.SCORE_ATTACK) && code != LessonBattle.FirstRaid;

    /// <summary>Where a player can go to meet a kind of enemy again and again.</summary>
    /// <param name="nameGroup">Common to all forms of the enemy.</param>
    public static List<QuestMasterVO> WhereMet(string nameGroup) =>
        MasterVO.Instance.quest_masters.FindAll(quest =>
            quest is { isDispInWorldQuestList: true, CanBeSought: true }
            && quest.IsAvailable()
            && quest.areaMaster is { isOpen: true, isDispOnWorld: true }
            && quest.enemyUnitMasters?.Exists(enemy => enemy.name_group == nameGroup) == true
        );
}
