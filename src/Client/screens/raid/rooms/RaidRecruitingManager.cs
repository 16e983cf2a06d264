/*
 * Runs a window of three pages, of which one is visible at a time: open rooms, groups of raids,
 * and the raids of one group. Initialized picks the first page from a quest code; after that GoTo
 * and SelectQuestGroup change currentPageStatus and currentRaidGroupCode and call
 * UpdateRightGroup, which shows the page and starts it. Entering a room is handed to RoomDoor. The
 * channel button waits for an answer from the battle proxy, which may come after the window has
 * gone.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

/// <summary>The door to raids: rooms to join on one side, raids to host on the other.</summary>
public sealed class RaidRecruitingManager : ScreenBase
{
    /// <summary>
    /// The numbers are positions in RightGroupGames, so the two must change together.
    /// </summary>
    public enum PageStatus
    {
        /// <summary>The open rooms.</summary>
        Recruiting = 0,
        SelectQuestGroup = 1,
        QuestList = 2,
    }

    /// <summary>The one that is open, or a new one: one that is closing is gone at the end of the frame.</summary>
    public static RaidRecruitingManager instance =>
        latest == null || latest.mode == Mode.Closed ? latest = Dialogs.New<RaidRecruitingManager>() : latest;

    /// <summary>The pages, in the order of <see cref="PageStatus"/>.</summary>
    public List<Node> RightGroupGames =>
        [_raidRecruitingGroupManager.Node, _raidSelectQuestGroupManager.Node, _raidMakeQuestListManager.Node];

    /// <summary>Runs when the player goes back.</summary>
    public Action? _returnCallback;

    /// <summary>The scene is being left, and the window goes with it: nobody has gone back.</summary>
    internal static void ForgetReturn()
    {
        // Clears the callback, so that the Close that follows has nothing to run. It reads latest
        // and not instance, which would make a new window when none is open.
        if (latest != null)
            latest._returnCallback = null;
    }

    /// <summary>Opens at the rooms, or where a certain raid can be hosted.</summary>
    public void Initialized(string targetQuestCode)
    {
        this.targetQuestCode = targetQuestCode;
        // An unknown code gives null and opens the rooms. The tutorial raid opens the groups,
        // where the lesson points at the first button; any other raid opens the list of its own
        // group.
        var target = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(targetQuestCode);
        (currentPageStatus, currentRaidGroupCode) =
            target is null ? (PageStatus.Recruiting, "")
            : target.code == TutorialDatas.TUTORIAL_RAID_CODE ? (PageStatus.SelectQuestGroup, "")
            : (PageStatus.QuestList, target.raid_group_code);
        // The group buttons must exist before UpdateRightGroup, whose CheckTutorial may point at
        // the first of them.
        _raidSelectQuestGroupManager.Initialized(SelectQuestGroup);
        if (!IsOpen())
            ScreenManager.Open(this, backModal: true);
        _channelButton.Active = false;
        App.proxy.battleProxy.FayeChannels(channels =>
        {
            // The channels are kept in any case, but the window's nodes are touched only if it
            // still exists when the answer comes.
            fayeChannelVOs = channels;
            if (this != null)
                UpdateChanelInfo();
        });
        UpdateRightGroup();
    }

    public override void Close()
    {
        // The window closes first, so the callback runs after the base class has done its part.
        base.Close();
        _returnCallback?.Invoke();
    }

    public void OnClickBuckButton() => onReturnClick();

    public void OnClickParticipationButton() => GoTo(PageStatus.Recruiting);

    /// <summary>Also back from the raids of a group to the groups.</summary>
    public void OnClickOwnerButton() => GoTo(PageStatus.SelectQuestGroup);

    /// <summary>
    /// Sets the state itself, as GoTo would empty the group's code.
    /// </summary>
    public void SelectQuestGroup(string code)
    {
        (currentPageStatus, currentRaidGroupCode) = (PageStatus.QuestList, code);
        UpdateRightGroup();
    }

    /// <summary>
    /// The test passes every room, so a phrase alone decides which room is found; the ticket dialog
    /// then comes before the party screen.
    /// </summary>
    public void OnClickSecretWordButton() => RoomDoor.AskForPhrase(static _ => true, OpenRaidTicketDialog);

    public static void OpenRaidTicketDialog(MatchingVO room) => RoomDoor.OpenRaidTicketDialog(room, () => OpenPartyEditScreen(room));

    public static void OpenPartyEditScreen(MatchingVO room) =>
        RoomDoor.Enter(room, room.isBeginnerBonus ? PartyEditScreen.BEGINNERBONUS_KIND.JOIN : PartyEditScreen.BEGINNERBONUS_KIND.NON_BUFF);

    public static void GoExpeditionAction(string questCode, int roomId, List<int> unitIds, List<int> supportUnitIds) =>
        RoomDoor.GoExpeditionAction(questCode, roomId, unitIds, supportUnitIds);

    public void OnClickChannelButton()
    {
        // Until the list of channels has arrived there is nothing to choose from, and the tap does
        // nothing.
        if (fayeChannelVOs is null)
            return;
        var dialog = Dialogs.New<ChangeChannelDialog>();
        dialog.Init(fayeChannelVOs, () =>
        {
            if (this == null)
                return;
            // Another channel brings other rooms, so the page of rooms is started anew from the
            // top, and the button then takes the new name.
            _raidRecruitingGroupManager.Initialized();
            UpdateChanelInfo();
        });
        DialogManager.Open(dialog);
    }

    public void OnClickQuickJoinButton() => ShortMessage.Show("今後のアップデートで追加される予定です");

    /// <summary>Shows the page.</summary>
    public void UpdateRightGroup()
    {
        // All pages are switched before the chosen one is started below, so that one is already
        // active when it fills itself.
        foreach (var (page, group) in RightGroupGames.Index())
            group.Active = page == (int)currentPageStatus;
        _joinMark.Active = currentPageStatus == PageStatus.Recruiting;
        // The host mark covers both the groups and the raids of a group.
        _hostMark.Active = !_joinMark.Active;
        switch (currentPageStatus)
        {
            case PageStatus.Recruiting:
                _raidRecruitingGroupManager.Initialized();
                break;
            case PageStatus.SelectQuestGroup:
                _raidSelectQuestGroupManager.CheckTutorial();
                break;
            case PageStatus.QuestList:
                // targetQuestCode stays as it was at opening, so it is passed on even when the
                // player has since chosen another group.
                _raidMakeQuestListManager.Initialized(currentRaidGroupCode, targetQuestCode);
                _raidMakeQuestListManager.CheckTutorial();
                break;
        }
    }

    public void UpdateChanelInfo()
    {
        _channelButtonText.Text = App.loader.faye_name ?? "";
        // A missing or empty channel name hides the button.
        _channelButton.Active = _channelButtonText.Text.Length > 0;
    }

    [Bound]
    private Node _channelButton = null!,
        _joinMark = null!,
        _hostMark = null!;

    [Bound]
    private Label _channelButtonText = null!;

    [Bound]
    private RaidRecruitingGroupManager _raidRecruitingGroupManager = null!;

    [Bound]
    private RaidSelectQuestGroupManager _raidSelectQuestGroupManager = null!;

    [Bound]
    private RaidMakeQuestListManager _raidMakeQuestListManager = null!;

    private static RaidRecruitingManager? latest;

    private string targetQuestCode = "";
    private string currentRaidGroupCode = "";
    private PageStatus currentPageStatus;
    private List<FayeChannelVO>? fayeChannelVOs;

    private void GoTo(PageStatus page)
    {
        // A tap on the page already shown does not start it again, which would send the list of
        // rooms back to the top.
        if (currentPageStatus == page)
            return;
        (currentPageStatus, currentRaidGroupCode) = (page, "");
        UpdateRightGroup();
    }
}
