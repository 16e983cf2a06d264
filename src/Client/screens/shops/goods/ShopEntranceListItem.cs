using System.Numerics;
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>The sign of a counter. The one that is open has come forward.</summary>
public sealed class ShopEntranceListItem : Component
{
    public string GetCode => shop.code;

    public bool GetIsSelect => isSelect;

    /// <summary>The sign of the same counter on another page: both come forward together.</summary>
    public ShopEntranceListItem? Twin { get; set; }

    public void Initialize(ShopMasterVO shop, Action onClick)
    {
        (this.shop, this.onClick) = (shop, onClick);
        _shopImage.Picture = shop.kind == (int)ShopMasterVO.SHOP_KIND.EVENT ? _eventPicture : _normalPicture;
        _currencyNameText.Text = Name;
        _currencyIcon.ShowWhenLoaded(shop.currencyItemMaster.asset_bundle_icon_path);
    }

    public void OnClick()
    {
        SelectEntranceListItem();
        onClick();
    }

    public void SelectEntranceListItem() => Show(true);

    public void UnselectTab() => Show(false);

    private const float slideSeconds = 0.1f;

    private static readonly Vector2 forward = new(15, 0);

    /// <summary>A currency whose name is so long has its last word on a line of its own.</summary>
    private const int indentionNum = 10;
    private const string lastWord = "コイン";

    /// <summary>What moves; its object's own place belongs to the column.</summary>
    [Bound]
    private Node _board = null!;

    [Bound]
    private Node _selectFrame = null!;

    [Bound]
    private Image _shopImage = null!,
        _currencyIcon = null!;

    [Bound]
    private Label _currencyNameText = null!,
        _selectedNameText = null!;

    [Bound]
    private Picture _normalPicture = null!,
        _eventPicture = null!;

    private ShopMasterVO shop = null!;
    private Action onClick = null!;
    private bool isSelect;
    private Vector2 defaultPosition;
    private Tween? slide;

    private string Name
    {
        get
        {
            if (ShopMasterVO.IsExchangeShop(shop.kind))
                return shop.name;
            string name = shop.currencyItemMaster.name;
            return name.Length >= indentionNum && name.EndsWith(lastWord, StringComparison.Ordinal)
                ? name[..^lastWord.Length] + "\n" + lastWord
                : name;
        }
    }

    private void Show(bool isSelected)
    {
        if (isSelect == isSelected)
            return;
        isSelect = isSelected;
        _selectFrame.Active = isSelected;
        _selectedNameText.Text = _currencyNameText.Text;
        slide?.Finish();
        if (isSelected)
            defaultPosition = _board.Position;
        slide = Tween.Place(_board, defaultPosition + (isSelected ? forward : Vector2.Zero), slideSeconds).Start();
        if (Twin != null)
            Twin.Show(isSelected);
    }
}
