using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.BuildingList;

namespace Scenes.Garden.BuildingList;

/// <summary>How many of a piece: into the store room, or a single one straight into the room.</summary>
public class BuyBuildingDialog : DialogBase
{
    /// <summary>How many the player wants.</summary>
    public int CurrentBuyNum => _amount.Amount;

    /// <summary>How many more he may own; −1 for as many as he likes.</summary>
    public int ableToBuyNum { get; private set; } = -1;

    /// <param name="gardenVO">Where it would stand.</param>
    /// <param name="onClickBuy">Runs after a purchase.</param>
    /// <param name="onClickBuyAndSet">Gets the piece that is to be put up: it is bought when it stands.</param>
    public virtual void Initialize(
        GardenVO gardenVO,
        ItemMasterVO itemMaster,
        Action? onClickBuy,
        string currencyCode,
        Action<string>? onClickBuyAndSet
    )
    {
        (this.gardenVO, _itemMaster, this.onClickBuy, this.onClickBuyAndSet) = (gardenVO, itemMaster, onClickBuy, onClickBuyAndSet);
        currencyItemMaster = MasterVO.Instance.ItemMasterDic[currencyCode];
        _buildingIcon.SetIcon(itemMaster);
        _buildingName.Text = itemMaster.name;
        if (Piece.limit > 0)
            ableToBuyNum = Piece.limit - itemMaster.have_num;
        _limitText.Node.Active = ableToBuyNum >= 0;
        _limitText.Text = "/" + ableToBuyNum;
        _totalPrice.Initialize(currencyCode, Piece.price);
        _amount.Initialize(ableToBuyNum < 0 ? int.MaxValue : ableToBuyNum, OnUpdateBuyNum);
    }

    public void OnClickBuy() => App.proxy.gardenProxy.Buy(Piece, CurrentBuyNum, () =>
        {
            onClickBuy?.Invoke();
            if (this != null)
                Close();
        });

    public void OnClickDisableBuy() => ShortMessage.Show(currencyItemMaster.name + "が不足しています");

    public void OnClickBuyAndSet()
    {
        onClickBuyAndSet?.Invoke(_itemMaster.code);
        Close();
    }

    public void OnClickDisableBuyAndSet() =>
        ShortMessage.Show(
            CurrentBuyNum > 1 ? "購入数が1つの時のみ可能です"
            : HasRoom ? currencyItemMaster.name + "が不足しています"
            : GardenObjectMasterVO.GetKindLabel(Piece.kind) + "の設置上限を超過します"
        );

    protected ItemMasterVO _itemMaster = null!;

    protected GardenObjectMasterVO Piece => _itemMaster.gardenObjectMaster!;

    [Bound]
    private BuildingIcon _buildingIcon = null!;

    [Bound]
    private Label _buildingName = null!,
        _limitText = null!;

    [Bound]
    private Button _buyButton = null!,
        _buyAndSetButton = null!;

    [Bound]
    private AmountPicker _amount = null!;

    [Bound]
    private PriceTag _totalPrice = null!;

    private GardenVO gardenVO = null!;
    private ItemMasterVO currencyItemMaster = null!;
    private Action? onClickBuy;
    private Action<string>? onClickBuyAndSet;

    private bool HasRoom => gardenVO.NotOverSetNum(Piece.kind);

    private void OnUpdateBuyNum(int count)
    {
        _totalPrice.Show(count);
        _buyButton.Interactable = count > 0 && _totalPrice.IsPayable;
        _buyAndSetButton.Interactable = count == 1 && _totalPrice.IsPayable && HasRoom;
    }
}

/// <summary>Asks before a piece is bought that makes things.</summary>
public sealed class BuyProductBuildingDialog : BuyBuildingDialog
{
    public override void Initialize(
        GardenVO gardenVO,
        ItemMasterVO itemMaster,
        Action? onClickBuy,
        string currencyCode,
        Action<string>? onClickBuyAndSet
    )
    {
        base.Initialize(gardenVO, itemMaster, onClickBuy, currencyCode, onClickBuyAndSet);
        _production.Show(Piece);
    }

    [Bound]
    private ProductionInfo _production = null!;
}
