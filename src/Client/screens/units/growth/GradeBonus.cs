using Orvane.Core;
using Orvane.VO;

namespace Scenes.Unit.Grade;

/// <summary>What a step of affection brings, in words.</summary>
internal static class GradeBonus
{
    public const int STATUS_BIG_UP_LEVEL = 20;

    /// <summary>What is said of the first to the fourth burst break.</summary>
    public static readonly string[] BURST_BREAKE_TEXT_ARRAY =
    [
        "\nバーストブレイク♡",
        "\nダブルブレイク♡",
        "\nトリプルブレイク♡",
        "\nクアッドブレイク♡",
    ];

    /// <param name="row">The step.</param>
    /// <param name="costReduction">By how much he takes less room in a party.</param>
    /// <param name="hasHomeVoice">He says something new at home.</param>
    /// <param name="burstBreaks">How many he has in all.</param>
    public static string TextOf(UnitGradeAttributeMasterVO row, int costReduction, bool hasHomeVoice, int burstBreaks)
    {
        string text = row.level == STATUS_BIG_UP_LEVEL ? "ステータスUP大" : "ステータスUP";
        if (costReduction != 0)
            text += $"\n編成コスト-{costReduction}";
        if (hasHomeVoice)
            text += "\nホームボイス追加";
        int burstBreak = BreakAt(row.level, burstBreaks);
        if (burstBreak > 0)
            text += BURST_BREAKE_TEXT_ARRAY[burstBreak - 1];
        if (row.isPassiveLvUp)
            text += "\nリーダースキルLvUP";
        if (row.haveMemoryIllustration)
            text += "\nメモリアルシーン解放";
        else if (row.isRewardItem)
            text += $"\n{row.reward_item_masters[0].GetItemMaster.name}{row.reward_item_masters[0].amount}個";
        return text;
    }

    /// <returns>Which burst break happens at that grade; 0 for none.</returns>
    public static int BreakAt(int grade, int burstBreaks) =>
        Array.IndexOf(UnitGradeAttributeMasterVO.BREAK_LEVELS, grade) is > 0 and var number && number <= burstBreaks ? number : 0;

    public static bool HasHomeVoice(string unitCode, int grade) =>
        App.core.voiceMasters.Exists(voice =>
            voice.unit_code == unitCode
            && voice.required_grade == grade
            && (VoiceMasterVO.KIND_ENUM)voice.kind
                is VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP
                    or VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP_BODY
        );

    /// <summary>The story that this grade helps to open.</summary>
    public static PlayStoryMasterVO? StoryOf(string unitCode, int grade)
    {
        string code = grade.ToString(System.Globalization.CultureInfo.InvariantCulture);
        return MasterVO.Instance.play_story_masters.Find(story =>
            story.IsPair(PlayStoryMasterVO.PAIR_KIND.UNIT, unitCode)
            && story.keys.Exists(key => key.Kind == PlayStoryKeyMasterVO.KIND.GRADE && key.kind_code == code)
        );
    }
}
