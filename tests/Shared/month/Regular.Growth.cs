/*
 * Spends what the player owns on the fighters of his party and books each purchase in Own, so that
 * the tally keeps pace with the requests sent. RaiseFighters forms the party and repeats RaiseOne
 * until no step can be paid; every success starts again from the top, so soul ranks come before
 * presents, and presents before books and training. Most steps also update the unit's JSON by
 * hand, because the next choice is read from it. Wanted sums the needs of all fighters before
 * deducting what is held: needs of 5 and 4 with 6 in hand leave 3 missing.
 */
using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Month;

// What he does for his four fighters: each gets the next step as soon as it can be paid, the one who is furthest behind first.
public sealed partial class Regular
{
    private const int SkillSlots = 3;
    private const int TopSkillLevel = 5;
    /// <summary>
    /// Lets money stand among needed and found items under a code of its own, so that both are
    /// weighed alike.
    /// </summary>
    private const string MoneyItem = "code_item_0000_0001";

    /// <summary>
    /// Read from the current state at each enumeration; until FormParty has filled the party, it
    /// yields nobody.
    /// </summary>
    private IEnumerable<JObject> Fighters() => Client.State["units"]!.Cast<JObject>().Where(unit => party.Contains((int)unit["id"]!));

    /// <summary>
    /// Without an enhancement row the rank is 0, which makes NextSoul look for level 1.
    /// </summary>
    private int SoulRank(JObject unit) => Rows.Find("enhancement_masters", (string)unit["enhancement_code"]!)?.Number("level") ?? 0;

    private IEnumerable<int> SkillLevels(JObject unit) =>
        unit["active_abilities"]!
            .Take(SkillSlots)
            .Select(skill => Rows.Get("active_ability_masters", (string)skill["active_ability_code"]!).Number("level"));

    private async Task RaiseFighters()
    {
        // The party must stand first, since Fighters selects by its ids.
        await FormParty();
        // What battles have done for them, only the server knows.
        await Return();
        while (await RaiseOne()) { }
    }

    private async Task<bool> RaiseOne()
    {
        var fighters = Fighters().ToList();
        // With soul ranks 3, 1 and 2, the fighter at 1 is tried first, and the one at 2 only if
        // that step fails.
        foreach (var unit in fighters.OrderBy(SoulRank))
            if (await RaiseSoul(unit))
                return true;
        foreach (var unit in fighters.OrderBy(static unit => (int)unit["grade"]!))
            if (await GivePresent(unit))
                return true;
        // Each fighter is read to before he is trained, and the next one has his turn only when
        // neither succeeds.
        foreach (var unit in fighters)
            if (await ReadTo(unit) || await Train(unit))
                return true;
        return false;
    }

    private async Task<bool> RaiseSoul(JObject unit)
    {
        // No next row means the top is reached. Money is tested apart because CanPay looks at
        // items alone.
        if (NextSoul(unit) is not { } step || !CanPay(step) || Own[Books.Money] < step.Number("required_money"))
            return false;
        await Post($"enhancements/{unit["id"]}", new { count = 1 });
        PayFor(step);
        Own[Books.Money] -= step.Number("required_money");
        Own[Books.SoulOf((string)unit["unit_code"]!)]++;
        // This moves SoulRank on; without it the next round would buy the same step again.
        unit["enhancement_code"] = step.Text("code");
        return true;
    }

    private async Task<bool> GivePresent(JObject unit)
    {
        var limit = Rows.Settings.Number("max_present_count_to_unit");
        if (NextPresent(unit) is not { } step || !CanPay(step) || (int)unit["present_count"]! >= limit)
            return false;
        var (code, grade) = ((string)unit["unit_code"]!, (int)unit["grade"]!);
        // This is the soul as an item that can be spent, not the soul rank that Own keeps under
        // SoulOf.
        var soul = Rows.All("item_masters")
            .First(item => (ItemKind)item.Number("kind") == ItemKind.Soul && item.Text("kind_code") == code)
            .Text("code");
        // The price in soul stands in the row of the present grade, while the present itself comes
        // from the row of the next: from grade 4 to 5, level 4 here and level 5 in NextPresent.
        var points = Rows.All("unit_grade_masters").First(row => row.Number("level") == grade).Number("required_exp");
        await Post("evolves", new { id = unit["id"], count = 1 });
        // Enough of his soul makes up for a present.
        if (Own.Of(soul) >= points)
            Own.Pay(soul, points);
        else
            PayFor(step);
        Own[Books.AffectionFor(code)]++;
        (unit["grade"], unit["present_count"]) = (grade + 1, (int)unit["present_count"]! + 1);
        // The reply is not entered, so the rewards of the grade just reached are booked from the
        // rows.
        foreach (var reward in GradeRow(code, grade + 1).Parts("reward_item_masters"))
            Own.Give(reward.Text("item_code"), reward.Number("amount"));
        return true;
    }

    /// <summary>All his skills learn from the old master's teachings.</summary>
    private async Task<bool> ReadTo(JObject unit)
    {
        var rarity = Rows.Get("unit_masters", (string)unit["unit_code"]!).Number("rarity");
        // Rarities above 3 share the third book: rarity 5 gives the ending 03, rarity 2 gives 02.
        var book = $"code_item_0100_0000_{Math.Min(rarity, 3):00}";
        // One skill below the top among the first three is enough to use a book; a fighter with no
        // skills gets none.
        if (Own.Of(book) == 0 || SkillLevels(unit).All(static level => level >= TopSkillLevel))
            return false;
        await Post("active_abilities/use_books_lvup", new { unit_id = unit["id"], item_codes = (string[])[book] });
        Own.Pay(book, 1);
        // The new skill levels are not worked out here, so the state has to be renewed before
        // SkillLevels is asked again.
        await Return();
        return true;
    }

    /// <summary>Buys him the level that he lacks to his player's rank.</summary>
    private async Task<bool> Train(JObject unit)
    {
        var level = (int)unit["job_level"]!;
        // Only the rest of the level is paid for: with 500 required and 120 already earned, the
        // price is 380.
        var price = Rows.All("unit_level_masters").First(row => row.Number("level") == level).Number("required_exp") - (int)unit["exp"]!;
        // A fighter who has reached the player's rank is not trained further.
        if (level >= Rank || price <= 0 || Own[Books.Money] < price)
            return false;
        await Post($"units/{unit["id"]}/level_up_with_money", new { money = price });
        Own[Books.Money] -= price;
        (unit["job_level"], unit["exp"]) = (level + 1, 0);
        return true;
    }

    private Row? NextSoul(JObject unit)
    {
        var (code, next) = ((string)unit["unit_code"]!, SoulRank(unit) + 1);
        return Rows.All("enhancement_masters").FirstOrDefault(row => row.Text("unit_code") == code && row.Number("level") == next);
    }

    private Row? NextPresent(JObject unit)
    {
        // Rows are keyed by the grade they lead to; null means that no further present exists.
        var (code, next) = ((string)unit["unit_code"]!, (int)unit["grade"]! + 1);
        return Rows.All("unit_grade_present_masters").FirstOrDefault(row => row.Text("unit_code") == code && row.Number("level") == next);
    }

    private Row GradeRow(string unitCode, int grade) =>
        Rows.OfLevel("unit_grade_attribute_masters", Rows.Get("unit_masters", unitCode).Text("unit_grade_attribute_group_code"), grade);

    /// <summary>
    /// Each item is checked by itself, and a step that requires none counts as payable.
    /// </summary>
    private bool CanPay(Row step) =>
        step.Parts("required_item_masters").All(item => Own.Of(item.Text("item_code")) >= item.Number("quantity"));

    private void PayFor(Row step)
    {
        // Changes the tally alone; the request that really spends the items is sent by the caller
        // beforehand.
        foreach (var item in step.Parts("required_item_masters"))
            Own.Pay(item.Text("item_code"), item.Number("quantity"));
    }

    /// <summary>What is missing for the next steps of his fighters, money included.</summary>
    private Dictionary<string, int> Wanted(params Func<JObject, Row?>[] steps) =>
        Fighters()
            .SelectMany(unit => steps.Select(next => next(unit)))
            .OfType<Row>()
            .SelectMany(static step =>
                step.Parts("required_item_masters")
                    .Select(static item => (Code: item.Text("item_code"), Quantity: item.Number("quantity")))
                    .Append((Code: MoneyItem, Quantity: step.Number("required_money")))
            )
            .GroupBy(static need => need.Code, static need => need.Quantity)
            .Select(need => (Code: need.Key, Missing: need.Sum() - (int)Own.Of(need.Key)))
            .Where(static need => need.Missing > 0)
            .ToDictionary(static need => need.Code, static need => need.Missing);
}
