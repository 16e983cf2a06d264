using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;
using Rules.Formulas;

namespace LocalServer.Draws;

/// <summary>A gacha as it stands for a player: whether he may draw, what that costs, and from which tables.</summary>
public sealed class Gacha
{
    public const int TenAtOnce = 10;

    private const int MostSeveral = 9;

    private readonly Call call;
    private readonly Row row;

    public Gacha(Call call, string code)
        : this(call, code, isPack: false) { }

    private Gacha(Call call, string code, bool isPack)
    {
        this.call = call;
        this.row =
            call.Masters.Find("gacha_masters", code) is { } row && (GachaKind)row.Number("kind") == GachaKind.Pack == isPack
                ? row
                : throw new Refusal("このガチャは、見つかりません。");
        Past = PastOf(call, row);
    }

    /// <summary>What is in the packs that the player has: they can be opened at any time.</summary>
    public static Gacha OfPack(Call call, string code) => new(call, code, isPack: true);

    public string Code => row.Text("code");

    public PastDraws Past { get; }

    /// <summary>The player may draw again until he likes what came.</summary>
    public bool IsRedrawn => (GachaKind)row.Number("kind") is GachaKind.Lesson or GachaKind.Repeatable;

    /// <summary>How many things the player chooses himself; 0 where chance decides.</summary>
    public int Choices => row.Number("select_count");

    public int CardsInPack => Math.Max(1, row.Number("pack_of_nums"));

    public string StampCardCode => row.Text("gacha_stamp_card_code");

    public int Steps => Math.Max(1, row.Number("max_step_count"));

    /// <summary>The step from which is drawn now.</summary>
    public int Step => Math.Min(Past.StepCount, Steps);

    /// <summary>What the player knows of each gacha from which he has drawn.</summary>
    public static IEnumerable<PastDraws> AllPastOf(Call call) =>
        call
            .Records.Of<PastDraws>(call.Player.Id)
            .Select(past => call.Masters.Find("gacha_masters", past.GachaCode))
            .OfType<Row>()
            .Select(row => PastOf(call, row));

    /// <summary>What a step can give.</summary>
    public List<Row> Table(int step) =>
        StepRow(step)?.Parts("gacha_item_masters").ToList() is { Count: > 0 } own
            ? own
            : [.. call.Masters.All("gacha_item_masters").Where(row => row.Text("gacha_code") == Code)];

    /// <summary>What the last of ten can give; empty where it is like the others.</summary>
    public List<Row> LastTable(int step) => [.. StepRow(step)?.Parts("gacha_item_masters_sub") ?? []];

    /// <summary>Why the player may not draw now; null when he may.</summary>
    public string? WhyNot =>
        !IsOpen() ? "対象のガチャの期間は終了しました"
        : IsReached("max_count", Past.Count) || Past.StepCount > Steps ? "このガチャは、もう引けません。"
        : IsReached("daily_count", Past.DailyCount) ? "このガチャは、今日はもう引けません。"
        : null;

    /// <summary>When a new player's own time with it is over; null for those that are for everybody.</summary>
    public DateTime? OwnEnd => row.Number("limited_available_hours") is > 0 and var hours ? NewSince(call.Player).AddHours(hours) : null;

    /// <summary>Those of older games have no day of their own for it.</summary>
    public static DateTime NewSince(Player player) => player.NewSince ?? player.CreatedAt;

    /// <summary>Ends the request unless the player may draw now.</summary>
    public void Admit()
    {
        if (WhyNot is { } reason)
            throw new Refusal(reason);
    }

    public void Pay(int count, int ratio = 1) => Inventory.Take(call, row.Text("currency_item_code"), Price(count, ratio));

    /// <summary>Takes the packs that are opened.</summary>
    public void PayEach(int packs) => Inventory.Take(call, row.Text("currency_item_code"), packs);

    /// <summary>Ends the request when the player could not pay.</summary>
    public void ExpectMoney(int count)
    {
        var currency = row.Text("currency_item_code");
        if (Inventory.Count(call, currency) < Price(count))
            throw new Refusal($"{Inventory.Row(call.Masters, currency).Text("name")}が足りません。");
    }

    /// <summary>
    /// Things by chance; the tenth of ten comes from a better table where the step has one. Only ten at once lead on to the next step, and only they
    /// are drawn from it: whoever draws singly would stay on a better one for good.
    /// </summary>
    public List<DrawnItem> Draw(int count, int ratio = 1)
    {
        var step = count == TenAtOnce ? Step : 1;
        var usual = new Lots(Table(step));
        var last = LastTable(step) is { Count: > 0 } better ? new Lots(better) : usual;
        return [.. Enumerable.Range(1, count).Select(place => Drawn((place == TenAtOnce ? last : usual).Draw(call.World.Chance), ratio))];
    }

    /// <summary>What the player has chosen: each of it offered, none twice.</summary>
    public List<DrawnItem> Choose(List<string> codes)
    {
        var table = Table(Step);
        if (codes.Count != Choices || codes.Distinct().Count() != codes.Count)
            throw Refusal.Unreadable("item_codes");
        return codes.ConvertAll(code =>
            table.Find(row => row.Text("item_code") == code) is { } row ? Drawn(row) : throw new Refusal("これは、えらべません。")
        );
    }

    /// <summary>Writes down that something was drawn and paid for.</summary>
    /// <returns>What is guaranteed after so many tens and has come due.</returns>
    public List<DrawnItem> Note(List<DrawnItem> drawn)
    {
        Past.Count++;
        Past.DailyCount++;
        (Past.PickedAt, Past.Items) = (call.Now, drawn);
        if (drawn.Count != TenAtOnce)
            return [];
        if (Steps > 1)
            Past.StepCount++;
        return IsGuaranteeDue()
            ? [.. call.Masters.All("gacha_stopper_masters").Where(row => row.Text("gacha_code") == Code).Select(row => Drawn(row))]
            : [];
    }

    /// <summary>Lays something before the player that is not his yet.</summary>
    public void Offer(List<DrawnItem> drawn) => Past.Offered = drawn;

    public void HideIcon() => Past.IsIconHidden = true;

    private static DrawnItem Drawn(Row row, int ratio = 1) =>
        new(row.Text("item_code"), Math.Max(1, row.Number("quantity")) * ratio, row.Number("special_up"));

    /// <summary>Each day has its own draws.</summary>
    private static PastDraws PastOf(Call call, Row row)
    {
        var past = RoundRecord.Of<PastDraws>(call, row);
        if (past.PickedAt < call.Masters.LastReset(call.Now))
            past.DailyCount = 0;
        return past;
    }

    private int Price(int count, int ratio = 1)
    {
        var isSeveral = count is > 1 and <= MostSeveral;
        var hasPrice = count is 1 or TenAtOnce || (count == 5 && row.Number("five_shot_price") > 0);
        if (!hasPrice && !(isSeveral && row.Number("variable_option") == 1))
            throw Refusal.Unreadable("count");
        if (ratio != 1 && (ratio < 1 || count != TenAtOnce || ratio != row.Number("ten_times_shot_ratio")))
            throw Refusal.Unreadable("ten_times_shot_ratio");
        var price = DrawPrice.Of(count, row.Number("price"), row.Number("five_shot_price"), row.Number("ten_shot_price"), ratio);
        return price >= 0 ? price : throw new Refusal("この回数では、引けません。");
    }

    private Row? StepRow(int step) =>
        call.Masters.All("gacha_step_masters").FirstOrDefault(row => row.Text("gacha_code") == Code && row.Number("step_count") == step);

    /// <summary>Tickets of an item gacha are still good after its end.</summary>
    private bool IsOpen()
    {
        var now = call.Now;
        if (OwnEnd < now)
            return false;
        return row.IsOpen(now) || ((GachaKind)row.Number("kind") == GachaKind.Items && !(row.Time("beginning_at") > now));
    }

    private bool IsReached(string limit, int count) => row.Number(limit) is > 0 and var most && count >= most;

    private bool IsGuaranteeDue()
    {
        var (steps, times) = (row.Number("stopper_step_count"), row.Number("stopper_repeat_count"));
        if (steps == 0 || Past.StopperRepeatCount >= times || ++Past.StopperStepCount < steps)
            return false;
        Past.StopperStepCount = 0;
        Past.StopperRepeatCount++;
        return true;
    }
}
