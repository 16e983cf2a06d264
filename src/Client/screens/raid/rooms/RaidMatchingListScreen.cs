using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

/// <summary>The rooms that an alliance sees from its battle, and beside them the raids that one can host.</summary>
public sealed class RaidMatchingListScreen : ScreenBase
{
    public enum RaidFilterType
    {
        All = 0,
        Event = 1,
        Normal = 2,

        /// <summary>No rooms: the raids that can be hosted.</summary>
        MakeRaid = 3,
    }

    public override bool StandsAlone => true;

    /// <summary>The one that is open, or a new one: one that is closing is gone at the end of the frame.</summary>
    public static RaidMatchingListScreen instace =>
        instance == null || instance.mode == Mode.Closed ? instance = Dialogs.New<RaidMatchingListScreen>() : instance;

    /// <summary>Runs when the player goes back.</summary>
    public Action? returnCallback;

    /// <param name="targetQuestCode">Only rooms of this raid; empty for all.</param>
    /// <param name="makeRaid">Open at the raids that can be hosted.</param>
    /// <param name="setFirstPositionAtQuestCode">There the target stands at the top.</param>
    /// <param name="isShowBestTime">Open at the times of the fastest.</param>
    public void Initialize(string targetQuestCode, bool makeRaid, bool setFirstPositionAtQuestCode, bool isShowBestTime)
    {
        (this.targetQuestCode, this.makeRaid, this.setFirstPositionAtQuestCode) = (targetQuestCode, makeRaid, setFirstPositionAtQuestCode);
        if (!IsOpen())
            ScreenManager.Open(this, backModal: true);
        _channelButton.Active = false;
        App.proxy.battleProxy.FayeChannels(ShowChannelInfo);
        _questNameTitle.Text = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(targetQuestCode)?.name ?? "";
        _questNameTitle.Node.Active = _questNameTitle.Text.Length > 0;
        RoomNews.Follow(RefreshRooms);
        filterType = makeRaid ? RaidFilterType.MakeRaid : RaidFilterType.All;
        FilterStatus.Instance.raid_group = (int)filterType;
        _secretWordButton.Active = true;
        for (int place = 0; place < _filterToggles.Length; place++)
        {
            var type = (RaidFilterType)place;
            _filterToggles[place].Change.Clear();
            _filterToggles[place].IsOn = type == filterType;
            _filterToggles[place].Change.Add(isOn => OnClickFilter(isOn, type));
        }
        ShowList();
        CheckTutorial();
        if (!isShowBestTime)
            return;
        _filterToggles[(int)RaidFilterType.MakeRaid].IsOn = true;
        OnClickTopTimeAttackListButton();
    }

    public override void Close()
    {
        base.Close();
        returnCallback?.Invoke();
    }

    public void OnReturnClick() => onReturnClick();

    public void OnClickSecretWordButton() => RoomDoor.AskForPhrase(CanEnterMatching, OpenPartyEditScreen);

    /// <summary>The list begins anew: whoever looks for people from now on comes into it.</summary>
    public void OnClickClearButton()
    {
        App.core.currentMatchingList.Clear();
        App.core.UpdateExistenceMatchingList();
        RefreshRooms();
        ShortMessage.Show("参加要請のリストをリセットしました");
    }

    public void OnClickChannelButton()
    {
        if (fayeChannels is null)
            return;
        var dialog = Dialogs.New<ChangeChannelDialog>();
        dialog.Init(fayeChannels, RestartScreen);
        DialogManager.Open(dialog);
    }

    public void RestartScreen()
    {
        if (this != null)
            Initialize(targetQuestCode, makeRaid, setFirstPositionAtQuestCode, isShowBestTime: false);
    }

    public void UpdateRaidList(RaidFilterType type)
    {
        filterType = type;
        FilterStatus.Instance.raid_group = (int)type;
        FilterStatus.Instance.Save();
        _secretWordButton.Active = type != RaidFilterType.MakeRaid;
        ShowList();
    }

    public bool IsTargetRaid(MatchingVO room) =>
        (targetQuestCode.Length == 0 || MasterVO.Instance.QuestMasterDic[targetQuestCode].target_codes.Contains(room.raid_code))
        && CanEnterMatching(room)
        && (
            filterType is RaidFilterType.All or RaidFilterType.MakeRaid
            || room.raidMasterVO.kind == (int)RaidMasterVO.KIND.NORMAL == (filterType == RaidFilterType.Normal)
        );

    /// <summary>Rooms of other alliances are none of his.</summary>
    public static bool CanEnterMatching(MatchingVO room) =>
        string.IsNullOrEmpty(room.clan_code) || room.clan_code == App.core.playerVO.clan_code;

    public static void OpenPartyEditScreen(MatchingVO room) =>
        RoomDoor.OpenRaidTicketDialog(room, () => RoomDoor.Enter(room, PartyEditScreen.BEGINNERBONUS_KIND.NON_BUFF));

    public static void GoExpeditionAction(string questCode, int roomId, List<int> unitIds, List<int> supportUnitIds) =>
        RoomDoor.GoExpeditionAction(questCode, roomId, unitIds, supportUnitIds);

    public void OnClickRaidQuestListButton() => _raidMakeList.TurnTo(RaidMakeQuestListManager.RaidDataToggleKind.Nomal);

    public void OnClickPlayerTimeAttackListButton() => _raidMakeList.TurnTo(RaidMakeQuestListManager.RaidDataToggleKind.MyRecord);

    public void OnClickTopTimeAttackListButton() => _raidMakeList.TurnTo(RaidMakeQuestListManager.RaidDataToggleKind.BestTime);

    /// <summary>The raids that can be hosted stand in another order, or others of them are hidden.</summary>
    public void FilterInitSortAndFilter() => _raidMakeList.FilterInitSort();

    public void OpenQuestInfo(string code) => _raidMakeList.OpenQuestInfo(code);

    public void OpenRankingPopUp(string code) => _raidMakeList.OpenRankingPopUp(code);

    protected override void OnDestroyed() => RoomNews.Leave(RefreshRooms);

    private static RaidMatchingListScreen? instance;

    [Bound]
    private RaidMatchingListScrollView _scrollView = null!;

    [Bound]
    private RaidMakeQuestListManager _raidMakeList = null!;

    [Bound]
    private Node _raidList = null!,
        _nothingTextGO = null!,
        _secretWordButton = null!,
        _channelButton = null!;

    [Bound]
    private Label _questNameTitle = null!,
        _channelButtonText = null!;

    /// <summary>In the order of their types.</summary>
    [Bound]
    private Toggle[] _filterToggles = null!;

    private string targetQuestCode = "";
    private bool makeRaid;
    private bool setFirstPositionAtQuestCode;
    private RaidFilterType filterType;
    private List<FayeChannelVO>? fayeChannels;

    /// <summary>Who has not heard yet how raids go hears it here, and is shown the first one, which he hosts.</summary>
    private void CheckTutorial()
    {
        var lesson = TutorialPlayer.instance;
        if (TutorialDatas.HasHad(TutorialDatas.KIND.RAID))
        {
            lesson.playingKind = TutorialDatas.KIND.NONE;
            return;
        }
        lesson.Play(
            TutorialDatas.KIND.RAID,
            firstTrigger: true,
            onStart: static () => CanvasModal.Instance.Hide(),
            onEnd: () =>
            {
                lesson.playingKind = TutorialDatas.KIND.RAID;
                if (this == null)
                    return;
                makeRaid = true;
                _filterToggles[(int)RaidFilterType.MakeRaid].IsOn = true;
                // It may have been on before the lesson, which leaves its own raid alone there.
                ShowList();
                _raidMakeList.CheckTutorial();
            },
            kindUpdate: false
        );
    }

    private void OnClickFilter(bool isOn, RaidFilterType type)
    {
        if (!isOn)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        UpdateRaidList(type);
    }

    private void ShowList()
    {
        bool hosts = filterType == RaidFilterType.MakeRaid;
        _raidList.Active = !hosts;
        _raidMakeList.Node.Active = hosts;
        if (hosts)
            _raidMakeList.Initialized("", setFirstPositionAtQuestCode ? targetQuestCode : "");
        else
            RefreshRooms();
    }

    /// <summary>News of rooms leaves the raids that can be hosted alone.</summary>
    private void RefreshRooms()
    {
        var rows = App
            .core.currentMatchingList.Where(IsTargetRaid)
            .Select(static room => new RaidMatchingListItemData(room, () => OpenPartyEditScreen(room)))
            .ToList();
        _scrollView.Initialize(rows);
        _nothingTextGO.Active = rows.Count == 0;
    }

    private void ShowChannelInfo(List<FayeChannelVO> channels)
    {
        fayeChannels = channels;
        if (this == null)
            return;
        _channelButtonText.Text = App.loader.faye_name ?? "";
        _channelButton.Active = _channelButtonText.Text.Length > 0;
    }
}
