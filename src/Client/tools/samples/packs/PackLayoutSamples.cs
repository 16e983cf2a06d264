/*
 * Draws the screen for opening packs from its layout alone, with fixed words and pictures set
 * straight into the nodes. Open fills the screen with three cards; Enter then brings the tied pack
 * to the front or fills the overview of ten. Names and values are matched by their place between
 * the bars, so a name added to one string needs its value at the same place in the other.
 */
namespace Orvane.Tools;

/// <summary>A cloth that is still tied, and its three cards, of which two have been turned.</summary>
public sealed class PackOpenScreenSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["tied", "overview"];

    public override void Enter(Stage stage, string state)
    {
        if (state == "tied")
            stage.Root.SetAll(
                "PackOpenScreenFlickWindow | PackOpenScreenCardOpenWindow | PackIcon",
                "+ | - | texture2d/item_icon/item_1142_0001"
            );
        else
            ShowAll(stage.Root);
    }

    protected override void Open(Stage stage)
    {
        var screen = OpenScreen(stage, "packs/PackOpenScreen");
        screen.SetAll("PackOpenCountText | CardName", "1/2 包み | 月夜の夜勤");
        // The first string names the nodes and each further one fills a card. Only the third card
        // shows its back.
        screen.FillRows(
            "CardParents",
            "FlameImage | Corners | RarityText | NewBatch | Back",
            "texture2d/memorialstory/memory_0003_0 | interface/corners-plain | SR | - | -",
            "texture2d/memorialstory/memory_0001_0 | interface/corners-rich | SSR | + | -",
            "texture2d/memorialstory/memory_0005_0 | interface/corners-plain | R | - | +"
        );
        // The lit lamps fall by two from card to card: three on the first, one on the second, and
        // none on the third, where 3 - 2 * 2 is below 0.
        for (int card = 0; card < 3; card++)
            screen
                .Find("CardParents")![card]
                .FillRows("LimitBreakIcons", ".", [.. Enumerable.Range(0, 5).Select(lamp => Lamp(lamp < 3 - card * 2))]);
    }

    private static void ShowAll(Node screen)
    {
        screen.SetAll("PackOpenScreenSkipWindow | PackOpenScreenCardOpenWindow | SkipButton", "+ | - | -");
        // Cards 1 and 6 are SSR, 4 and 8 are R, and the others SR.
        screen.FillRows(
            "SkipCards",
            columns,
            [
                .. Enumerable
                    .Range(1, 10)
                    .Select(static card =>
                        Line(
                            card,
                            card is 1 or 6 ? "SSR"
                                : card % 4 == 0 ? "R"
                                : "SR"
                        )
                    ),
            ]
        );
        // Here cards count from 0. Card 0 lights one lamp and card 3 all five, as 9 % 5 is 4; the
        // comparison includes the limit, so no card is left dark.
        for (int card = 0; card < 10; card++)
            screen
                .Find("SkipCards")![card]
                .FillRows("LimitBreakIcons", ".", [.. Enumerable.Range(0, 5).Select(lamp => Lamp(lamp <= card * 3 % 5))]);
    }

    private const string columns = "FlameImage | Corners | RarityText | NewBatch";

    /// <summary>
    /// The values must keep the order of the columns above. Card 4 gives the picture memory_0004_0
    /// and the mark for new, which cards 1, 7 and 10 get too.
    /// </summary>
    private static string Line(int card, string rarity) =>
        $"texture2d/memorialstory/memory_{card:0000}_0 | interface/corners-{(rarity == "SSR" ? "rich" : "plain")} | {rarity} | {(card % 3 == 1 ? "+" : "-")}";

    private static string Lamp(bool lit) => "controls/lantern-" + (lit ? "on" : "off");
}
