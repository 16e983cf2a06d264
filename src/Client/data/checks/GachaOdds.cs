/*
 * Compares what each gacha promises with the weights of its rows. Run reads pairs of label and
 * percent out of the normal probability text and sets each against the share of weight held by
 * rows with that label. Then, unless the gacha is selectable, it looks within each rarity for
 * unfeatured rows that are as heavy as the lightest featured one. LabelOf and RarityOf resolve a
 * row through its item, by look-ups that Run builds first.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvane.VO.Checks;

/// <summary>
/// The odds that a gacha names for each rarity must be those that the weights of its rows give, and whom it features comes more often than his
/// equals.
/// </summary>
public sealed partial class GachaOdds : IMasterCheck
{
    /// <summary>Percent; the texts are rounded.</summary>
    private const double tolerance = 0.05;

    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        var items = store.item_masters.ToLookup(item => item.code);
        var units = store.unit_masters.ToLookup(unit => unit.code, unit => unit.rarity);
        var weapons = store.weapon_masters.ToLookup(weapon => weapon.code, weapon => weapon.rarity);
        for (var index = 0; index < store.gacha_masters.Count; index++)
        {
            var gacha = store.gacha_masters[index];
            var rows = store.gacha_item_masters.FindAll(row => row.gacha_code == gacha.code);
            // Without rows there is no total to divide by; WholesHaveParts reports such a gacha.
            if (rows.Count == 0)
                continue;
            foreach (Match odds in Odds().Matches(gacha.probability_description_normal ?? ""))
            {
                var named = double.Parse(odds.Groups["percent"].ValueSpan, CultureInfo.InvariantCulture);
                // Weights 3 and 97 give the first label 100 * 3 / 100 = 3%. Rows whose item is
                // unknown have no label but still count in the total.
                var given =
                    100.0
                    * rows.Where(row => LabelOf(row) == odds.Groups["label"].Value).Sum(row => row.weight)
                    / rows.Sum(row => row.weight);
                // Negated so that NaN, which 0 / 0 gives when all weights are zero, is reported
                // too.
                if (!(Math.Abs(named - given) <= tolerance))
                    yield return new MasterProblem("gacha_masters", index + 1, $"promises {odds.Value}, but its rows give {given:0.##}%");
            }
            if (gacha.selectable)
                continue;
            // Rarity 0 means that neither a unit nor a weapon was found. With featured weights 5
            // and 8, an unfeatured 5 is already a problem, as equal is not more often.
            foreach (var equals in rows.Where(row => RarityOf(row) > 0).ToLookup(RarityOf))
                if (equals.Where(static row => row.pickup).MinBy(static row => row.weight) is { } featured)
                    if (equals.Any(row => !row.pickup && row.weight >= featured.weight))
                        yield return new MasterProblem(
                            "gacha_masters",
                            index + 1,
                            $"features {featured.item_code}, which comes no more often"
                        );
        }

        string? LabelOf(GachaItemMasterVO row) =>
            items[row.item_code].FirstOrDefault() is { } item ? GachaItemMasterVO.GetRarityLabel(item.kind, RarityOf(row)) : null;

        int RarityOf(GachaItemMasterVO row) =>
            items[row.item_code].SelectMany(item => units[item.kind_code].Concat(weapons[item.kind_code])).FirstOrDefault();
    }

    [GeneratedRegex(@"(?<label>★?\w+) (?<percent>[\d.]+)%")]
    private static partial Regex Odds();
}
