using Orvane.Core;
using Orvane.VO;
using Rules.Formulas;

namespace Scenes.Shared;

/// <summary>What some of a thing cost, beside what the player has to pay with. Too dear is red, and says what is missing.</summary>
public class PriceTag : Component
{
    public static readonly Colour Payable = new(43 / 255f, 27 / 255f, 38 / 255f);
    public static readonly Colour TooDear = new(150 / 255f, 41 / 255f, 31 / 255f);

    /// <summary>How often somebody can pay a price; a thing without one is not for sale.</summary>
    public static int Times(int owned, int price) => price > 0 ? Math.Max(0, owned) / price : 0;

    public bool IsPayable => Total <= Owned;

    /// <param name="price">For one.</param>
    /// <param name="tax">What the house takes on top, in percent.</param>
    /// <param name="tellsRest">Also how much the player will have left.</param>
    /// <param name="standIn">Lends its icon to a currency of which no row tells; nobody has any of that.</param>
    public void Initialize(string itemCode, int price, int count = 1, int tax = 0, bool tellsRest = false, ItemMasterVO? standIn = null)
    {
        (item, this.price, this.tax, this.tellsRest) = (MasterVO.Instance.ItemMasterDic.Find(itemCode), price, tax, tellsRest);
        string icon = (item ?? standIn)?.asset_bundle_icon_path ?? "";
        foreach (var place in _icons)
            place.ShowWhenLoaded(icon);
        _ownedWord.Write($"持っている{Name}");
        Show(count);
    }

    /// <summary>Also when the player has more or less than before. Where none can be had, it tells what one would cost.</summary>
    public void Show(int count)
    {
        this.count = Math.Max(1, count);
        _priceText.Text = Total.ToString("N0");
        _priceText.Colour = IsPayable ? Payable : TooDear;
        _ownedText.Write(tellsRest && IsPayable ? $"{Owned:N0} → <color={rest}>{Owned - Total:N0}</color>" : $"{Owned:N0}");
        _priceWord.Write(IsPayable ? $"必要な{Name}" : $"{Name}が、あと{Total - Owned:N0}足りません");
        _priceWord.Tint(IsPayable ? Payable : TooDear);
    }

    private const string rest = "#24696C";

    [Bound]
    private Label _priceText = null!;

    [Bound(Optional = true)]
    private Label? _priceWord,
        _ownedWord,
        _ownedText;

    [Bound]
    private List<Image> _icons = [];

    /// <summary>Null when the master data doesn't have it: nobody can pay with that.</summary>
    private ItemMasterVO? item;
    private int price;
    private int tax;
    private int count;
    private bool tellsRest;

    private int Owned => item?.have_num ?? 0;

    private string Name => item?.name ?? "代金";

    private long Total => MarketPrice.WithTax(count, price, tax);
}
