using Engine;
using LocalServer.Requests;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ways.players;

/// <summary>
/// What a player has before and after each request, beside what the screen said: nothing is taken without its price, and nothing given in silence.
/// </summary>
/// <param name="write">Hears what went wrong, and the details.</param>
public sealed class Books(Action<string, string> write)
{
    /// <summary>What he sees when he decides: the price stands in the window that asks him.</summary>
    public void LookBefore(Stage stage)
    {
        Settle();
        now = Sight.Of(stage.Root);
        seen.Add(now);
        question = Sight.Of(
            DialogManager.IsAnyInSight ? DialogManager.instance.GetTopDialog()!
            : ScreenManager.isOpenAnyScreen ? ScreenManager.GetPreScreen(0)!.Node
            : stage.Root
        );
    }

    /// <summary>What comes of it.</summary>
    public void Look(Stage stage) => now.Add(stage.Root);

    /// <param name="line">Tells of an answer.</param>
    /// <param name="own">What he has since then.</param>
    public void Compare(Route route, string line, Possessions? own)
    {
        // With this the game begins: what has come while it was closed he finds among his things. So he does with what is answered when the day
        // has ended and led him to the title, where the game knows no thing by its code.
        var before = route.Name == "GET access_points" || MasterVO.Instance.ItemMasterDic.Count == 0 ? null : last;
        last = own ?? last;
        // Up to his first victory the story leads him, and counts nothing.
        if (before is null || own is null || before.PlayerId != own.PlayerId || !own.IsNamed)
            return;
        var entry = new Entry(route.Name, line, Changes(before.Things, own.Things), Changes(before.Waiting, own.Waiting));
        // おにぎり come back by themselves.
        foreach (var (code, by) in entry.Changes)
            if ((by > 0 || !before.IsFed) && MasterVO.Instance.ItemMasterDic.GetValueOrDefault(code) is { IsStamina: true })
                entry.Changes.Remove(code);
        if (
            before.Weapons.Any(weapon => weapon.Value && !own.Weapons.ContainsKey(weapon.Key))
            || entry.Changes.Any(static change => change.Value < 0 && MasterVO.Instance.UnitMasterDic.ContainsKey(change.Key))
        )
            write($"{entry.Route} takes what he keeps", $"{entry}");
        if (own.PaidPower < before.PaidPower && own.FreePower > 0 && !question.Says("有償"))
            write($"{entry.Route} takes first what he has paid for", $"{entry}");
        bool isFromBox = entry.Route.StartsWith("POST present_boxes/", StringComparison.Ordinal);
        if (isFromBox && entry.Waiting.Any(present => IsLost(present.Key, -present.Value, entry.Changes)))
            write($"{entry.Route} loses something on the way", $"{entry}");
        foreach (var (code, by) in entry.Changes)
            if (by < 0)
                Pay(entry, code, -by);
            // The box said what lay in it.
            else if (!isFromBox && !Allowances.MayComeInSilence(entry.Route, code))
                gains.Add(new(entry, code, by));
    }

    public void EndDeed()
    {
        paid.Clear();
        Settle();
    }

    /// <summary>At home he has been told of everything.</summary>
    public void EndVisit()
    {
        Settle();
        foreach (var gain in gains)
            write($"{gain.Entry.Route} gives something in silence", $"{gain.Code}: {gain.Entry}");
        gains.Clear();
        seen = new();
    }

    /// <summary>The game is closed: what he was about to be told he finds among his things.</summary>
    public void Forget() => gains.Clear();

    /// <param name="Changes">By how many of each thing he has more or less.</param>
    /// <param name="Waiting">The same for his present box.</param>
    private sealed record Entry(string Route, string Line, Dictionary<string, int> Changes, Dictionary<string, int> Waiting)
    {
        public override string ToString() => $"{Line}: {string.Join(' ', Changes)}, and in the present box {string.Join(' ', Waiting)}";
    }

    private sealed record Gain(Entry Entry, string Code, int Count)
    {
        private bool isNamed;
        private bool isCounted = Count == 1 || Allowances.MayComeOneByOne(Entry.Route);

        /// <summary>At one glance or at several.</summary>
        public bool IsTold(Sight now) => (isNamed |= now.Names(Code)) & (isCounted |= now.Tells(Count));
    }

    private Possessions? last;
    private Sight question = new();

    /// <summary>Since he tapped.</summary>
    private Sight now = new();

    /// <summary>Since he was at home.</summary>
    private Sight seen = new();

    private readonly List<Gain> gains = [];

    /// <summary>With one deed.</summary>
    private readonly HashSet<string> paid = [];

    private void Pay(Entry entry, string code, int count)
    {
        if (!paid.Add($"{entry.Line} {code}"))
            write($"{entry.Route} is paid twice for one tap", $"{entry}");
        if (Allowances.MayCost(entry.Route, code))
            return;
        var price = Allowances.HasPriceElsewhere(entry.Route) ? seen : question;
        // Weapons and books lie there one by one.
        bool isCounted =
            count == 1
            || price.Tells(count)
            || MasterVO.Instance.WeaponMasterDic.ContainsKey(code)
            || MasterVO.Instance.ItemMasterDic.GetValueOrDefault(code)?.kind == (int)ItemMasterVO.ITEM_KIND.SKILL_BOOK;
        if (!isCounted || !seen.Names(code))
            write($"{entry.Route} takes what had no price", $"{code}: {entry}; he saw {price}");
    }

    private void Settle() => gains.RemoveAll(gain => gain.IsTold(now));

    /// <summary>What was in the box is now among his things; with the first soul its fighter comes instead.</summary>
    private static bool IsLost(string code, int taken, Dictionary<string, int> changes) =>
        changes.GetValueOrDefault(code) < taken && !changes.ContainsKey(MasterVO.Instance.ItemMasterDic[code].kind_code);

    private static Dictionary<string, int> Changes(Dictionary<string, int> before, Dictionary<string, int> after) =>
        before
            .Keys.Union(after.Keys)
            .Select(code => (code, By: after.GetValueOrDefault(code) - before.GetValueOrDefault(code)))
            .Where(static change => change.By != 0)
            .ToDictionary(static change => change.code, static change => change.By);
}
