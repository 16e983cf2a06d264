/*
 * Shows the point rewards of a PvP season against the points the player has. The button keeps the
 * season and the player's detail from its Initialize; a tap builds the dialog, fills it and then
 * opens it. Each reward row becomes one list item that carries the same points.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.PvP;

/// <summary>What the points of a season bring.</summary>
public sealed class PvpRewardDialog : DialogBase
{
    /// <summary>
    /// A reward whose items are null is listed with none, as the item's constructor puts an empty
    /// list in their place.
    /// </summary>
    public void Initialize(PvpMasterVO season, PvpDetailVO detail) =>
        _scrollView.Fill(season.reward_masters.Select(reward => new PvpRewardListItemData(reward, detail.point)));

    [Bound]
    private PvpRewardScrollView _scrollView = null!;
}

/// <summary>Opens it, with the points of now.</summary>
public sealed class RewardListButton : Component
{
    /// <summary>
    /// Must run before the first tap, since OnClick hands both values on unchecked.
    /// </summary>
    public void Initialize(PvpMasterVO season, PvpDetailVO detail) => (master, this.detail) = (season, detail);

    protected override void OnCreated() => Get<Button>()!.Click.Add(OnClick);

    private PvpMasterVO master = null!;
    private PvpDetailVO detail = null!;

    private void OnClick()
    {
        var dialog = Dialogs.New<PvpRewardDialog>();
        dialog.Initialize(master, detail);
        DialogManager.Open(dialog);
    }
}

public sealed class PvpRewardListItemData(PvpRewardMasterVO reward, int points)
    : PointRewardListItemData(
        reward.total_point,
        reward.repeat_point,
        (reward.items ?? []).Select(static item => (item.item_code, item.amount)),
        points
    );

public sealed class PvpRewardListItem : PointRewardListItem<PvpRewardListItemData>;

public sealed class PvpRewardScrollView : PointRewardScrollView<PvpRewardListItemData>;
