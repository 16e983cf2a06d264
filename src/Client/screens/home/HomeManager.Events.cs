using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;

namespace Scenes.Home;

// What greets the player first: a story that waits for him at home, or a new event with its film and its announcement. He came to play: with each
// visit one of them is told, and the others wait for the next.
public sealed partial class HomeManager
{
    /// <summary>The stories and events that greet the player have not ended yet; notices and offers wait for them.</summary>
    public bool _eventInformationFlg { get; private set; }

    /// <summary>Plays the first story that the player has not seen, once in each session; without one, tells of events.</summary>
    public void HomeStoryPlayer(List<PlayStoryMasterVO> playStoryMasterVOs)
    {
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        if (!App.core.hasHeardStoryAtHome && playStoryMasterVOs.Find(static story => !IsSeen(story.story_code)) is { } next)
        {
            App.core.hasHeardStoryAtHome = true;
            App.proxy.storyProxy.PlayEventStartStory(next.story_code, EndGreeting, SilenceCharacter, isHomeStart: true);
            return;
        }
        if (!EventCheck())
            loader.PlayCurrentSceneBgm();
        loader.HideHTTPConnectionModal();
    }

    /// <summary>
    /// Tells of the first event that is new to the player, once in each session. What ends within a day is known anew with its next round: it waits
    /// for that.
    /// </summary>
    /// <returns>Its film begins.</returns>
    public bool EventCheck()
    {
        var news = MasterVO.Instance.event_masters.Find(static row =>
            row.isOpen
            && row.endAt - App.Now >= TimeSpan.FromDays(1)
            && (row.isIncludeClanEvent || row.isIncludeItemEvent || row.isIncludeAnyTeamBattle)
            // Whoever can't fight beside others yet is not made to join an alliance.
            && (App.core.playerVO.unlockRaid || !(row.isIncludeClanEvent || row.isIncludeClanPvpEvent))
            // Where things are collected all year round, the slope is the first place to open.
            && (row != ItemEvent || Ways.IsUnlocked(Place.Slope))
            // Whoever has been there knows of it.
            && EventStatus.Instance.GetEventState(row.code)
                is { top_new_flg: true }
                    and ({ movie_view_flg_num: 0 } or { dialog_view_flg_num: 0 })
        );
        if (news is null || App.core.hasHeardOfEvent || hasHeardOfBattle)
        {
            _eventInformationFlg = false;
            return false;
        }
        App.core.hasHeardOfEvent = true;
        var seen = EventStatus.Instance.GetEventState(news.code);
        bool isNew = seen.movie_view_flg_num == 0;
        if (isNew)
        {
            seen.movie_view_flg_num = shown;
            EventStatus.Instance.Save();
        }
        if (!isNew || seen.knows_film)
        {
            ShowEventPageDialogIfNeeded(news);
            return false;
        }
        // Its film says enough of an alliances' event: its story and the choice of an alliance wait there.
        if (news.isIncludeClanEvent || news.isIncludeClanPvpEvent)
        {
            seen.dialog_view_flg_num = shown;
            EventStatus.Instance.Save();
        }
        playEventMovie = true;
        OpenEventMovie(news);
        return true;
    }

    public void OpenEventMovie(EventMasterVO vo)
    {
        var film = Dialogs.New<EventPageMovieScreen>();
        film.Initialize(vo, closeButtonFlg: true, () => GoOnAfterFilm(vo), "");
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

    /// <summary>What a battle has brought was told at this visit: an event is news for the next one.</summary>
    private bool hasHeardOfBattle;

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
            hasHeardOfBattle = true;
            SceneLoader.Instance.HideHTTPConnectionModal();
            yield return Wait.Until(static () => !IsHearingOfBattle);
        }
        GreetWithNews();
    }

    private void GreetWithNews()
    {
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
        if (hasFought && ending?.currentStoryCode is { Length: > 0 } story && !IsSeen(story))
            App.proxy.storyProxy.PlayEventStartStory(story, EndGreeting, isHomeStart: true);
        else
            HomeStoryPlayer(stories);
    }

    private void GoOnAfterFilm(EventMasterVO vo)
    {
        if (vo.isOpen)
            ShowEventPageDialogIfNeeded(vo);
        else
            _eventInformationFlg = false;
        _facesceneGroup.ShowMessageExec(isTouch: false);
    }

    private void EndGreeting()
    {
        _eventInformationFlg = false;
        SceneLoader.Instance.PlayCurrentSceneBgm();
        SceneLoader.Instance.HideHTTPConnectionModal();
    }

    private void SilenceCharacter() => _facesceneGroup.HideMessage(stopVoice: true);
}
