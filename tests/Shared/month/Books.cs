/*
 * Keeps a tally of a player's countable holdings so that two tallies can be compared. One can be
 * read from a login state with Of, another carried forward by Give, Pay, Enter and Join, and
 * Differences names every count on which they disagree. All of them share one dictionary keyed by
 * item code, card, weapon or fighter code, or a fixed name. Reading a state and booking a reply
 * must therefore choose the same key for the same thing.
 */
using LocalServer.Cards;
using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Month;

/// <summary>How much a player has of everything that can be counted, fighters and their ranks included.</summary>
public sealed class Books(MasterRows masters)
{
    public const string Food = "food";
    public const string Money = "money";
    public const string Power = "power";
    public const string Experience = "experience";

    /// <summary>
    /// Being sorted, it makes Differences list its own names in key order, then those that only the
    /// other tally has.
    /// </summary>
    private readonly SortedDictionary<string, long> counts = [];

    /// <summary>What a login tells of him.</summary>
    public static Books Of(JObject state, MasterRows masters)
    {
        var (books, player) = (new Books(masters), state["player"]!);
        books[Food] = (int)player["ap"]!;
        books[Money] = (int)player["money"]!;
        // Free and paid power become one count, just as CountOf sends both item kinds to Power: 30
        // free and 20 paid read as 50.
        books[Power] = (int)player["free_power"]! + (int)player["paid_power"]!;
        books[Experience] = (int)player["rank_exp"]!;
        foreach (var item in state["items"]!)
            books[(string)item["item_code"]!] += (int)item["num"]!;
        foreach (var weapon in player["weapons"]!)
            books[(string)weapon["weapon_code"]!]++;
        foreach (var card in state["memorial_cards"]!)
            books[(string)card["memorial_card_code"]!] += (int)card["count"]!;
        foreach (var unit in state["units"]!)
            books.Join(unit);
        return books;
    }

    public long this[string name]
    {
        // An absent name reads as zero, so += and ++ work on new names, and a count that fell back
        // to zero equals one never entered.
        get => counts.GetValueOrDefault(name);
        set => counts[name] = value;
    }

    /// <summary>Everything that is not the same in both, in words.</summary>
    public IEnumerable<string> Differences(Books others) =>
        counts
            .Keys.Union(others.counts.Keys)
            .Where(name => this[name] != others[name])
            .Select(name => $"{NameOf(name)}: {this[name]} here, {others[name]} there");

    /// <summary>
    /// Takes an item code, unlike the indexer, which takes the key itself: the code of a money item
    /// reads the count "money".
    /// </summary>
    public long Of(string itemCode) => this[CountOf(itemCode)];

    public void Give(string itemCode, int count)
    {
        // A card is booked under its card code, not under the code of the item that brought it.
        if (KindOf(itemCode) == ItemKind.Card)
            GiveCard(masters.Get("memory_masters", masters.Get("item_masters", itemCode).Text("kind_code")), count);
        else if (!IsKeptElsewhere(KindOf(itemCode)))
            this[CountOf(itemCode)] += count;
    }

    /// <summary>
    /// Nothing checks that enough is there, so a count may fall below zero; callers compare first.
    /// </summary>
    public void Pay(string itemCode, int count) => Give(itemCode, -count);

    /// <summary>Enters all that a reply hands over, wherever in it that stands.</summary>
    public void Enter(JToken reply)
    {
        foreach (var given in ((JContainer)reply).DescendantsAndSelf().OfType<JObject>())
        {
            // Counts only where a filled item object and a num stand side by side in the same
            // object.
            if (given["item"] is JObject { HasValues: true } item && item["num"] is { } count && !IsSent(given))
                Give((string)item["item_code"]!, (int)count);
            // Of those who have fought a reply names the levels alone.
            foreach (var unit in (given["units"] as JArray ?? []).Where(static unit => unit["unit_code"] is not null))
                Join(unit);
            // Entries without a positive id are passed over.
            foreach (var weapon in given["weapons"] as JArray ?? [])
                if ((int)weapon["id"]! > 0)
                    this[(string)weapon["weapon_code"]!]++;
        }
    }

    public static string SoulOf(string unitCode) => unitCode + " soul";

    public static string AffectionFor(string unitCode) => unitCode + " affection";

    /// <summary>A fighter who was not there before.</summary>
    public void Join(JToken unit)
    {
        var code = (string)unit["unit_code"]!;
        // Copies of a fighter add up, but affection and soul rank are set to what the unit shows,
        // with rank 0 if its enhancement has no row.
        this[code]++;
        this[AffectionFor(code)] = (int)unit["grade"]!;
        this[SoulOf(code)] = masters.Find("enhancement_masters", (string)unit["enhancement_code"]!)?.Number("level") ?? 0;
    }

    /// <summary>Whoever has enough copies of it gets something else for the others.</summary>
    private void GiveCard(Row card, int count)
    {
        // With room for 2 more copies and a count of 5, 2 are added and the other 3 bring 3 times
        // coin_count of the coin, booked through Give under that coin's own kind.
        var added = Math.Min(count, GameLimits.CardCopies - (int)this[card.Text("code")]);
        this[card.Text("code")] += added;
        if (count > added && card.Text("coin_item_code") is { Length: > 0 } coin)
            Give(coin, card.Number("coin_count") * (count - added));
    }

    /// <summary>What a draw guarantees lies among the presents.</summary>
    private static bool IsSent(JObject given) => given.Path.Contains("stopper_items");

    private string CountOf(string itemCode) =>
        KindOf(itemCode) switch
        {
            ItemKind.Ap => Food,
            ItemKind.Money => Money,
            ItemKind.Power or ItemKind.PaidPower => Power,
            ItemKind.Experience => Experience,
            _ => itemCode,
        };

    private ItemKind KindOf(string itemCode) => (ItemKind)masters.Get("item_masters", itemCode).Number("kind");

    /// <summary>These become records of other subjects. Weapons stand in replies as such.</summary>
    private static bool IsKeptElsewhere(ItemKind kind) =>
        kind
            is ItemKind.Weapon
                or ItemKind.Bp
                or ItemKind.EventBp
                or ItemKind.BattlePassExp
                or ItemKind.ClanPoint
                or ItemKind.ClanRewardPoint
                or ItemKind.WorldBossRewardPoint;

    /// <summary>
    /// A count without a named item row appears under its own key.
    /// </summary>
    private string NameOf(string count) => masters.Find("item_masters", count)?.Text("name") is { Length: > 0 } name ? name : count;
}
