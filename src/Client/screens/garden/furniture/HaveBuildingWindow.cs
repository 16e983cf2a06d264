using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.BuildingList;

namespace Scenes.Garden.BuildingList;

/// <summary>All furniture that the player owns, wherever it stands. What is chosen is carried into the room.</summary>
public sealed class HaveBuildingWindow : BuildingWindow<HaveBuilidingListData>
{
    /// <param name="onClickListItem">Gets the item and the room in which it stands now; an empty one for the store room.</param>
    /// <param name="onClose">Runs whenever the window closes.</param>
    public void InitAction(Action<string, string> onClickListItem, Action? onClose) =>
        (this.onClickListItem, this.onClose) = (onClickListItem, onClose);

    public override void Close()
    {
        Stage.CallEach(onClose);
        base.Close();
    }

    public void OnClickBuildingListItem(string itemCode, string gardenCode)
    {
        if (isSliding)
            return;
        onClickListItem?.Invoke(itemCode, gardenCode);
        Close();
    }

    public void OnClickProductBuildingInfo(string itemCode, string gardenCode, string unableText)
    {
        var dialog = Dialogs.New<ProductBuildingDialog>();
        dialog.Initialize(MasterVO.Instance.ItemMasterDic[itemCode], unableText, () =>
        {
            dialog.Close();
            OnClickBuildingListItem(itemCode, gardenCode);
        });
        DialogManager.Open(dialog);
    }

    protected override SORT_TYPE[] sortTypeList => onlyByArrival;

    protected override List<HaveBuilidingListData> CreateBuilingDataList()
    {
        var standing = GardenVO.ItemCodeToInGardenNumSet;
        var rows = base.CreateBuilingDataList();
        foreach (var row in rows.Where(static row => row.itemCode.Length > 0))
        {
            row.gardenCode = TakeOne(standing.GetValueOrDefault(row.itemCode));
            row.disableText =
                row.gardenCode == _gardenVO.garden_code ? HaveBuildingListItem.ALREADY_SET_TEXT
                : _gardenVO.NotOverSetNum(row.itemMaster.gardenObjectMaster!.kind) ? ""
                : HaveBuildingListItem.SET_NUM_OVER_TEXT;
            row.onClick = OnClickBuildingListItem;
            row.onClickProductInfo = OnClickProductBuildingInfo;
        }
        return rows;
    }

    /// <summary>What lies in the store room comes first, what stands in this room last.</summary>
    protected override IOrderedEnumerable<HaveBuilidingListData> FirstSort(IEnumerable<HaveBuilidingListData> rows) =>
        rows.OrderBy(row => row.gardenCode == _gardenVO.garden_code).ThenBy(static row => row.gardenCode.Length > 0);

    protected override void UpdateScrollView(List<HaveBuilidingListData> rows)
    {
        string kind = isThemeMode ? "" : GardenObjectMasterVO.GetKindLabel(currentKind);
        _emptyText.Text = kind.Length == 0 ? "テーマを所持していません。" : kind + "を所持していません。";
        _emptyText.Node.Active = rows.Count == 0;
        _scrollView.Init(rows);
    }

    private static readonly SORT_TYPE[] onlyByArrival = [SORT_TYPE.ID];

    [Bound]
    private HaveBuildingScrollView _scrollView = null!;

    [Bound]
    private Label _emptyText = null!;

    private Action<string, string>? onClickListItem;
    private Action? onClose;

    /// <summary>The next room in which such a piece stands that no row has taken yet.</summary>
    private static string TakeOne(Dictionary<string, int>? rooms)
    {
        if (rooms?.FirstOrDefault(static room => room.Value > 0).Key is not { } code)
            return "";
        rooms[code]--;
        return code;
    }
}

/// <summary>The window's list.</summary>
public sealed class HaveBuildingScrollView : TableViewController<HaveBuilidingListData>
{
    public void Init(List<HaveBuilidingListData> rows) => Initialize(rows, fixedPosition: true);
}
