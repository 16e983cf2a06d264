using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>All towers that are open, in a panel beside the map. Those of events stand on their event's page.</summary>
public sealed class WorldTowerListManager : Component
{
    /// <param name="openTowerInfo">Gets the code of a tower that was tapped.</param>
    /// <param name="onClose">The panel has been closed.</param>
    /// <param name="map">Moves, so that the tower stands beside the panel.</param>
    public void Initialize(Action<string> openTowerInfo, Action onClose, Node map)
    {
        (this.openTowerInfo, this.onClose, panel) = (openTowerInfo, onClose, new(Node, map));
        Node.Active = false;
    }

    public void Open(string areaCode, bool quickFadeIn)
    {
        panel.Open(MasterVO.Instance.AreaMasterDic[areaCode], quickFadeIn);
        List<WorldTowerListItemData> towers =
        [
            .. MasterVO
                .Instance.tower_masters.Where(static tower => !tower.IsEventTower && tower.IsAvailable())
                .Select(tower => new WorldTowerListItemData(tower, () => openTowerInfo(tower.code))),
        ];
        _list.Initialize(towers, fixedPosition: true);
        _emptyText.Active = towers.Count == 0;
    }

    public void OnClickCloseButton()
    {
        panel.Close();
        onClose();
    }

    /// <summary>Hides the panel and leaves the map where it is.</summary>
    public void Clear() => panel.Hide();

    public void DestroyTweens() => panel.Stop();

    public void OnDispose() => DestroyTweens();

    protected override void OnUpdate() => _returnButton.Show(!ScreenManager.isOpenAnyScreen);

    [Bound]
    private WorldTowerListScrollView _list = null!;

    [Bound]
    private Node _returnButton = null!,
        _emptyText = null!;

    private Action<string> openTowerInfo = null!;
    private Action onClose = null!;
    private PanelBesideMap panel = null!;
}

public sealed class WorldTowerListScrollView : TableViewController<WorldTowerListItemData>
{
    /// <summary>The towers that can be seen now.</summary>
    public List<WorldTowerListItem> itemList => Node.GetAllBelow<WorldTowerListItem>();
}

public sealed record WorldTowerListItemData(TowerMasterVO _towerMaster, Action _onClickAction);
