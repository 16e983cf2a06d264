/*
 * Fills a list row from one tower and the player's progress in it, then answers taps from what it
 * kept. UpdateContent must run before a tap, since OnClick reads the stored data and reset time.
 * The chest mark is checked anew in OnUpdate, so it can change without a refill.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>A tower on the list: how far the player has come, and how long it stays.</summary>
public sealed class WorldTowerListItem : TableViewCell<WorldTowerListItemData>
{
    public TowerMasterVO towerMaster => data._towerMaster;

    public override void UpdateContent(WorldTowerListItemData itemData)
    {
        data = itemData;
        // Kept from the filling, so that OnClick judges by the reset that was ahead when the row
        // was drawn.
        resetAt = towerMaster.nextResetAt;
        tower = App.core.playerVO.towers.Find(tower => tower.tower_code == towerMaster.code);
        _groupMark.Active = towerMaster.groups.Count > 0;
        // Both positions count from zero, hence the + 1: floor index 1 and step index 2 read
        // "2-3".
        _currentStepText.Text = tower is null
            ? "1-1"
            : $"{towerMaster.floors.IndexOf(tower.currentTowerFloorMasterVO) + 1}-"
                + $"{tower.currentTowerFloorMasterVO.steps.IndexOf(tower.currentTowerStepMasterVO) + 1}";
        _banner.ShowWhenLoaded(towerMaster.bannerPath);
        _nextResetTimeObject.Active = towerMaster.endAt != DateTime.MaxValue;
        if (_nextResetTimeObject.Active)
            _resetTimeText.Run(towerMaster.endAt, Countdown.DaysOrClock);
    }

    public void OnClick()
    {
        if (!towerMaster.IsAvailable() || resetAt <= App.Now)
            ShortMessage.Show("時間切れです");
        else
            data._onClickAction();
    }

    /// <summary>
    /// With no tower or no chests the chain gives null, which is not true, so the mark stays
    /// hidden.
    /// </summary>
    protected override void OnUpdate() => _chestMark.Show(tower?.chests?.Exists(static chest => chest.CanReceive) == true);

    [Bound]
    private Image _banner = null!;

    [Bound]
    private Node _nextResetTimeObject = null!,
        _groupMark = null!,
        _chestMark = null!;

    [Bound]
    private Countdown _resetTimeText = null!;

    [Bound]
    private Label _currentStepText = null!;

    private WorldTowerListItemData data = null!;
    private TowerVO? tower;

    /// <summary>From then on the row tells of a climb that is over.</summary>
    private DateTime resetAt;
}
