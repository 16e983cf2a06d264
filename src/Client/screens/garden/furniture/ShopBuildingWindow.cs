using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.BuildingList;
using Scenes.Shared.Icon;

namespace Scenes.Garden.BuildingList;

/// <summary>The furniture shop. The room stays in sight, since that is what one shops for.</summary>
public sealed class ShopBuildingWindow : BuildingWindow<ShopBuilidingListItemData>
{
    /// <param name="onBuyAndSet">Gets the piece that is to be bought and put up at once.</param>
    /// <param name="onClose">Runs whenever the window closes.</param>
    public void Initialize(GardenVO gardenVO, Action<string> onBuyAndSet, Action? onClose)
    {
        Initialize(gardenVO, []);
        SortBy(SORT_TYPE.PRICE);
        (this.onBuyAndSet, this.onClose) = (onBuyAndSet, onClose);
    }

    /// <param name="gardenItemVOs">One of each piece that is for sale.</param>
    public void Show(List<ItemVO> gardenItemVOs, string currencyCode)
    {
        currencyItemMaster = MasterVO.Instance.ItemMasterDic[currencyCode];
        _currencyIcon.SetItemIcon(currencyItemMaster);
        UpdateRoomMedalNum();
        Show(gardenItemVOs);
    }

    /// <summary>The player has more or less to spend than before.</summary>
    public void UpdateRoomMedalNum()
    {
        // A piece can be paid before the shop was ever open.
        if (currencyItemMaster is not null)
            _currencyNumText.Text = Utils.ConvertIntegerToCommaString(currencyItemMaster.have_num);
    }

    public void RefreshPurse()
    {
        UpdateRoomMedalNum();
        _scrollView.UpdateCells();
    }

    public override void Close()
    {
        ShownData.Instance.Save();
        Stage.CallEach(onClose);
        base.Close();
    }

    public void OnClickBuildingListItem(string itemCode)
    {
        if (isSliding)
            return;
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        var dialog = item.gardenObjectMaster!.isProduceObject ? Dialogs.New<BuyProductBuildingDialog>() : Dialogs.New<BuyBuildingDialog>();
        dialog.Initialize(_gardenVO, item, OnClickBuy, currencyItemMaster!.code, OnClickBuyAndSet);
        DialogManager.Open(dialog);
    }

    protected override SORT_TYPE[] sortTypeList => onlyByPrice;

    protected override List<ShopBuilidingListItemData> CreateBuilingDataList()
    {
        var rows = base.CreateBuilingDataList();
        foreach (var row in rows)
            (row.onClick, row.currencyCode) = (OnClickBuildingListItem, currencyItemMaster!.code);
        return rows;
    }

    /// <summary>What the player can't own more of comes last.</summary>
    protected override IOrderedEnumerable<ShopBuilidingListItemData> FirstSort(IEnumerable<ShopBuilidingListItemData> rows) =>
        rows.OrderBy(row => !isThemeMode && row.isFull);

    protected override void UpdateScrollView(List<ShopBuilidingListItemData> rows)
    {
        string kind = isThemeMode ? "" : GardenObjectMasterVO.GetKindLabel(currentKind);
        _emptyText.Text = kind.Length == 0 ? "売られているテーマありません。" : kind + "は売られていません。";
        _emptyText.Node.Active = rows.Count == 0;
        _scrollView.Init(rows);
    }

    private static readonly SORT_TYPE[] onlyByPrice = [SORT_TYPE.PRICE];

    [Bound]
    private ShopBuildingsScrollView _scrollView = null!;

    [Bound]
    private Label _emptyText = null!,
        _currencyNumText = null!;

    [Bound]
    private ItemIconBase _currencyIcon = null!;

    private ItemMasterVO? currencyItemMaster;
    private Action<string>? onBuyAndSet;
    private Action? onClose;

    private void OnClickBuy()
    {
        UpdateRoomMedalNum();
        UpdateDatas();
        ShortMessage.Show("購入に成功しました");
    }

    private void OnClickBuyAndSet(string itemCode)
    {
        onBuyAndSet?.Invoke(itemCode);
        Close();
    }
}

/// <summary>The window's list.</summary>
public sealed class ShopBuildingsScrollView : TableViewController<ShopBuilidingListItemData>
{
    public void Init(List<ShopBuilidingListItemData> rows) => Initialize(rows, fixedPosition: true);
}
