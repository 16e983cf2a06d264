using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Payments;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Shops;
using LocalServer.Storage;
using Rules.Formulas;

namespace LocalServer.BattlePasses;

/// <summary>A season's pass as the player has it: a page for each level, with something for everybody and more behind the golden cover.</summary>
public sealed class Pass
{
    private readonly Call call;
    private readonly Row season;
    private readonly PassProgress progress;

    /// <param name="season">With the times of the season that the progress belongs to.</param>
    public Pass(Call call, Row season, PassProgress progress) => (this.call, this.season, this.progress) = (call, season, progress);

    private Pass(Call call, Row season)
        : this(call, season, RoundRecord.Of<PassProgress>(call, season)) { }

    /// <summary>Seasons that are over give what they still owe, also when the next one has been told before the player came.</summary>
    public static void CloseEnded(Call call)
    {
        foreach (var season in call.Masters.All("battle_pass_masters"))
        {
            RoundRecord.CloseEarlier<PassProgress>(call, season);
            if (season.Time("end_at") < call.Now && RoundRecord.Find<PassProgress>(call, season) is { } progress)
                new Pass(call, season, progress).SendForgotten();
        }
    }

    public static IEnumerable<Pass> Running(Call call) => Seasons(call).Select(season => new Pass(call, season));

    public static Pass Find(Call call, string code) =>
        Seasons(call).FirstOrDefault(season => season.Text("code") == code) is { } season
            ? new Pass(call, season)
            : throw new Refusal("このパスは、今は開いていません。");

    /// <summary>Whether the player has bought the golden cover of the usual pass, which opens missions too.</summary>
    public static bool IsGolden(Call call) =>
        Seasons(call)
            .Any(season => (BattlePassKind)season.Number("kind") == BattlePassKind.Normal && Packs.OfBattlePass(call, season) is not null);

    public string ExpItem => season.Text("exp_item_code");

    public string Exchange => season.Text("exchange_code");

    public int LevelsLeft => MostLevel - Level;

    /// <summary>What goes beyond the last page is lost.</summary>
    public void Advance(int exp) => progress.Exp = (int)Math.Min((long)progress.Exp + exp, (long)MostLevel * ExpPerLevel);

    public List<Reward> Take(int level, bool isPayment)
    {
        if (level > Level)
            throw new Refusal("このページには、まだ届いていません。");
        if (isPayment && Cover is null)
            throw new Refusal("プレミアムバトルパスの購入が必要です。");
        if (IsTaken(level, isPayment))
            throw new Refusal("この報酬は、もう受け取りました。");
        var page = Pages.FirstOrDefault(page => page.Number("level") == level && page.Flag("is_payment") == isPayment);
        return page is null ? throw Refusal.Unreadable("level") : Take(page);
    }

    /// <param name="withoutAp">Pages with stamina stay for a hungrier day.</param>
    public List<Reward> TakeAll(bool withoutAp) =>
        [.. Waiting.Where(page => !withoutAp || !page.Parts("items").Any(IsAp)).SelectMany(Take)];

    /// <summary>The season is over: what the player has earned and not taken waits among his presents.</summary>
    public void SendForgotten()
    {
        var forgotten = Waiting;
        PresentBox.PutForgotten(call, season.Text("name"), forgotten.SelectMany(page => page.Parts("items")));
        forgotten.ForEach(Note);
    }

    public object View() =>
        new
        {
            BattlePassCode = season.Text("code"),
            Level,
            progress.Exp,
            PaymentLogId = Cover?.Id ?? 0,
            ReceivedRewards = progress.Taken,
        };

    private int ExpPerLevel => season.Number("required_exp");

    private int Level => BattlePassLevel.Of(progress.Exp, ExpPerLevel);

    private int MostLevel => Pages.Max(page => page.Number("level"));

    /// <summary>The purchase of the golden cover.</summary>
    private Purchase? Cover => Packs.OfBattlePass(call, season);

    /// <summary>Pages that are reached and not taken.</summary>
    private List<Row> Waiting
    {
        get
        {
            bool isGolden = Cover is not null;
            return
            [
                .. Pages
                    .Where(page => page.Number("level") <= Level && (isGolden || !page.Flag("is_payment")))
                    .Where(page => !IsTaken(page.Number("level"), page.Flag("is_payment")))
                    .OrderBy(page => page.Number("level")),
            ];
        }
    }

    private IEnumerable<Row> Pages =>
        call.Masters.All("battle_pass_reward_masters").Where(page => page.Text("battle_pass_code") == season.Text("code"));

    private static IEnumerable<Row> Seasons(Call call) => call.Masters.All("battle_pass_masters").Where(season => season.IsOpen(call.Now));

    private bool IsTaken(int level, bool isPayment) =>
        progress.Taken.Exists(reward => reward.Level == level && reward.IsPayment == isPayment);

    private bool IsAp(Row item) => (ItemKind)Inventory.Row(call.Masters, item.Text("item_code")).Number("kind") == ItemKind.Ap;

    private void Note(Row page) => progress.Taken.Add(new TakenReward(page.Number("level"), page.Flag("is_payment"), call.Now));

    private List<Reward> Take(Row page)
    {
        Note(page);
        return Rewarding.Give(call, page.Parts("items"));
    }
}
