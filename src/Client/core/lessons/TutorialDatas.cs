/*
 * Numbers the tutorials and ties them to quests and scenes. KIND is the key that joins the tables:
 * sceneNameToTutorialKind leads from a scene to its kinds, and kindToStepList from a kind to its
 * texts. GetTutorialQuestCodes filters the lesson battles afresh at each access, so its caller
 * gets a list of its own.
 */
using Rules.Lessons;

namespace Orvane.Core.Tutorial;

/// <summary>What the tutorials consist of, by their number.</summary>
public static partial class TutorialDatas
{
    /// <summary>The numbers by which the server and the player record know the tutorials.</summary>
    public enum KIND
    {
        /// <summary>
        /// A new member needs a number that is still free; renumbering would make a recorded
        /// tutorial count as another one.
        /// </summary>
        NONE = 0,
        FIRST_BATTLE = 1,
        SECOND_BATTLE = 2,
        THIRD_BATTLE = 3,
        EDIT_PARTY = 4,
        LIMIT_BREAK = 5,
        GACHA = 6,
        /// <summary>
        /// Its list in kindToStepList is empty, so code that takes the first step must allow for
        /// there being none.
        /// </summary>
        QUEST_LIST = 7,
        GO_STORY = 8,
        END = 9,
        UNIT = 10,
        UNIT_WEAPON = 11,
        UNIT_POWER_UP = 12,
        UNIT_ENHANCEMENT = 13,
        UNIT_GIFT = 14,
        ACHIEVEMENT = 15,
        BOOK = 16,
        SHOP = 17,
        BAZAAR = 18,
        ROOM = 19,
        SUB_STORY = 20,
        PART_TWO = 21,
        RAID = 22,
        TOWER = 23,
        SUPPORT = 24,
        WEAPON_POWERUP = 25,
        RAID4 = 26,
        MAGE_WARS_ENTRANCE = 27,
        FREE_QUEST = 28,
        UNIT_SKILL = 29,
        PVP = 30,
        NAME = 32,
        SUB_PARTY_OPEN = 33,
        TUTORIAL_FREE_QUEST_OPEN = 34,
        /// <summary>
        /// This kind has steps in kindToStepList, and the five after it have no entry there:
        /// indexing with one of those throws.
        /// </summary>
        TUTORIAL_FREE_QUEST_ATTRIBUTE = 100,
        TUTORIAL_FREE_QUEST_WEAPON_KIND_WEEK_POINT = 101,
        TUTORIAL_FREE_QUEST_UNIT_ACTION = 102,
        TUTORIAL_FREE_QUEST_MULTI_FLARECAST = 103,
        TUTORIAL_FREE_QUEST_STATUS_EFFECT = 104,
        TUTORIAL_FREE_QUEST_MULTI_ATTACK_CRITICAL_COUNTER = 105,
    }

    /// <summary>The quests in which a lesson is given.</summary>
    public static List<string> GetTutorialQuestCodes =>
        [.. LessonBattle.All.Where(static battle => battle.StopsToExplain).Select(static battle => battle.Quest)];

    /// <summary>The tutorials that can be seen again in a scene.</summary>
    public static readonly Dictionary<string, List<KIND>> sceneNameToTutorialKind = new()
    {
        ["SoloBattle"] = [KIND.FIRST_BATTLE, KIND.SECOND_BATTLE, KIND.THIRD_BATTLE, KIND.LIMIT_BREAK],
        ["PartyEdit"] = [KIND.EDIT_PARTY],
        ["Unit"] = [KIND.UNIT_SKILL],
        ["World"] = [KIND.QUEST_LIST, KIND.FREE_QUEST, KIND.RAID, KIND.RAID4],
        ["Shop"] = [KIND.SHOP],
        ["Garden"] = [KIND.ROOM],
    };
}
