/*
 * Shows one row of ranking rewards: the range of places, a medal, and a strip of items with their
 * amounts. Initialize fills the row and adds a second, identical strip when the first is wider
 * than its parent. OnUpdate then moves both strips left and puts whichever has gone out of view
 * behind the other. The second strip's Active flag alone decides whether a row moves, so
 * Initialize sets it anew on each refill.
 */
using Orvane.UI;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.Shared;

/// <summary>What some places give. The first three have their medals. Things that don't fit side by side go round.</summary>
public sealed class RankingRewardListItem : TableViewCell<RankingRewardMasterVO>
{
    public override void UpdateContent(RankingRewardMasterVO itemData) => Initialize(itemData, DataIndex);

    /// <param name="position">In the list, from 0.</param>
    public void Initialize(RankingRewardMasterVO itemData, int position)
    {
        _rankRange.Text = itemData.rank_renge;
        // A position past the last medal matches no index, so a row filled again loses the medal
        // it had.
        for (int i = 0; i < _trophies.Count; i++)
            _trophies[i].Active = i == position;
        // Items the master doesn't know are dropped before filling, so that the last entry is
        // judged by what is really shown.
        var items = itemData.items.FindAll(static item => MasterVO.Instance.ItemMasterDic.ContainsKey(item.item_code));
        Fill(_rewardList, items);
        // An earlier filling may have left the strip scrolled away.
        Place(_rewardList, 0);
        _secondRewardRect.Active = _rewardList.Width > _rewardList.Parent!.Width;
        if (!_secondRewardRect.Active)
            return;
        Fill(_secondRewardRect, items);
        Follow(_secondRewardRect, _rewardList);
    }

    protected override void OnUpdate()
    {
        if (!_secondRewardRect.Active)
            return;
        float step = _scrollSpeed * Stage.Clock.Step;
        Place(_rewardList, _rewardList.Position.X - step);
        Place(_secondRewardRect, _secondRewardRect.Position.X - step);
        if (IsGone(_rewardList))
            Follow(_rewardList, _secondRewardRect);
        else if (IsGone(_secondRewardRect))
            Follow(_secondRewardRect, _rewardList);
    }

    private const float betweenStrips = 100;

    [Bound]
    private Label _rankRange = null!;

    /// <summary>Gold, silver and bronze.</summary>
    [Bound]
    private List<Node> _trophies = [];

    /// <summary>The same things twice: where one strip ends, the other begins.</summary>
    [Bound]
    private Node _rewardList = null!,
        _secondRewardRect = null!;

    [Bound]
    private Template _rewardListItemGO = null!;

    /// <summary>Units in a second.</summary>
    [Bound]
    private float _scrollSpeed = 40;

    private void Fill(Node strip, List<RankingRewardItemMasterVO> items)
    {
        strip.ClearChildren();
        foreach (var (place, item) in items.Index())
            _rewardListItemGO.Create<RankingRewardEntry>(strip).SetData(item.item_code, item.amount, isLast: place == items.Count - 1);
    }

    private static void Place(Node strip, float x) => strip.Position = strip.Position with { X = x };

    /// <summary>
    /// With the other strip at -50 and 300 wide, this one goes to -50 + 300 + 100 = 350.
    /// </summary>
    private static void Follow(Node strip, Node other) => Place(strip, other.Position.X + other.Width + betweenStrips);

    private static bool IsGone(Node strip) => strip.Position.X < -strip.Width;
}

/// <summary>A thing with its number beside it.</summary>
public sealed class RankingRewardEntry : Component
{
    public void SetData(string itemCode, int amount, bool isLast)
    {
        // The icon gets 0 as its count; the amount is written in the label.
        _icon.SetData(itemCode, 0);
        // Amounts 5 and 3 read "5個、" and "3個": the last entry has no separator.
        _amount.Text = isLast ? $"{amount}個" : $"{amount}個、";
    }

    [Bound]
    private CommonRewardItemIcon _icon = null!;

    [Bound]
    private Label _amount = null!;
}

public sealed class RankingRewardScrollView : TableViewController<RankingRewardMasterVO>;
