using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>To where a quest is fought. One that is closed still names those that open it.</summary>
public sealed class QuestWay() : Way(Place.Quest)
{
    public override string? WhyLocked(string code) => IsFree(code) && !MapWay.HasFights ? Ways.WhyNot(Place.FreeQuests) : null;

    public override string? WhyClosed(string code) => Find(code) is null ? "該当のクエストが存在しません" : null;

    public override void Enter(string code)
    {
        var quest = Find(code)!;
        if (quest.kind == (int)QuestMasterVO.KIND.MAIN)
            Ways.Open(Place.Story, $"{LineOf(quest)}");
        // The map explains itself first.
        else if (IsFree(code) && !TutorialDatas.HasHad(TutorialDatas.KIND.FREE_QUEST))
            Ways.Open(Place.Map);
        // What he wins there should count for somebody.
        else if (EventOf(quest) is { } its && EventPageSceneController.MustJoin(its))
            Ways.Open(Place.Event, its.code);
        else if (quest is { isOpenArea: true, ableToEnter: true })
            Ways.Open(Place.Map, code);
        else if (quest is { isOpenArea: true, isCleardRequredQuest: true, ableToEnterWeekly: false })
            ShortMessage.Show("このクエストは特定の曜日にのみ挑戦可能です");
        else
            LockedQuests.Tell(Required(quest));
    }

    private static QuestMasterVO? Find(string code) => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(code);

    private static EventMasterVO? EventOf(QuestMasterVO quest) => MasterVO.Instance.EventMasterDic.Find(quest.areaMaster.event_code);

    private static bool IsFree(string code) => Find(code) is { kind: (int)QuestMasterVO.KIND.FREE };

    /// <summary>Where the story goes on towards that quest: one line may wait for another.</summary>
    private static int LineOf(QuestMasterVO quest)
    {
        while (quest.requiredQuestMasters.Find(static row => row is { kind: (int)QuestMasterVO.KIND.MAIN, isCleared: false }) is { } before)
            quest = before;
        return MasterVO.Instance.ChapterMasterDic.Find(quest.chapter_code)?.episode ?? (int)ChapterMasterVO.EPISODE_KIND.COMMON;
    }

    /// <summary>A quest that asks for none opens with its area.</summary>
    private static IEnumerable<QuestMasterVO> Required(QuestMasterVO quest) =>
        quest.requiredQuestMasters.Count > 0
            ? quest.requiredQuestMasters
            : MasterVO.Instance.quest_masters.Where(row => row.release_area_code == quest.area_code).Take(1);
}
