using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;

namespace Scenes.Home;

// What greets the player first: the stories that wait for him at home, then a new event with its film and its announcement.
public sealed partial class HomeManager
{
    /// <summary>The stories and events that greet the player have not ended yet; notices and offers wait for them.</summary>
    public bool _eventInformationFlg { get; private set; }

    /// <summary>Plays the stories that the player has not seen, one after the other, and then tells of events.</summary>
    public void HomeStoryPlayer(List<PlayStoryMasterVO> playStoryMasterVOs)
    {
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        int next = playStoryMasterVOs.FindIndex(static story => !IsSeen(story.story_code));
        if (next >= 0)
        {
            App.proxy.storyProxy.PlayEventStartStory(
                playStoryMasterVOs[next].story_code,
                () => HomeStoryPlayer(playStoryMasterVOs[(next + 1)..]),
                SilenceCharacter,
                isHomeStart: true
            );
            return;
        }
        if (!EventCheck())
            loader.PlayCurrentSceneBgm();
        loader.HideHTTPConnectionModal();
    }

    /// <summary>Tells of the first event that is new to the player: one to which he has found his way himself is none.</summary>
    /// <returns>Its film begins.</returns>
    public bool EventCheck()
    {
        var news = MasterVO.Instance.event_masters.Find(static row =>
            row.isOpen
            && (row.isIncludeClanEvent || row.isIncludeItemEvent || row.isIncludeAnyTeamBattle)
            && EventStatus.Instance.GetEventState(row.code) is var known
            && (known.movie_view_flg_num == 0 || known.dialog_view_flg_num == 0)
            // Whoever has still to choose an alliance for it is led there by the news.
            && (known.top_new_flg || EventPageSceneController.MustJoin(row))
        );
        if (news is null)
        {
            _eventInformationFlg = false;
            return false;
        }
        var seen = EventStatus.Instance.GetEventState(news.code);
        if (seen.movie_view_flg_num != 0)
        {
            ShowEventPageDialogIfNeeded(news);
            return false;
        }
        seen.movie_view_flg_num = shown;
        EventStatus.Instance.Save();
        if (seen.knows_film)
        {
            GoOnToEvent(news);
            return false;
        }
        playEventMovie = true;
        OpenEventMovie(news);
        return true;
    }

    public void OpenEventMovie(EventMasterVO vo)
    {
        var film = Dialogs.New<EventPageMovieScreen>();
        film.Initialize(
            vo,
            closeButtonFlg: true,
            () =>
            {
                GoOnToEvent(vo);
                _facesceneGroup.ShowMessageExec(isTouch: false);
            },
            ""
        );
        SceneLoader.Instance.globalMenu.CloseHeader();
        film.Node.Active = true;
        ScreenManager.Open(film, behindHeader: false, backModal: true);
    }

    public void ShowEventPageDialogIfNeeded(EventMasterVO vo)
    {
        var seen = EventStatus.Instance.GetEventState(vo.code);
        if (seen.dialog_view_flg_num != 0 || !TutorialDatas.HasHad(TutorialDatas.KIND.UNIT_WEAPON))
        {
            _eventInformationFlg = false;
            return;
        }
        OpenEventPageDialog(vo);
        seen.dialog_view_flg_num = shown;
        EventStatus.Instance.Save();
    }

    public void OpenEventPageDialog(EventMasterVO vo)
    {
        if (!MasterVO.Instance.event_masters.Exists(static row => row.isOpen && !row.isIncludePvpEvent))
        {
            ShortMessage.Show(noEvent);
            // Notices and offers go on.
            _eventInformationFlg = false;
            return;
        }
        var dialog = Dialogs.New<EventPageDialog>();
        dialog.Initialize(vo, () => _eventInformationFlg = false, callbackOnClickModal: null);
        DialogManager.Open(dialog);
    }

    /// <summary>Whoever belongs to none of the event's alliances gets one first, and is greeted anew with it.</summary>
    public void GoClanSelectSceneIfNeeded(EventMasterVO vo)
    {
        if (EventPageSceneController.HasJoined(vo))
            ShowEventPageDialogIfNeeded(vo);
        else
            InfluenceSelectedTeamSceneController.Load(vo, () => HomeSceneController.LoadAfterJoining(Errand));
    }

    /// <summary>To the event of now, or the one that is still to be seen.</summary>
    public void OnClickEventPage()
    {
        var events = MasterVO.Instance.event_masters.FindAll(static row => !row.isIncludePvpEvent);
        if ((events.Find(static row => row.isOpen) ?? events.Find(static row => row.isView)) is { } current)
            EventViewDialog.EventPageSceneLoad(current.code);
        else
            ShortMessage.Show(noEvent);
    }

    /// <summary>Tells once more of the event whose things are collected all year round.</summary>
    public void OnClickOpenEventPageDialog()
    {
        if (ItemEvent is { } row)
            OpenEventPageDialog(row);
        else
            ShortMessage.Show("イベントがありません");
    }

    [Bound]
    private Node _itemEventButton = null!;

    private static EventMasterVO? ItemEvent =>
        MasterVO.Instance.event_masters.Find(static row => row is { code: "code_event_2000_0110_item", isOpen: true });

    /// <summary>What the device keeps of a film or an announcement that was shown here.</summary>
    private const int shown = (int)EventStatus.eViewFlgNum.END_VIEW;

    private const string noEvent = "現在開催中のイベントが見つかりません";

    /// <summary>An event's film plays: the home character waits with his greeting.</summary>
    private bool playEventMovie;

    private static bool IsHearingOfBattle => TutorialPlayer.instance.waitingFlg > 0;

    private static bool IsSeen(string story) => App.core.playerVO.seen_story_codes.Contains(story);

    /// <summary>Comrades of a raid may wait for the player in the next room: then the news waits until he has left them.</summary>
    private IEnumerator<Wait> GreetOnceAlone()
    {
        _eventInformationFlg = true;
        playEventMovie = false;
        if (SceneLoader.Instance._reMatching)
        {
            // The room's screen goes after the room: it would take whatever lies over it in its own place.
            yield return Wait.Until(static () =>
                !SceneLoader.Instance._reMatching && App.core.currentMatchingVO is null && !ScreenManager.isOpenAnyScreen
            );
            // Whoever went on with a raid as soon as he had come has not had the stamps of the day yet.
            if (HomeSceneController.CheckAndGoLoginBonus(null))
                yield break;
        }
        if (IsHearingOfBattle)
        {
            SceneLoader.Instance.HideHTTPConnectionModal();
            yield return Wait.Until(static () => !IsHearingOfBattle);
        }
        GreetWithNews();
    }

    private void GreetWithNews()
    {
        if (App.loader.IsDayOver)
        {
            // He is led to the title. All this would pass behind the message that says so: it waits until he has logged in again.
            SceneLoader.Instance.HideHTTPConnectionModal();
            _eventInformationFlg = false;
            return;
        }
        if (!TutorialDatas.HasHad(TutorialDatas.KIND.UNIT) || !TutorialDatas.HasHad(TutorialDatas.KIND.QUEST_LIST))
        {
            SceneLoader.Instance.HideHTTPConnectionModal();
            _eventInformationFlg = false;
            return;
        }
        var stories = MasterVO
            .Instance.play_story_masters.Where(static story => story is { isActive: true, PlayHome: true, IsUnLockALL: true })
            .OrderBy(static story => story.sort_order)
            .ToList();
        var ending = MasterVO.Instance.event_masters.Find(static row => row is { isClose: true, isIncludeClanEvent: true });
        bool hasFought = MasterVO.Instance.ClanMasterDic.ContainsKey(App.core.playerVO.clan_code ?? "");
        if (hasFought && ending is not null && !IsSeen(ending.currentStoryCode))
            App.proxy.storyProxy.PlayEventStartStory(ending.currentStoryCode, () => HomeStoryPlayer(stories), isHomeStart: true);
        else
            HomeStoryPlayer(stories);
    }

    /// <summary>What the film of an event leads to. Between alliances its story comes first, and then the choice of one.</summary>
    private void GoOnToEvent(EventMasterVO vo)
    {
        if (!vo.isOpen)
            _eventInformationFlg = false;
        else if (!vo.isIncludeClanEvent && !vo.isIncludeClanPvpEvent)
            ShowEventPageDialogIfNeeded(vo);
        else if (IsSeen(vo.currentStoryCode))
            GoClanSelectSceneIfNeeded(vo);
        else
            App.proxy.storyProxy.PlayEventStartStory(
                vo.currentStoryCode,
                () =>
                {
                    GoClanSelectSceneIfNeeded(vo);
                    SceneLoader.Instance.PlayCurrentSceneBgm();
                },
                isHomeStart: true
            );
    }

    private void SilenceCharacter() => _facesceneGroup.HideMessage(stopVoice: true);
}
