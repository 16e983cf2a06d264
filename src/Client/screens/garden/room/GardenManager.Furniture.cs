using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using STATE = Scenes.Garden.GardenBuildingMenu.STATE;

namespace Scenes.Garden;

// What becomes of a tap on a piece of furniture, and whom it concerns when one is moved.
public sealed partial class GardenManager
{
    /// <param name="ableToProduce">There is something to collect.</param>
    public void OnClickBuilding(GardenBuilding2d piece, bool ableToProduce)
    {
        if (IsTutorial || _gardenBuildingMenu.IsMoving || _talks.IsTouchButton)
            return;
        if (!ableToProduce)
            Choose(piece);
        else if (_gardenBuildingMenu.state == STATE.CLOSE)
            App.proxy.gardenObjectProxy.Produce(gardenVO, piece.gardenObjectVO, (isLost, rewards) => Collect(piece, isLost, rewards));
    }

    /// <summary>Pieces do nothing by themselves yet.</summary>
    public void HandleAction(GardenBuilding2d piece) { }

    /// <summary>Tells the player, and takes it away: on the server it is gone already.</summary>
    public void BreakGardenObject(GardenBuilding2d piece)
    {
        DialogManager.Open(ConfirmDialog.Build("確認", piece.gardenObjectVO.name + "が壊れてしまいました。", null, "決定"));
        OnClickPutAwayButton(piece, save: false);
    }

    /// <summary>Whoever uses the piece or is on his way there hears of it.</summary>
    public void OnChangeGardenBuilding(GardenBuilding3d piece)
    {
        var spots = SpotsOf(piece.gardenObjectVO);
        if (spots.Count > 0)
            GardenUnits.ForEach(unit => unit.gu3d.OnChangeGardenBuilding(spots));
    }

    /// <summary>Something that lies there in the picture would touch the sign of what a piece makes.</summary>
    /// <param name="reach">How far their middles must be apart, sideways or upwards.</param>
    public bool HasSignNear(Vector2 place, Vector2 reach) =>
        gardenBuildings.Exists(piece =>
            piece.SignPlace is { } sign && Math.Abs(sign.X - place.X) < reach.X && Math.Abs(sign.Y - place.Y) < reach.Y
        );

    public void DestroyPlaceSpot(GardenObjectVO record) => SpotsOf(record).ForEach(id => placeSpots.Remove(id));

    private List<int> SpotsOf(GardenObjectVO record) =>
        [.. placeSpots.Where(spot => spot.Value.gb3d.gardenObjectVO.index == record.index).Select(static spot => spot.Key)];

    private void Choose(GardenBuilding2d piece)
    {
        // The menu ends the mere looking: with the room's controls comes the header.
        SceneLoader.Instance.globalMenuGO.Active = true;
        SetBuildingSelected(piece);
        _gardenBuildingMenu.ShowByClick(piece);
    }

    private void Collect(GardenBuilding2d piece, bool isLost, List<RewardItemVO> rewards)
    {
        List<ItemVO> items = [.. rewards.Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>()];
        DialogManager.Open(GetItemDialog.Build(items, "以下のアイテムを生産しました。", () =>
            {
                if (piece == null)
                    return;
                if (isLost)
                    BreakGardenObject(piece);
                else
                    piece.SetProductionInfo();
            }));
    }

    /// <summary>What stands on the floor now is what one has to walk round.</summary>
    private void RefreshFloor()
    {
        Floor.Clear();
        foreach (var piece in gardenBuildings)
            if (piece.gb3d.ableToNavMesh && !piece.ableToDrag)
                Floor.Block(GardenUtils.CalculateGridFrom3D(piece.gb3d.localPosition), piece.gb3d.Size);
    }
}
