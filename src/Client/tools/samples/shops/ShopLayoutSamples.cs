/*
 * Fills two bazaar dialogs, both opened over the harbour, with fixed texts. SetAll takes names and
 * values as strings parted by bars and pairs them by position, so both need the same number of
 * parts.
 */
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

public sealed class BazaarBuyDialogSample : LayoutSample
{
    /// <summary>
    /// The sums agree: 4 at 110 make 440, and the 10% fee brings that to 484.
    /// </summary>
    protected override void Open(Stage stage) =>
        OpenDialog(stage, "shops/BazaarBuyDialog", "places/harbour")
            .SetAll(
                "ItemIcon | ItemNameText | SinglePriceText | PriceText | ItemBuyNumText | BazaarMarginText | CurrencyExpendNumText | CurrencyHaveNumText",
                "1999_0005 ×10 | 夜番の蜂蜜 | 110 | 1,100 | 4 | ＋手数料10% | 484 | 128,400"
            );
}

public sealed class BazaarSellDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "shops/BazaarSellDialog", "places/harbour");
        dialog.SetAll(
            "ItemIcon | ItemNameText | ItemHaveNumText | ItemSellNumText | MinimumText | SellPriceText",
            "1999_0004 | 迷子のさじ | 31 | 12 | <現在の最安値:240> | 2,868"
        );
        // The six digits, highest first, spell 239, one under the lowest price of 240; 12 at 239
        // make the 2,868 above.
        dialog.FillRows("Digits", "SinglePriceCounterText", "0", "0", "0", "2", "3", "9");
    }
}
