using System.Collections.Specialized;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using R3;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

/// <summary>
/// The room in which up to three players meet before a raid: they come, change their parties, get ready and greet each other, until the host
/// begins. What the others do arrives over the room's channel.
/// </summary>
public sealed partial class RaidLobbyScreen : PartyScreen
{
    /// <summary>Opens the room that the player is in.</summary>
    /// <param name="onClose">He has left it.</param>
    public static RaidLobbyScreen Show(string questCode, List<string>? dropItemCodes = null, Action? onClose = null)
    {
        var room = Dialogs.New<RaidLobbyScreen>();
        room.Initialize(questCode, dropItemCodes, onClose);
        SceneLoader.Instance.globalMenu.CloseHeader();
        ScreenManager.Open(room, behindHeader: false, backModal: true);
        return room;
    }

    public override QuestMasterVO? questMaster => quest;

    /// <summary>Escape leaves the room as its own button does.</summary>
    public override Action onReturnClick => OnClickCloseButton;

    public override bool LiesOnMainCanvas => true;

    public void Initialize(string questCode, List<string>? dropItemCodes, Action? onClose)
    {
        closeCallback = onClose;
        quest = MasterVO.Instance.QuestMasterDic[questCode];
        dropItemCodeList = dropItemCodes ?? quest.DropItemsWithEvent.ConvertAll(static drop => drop.item_code);
        raidMaster = MasterVO.Instance.RaidMasterDic[quest.target_codes[0]];
        room = App.core.currentMatchingVO!;
        isOwner = room.isOwner;
        _questNameText.Text = quest.name;
        ShowEnemy();
        ShowComment();
        ShowBonus();
        var live = App.proxy.fayeProxy;
        (live.onStampReceive, live.onChangePartyReceive, live.onBattleStart) = (ReceivePlayerStamp, ReceiveChangeParty, ReceiveBattleStart);
        _stampModule.Initialize(MasterVO.Instance.stamp_masters, static stamp => App.proxy.matchingProxy.Stamp(stamp.name));
        BeginTimes();
        SetUpParty();
        subscriptions.Add(room.reactiveStatus.Subscribe(OnStatus));
        room.reactiveRaidPlayerVOs.CollectionChanged += OnMembersChanged;
        // Guests may be led into the battle from now on.
        room.isJoinRoomSceneLoaded.Value = true;
        SetParties();
        ShowReadiness();
    }

    public void OnClickStampButton() => _stampModule.OnClickOpenStampButton((int)StampModule.CATEGORY.MATCHING);

    public void OnClickChatButton() => SceneLoader.Instance.globalMenu.OnClickChatButton(alpha: 0.9f, fromRaid: true);

    /// <summary>Calls a resident into the first free seat.</summary>
    public void OnClickHelpButton()
    {
        if (waitJoin)
            return;
        waitJoin = true;
        App.proxy.matchingProxy.CallGhost(
            room,
            () => waitJoin = false,
            answer =>
            {
                waitJoin = false;
                Tell(answer);
            }
        );
    }

    protected override void OnStarted()
    {
        CheckTutorial();
        LightCandle();
    }

    /// <summary>While another screen lay over the room, somebody may have come or gone.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (isRefreshing)
            StartRoutine(WaitJoin());
    }

    protected override void OnDestroyed() => DisposeSubscriptions();

    [Bound]
    private BattleFilePicture _enemyPicture = null!;

    [Bound]
    private Label _questNameText = null!,
        _enemyNameText = null!,
        _enemyRankText = null!,
        _memberCountText = null!;

    /// <summary>One for each place in the room; a taken one shines.</summary>
    [Bound]
    private Node[] _memberSeals = null!;

    /// <summary>The seats beside the player's own.</summary>
    [Bound]
    private RaidLobbyItem[] _raidLobbyItemList = null!;

    [Bound]
    private StampModule _stampModule = null!;

    [Bound]
    private RaidComment _raidComment = null!;

    [Bound]
    private Button _raidCommentButton = null!;

    [Bound]
    private BeginnerBonusBanner _beginnerBonusBanner = null!;

    /// <summary>The same fighters have less power elsewhere.</summary>
    [Bound]
    private Node _bonusWord = null!;

    private static readonly Orvane.Sound.SEData matchSE = new();

    private readonly List<IDisposable> subscriptions = [];
    private MatchingVO room = null!;
    private QuestMasterVO quest = null!;
    private RaidMasterVO raidMaster = null!;
    private List<string>? dropItemCodeList;
    private Action? closeCallback;
    private bool isOwner;

    /// <summary>A resident has been called and is on his way.</summary>
    private bool waitJoin;

    private bool isRefreshing;

    private static bool IsMe(RaidPlayerVO member) => member.playerVO.id == App.core.playerVO.id;

    private IEnumerable<RaidLobbyItem> Guests => _raidLobbyItemList.Where(static seat => seat.raidPlayer is not null);

    /// <summary>Says why the server has refused. Whatever else went wrong has been told already.</summary>
    private static void Tell(ServerRequest answer)
    {
        if (AppLoader.HasRefused(answer))
            ShortMessage.Show(AppLoader.MessageOf(answer));
    }

    private void ShowEnemy()
    {
        _enemyNameText.Text = room.enemyUnitMasterVO.name;
        _enemyRankText.Text = $"推奨 {quest.recommended_rank}";
        _enemyPicture.Show(quest.image_name?.FirstOrDefault(), [room.enemyUnitMasterVO]);
    }

    private void ShowComment()
    {
        if (isOwner)
            _raidComment.Initialize(UpdateComment);
        else
            _raidComment.InitializeGuest(room.comment);
        _raidCommentButton.Interactable = isOwner;
    }

    /// <summary>Tells everybody what the host has written.</summary>
    private static void UpdateComment() => App.proxy.matchingProxy.SetComment(RaidCommentText.Instance.commentText ?? "", null);

    private void ShowBonus()
    {
        _beginnerBonusBanner.Node.Active = false;
        _bonusWord.Active = HasBeginnerBonus;
        if (isOwner)
            _beginnerBonusBanner.InitializeOpen(quest);
        else if (HasBeginnerBonus)
            _beginnerBonusBanner.InitializeJoin();
    }

    private bool HasBeginnerBonus => isOwner ? quest.isBeginnerBonus : room.beginner_bonus_count < quest.beginner_bonus_count_limit;

    /// <summary>Who sits where.</summary>
    private void SetParties()
    {
        _memberCountText.Text = $"{room.member_count}/{MatchingVO.MAX_MEMBER_NUM}";
        for (int place = 0; place < _memberSeals.Length; place++)
            _memberSeals[place].Active = place < room.member_count;
        var guests = room.reactiveRaidPlayerVOs.Where(static member => !IsMe(member)).ToList();
        if (guests.Count > 0)
            SoundManager.Instance.PlaySE(matchSE);
        for (int seat = 0; seat < _raidLobbyItemList.Length; seat++)
            if (seat < guests.Count)
                _raidLobbyItemList[seat].SetData(guests[seat], quest, quest.isSpecialQuest, guests[seat].playerVO.id == room.owner_id);
            else
                _raidLobbyItemList[seat].Clear(canCall: isOwner && seat == guests.Count);
        PlaceRecruitment(guests.Count);
        ShowTotals();
    }

    private void OnMembersChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
        if (isRefreshing)
            return;
        isRefreshing = true;
        if (Node.ActiveInTree)
            StartRoutine(WaitJoin());
    }

    /// <summary>Several who come at once are shown together.</summary>
    private IEnumerator<Wait> WaitJoin()
    {
        yield return Wait.Until(() => !waitJoin && !SceneLoader.Instance.httpConnectionModalIsActive);
        isRefreshing = false;
        SetParties();
    }

    private void OnStatus(int status)
    {
        if (status is not (MatchingVO.STATUS_QUITED or MatchingVO.STATUS_KICKED))
            return;
        Forget();
        // It may have happened before the screen has opened.
        Utils.NextFrameCall(() =>
        {
            if (this != null)
                QuitLobby("レイドが解散されました。", status == MatchingVO.STATUS_KICKED);
        });
    }

    private void ReceiveChangeParty(RaidPlayerVO member)
    {
        foreach (var seat in _raidLobbyItemList)
            seat.ChangeData(member, quest);
        ShowTotals();
    }

    /// <summary>The player's own stamps are seen when they have been round as well.</summary>
    private void ReceivePlayerStamp(int playerId, string stampName)
    {
        int seat = Array.FindLastIndex(_raidLobbyItemList, seat => seat.raidPlayer?.playerVO.id == playerId);
        if (playerId == App.core.playerVO.id)
            _stampModule.ShowStampBalloon(playerId, stampName, 0);
        else if (seat >= 0)
            _stampModule.ShowStampBalloon(playerId, stampName, seat + 1);
    }
}
