using Orvane.Core;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>One condition that unlocks a story for watching again.</summary>
public class PlayStoryKeyMasterVO
{
    public string play_story_code;
    public int kind;

    /// <summary>By kind: the grade to reach, the story to watch or the quest to clear.</summary>
    public string kind_code;

    public enum KIND
    {
        NONE = 0,
        GRADE = 1,
        STORY = 2,
        QUEST = 3,
    }

    public KIND Kind => (KIND)kind;

    public PlayStoryMasterVO? GetStoryPlayMaster => MasterVO.Instance.play_story_masters.Find(row => row.code == play_story_code);

    public bool IsUnLock =>
        Kind switch
        {
            KIND.NONE => true,
            KIND.GRADE => StoryUnit is { } unit && int.TryParse(kind_code, out var grade) && unit.grade >= grade,
            KIND.STORY => App.core.playerVO.seen_story_codes?.Contains(kind_code) ?? false,
            KIND.QUEST => App.core.playerVO.quests?.Exists(quest => quest.quest_code == kind_code && quest.is_received_reward) ?? false,
            _ => Unknown(false),
        };

    /// <summary>What the player has to do, as he reads it.</summary>
    public string GetUnAchievedKeyText =>
        Kind switch
        {
            KIND.NONE => "",
            KIND.GRADE => StoryUnit?.unitMaster is { } unit ? $"【{unit.name_version}】{unit.name}の親愛度{kind_code}を達成する" : "",
            KIND.STORY => StoryTitle + "を視聴する",
            KIND.QUEST => NameOf(MasterVO.Instance.QuestMasterDic[kind_code]) + "をクリアする",
            _ => Unknown(""),
        };

    private UnitVO? StoryUnit =>
        GetStoryPlayMaster is { } story ? App.core.unitVOs.Find(unit => unit.unit_code == story.pair_kind_code) : null;

    private string StoryTitle =>
        MasterVO.Instance.play_story_masters.Find(row => row.story_code == kind_code)?.title
        ?? MasterVO.Instance.garden_special_talk_masters.Find(row => row.scenario_code == kind_code)?.talk_title
        ?? kind_code;

    /// <summary>Mostly it bears the name of the very story that it opens, so where it lies in the quests' list is said too.</summary>
    private static string NameOf(QuestMasterVO quest) =>
        quest.Under(
            (QuestMasterVO.KIND)quest.kind switch
            {
                QuestMasterVO.KIND.MAIN => "メインストーリー",
                QuestMasterVO.KIND.SUB => "絆ストーリー",
                _ => null,
            }
        );

    private T Unknown<T>(T result)
    {
        Utils.LogError($"{play_story_code}未実装の種別を取得しています(kind : {kind})");
        return result;
    }
}
