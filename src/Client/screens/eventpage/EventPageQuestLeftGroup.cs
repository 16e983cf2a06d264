using System.Globalization;
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.EventPage;

/// <summary>Beside an event's quests: how long it lasts, and what the player has gathered in it.</summary>
public sealed class EventPageQuestLeftGroup : Component
{
    public void Initialize(EventMasterVO vo, Picture? banner)
    {
        this.vo = vo;
        _dateText.Text = $"開催日時：{vo.endAt:MM/dd HH:mm} まで";
        _eventImage.Node.Active = banner is not null;
        _eventImage.Picture = banner;
        _points.Active = vo.pointItem is not null;
        if (vo.pointItem is { } item)
            _itemIcon.InitializeBase(item.code);
        UpdateItemPoint();
    }

    public void UpdateItemPoint()
    {
        if (App.core.eventItemVOs.Find(row => row.event_code == vo.code) is not { } gathered)
            return;
        _totalPointText.Text = Number(gathered.num);
        if (gathered.num >= 0)
            _itemNumText.Text = Number(MasterVO.Instance.ItemMasterDic.Find(gathered.item_code)?.have_num ?? 0);
        var (reward, points) = Next(vo.totalPointRewardMasters, gathered.num);
        // Once the event is over, nobody gathers any more.
        _nextReward.Active = reward is not null && !vo.isClose;
        if (reward is not null)
            _nextItemIcon.Initialize(reward.items[0].item_code, iconSize, itemNum: 0);
        _nextPointText.Text = Number(points - gathered.num);
    }

    /// <summary>After the last reward one of them comes again and again.</summary>
    /// <returns>The reward, and at how many points it comes; without one as many as the player has.</returns>
    internal static (EventSectionRewardMasterVO? Reward, int Points) Next(List<EventSectionRewardMasterVO> rewards, int gathered)
    {
        if (rewards.Find(row => row.total_point > gathered) is { } next)
            return (next, next.total_point);
        if (rewards.Find(static row => row.repeat_point > 0) is not { } again)
            return (null, gathered);
        int rounds = (gathered - again.total_point) / again.repeat_point + 1;
        return (again, again.total_point + rounds * again.repeat_point);
    }

    private const float iconSize = 64;

    [Bound]
    private Image _eventImage = null!;

    [Bound]
    private Label _dateText = null!,
        _totalPointText = null!,
        _nextPointText = null!,
        _itemNumText = null!;

    [Bound]
    private Node _points = null!,
        _nextReward = null!;

    [Bound]
    private ItemIcon _nextItemIcon = null!;

    [Bound]
    private ItemIconBase _itemIcon = null!;

    private EventMasterVO vo = null!;

    private static string Number(int count) => count.ToString("N0", CultureInfo.InvariantCulture);
}
