using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Raid;

/// <summary>An open room in a list, and what a tap on it does.</summary>
public sealed class RaidMatchingListItemData(MatchingVO room, Action enter)
{
    public MatchingVO matchingVO => room;

    /// <summary>When it is gone. Its last second is too short to come in.</summary>
    public DateTime reftDate { get; } = room.receiveDate.AddSeconds(room.left_sec);

    public Action onClick => enter;

    /// <summary>Whether the room has closed, as the session knows already.</summary>
    public bool isRemoved;
}

/// <summary>What all rows of open rooms tell: who looks for whom, how many are there, and how long it is still open.</summary>
public abstract class RoomListItem : TableViewCell<RaidMatchingListItemData>
{
    public override void UpdateContent(RaidMatchingListItemData itemData)
    {
        var room = itemData.matchingVO;
        if (_data is not null && _data.matchingVO.id != room.id)
            settledAt = Stage.Clock.Game + secondsToNotice;
        _data = itemData;
        _questMasterVO = room.questMasterVO!;
        _questNameText.Text = _questMasterVO.name;
        _enemyIconRawImage.ShowWhenLoaded(room.enemyUnitMasterVO.icon_path);
        _enemyRankText.Text = $"推奨ランク {_questMasterVO.recommended_rank}";
        _ownerNameText.Text = room.owner_name;
        _crownObje.Node.Active = room.IsPutCrown;
        if (room.IsPutCrown)
            _crownObje.Picture = room.GetCrownSprite()!;
        _commentText.Text = room.comment ?? "";
        _commentBalloon.Active = _commentText.Text.Length > 0;
        for (int place = 0; place < _entrantIcons.Length; place++)
            _entrantIcons[place].Active = place < room.member_count;
        ShowEnd();
        _remainingTimeText.Run(itemData.reftDate - lastSecond, TimeText, () => Close(itemData));
    }

    public abstract void OnClick();

    protected RaidMatchingListItemData? _data;
    protected QuestMasterVO _questMasterVO = null!;

    /// <summary>
    /// Nobody comes into a room that is full or closed. When one above has gone, the others move up: a tap that was on its way then was meant for
    /// another room.
    /// </summary>
    protected bool MayEnter => !_recruitingEndIconObje.Active && Stage.Clock.Game >= settledAt;

    [Bound]
    private Label _questNameText = null!,
        _enemyRankText = null!,
        _ownerNameText = null!,
        _commentText = null!;

    [Bound]
    private Countdown _remainingTimeText = null!;

    [Bound]
    private Image _enemyIconRawImage = null!,
        _crownObje = null!;

    [Bound]
    private Node _commentBalloon = null!,
        _recruitingEndIconObje = null!;

    /// <summary>One for each who is there.</summary>
    [Bound]
    private Node[] _entrantIcons = null!;

    private const double secondsToNotice = 0.4;

    private static readonly TimeSpan lastSecond = TimeSpan.FromSeconds(1);

    private double settledAt;

    /// <param name="left">Until its last second.</param>
    private static string TimeText(TimeSpan left)
    {
        var toEnd = left == TimeSpan.Zero ? left : left + lastSecond;
        return $"{(int)toEnd.TotalMinutes}:{toEnd.Seconds:D2}";
    }

    private void ShowEnd() =>
        _recruitingEndIconObje.Active =
            _data!.reftDate - lastSecond <= App.Now || _data.matchingVO.member_count >= MatchingVO.MAX_MEMBER_NUM;

    /// <summary>The row may show another room by then.</summary>
    private void Close(RaidMatchingListItemData data)
    {
        ShowEnd();
        if (data.isRemoved)
            return;
        data.isRemoved = true;
        int id = data.matchingVO.id;
        if (App.core.currentMatchingList.FirstOrDefault(room => room.id == id) is { } closed)
            App.core.currentMatchingList.Remove(closed);
        App.core.UpdateExistenceMatchingList();
    }
}

/// <summary>Keeps a list of rooms up to date while it is open.</summary>
internal static class RoomNews
{
    public static void Follow(Action rebuild) =>
        (App.proxy.fayeProxy.onRoomCountChange, App.proxy.fayeProxy.onUpdateMember) = (rebuild, rebuild);

    /// <summary>Whoever has begun to follow since goes on.</summary>
    public static void Leave(Action rebuild)
    {
        if (App.proxy.fayeProxy.onRoomCountChange == rebuild)
            (App.proxy.fayeProxy.onRoomCountChange, App.proxy.fayeProxy.onUpdateMember) = (null, null);
    }

    /// <summary>The first raid is for the lesson alone, and the lesson for nothing else.</summary>
    public static bool IsShown(QuestMasterVO quest) =>
        quest.code == TutorialDatas.TUTORIAL_RAID_CODE == (TutorialPlayer.instance.playingKind == TutorialDatas.KIND.RAID);
}
