using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.InfluenceBattle;

/// <summary>What the player's points are counted in, and what they bring him next while the war goes on.</summary>
public sealed class InfluencePlayerInfo : Component
{
    public void Show(EventMasterVO? war)
    {
        // The points that he has earned his alliance, not the things that are collected on the way.
        _pointIcon.Initialize(ClanMasterVO.PointItem.code, iconSize, 0);
        _nextRewardBase.Active = war is { isOpen: true };
        if (war is not null)
            ShowNext(war);
    }

    private const float iconSize = 128;

    [Bound]
    private ItemIcon _pointIcon = null!,
        _itemIcon = null!;

    [Bound]
    private Node _nextRewardBase = null!;

    [Bound]
    private Label _nextCount = null!;

    private void ShowNext(EventMasterVO war)
    {
        var player = App.core.playerVO;
        var next = EventSectionRewardMasterVO.GetNextClanRewardMaster(war.code, player.clan_last_received_point);
        int missing = (next?.TargetAfter(player.clan_last_received_point) ?? 0) - player.clan_point;
        _nextCount.Text =
            next is null ? "すべて受取済み"
            : missing > 0 ? $"あと {missing:N0}"
            : "受け取れます";
        _itemIcon.Node.Active = next is { items.Count: > 0 };
        if (next is { items: [var first, ..] })
            _itemIcon.Initialize(first.item_code, iconSize, first.amount);
    }
}
