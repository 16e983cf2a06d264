using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.Home;

// Where each card leads.
public sealed partial class QuestListScreen
{
    public void OnClick() => _onClick?.Invoke();

    public void OnClickReturn() => onReturnClick();

    public void OnClickMain()
    {
        if (_chapterMasterVO is { } chapter)
            WorldStorySceneController.Enter(chapter.episode);
        OnClick();
    }

    public void OnClickKizuna()
    {
        if (IsOpenKizuna)
            OpenMap(firstTargetSubQuestCode, isSubStory: true);
        else
            ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_SUB_STORY);
        OnClick();
    }

    public void OnClickFree()
    {
        if (isOpenFree)
            OpenMap("", isSubStory: false);
        else
            ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_FREE_QUEST);
        OnClick();
    }

    public void OnClickRaid()
    {
        if (Ways.IsOpen(Place.RaidRooms))
            onReturnClick();
        SceneLoader.Instance.globalMenu.OpenRaidMatchingListScreen();
    }

    /// <summary>To the score attack.</summary>
    public void OnClickPvP() => Ways.Open(Place.ScoreAttack);

    public void OnClickEvent()
    {
        if (isEndTutorialEvent)
            OpenEvents(static row => row.isOpen, "現在イベントは開催しておりません", now: true);
        else
            ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_EVENT);
    }

    public void OnClickPrevEvent() => OpenEvents(static row => row.isClose, "前回結果が見れるイベントがありません", now: false);

    public void OnClickSlope()
    {
        if (Slope is { } tower)
        {
            App.core.currentEventCode = MasterVO
                .Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })
                ?.code
                ?? "";
            YomotuInfoScreen.Open(tower, null);
        }
        else
            ShortMessage.Show("現在イベントは開催しておりません");
        OnClick();
    }

    /// <param name="now">They are open; otherwise only their results are left.</param>
    private static void OpenEvents(Predicate<EventMasterVO> isMeant, string none, bool now)
    {
        var events = MasterVO.Instance.event_masters.FindAll(isMeant);
        if (events.Count == 0)
        {
            ShortMessage.Show(none);
            return;
        }
        var dialog = Dialogs.New<EventViewDialog>();
        dialog.Initialize(events[0], events.Count > 1 ? events[^1] : null, now);
        DialogManager.Open(dialog);
    }

    /// <summary>The map comes anew, also for somebody who stands on it.</summary>
    private static void OpenMap(string quest, bool isSubStory)
    {
        if (SceneLoader.Instance.currentSceneName == SceneName.World)
            DummySceneController.Load(Load);
        else
            Load();

        void Load() => WorldSceneController.LoadWithOpenQuest(null, quest, false, false, false, isSubStory, 1);
    }
}
