/*
 * Describes one voice line: who says it, on what occasion, when it may be said and which sound
 * file belongs to it. The kind number ties it to KIND_ENUM, and both battle checks cast it and
 * compare it with fixed sets of kinds. The file path is not stored but built from the fighter's
 * master row, so the master data must be loaded before voice_path is read.
 */
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>One line that a unit says.</summary>
public class VoiceMasterVO
{
    /// <summary>
    /// Key of the fighter whose name group goes into voice_path; that group needs at least four
    /// characters, or the slice throws.
    /// </summary>
    public string unit_code;
    public int kind;
    /// <summary>
    /// Text, so leading zeros reach the file name: a name group ending in 0123 and number 05 give
    /// cv_0123_05.
    /// </summary>
    public string number;

    /// <summary>The season, the days and the hours in which the line may be said; all 0 for always.</summary>
    public int start_month;

    public int end_month;
    public int start_day;
    public int end_day;
    public int start_time;
    public int end_time;
    public bool is_book_play;
    public string message;
    public bool is_once_play;
    public int required_grade;
    /// <summary>
    /// Memory cards sort their fighters' lines by this, lowest first.
    /// </summary>
    public int continue_order;
    public bool is_transform;
    public string messenger_name;

    /// <summary>
    /// Each of these also counts for IsBattleKind, which adds the EX skills, win, lose, retire,
    /// wave move and metamorphosis.
    /// </summary>
    private static readonly KIND_ENUM[] notIgnoreKind =
    [
        KIND_ENUM.ATTACK,
        KIND_ENUM.SKILL_BIG,
        KIND_ENUM.SKILL_NORMAL,
        KIND_ENUM.SKILL_SMALL,
        KIND_ENUM.SKILL_BUFF,
        KIND_ENUM.SKILL_DEBUFF,
        KIND_ENUM.DEAD,
        KIND_ENUM.BATTLE_START,
    ];

    /// <summary>What a unit says at its first to fourth burst break.</summary>
    public static readonly List<int> BREAK_KINDS =
    [
        (int)KIND_ENUM.GRADE_UP_LV5,
        (int)KIND_ENUM.GRADE_UP_LV10,
        (int)KIND_ENUM.GRADE_UP_LV25,
        (int)KIND_ENUM.GRADE_UP_LV30,
    ];

    /// <summary>
    /// Rows carry these numbers, so changing one detaches its lines. MemoryMasterVO uses 226 and
    /// 228 as plain constants for its two pictures. The grade-ups are not one unbroken range:
    /// TITLE, 230, lies between levels 25 and 30.
    /// </summary>
    public enum KIND_ENUM
    {
        MEDIOCRITY = 0,
        SPECIAL_LOGIN = 10,
        HOME_GAME_START = 20,
        HOME_CHARACTER_TAP = 30,
        HOME_CHARACTER_TAP_BODY = 31,
        HOME_ONLY_CHARACTER_TAP = 32,
        GACHA_MESSAGE = 40,
        GACHA_FIRST_GET = 41,
        UNIT_ENHANCEMENT = 50,
        ATTACK = 60,
        SKILL_SMALL = 70,
        SKILL_NORMAL = 80,
        SKILL_BIG = 90,
        SKILL_BUFF = 100,
        SKILL_DEBUFF = 110,
        SKILL_EX = 120,
        SKILL_EX1 = 121,
        SKILL_EX2 = 122,
        SKILL_EX3 = 123,
        DEAD = 130,
        WIN = 140,
        LOSE = 150,
        RETIRE = 160,
        BATTLE_START = 170,
        WAVE_MOVE = 180,
        LEVEL_UP = 190,
        SOUL_UP = 200,
        GIFT = 210,
        GRADE_UP = 220,
        GRADE_UP_LV3 = 221,
        GRADE_UP_LV5 = 222,
        GRADE_UP_LV7 = 223,
        GRADE_UP_LV10 = 224,
        GRADE_UP_LV15 = 226,
        GRADE_UP_LV18 = 227,
        GRADE_UP_LV20 = 228,
        GRADE_UP_LV25 = 229,
        TITLE = 230,
        GRADE_UP_LV30 = 231,
        RANK_UP = 240,
        ROOM_TAP_START = 250,
        ROOM_TAP_END = 260,
        COME_BACK = 270,
        FIRST_DOWNLOAD = 280,
        SCORE_ATTACK_LAST_GRADE_KEEP = 290,
        SCORE_ATTACK_GRADE_UP = 291,
        SCORE_ATTACK_GRADE_KEEP = 292,
        SCORE_ATTACK_GRADE_DOWN = 293,
        METAMORPHOSIS = 300,
    }

    /// <summary>The files are named after the last four characters of the fighter's name group.</summary>
    public string voice_path => $"{AssetBundlePaths.voice_path}cv_{MasterVO.Instance.UnitMasterDic[unit_code].name_group[^4..]}_{number}";

    /// <summary>
    /// Kinds are listed one by one, so a new battle kind has to be added here; an unknown number
    /// gives false.
    /// </summary>
    public bool IsBattleKind =>
        (KIND_ENUM)kind
            is KIND_ENUM.ATTACK
                or KIND_ENUM.SKILL_SMALL
                or KIND_ENUM.SKILL_NORMAL
                or KIND_ENUM.SKILL_BIG
                or KIND_ENUM.SKILL_BUFF
                or KIND_ENUM.SKILL_DEBUFF
                or KIND_ENUM.SKILL_EX
                or KIND_ENUM.SKILL_EX1
                or KIND_ENUM.SKILL_EX2
                or KIND_ENUM.SKILL_EX3
                or KIND_ENUM.DEAD
                or KIND_ENUM.WIN
                or KIND_ENUM.LOSE
                or KIND_ENUM.RETIRE
                or KIND_ENUM.BATTLE_START
                or KIND_ENUM.WAVE_MOVE
                or KIND_ENUM.METAMORPHOSIS;

    /// <summary>The first battle is short and loads only these.</summary>
    public bool IsNotIgnoreInTutorial => notIgnoreKind.Contains((KIND_ENUM)kind);
}
