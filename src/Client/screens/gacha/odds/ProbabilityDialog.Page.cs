/*
 * Writes the odds for whichever page of the dialog is open. UpdateStep calls UpdateListItem, which
 * picks the table of the current step, has WriteTotals fill the strips above the list, and then
 * hands the scroll view one entry for each row of the chosen kind. Each share is a weight divided
 * by the sum of its whole table, so the kinds together make up 100%, not each kind by itself.
 * Where the gacha is selectable, the strips and the odds are left out. ShowFeatured stands apart
 * from this and runs when another gacha is shown.
 */
using Orvane.Core;
using Orvane.VO;
using ITEM_KIND = Orvane.VO.ItemMasterVO.ITEM_KIND;

namespace Scenes.Gacha.Probability;

// The page that is open: a line for each kind of thing with the odds of its rarities, and below it every single thing.
public sealed partial class ProbabilityDialog
{
    private const string usual = "[1回ガチャ]とSR以上一体確定の[10回ガチャ]の1～9枠目の提供割合";
    private const string last = "SR以上一体確定の[10回ガチャ]の10枠目の提供割合";

    [Bound]
    private ProbabilityScrollView _scrollView = null!;

    [Bound]
    private Node _totals = null!,
        _below = null!;

    [Bound]
    private Label _unitTotalProbabilityText = null!,
        _weaponTotalProbabilityText = null!,
        _skillTotalProbabilityText = null!,
        _itemTotalProbabilityText = null!,
        _probabilityKindText = null!;

    /// <summary>Whoever the gacha features looks over the page's edge.</summary>
    [Bound]
    private Figure _pickUp = null!;

    [Bound]
    private Node _pickUpPlate = null!;

    [Bound]
    private Label _pickUpName = null!,
        _pickUpNote = null!;

    /// <summary>The odds of each rarity of one kind of thing: "R：70.0%　SR：25.0%　".</summary>
    internal static string Totals(List<GachaItemMasterVO> table, ITEM_KIND kind)
    {
        // Held as a float so that the division below keeps its fraction. It sums the whole table
        // and not just this kind.
        float total = table.Sum(static row => row.weight);
        return string.Concat(
            table
                .Where(row => row.itemMaster.kind == (int)kind)
                .GroupBy(static row => GachaPrize.RarityOf(row.itemMaster))
                .Where(static rarity => rarity.Any(static row => row.weight != 0))
                .OrderBy(static rarity => rarity.Key)
                .Select(rarity =>
                    $"{GachaItemMasterVO.GetRarityLabel((int)kind, rarity.Key)}：{rarity.Sum(static row => row.weight) / total:0.0%}　"
                )
        );
    }

    private void ShowFeatured(GachaMasterVO gacha)
    {
        // The recommended code names an item, and that item's kind_code leads to the fighter. For
        // the kind UNIT the list must hold at least one code, and both lookups throw on an unknown
        // one.
        var featured =
            gacha.recommended_kind == GachaMasterVO.RECOMMENDED_KIND.UNIT
                ? MasterVO.Instance.UnitMasterDic[MasterVO.Instance.ItemMasterDic[gacha.recommended_item_codes[0]].kind_code]
                : null;
        _pickUpPlate.Active = featured is not null;
        // Hidden until the new sheet has arrived, so that the figure of the gacha shown before
        // does not stand beside the new name.
        _pickUp.Node.Active = false;
        if (featured is null)
        {
            _pickUp.ExpectNothing();
            return;
        }
        (_pickUpName.Text, _pickUpNote.Text) = (featured.name, featured.name_version);
        _pickUp.WhenLoaded<FigureSheet>(featured.face_scene_image_path_none_torn, sheet =>
        {
            _pickUp.Sheet = sheet;
            _pickUp.Node.Active = true;
            _pickUp.Play("story_01", loop: true);
        });
    }

    private void UpdateListItem()
    {
        _exChangeAreaGO.Active = false;
        bool isLast = _tenthUnitToggle.IsOn;
        // The tenth place of a draw has a table of its own. Its tab shows fighters as the unit tab
        // does, by falling through to SOUL in the choice of kind below.
        var table = isLast ? Step.gacha_item_masters_sub : Step.gacha_item_masters;
        WriteTotals(table);
        var kind =
            _skillToggle.IsOn ? ITEM_KIND.SKILL_BOOK
            : _weaponToggle.IsOn ? ITEM_KIND.WEAPON
            : ITEM_KIND.SOUL;
        // The same divisor as in Totals, so a row of weight 5 in a table of 1000 reads 0.500% in
        // the list.
        int total = table.Sum(static row => row.weight);
        _probabilityKindText.Text = isLast
            ? TextOr(gachaMaster.probability_description_last, last)
            : TextOr(gachaMaster.probability_description_normal, usual);
        _probabilityKindText.Node.Active = !gachaMaster.selectable;
        // A total of 0 tells the cell to leave its odds empty, as it should where the player
        // chooses. The last argument is a function and not a value, so cells drawn later follow
        // the switch button without new entries.
        _scrollView.Initialize([
            .. table
                .Where(row => row.itemMaster.kind == (int)kind)
                .Select(row => new ProbabilityListItemData(row, gachaMaster.selectable ? 0 : total, onClickDetails, () =>
                    isDispExchangeGift
                )),
        ]);
    }

    /// <summary>What the player chooses himself has no odds.</summary>
    private void WriteTotals(List<GachaItemMasterVO> table)
    {
        Write(_unitTotalProbabilityText, Totals(table, ITEM_KIND.SOUL));
        Write(_weaponTotalProbabilityText, Totals(table, ITEM_KIND.WEAPON));
        Write(_skillTotalProbabilityText, Totals(table, ITEM_KIND.SKILL_BOOK));
        float total = table.Sum(static row => row.weight);
        // Things without a tab are named one by one instead of by rarity. The test for a total
        // above 0 keeps a table without weight from dividing 0 by 0.
        Write(
            _itemTotalProbabilityText,
            string.Concat(
                table
                    .Where(row =>
                        total > 0 && (ITEM_KIND)row.itemMaster.kind is not (ITEM_KIND.SOUL or ITEM_KIND.WEAPON or ITEM_KIND.SKILL_BOOK)
                    )
                    .Select(row => $"{row.itemMaster.name}：{row.weight / total:0.0%}　")
            )
        );
        // The list begins below the strips that there are. Many things take more than one line.
        float top = 0;
        // Has to come after the calls of Write, which decide what each strip says and whether it
        // is there at all.
        foreach (var strip in _totals.Children)
        {
            if (!strip.Active)
                continue;
            // A strip grows with its text: a preferred height of 20 stays at the minimum of 38,
            // while one of 40 gives 56. The spacing is added after the last strip too, which keeps
            // the list clear of it.
            strip.Height = Math.Max(stripHeight, strip.GetBelow<Label>()!.PreferredSize.Y + stripMargin);
            top += strip.Height + _totals.Get<Column>()!.Spacing;
        }
        _below.SetEdges(top: top, bottom: 0);

        void Write(Label text, string odds)
        {
            text.Text = odds;
            // The label's parent is the strip itself. Turning it off takes it out of the sum of
            // heights above, so the list moves up into its place.
            text.Node.Parent!.Active = odds.Length > 0 && !gachaMaster.selectable;
        }
    }

    private const float stripHeight = 38;
    private const float stripMargin = 16;

    /// <summary>
    /// An empty text counts as missing, just as null does.
    /// </summary>
    private static string TextOr(string? text, string otherwise) => string.IsNullOrEmpty(text) ? otherwise : text;
}
