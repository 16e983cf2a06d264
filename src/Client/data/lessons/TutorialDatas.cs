/*
 * Numbers the lessons and tells in which quests and scenes they appear. KIND is the key that the
 * class's dictionaries share: targetName and kindToTitle are looked up by it, and
 * sceneNameToTutorialKind leads from a scene to a list of them. None of these covers every KIND or
 * every scene, so a reader must allow for a missing entry. GetTutorialQuestCodes filters
 * LessonBattle.All anew on each read and returns a fresh list, so a caller that needs it often
 * should keep the result.
 */
using Rules.Lessons;
using Rules.Protocol;

namespace Orvane.Core.Tutorial;

/// <summary>What the tutorials consist of, by their number.</summary>
public static partial class TutorialDatas
{
    /// <summary>The numbers by which the server and the player record know the tutorials.</summary>
    public enum KIND
    {
        /// <summary>
        /// Each value is cast from LessonKind, so a number changed there changes here too, and a
        /// name removed there stops the build. A new member should be cast in the same way, not
        /// given a number of its own.
        /// </summary>
        NONE = (int)LessonKind.None,
        FIRST_BATTLE = (int)LessonKind.FirstBattle,
        SECOND_BATTLE = (int)LessonKind.SecondBattle,
        THIRD_BATTLE = (int)LessonKind.ThirdBattle,
        EDIT_PARTY = (int)LessonKind.Parties,
        LIMIT_BREAK = (int)LessonKind.SpecialSkills,
        /// <summary>
        /// Has targets in targetName but no title in kindToTitle, so indexing the titles with it
        /// throws.
        /// </summary>
        GACHA = (int)LessonKind.Draws,
        QUEST_LIST = (int)LessonKind.QuestList,
        GO_STORY = (int)LessonKind.Story,
        END = (int)LessonKind.End,
        UNIT = (int)LessonKind.Fighters,
        UNIT_WEAPON = (int)LessonKind.Weapons,
        UNIT_POWER_UP = (int)LessonKind.Levels,
        UNIT_ENHANCEMENT = (int)LessonKind.SoulRanks,
        UNIT_GIFT = (int)LessonKind.Gifts,
        ACHIEVEMENT = (int)LessonKind.Goals,
        BOOK = (int)LessonKind.Book,
        SHOP = (int)LessonKind.Shop,
        BAZAAR = (int)LessonKind.Market,
        ROOM = (int)LessonKind.Room,
        SUB_STORY = (int)LessonKind.SideStories,
        PART_TWO = (int)LessonKind.PartTwo,
        /// <summary>
        /// Has a title but no targets, unlike RAID4, which has both.
        /// </summary>
        RAID = (int)LessonKind.Raid,
        TOWER = (int)LessonKind.Tower,
        SUPPORT = (int)LessonKind.Support,
        WEAPON_POWERUP = (int)LessonKind.WeaponLevels,
        RAID4 = (int)LessonKind.RaidRooms,
        MAGE_WARS_ENTRANCE = (int)LessonKind.MageWars,
        FREE_QUEST = (int)LessonKind.FreeQuests,
        UNIT_SKILL = (int)LessonKind.Skills,
        PVP = (int)LessonKind.Duels,
        NAME = (int)LessonKind.Name,
        SUB_PARTY_OPEN = (int)LessonKind.SecondParty,
        TUTORIAL_FREE_QUEST_OPEN = (int)LessonKind.Exercises,
        /// <summary>
        /// Shares its title with THIRD_BATTLE, so a title does not lead back to a single KIND.
        /// </summary>
        TUTORIAL_FREE_QUEST_ATTRIBUTE = (int)LessonKind.AttributeExercise,
        TUTORIAL_FREE_QUEST_WEAPON_KIND_WEEK_POINT = (int)LessonKind.WeaponKindExercise,
        TUTORIAL_FREE_QUEST_UNIT_ACTION = (int)LessonKind.ActionExercise,
        TUTORIAL_FREE_QUEST_MULTI_FLARECAST = (int)LessonKind.ChainExercise,
        TUTORIAL_FREE_QUEST_STATUS_EFFECT = (int)LessonKind.StatusExercise,
        TUTORIAL_FREE_QUEST_MULTI_ATTACK_CRITICAL_COUNTER = (int)LessonKind.CounterExercise,
    }

    /// <summary>The quests in which a lesson is given.</summary>
    public static List<string> GetTutorialQuestCodes =>
        [.. LessonBattle.All.Where(static battle => battle.StopsToExplain).Select(static battle => battle.Quest)];

    /// <summary>The tutorials that can be seen again in a scene.</summary>
    public static readonly Dictionary<string, List<KIND>> sceneNameToTutorialKind = new()
    {
        [SceneName.SoloBattle] = [KIND.FIRST_BATTLE, KIND.SECOND_BATTLE, KIND.THIRD_BATTLE, KIND.LIMIT_BREAK],
        ["PartyEdit"] = [KIND.EDIT_PARTY],
        [SceneName.Unit] = [KIND.UNIT_SKILL],
        [SceneName.World] = [KIND.QUEST_LIST, KIND.FREE_QUEST, KIND.RAID, KIND.RAID4],
        [SceneName.Shop] = [KIND.SHOP],
        [SceneName.Garden] = [KIND.ROOM],
    };
}
