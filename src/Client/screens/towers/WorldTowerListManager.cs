using System.Numerics;
using Orvane.Core;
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
        (this.openTowerInfo, this.onClose, this.map) = (openTowerInfo, onClose, map);
        place = Node.Position;
        Node.Active = false;
    }

    public void Open(string areaCode, bool quickFadeIn)
    {
        var area = MasterVO.Instance.AreaMasterDic[areaCode];
        if (!Node.Active && movement is null or { IsDone: true })
            (mapPlace, mapScale) = (map.Position, map.Scale.X);
        movement?.Stop();
        Node.Active = true;
        List<WorldTowerListItemData> towers =
        [
            .. MasterVO
                .Instance.tower_masters.Where(static tower => !tower.IsEventTower && tower.IsAvailable())
                .Select(tower => new WorldTowerListItemData(tower, () => openTowerInfo(tower.code))),
        ];
        _list.Initialize(towers, fixedPosition: true);
        _emptyText.Active = towers.Count == 0;
        var goal = focusPos - area.pos;
        if (quickFadeIn)
        {
            (map.Position, map.Scale, Node.Position) = (goal, new(MAP_SCALE_IN_QUEST_LIST), place);
            return;
        }
        Node.Position = place with { X = place.X + Node.Width };
        movement = Tween
            .Together(
                Tween.Place(Node, place, slideSeconds),
                Tween.Place(map, goal, mapSeconds).Ease(Easing.ExpoOut),
                Tween.Scale(map, MAP_SCALE_IN_QUEST_LIST, mapSeconds).Ease(Easing.ExpoOut)
            )
            .Start();
    }

    public void OnClickCloseButton()
    {
        movement?.Stop();
        movement = Tween
            .Together(
                Tween.Place(map, mapPlace, mapSeconds).Ease(Easing.ExpoOut),
                Tween.Scale(map, mapScale, mapSeconds).Ease(Easing.ExpoOut)
            )
            .Start();
        Node.Active = false;
        onClose();
    }

    protected override void OnUpdate() => _returnButton.Show(!ScreenManager.isOpenAnyScreen);

    private const float MAP_SCALE_IN_QUEST_LIST = 1;
    private const float slideSeconds = 0.2f;
    private const float mapSeconds = 0.3f;
    private static readonly Vector2 focusPos = new(-278, 0);

    [Bound]
    private WorldTowerListScrollView _list = null!;

    [Bound]
    private Node _returnButton = null!,
        _emptyText = null!;

    private Action<string> openTowerInfo = null!;
    private Action onClose = null!;
    private Node map = null!;
    private Vector2 place;
    private Vector2 mapPlace;
    private float mapScale = 1;
    private Tween? movement;
}

public sealed class WorldTowerListScrollView : TableViewController<WorldTowerListItemData>;

public sealed record WorldTowerListItemData(TowerMasterVO _towerMaster, Action _onClickAction);
