/*
 * Shows the ranking of the tower chosen in the dialog. Create opens the dialog and initializes it,
 * which selects the first tower and so calls Show; each later choice calls it again. Show finds
 * the ranking's category, loads the places and wraps each in a TowerRankingListItemData for the
 * scroll view.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.EventTower;

/// <summary>Who has climbed how high in the event's towers, the latest first.</summary>
public sealed class EventTowerRankingDialog : EventTowerDialog
{
    public static void Create(EventTowerPageManager manager)
    {
        var dialog = Dialogs.New<EventTowerRankingDialog>();
        DialogManager.Open(dialog);
        dialog.Initialize(manager);
    }

    protected override void Show(TowerMasterVO tower)
    {
        // A tower without a category gets only a message: nothing is loaded, and the list is not
        // filled anew.
        if (RankingMasterVO.DefaultCategoryFor((int)RankingVO.KIND.TOWER, tower.code) is not { } category)
        {
            ShortMessage.Show("存在しないランキングです");
            return;
        }
        App.proxy.rankingProxy.LoadRankingEventTower(category, tower.code, 0, result =>
        {
            // Another tower may have been chosen meanwhile.
            if (this != null && _selectedTowerMaster == tower)
                _eventRankingScrollView.Fill(
                    result
                        .rankings.OrderByDescending(static place => place.ranked_at)
                        .Select(static place => new TowerRankingListItemData(place))
                );
        });
    }

    [Bound]
    private EventTowergRankingScrollView _eventRankingScrollView = null!;
}

public sealed class TowerRankingListItemData(RankingVO place) : RankingPlaceData(place)
{
    /// <summary>
    /// Shown just as the ranking gives it; rankingVO must be set by then.
    /// </summary>
    public override string Value => rankingVO!.value;

    public override string Subject => "越えた階";
}

public sealed class EventTowerRankingListItem : RankingPlaceItem<TowerRankingListItemData>
{
    /// <summary>
    /// Null until Initialize is called with a tower.
    /// </summary>
    public TowerMasterVO? _towerMaster { get; private set; }

    /// <summary>Shows the row for a tower in which nobody has climbed yet.</summary>
    public void Initialize(TowerMasterVO tower)
    {
        Node.Active = true;
        _towerMaster = tower;
        _valueText.Text = "0";
    }
}

/// <summary>
/// Fixes the kind of row, so that Fill takes the items made in Show.
/// </summary>
public sealed class EventTowergRankingScrollView : RankingPlaceScrollView<TowerRankingListItemData>;
