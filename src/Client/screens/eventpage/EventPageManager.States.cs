/*
 * Runs what the event page does on entering and leaving each state; OnCreated registers these
 * handlers and ChangeState leads to them. EnterInitialize fills the pages and hides them, while
 * ChangeInitState, handed to the loading routine, picks the first state to show. The quest, raid,
 * ranking and look-back handlers go through OpenPage, which hides the other pages before they show
 * their own. The fields buttonVO, questCode and storyCode carry what a handler needs, so they must
 * be set before the state changes.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using ENTER_STATE = Orvane.VO.EVENT_ENTER_STATE;

namespace Scenes.EventPage;

// What each state shows, and where it leads back to.
public sealed partial class EventPageManager
{
    /// <summary>What the player has seen opening before the buttons take note of what is open now.</summary>
    private int partsSeen;

    private void EnterInitialize()
    {
        var assets = EventPageAssets.Instance;
        partsSeen = eventStatusData.quest_new_lock_open_anim_num;
        CreateGround(masterVO.backGroundPath);
        _pageTop.Initialize(this);
        _pageQuest.Initialize(this, assets.Find<Picture>(masterVO.questBannerPath));
        _pageRaid.Initialize(this, assets.Find<Picture>(masterVO.raidBannerPath));
        List<EventSectionButtonMasterVO> buttons = [.. masterVO.section_masters.SelectMany(static section => section.button_masters)];
        // The ranking page is set up with the quest of the first ranking button; without such a
        // button, or without its quest, Initialize is not called on it.
        if (buttons.Find(static button => button.isDamageRankingButton)?.quest_master is { } quest)
            _pageDamageRanking.Initialize(quest, ChangeTopState);
        if (buttons.Exists(static button => button.isStoryLookingBack))
            _pageStoryLookBack.Initialize(this);
        _clanIcon.Picture = assets.Find<Picture>(OwnClan?.icon_path);
        HidePages();
        ShowClanIconIfNeeded();
    }

    /// <summary>
    /// A story goes before the requested page if it is unseen or the event is not open; in the
    /// latter case EnterStory passes a story already seen straight on to the first view. Without a
    /// story, an event that is not open shows the first view whatever was requested, and a request
    /// other than Top, Quest, Raid or DamageRanking ends at the look-back page.
    /// </summary>
    private void ChangeInitState()
    {
        string story = masterVO.currentStoryCode;
        if (story.Length > 0 && (!masterVO.isOpen || !IsSeen(story)))
        {
            storyCode = story;
            ChangeState(State.Story);
        }
        else if (!masterVO.isOpen || state == ENTER_STATE.Top)
            ChangeState(State.Top);
        else if (state == ENTER_STATE.Quest)
            ReturnToQuests();
        else if (state == ENTER_STATE.Raid)
            ChangeState(State.Raid);
        else
            ChangeState(state == ENTER_STATE.DamageRanking ? State.DamageRanking : State.StoryLookingBack);
    }

    /// <summary>The quest that has just been won may have opened the next part: then that comes first.</summary>
    private void ReturnToQuests()
    {
        var next = masterVO.available_quest_buttons.Find(static button => button.require_quest_code == App.core.currentEventQuestCode);
        // With partsSeen at 1, a cleared quest that unlocks part 2 gets past this check to
        // LockBreak; with partsSeen at 2, or with no button waiting for this quest, the plain list
        // opens.
        if (next?.require_quest_master is not { isCleared: true } || partsSeen >= next.kind_section_number)
        {
            ChangeState(State.Quest);
            return;
        }
        buttonVO = next;
        LockBreak();
    }

    private void LockBreak()
    {
        // ReturnToQuests has just set the button; without one there is no part to unlock, and the
        // first view opens instead.
        if (buttonVO is not { kind_section_number: var part })
        {
            ChangeTopState();
            return;
        }
        Ground.SetActive(ground: true, quests: true);
        _pageTop.ShowQuestButtons();
        _pageTop.LockQuestButtons();
        LockBreak(part);
    }

    private void EnterStory()
    {
        Ground.StopBGAnimation();
        HidePages();
        // A story asked for through ChangeStoryState is told even if seen, because that sets the
        // flag.
        if (!isShowForciblyStory && IsSeen(storyCode))
        {
            ChangeState(State.Top);
            return;
        }
        ShowBlackScreen();
        App.proxy.storyProxy.PlayEventStartStory(storyCode, () => ChangeState(State.Top));
    }

    /// <summary>
    /// The flag has to fall here: ChangeInitState sets the code alone, and a flag left over would
    /// make it tell a seen story again.
    /// </summary>
    private void LeaveStory()
    {
        (storyCode, isShowForciblyStory) = ("", false);
        SceneLoader.Instance.PlayCurrentSceneBgm();
        HideBlackScreen();
    }

    private void EnterTop()
    {
        Ground.StartBGAnimation(masterVO, _pageTop.Show);
        scrollPos = 0;
        // The top page is left out because the background animation gets its Show as a callback,
        // which may already have run.
        HidePages(exceptTop: true);
        ShowClanIconIfNeeded();
        App.core._beforePageKind = ENTER_STATE.Top;
        // The team film takes the place of the tutorial check on this visit; the check comes with
        // a later entry, once isFirst is false.
        if (teamBattleInfo is { isFirst: true, yourTeamVO: not null })
            PlayTeamMovie();
        else
            CheckAndShowTut();
    }

    /// <summary>Explains the event to whoever sees it for the first time.</summary>
    private void CheckAndShowTut()
    {
        if (eventStatusData.tutorial_view_flg_num == (int)EventStatus.eViewFlgNum.NONE)
            ShowTutorialPopup();
    }

    /// <summary>The house has put the player into a team: its film tells him which.</summary>
    private void PlayTeamMovie()
    {
        // EnterTop has checked both for null. The code is kept in a local because teamBattleInfo
        // can be replaced by a new answer before TellTeam reads it.
        string team = teamBattleInfo!.yourTeamVO!.team_code;
        teamBattleInfo.isFirst = false;
        PlayMovie(TellTeam, team);

        void TellTeam()
        {
            Ground.SetActive(ground: true, quests: true);
            DialogManager.Open(
                ConfirmDialog.Build(
                    "あなたの所属チーム",
                    $"あなたは<color=#D9035E>{MasterVO.Instance.TeamMasterDic[team].name}</color>に配属されました。",
                    OpenHeaderAndTop,
                    "決定"
                )
            );
        }
    }

    private void EnterQuest()
    {
        OpenPage(ENTER_STATE.Quest);
        // The area comes from ChangeQuestState or is still set from before. The page's Show is
        // passed along as a callback, so it appears after its list is filled.
        if (string.IsNullOrEmpty(App.core.currentEventAreaCode))
            ChangeTopState();
        else
            _pageQuest.UpdateList(App.core.currentEventAreaCode, _pageQuest.Show);
    }

    private void EnterRaid()
    {
        OpenPage(ENTER_STATE.Raid);
        // The raid list was already built by the page's Initialize; Show just brings the points up
        // to date.
        _pageRaid.Show();
    }

    private void EnterStoryLookingBack()
    {
        OpenPage(ENTER_STATE.StoryLookingBack);
        _pageStoryLookBack.Show();
    }

    private void EnterDamageRanking()
    {
        OpenPage(ENTER_STATE.DamageRanking);
        // This must follow OpenPage, which has just switched the ground and the icon on. Leaving
        // the state switches the ground and the quests' buttons on again.
        Ground.SetActive(ground: false, quests: false);
        _clanIcon.Node.Active = false;
        _pageDamageRanking.Show();
    }

    /// <summary>One of the pages behind the first view takes its place. The header leads back there, also after a screen that lay over it.</summary>
    private void OpenPage(ENTER_STATE page)
    {
        HidePages();
        ShowClanIconIfNeeded();
        Ground.SetActive(ground: true, quests: false);
        SceneLoader.Instance.SetOnClickReturnButtonAction(ChangeTopState);
        ScreenManager.instance.SetCallBackReturnAction(ChangeTopState, forceChange: true);
        App.core._beforePageKind = page;
    }

    /// <summary>The list stays behind the quest's file.</summary>
    private void EnterQuestInfo()
    {
        // HidePages would hide the quest list too, so the pages are named one by one.
        _pageTop.Hide();
        _pageRaid.Hide();
        _pageDamageRanking.Hide();
        _clanIcon.Node.Active = false;
        if (MasterVO.Instance.QuestMasterDic.GetValueOrDefault(questCode ?? "") is not { } quest)
        {
            Log.Error($"EventQuest is not Exist!  questCode = {questCode}");
            ChangeTopState();
            return;
        }
        // ReturnToQuests compares this code with the quest that a locked button requires.
        App.core.currentEventQuestCode = quest.code;
        _questInfoScreenContainer.Open(quest.code, viewjoin: true, () => CloseQuestInfo(quest.areaMaster), null);
    }

    private void LeaveQuestInfo() => (questCode, states.Before) = (null, State.None);

    private void EnterSceneJump()
    {
        HidePages();
        _clanIcon.Node.Active = false;
        Jump(buttonVO!);
    }

    private void EnterScreen()
    {
        HidePages();
        OpenScreen();
    }

    private void LeaveScreen()
    {
        ForgetScreen();
        ShowClanIconIfNeeded();
    }

    /// <summary>
    /// Looked up anew at each use; null when the player is in none of the event's alliances, which
    /// hides the icon.
    /// </summary>
    private ClanMasterVO? OwnClan => masterVO.clanMasters.Find(static clan => clan.code == App.core.playerVO.clan_code);

    private void ShowClanIconIfNeeded() => _clanIcon.Node.Active = OwnClan is not null;

    private void HidePages(bool exceptTop = false)
    {
        if (!exceptTop)
            _pageTop.Hide();
        _pageQuest.Hide();
        _pageRaid.Hide();
        _pageDamageRanking.Hide();
        _pageStoryLookBack.Hide();
    }

    private static bool IsSeen(string story) => App.core.playerVO.seen_story_codes.Contains(story);
}
