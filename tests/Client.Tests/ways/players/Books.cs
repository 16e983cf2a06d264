using Engine;
using LocalServer.Requests;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ways.players;

/// <summary>
/// What a player has before and after each request, beside what the screen said: nothing is taken without its price, and nothing given in silence.
/// </summary>
/// <param name="write">Hears of what went wrong, and of the details.</param>
internal sealed class Books(Action<string, string> write)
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
        var before = last;
        last = own ?? last;
        if (before is null || own is null || before.PlayerId != own.PlayerId)
            return;
        var changes = Changes(before.Things, own.Things);
        string entry =
            $"{line} {string.Join(' ', changes)}, and in the present box {string.Join(' ', Changes(before.Waiting, own.Waiting))}";
        if (!route.Keeps && changes.Count > 0)
            write($"{route.Name} only looks, and changes what he has", entry);
        if (
            before.Weapons.Any(weapon => weapon.Value && !own.Weapons.ContainsKey(weapon.Key))
            || changes.Any(static change => change.Value < 0 && MasterVO.Instance.UnitMasterDic.ContainsKey(change.Key))
        )
            write($"{route.Name} takes what he keeps", entry);
        if (own.PaidPower < before.PaidPower && own.FreePower > 0 && !question.Says("有償"))
            write($"{route.Name} takes what he has paid for first", entry);
        bool isFromBox = route.Name.StartsWith("POST present_boxes/", StringComparison.Ordinal);
        if (isFromBox)
            foreach (var (code, by) in Changes(before.Waiting, own.Waiting))
                if (changes.GetValueOrDefault(code) + by < 0 && !changes.ContainsKey(MasterVO.Instance.ItemMasterDic[code].kind_code))
                    write($"{route.Name} loses something on the way", $"{code}: {entry}");
        foreach (var (code, by) in changes)
            if (by > 0 && (isFromBox || !own.IsNamed || Allowances.MayComeInSilence(route.Name, code)))
                continue;
            else if (by > 0)
                gains.Add(new(route.Name, entry, code, by));
            else if (!paid.Add($"{line} {code}"))
                write($"{route.Name} is paid twice for one tap", entry);
            else if (!Allowances.MayCost(route.Name))
            {
                var price = Allowances.HasPriceElsewhere(route.Name) ? seen : question;
                // Weapons lie there one by one.
                bool isCounted = by == -1 || price.Tells(-by) || MasterVO.Instance.WeaponMasterDic.ContainsKey(code);
                if (!isCounted || !seen.Names(code))
                    write($"{route.Name} takes what had no price", $"{code}: {entry}; he saw {price}");
            }
    }

    public void EndDeed()
    {
        paid.Clear();
        Settle();
    }

    /// <summary>What he has now was given to him otherwise.</summary>
    public void BeginAnew() => last = null;

    /// <summary>At home he has been told of everything.</summary>
    public void CloseDay()
    {
        Settle();
        foreach (var gain in gains)
            write($"{gain.Route} gives something in silence", $"{gain.Code}: {gain.Entry}");
        Close();
    }

    /// <summary>The game is closed: what he was about to be told he finds among his things.</summary>
    public void Close()
    {
        gains.Clear();
        seen = new();
    }

    private Possessions? last;
    private Sight question = new();

    /// <summary>Since he tapped.</summary>
    private Sight now = new();

    /// <summary>Since he was at home.</summary>
    private Sight seen = new();

    private readonly List<Gain> gains = [];
    private readonly HashSet<string> paid = [];

    private sealed record Gain(string Route, string Entry, string Code, int Count)
    {
        private bool isNamed;
        private bool isCounted = Count == 1 || Allowances.MayComeOneByOne(Route);

        /// <summary>In one sight or in several.</summary>
        public bool IsTold(Sight now) => (isNamed |= now.Names(Code)) & (isCounted |= now.Tells(Count));
    }

    private void Settle() => gains.RemoveAll(gain => gain.IsTold(now));

    private static Dictionary<string, int> Changes(Dictionary<string, int> before, Dictionary<string, int> after) =>
        before
            .Keys.Union(after.Keys)
            .Select(code => (code, By: after.GetValueOrDefault(code) - before.GetValueOrDefault(code)))
            .Where(static change => change.By != 0)
            .ToDictionary(static change => change.code, static change => change.By);
}
