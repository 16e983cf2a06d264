/*
 * Ties lessons and features to quest codes and holds the texts for features that are still closed.
 * HasHad asks the player's record about a single lesson by its number, while HasExercised is true
 * as soon as one exercise quest in LessonBattle.All is cleared; a quest that the master data lacks
 * counts as not cleared. TutorialUnlockMessage covers only some of the KIND values, so callers
 * must allow for a missing key.
 */
using Orvane.VO;
using Rules.Lessons;

namespace Orvane.Core.Tutorial;

// What opens a lesson or a feature, and what a player hears who comes too early.
public static partial class TutorialDatas
{
    /// <summary>
    /// Codes taken from LessonBattle follow it when it changes; those written out as text below
    /// have to be changed by hand.
    /// </summary>
    public const string FIRST_BATTLE_QUEST_CODE = LessonBattle.First;
    public const string SECOND_BATTLE_QUEST_CODE = LessonBattle.Second;
    public const string THIRD_BATTLE_QUEST_CODE = LessonBattle.Third;
    /// <summary>
    /// The same quest as THIRD_BATTLE_QUEST_CODE, so code that goes by the quest alone cannot tell
    /// the battle lesson from the party lesson.
    /// </summary>
    public const string PARTY_EDIT_QUEST_CDOE = LessonBattle.Third;
    /// <summary>
    /// Shares its quest with SECOND_BATTLE_QUEST_CODE.
    /// </summary>
    public const string LIMIT_BREAK_BATTLE_QUEST_CODE = LessonBattle.Second;
    /// <summary>
    /// The digits give part, chapter and ten times the section, as the messages below show: 0101_40
    /// is part 1, chapter 1, section 4. Unlike the others, this feature's message speaks of taking
    /// on the quest, not of clearing it.
    /// </summary>
    public const string SUB_PARTY_OPEN_QUEST_CDOE = "code_quest_main_0101_40";
    public const string TUTORIAL_AREA_CODE = "code_area_0010_01";
    public const string TUTORIAL_UNIT_RELEASE_QUEST_CODE = LessonBattle.Fifth;
    public const string TUTORIAL_RAID4_QUEST_CODE = "code_quest_main_0102_50";
    /// <summary>
    /// Equal to the codes for RAID4 and PVP, but held separately, so moving one feature to another
    /// quest leaves the other two where they are.
    /// </summary>
    public const string TUTORIAL_WEAPON_POWERUP_QUEST_CODE = "code_quest_main_0102_50";
    public const string TUTORIAL_EVENT_OPEN_QUEST_CODE = LessonBattle.Fifth;
    public const string TUTORIAL_FREEQUEST_OPEN_QUEST_CODE = LessonBattle.Fifth;
    public const string TUTORIAL_SUBQUEST_OPEN_QUEST_CODE = "code_quest_main_0103_50";
    public const string PART_ONE_LAST_QUEST_CODE = "code_quest_main_0105_50";
    public const string TUTORIAL_PVP_OPEN_QUEST_CODE = "code_quest_main_0102_50";
    public const string SCORE_ATTACK_OPEN_QUEST_CODE = "code_quest_main_0205_50";
    public const string SP_SCORE_ATTACK_OPEN_QUEST_CODE = "code_quest_main_0205_50";
    public const string TUTORIAL_UNIT_CODE = "code_unit_3312_01";
    public const string TUTORIAL_GACHA_CODE = "code_gacha_0000_0001";
    public const string TUTORIAL_RAID_CODE = LessonBattle.FirstRaid;
    /// <summary>
    /// Easily mistaken for TUTORIAL_FREEQUEST_OPEN_QUEST_CODE, which takes its quest from
    /// LessonBattle.Fifth. The closed-feature text for FREE_QUEST names part 1, chapter 1, section
    /// 5, not this quest.
    /// </summary>
    public const string TUTORIAL_FREE_QUEST_OPEN_CODE = "code_quest_main_0303_50";
    /// <summary>
    /// This code and the five after it name single quests for single topics. HasExercised does not
    /// read them; it goes through LessonBattle.All, so a new exercise has to be entered there to
    /// count.
    /// </summary>
    public const string TUTORIAL_FREE_QUEST_ATTRIBUTE_CODE = LessonBattle.Attributes;
    public const string TUTORIAL_FREE_QUEST_WEAPON_KIND_WEEK_POINT_CODE = LessonBattle.WeaponKinds;
    public const string TUTORIAL_FREE_QUEST_UNIT_ACTION_CODE = LessonBattle.Actions;
    public const string TUTORIAL_FREE_QUEST_MULTI_FLARECAST_CODE = LessonBattle.SeveralSpecialSkills;
    public const string TUTORIAL_FREE_QUEST_STATUS_EFFECT_CODE = LessonBattle.Statuses;
    public const string TUTORIAL_FREE_QUEST_MULTI_ATTACK_CRITICAL_COUNTER_CODE = LessonBattle.SeveralBlows;

    /// <summary>The player has had that lesson, or did not need it.</summary>
    public static bool HasHad(KIND lesson) => App.core.playerVO.IsUnlockTutorial((int)lesson);

    /// <summary>The player has found the exercises by himself: nobody has to lead him there.</summary>
    public static bool HasExercised =>
        LessonBattle.All.Any(static row =>
            row.IsExercise && MasterVO.Instance.QuestMasterDic.GetValueOrDefault(row.Quest) is { isCleared: true }
        );

    /// <summary>
    /// The messages spell out the opening quest in words and are not built from the codes above.
    /// Whoever moves a feature to another quest must change its text as well, or players are sent
    /// to the wrong section. This one has no entry in TutorialUnlockMessage.
    /// </summary>
    public const string TUTORIAL_SHORTMESSAGE_EVENT = "イベントは1部1章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_SUB_PARTY_OPEN = "サブパーティは1部1章4節に挑むことで解放されます";
    public const string TUTORIAL_SHORTMESSAGE_FREE_QUEST = "マップは1部1章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_UNIT = "強化は1部1章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_UNIT_POWER_UP = "レベルアップは1部1章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_UNIT_ENHANCEMENT = "魂強化は1部1章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_UNIT_GIFT = "ギフトは1部1章5節をクリアすると解放されます";
    /// <summary>
    /// Part 1, chapter 2, section 5 is 0102_50 as a code; the texts for weapons and PVP name the
    /// same section.
    /// </summary>
    public const string TUTORIAL_SHORTMESSAGE_RAID = "レイドは1部2章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_UNIT_WEAPON = "装備は1部2章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_SUB_STORY = "絆ストーリーは1部3章5節をクリアすると解放されます";
    public const string TUTORIAL_SHORTMESSAGE_PVP = "闘技場は1部2章5節をクリアすると解放されます";
    /// <summary>
    /// Explains why a battle cannot be given up and names no opening quest, so it is not in
    /// TutorialUnlockMessage either.
    /// </summary>
    public const string TUTORIAL_SHORTMESSAGE_NO_RETIRE = "チュートリアル中のため、リタイアできません";

    /// <summary>What a player is told who taps a feature that is closed still.</summary>
    public static readonly Dictionary<KIND, string> TutorialUnlockMessage = new()
    {
        [KIND.UNIT] = TUTORIAL_SHORTMESSAGE_UNIT,
        [KIND.UNIT_WEAPON] = TUTORIAL_SHORTMESSAGE_UNIT_WEAPON,
        [KIND.UNIT_POWER_UP] = TUTORIAL_SHORTMESSAGE_UNIT_POWER_UP,
        [KIND.UNIT_ENHANCEMENT] = TUTORIAL_SHORTMESSAGE_UNIT_ENHANCEMENT,
        [KIND.UNIT_GIFT] = TUTORIAL_SHORTMESSAGE_UNIT_GIFT,
        [KIND.SUB_STORY] = TUTORIAL_SHORTMESSAGE_SUB_STORY,
        [KIND.RAID] = TUTORIAL_SHORTMESSAGE_RAID,
        [KIND.FREE_QUEST] = TUTORIAL_SHORTMESSAGE_FREE_QUEST,
        [KIND.PVP] = TUTORIAL_SHORTMESSAGE_PVP,
        [KIND.SUB_PARTY_OPEN] = TUTORIAL_SHORTMESSAGE_SUB_PARTY_OPEN,
    };
}
