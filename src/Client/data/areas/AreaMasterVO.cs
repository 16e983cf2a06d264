using System.Numerics;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A place on the world map, with its quests or towers.</summary>
public class AreaMasterVO : TerminableVO
{
    public const int REWARD_NUM = 3;

    public string code;
    public string name;
    public string image_name;
    public int kind;
    public int world;
    public int x;
    public int y;
    public string first_story_code;
    public string reward_code;
    public int reward_amount;

    /// <summary>What takes place there: an event, or a season of the arena. Without one an arena has the season that is open.</summary>
    public string event_code;

    /// <summary>The codes of up to two items that the area is known for.</summary>
    public string[] item_icons;

    private int containFreeQuestNum;

    public enum Kinds
    {
        Quest = (int)AreaKind.Quest,
        Tower = (int)AreaKind.Tower,
        Event = (int)AreaKind.Event,
        Arena = (int)AreaKind.Arena,
        WorldBoss = (int)AreaKind.WorldBoss,
        Raid = (int)AreaKind.Raid,
        PvpEvent = (int)AreaKind.EventDuel,
        StoryLookingBack = (int)AreaKind.StoryLookingBack,
    }

    public enum Worlds
    {
        AreaA = 1,
        AreaB = 2,
        AreaC = 3,
    }

    /// <summary>Where the player left the area's quest list.</summary>
    public float scrollPos { get; set; }

    /// <summary>The map behind its quests. Places of events lie on none of them.</summary>
    public int shownWorld => Math.Max(world, (int)Worlds.AreaA);

    public bool isOpen => IsAvailable(App.Now);

    /// <summary>Towers always show; all else once the player has reached it.</summary>
    public bool isDispOnWorld => kind == (int)Kinds.Tower || (App.core.playerVO.areas?.Exists(area => area.area_code == code) ?? false);

    public List<QuestMasterVO> questMasterVOs => field ??= MasterVO.Instance.quest_masters.FindAll(row => row.area_code == code);

    public List<TowerMasterVO> towerMasterVOs => field ??= MasterVO.Instance.tower_masters.FindAll(row => row.area_code == code);

    public int containSoloQuestNum =>
        containFreeQuestNum != 0 ? containFreeQuestNum : containFreeQuestNum = questMasterVOs.Count(CountsForRewards);

    public int containSubStoryQuestNum => field != 0 ? field : field = questMasterVOs.Count(IsSubStory);

    public Vector2 pos => new(x, y);

    public string image_path => AssetBundlePaths.area_symbol_path + image_name;

    public string bg_path => AssetBundlePaths.bg_area_path + "bg_" + image_name;

    public string raid_boss_image_path => $"{AssetBundlePaths.enemy_chip_path}{image_name}/{image_name}_control";

    public string story_looking_back_image_path => $"{AssetBundlePaths.event_path}{event_code}/Button/Chapter/{image_name}";

    /// <summary>The fighter with the area's nth story of his own; empty when there are fewer.</summary>
    /// <param name="index">From 1.</param>
    public string GetSubStoryUnitCode(int index) =>
        questMasterVOs.Where(IsSubStory).Select(quest => quest.unit_code).Distinct().ElementAtOrDefault(index - 1) ?? "";

    /// <summary>Battles that stay open all week earn the area's rewards.</summary>
    internal static bool CountsForRewards(QuestMasterVO quest) =>
        quest.kind is (int)QuestMasterVO.KIND.FREE or (int)QuestMasterVO.KIND.EVENT or (int)QuestMasterVO.KIND.CHALLENGE
        && !quest.isWeeklyQuest;

    private static bool IsSubStory(QuestMasterVO quest) => quest.kind == (int)QuestMasterVO.KIND.SUB;
}
