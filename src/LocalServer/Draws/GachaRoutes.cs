/*
 * Lets players look at gachas, draw from them and keep what they drew; the rules on price, tables
 * and limits lie in Gacha. Pick and PickChosen pay and give within one request. Redrawn gachas
 * take two: Offer stores ten things in the player's PastDraws without taking payment, and Keep
 * later charges for them and hands them over. All three ways of getting things end in Give, which
 * notes the draw, stamps the card and counts the goal.
 */
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Draws;

/// <summary>What there is to be drawn, and the draws.</summary>
public sealed class GachaRoutes : Subject
{
    private const int ThreeYears = 3 * 365;

    public override void Add(Routes routes)
    {
        routes.Read("gachas/update_gacha_infos", Gacha.AllPastOf);
        routes.Read("gachas/show_stamp_cards", call => call.Records.Of<GachaStampCard>(call.Player.Id));
        routes.Read("gachas/show_gacha_history", ShowLast);
        routes.Read("gachas/{}", ShowTables);
        routes.Post("gachas/pick", Pick);
        routes.Post("gachas/pick_select", PickChosen);
        routes.Post("gachas/pick_tutorial", Offer);
        routes.Post("gachas/apply_temporary_items", Keep);
        routes.Post("mini_icons/invisible_gacha_icons", HideIcon);
    }

    /// <summary>Nobody comes back years after his first evening: the clock was wrong, and he is still new.</summary>
    public override void Arrive(Call call)
    {
        // Going back by the days away gives the day he was last here. After 2000 days, with that
        // day less than two days from his start, he counts as new from now; after 1095 days or
        // fewer nothing changes.
        var player = call.Player;
        var left = call.Now.AddDays(-player.DaysAway);
        if (player.DaysAway > ThreeYears && (left - Gacha.NewSince(player)).Duration() < TimeSpan.FromDays(2))
            player.NewSince = call.Now;
    }

    /// <summary>Clients count a newcomer's time from the day on which he came.</summary>
    public override object OfPlayer(Call call) => new { Gachas = Gacha.AllPastOf(call), CreatedAt = Gacha.NewSince(call.Player) };

    /// <summary>New players have little time for what is theirs alone: home reminds them until they have drawn.</summary>
    public override IEnumerable<object> HomeIcons(Call call) =>
        call
            .Masters.All("gacha_masters")
            .Where(static row => row.Number("limited_available_hours") > 0)
            .Select(row => new Gacha(call, row.Text("code")))
            .Where(static gacha => gacha is { WhyNot: null, Past.IsIconHidden: false })
            .Select(static gacha => new
            {
                Id = gacha.Code,
                Function = HomeIcon.Gacha,
                GachaCode = gacha.Code,
                ImageName = $"images/gacha/{gacha.Code}/{gacha.Code}_icon.png",
                BeginningAt = "",
                EndAt = gacha.OwnEnd,
            });

    /// <summary>
    /// The constructor refuses unknown codes and packs, so the routes that use this need no check
    /// of their own for them.
    /// </summary>
    private static Gacha GachaOf(Call call) => new(call, call.Values.Text("gacha_code"));

    private static object ShowLast(Call call)
    {
        // Clients get an empty text instead of null when nothing has been drawn yet.
        var last = GachaOf(call).Past;
        return new { PickedAt = last.PickedAt is { } time ? (object)time : "", last.Items };
    }

    private static object ShowTables(Call call)
    {
        // Steps is at least 1, so a gacha without steps still gives one entry, and a step without
        // things of its own shows the gacha's common table.
        var gacha = new Gacha(call, call.Code);
        return Enumerable
            .Range(1, gacha.Steps)
            .Select(step => new
            {
                GachaCode = gacha.Code,
                StepCount = step,
                GachaItemMasters = gacha.Table(step),
                GachaItemMastersSub = gacha.LastTable(step),
            });
    }

    private static object Pick(Call call)
    {
        // Gachas with a choice or with redraws have their own routes; letting them in here would
        // pass by the choice or the offer.
        var gacha = GachaOf(call);
        if (gacha.Choices > 0 || gacha.IsRedrawn)
            throw Refusal.Unreadable("gacha_code");
        var (count, ratio) = (call.Values.Count("count", Gacha.TenAtOnce), call.Values.Number("ten_times_shot_ratio", 1));
        gacha.Admit();
        // Pay also refuses counts and ratios that the gacha does not sell, so it comes before the
        // draw. The draw in turn comes before Give, whose Note may move the player on to the next
        // step.
        gacha.Pay(count, ratio);
        // Ten at a ratio of 3 are still ten things, each with three times the quantity, but they
        // count as 30 draws for the stamp card.
        return Give(call, gacha, gacha.Draw(count, ratio), count * ratio);
    }

    private static object PickChosen(Call call)
    {
        var gacha = GachaOf(call);
        if (gacha.Choices == 0)
            throw Refusal.Unreadable("gacha_code");
        // The choice is checked before anything is taken. The price is that of a single draw
        // however many things are chosen, while each of them counts for the stamp card.
        gacha.Admit();
        var chosen = gacha.Choose(call.Values.Texts("item_codes"));
        gacha.Pay(1);
        return Give(call, gacha, chosen, chosen.Count);
    }

    /// <summary>Ten things that become the player's when he says so. Whoever left in between finds them again.</summary>
    private static object Offer(Call call)
    {
        var gacha = GachaOf(call);
        if (!gacha.IsRedrawn)
            throw Refusal.Unreadable("gacha_code");
        gacha.Admit();
        // Only looks whether he could pay; the money is taken in Keep.
        gacha.ExpectMoney(Gacha.TenAtOnce);
        // Without is_repick an offer that is still open is shown again unchanged, so asking twice
        // does not draw twice.
        if (call.Values.Flag("is_repick") || gacha.Past.Offered.Count == 0)
            gacha.Offer(gacha.Draw(Gacha.TenAtOnce));
        return new { TemporaryItems = Show(call, gacha.Past.Offered) };
    }

    /// <summary>They were offered in time: he may take as long as he likes to choose.</summary>
    private static object Keep(Call call)
    {
        var gacha = GachaOf(call);
        var offered = gacha.Past.Offered;
        if (offered.Count == 0)
            throw new Refusal("選んだ結果が、見つかりません。");
        // Charges the price for as many things as were offered, which are the ten from Offer.
        gacha.Pay(offered.Count);
        // Clearing the offer keeps it from being handed out a second time. A new list is assigned
        // because the local variable still refers to the old one, which Give needs.
        gacha.Past.Offered = [];
        return Give(call, gacha, offered, offered.Count);
    }

    /// <summary>Whoever has drawn needs no reminder at home.</summary>
    private static object HideIcon(Call call)
    {
        // The mark is kept with the player's draws from this gacha, and HomeIcons leaves out those
        // that have it.
        var gacha = GachaOf(call);
        gacha.HideIcon();
        return new { Function = HomeIcon.Gacha, GachaCode = gacha.Code };
    }

    /// <summary>The fighters as they stand with the player now; what they learn from each other, clients work out.</summary>
    private static IEnumerable<object> Show(Call call, List<DrawnItem> offered)
    {
        var units = call.Records.Of<Unit>(call.Player.Id);
        var seen = new HashSet<string>();
        foreach (var drawn in offered)
        {
            // The item's kind_code is the code of the fighter, by which the player's own units are
            // searched.
            var code = Inventory.Row(call.Masters, drawn.ItemCode).Text("kind_code");
            var known = units.Find(unit => unit.UnitCode == code);
            var unit = known ?? Fighters.New(call.Masters, code, call.Now);
            // A fighter he lacks is new only at its first place among the ten: drawn at places 2
            // and 7, it is new at 2 and not at 7.
            yield return new
            {
                drawn.ItemCode,
                drawn.Quantity,
                unit.Grade,
                ActiveAbilities = unit.ActiveAbilities.Select(skill => new { skill.ActiveAbilityCode, skill.Position }),
                IsNew = seen.Add(code) && known is null,
                SpecialLevelGroup = Fighters.SpecialLevelGroup(unit, call.Masters),
            };
        }
    }

    /// <param name="draws">How many count for the stamp card.</param>
    private static object Give(Call call, Gacha gacha, List<DrawnItem> drawn, int draws)
    {
        // Has to be called once for each draw, since it raises the counts behind the limits and
        // steps. It returns guaranteed things only after a draw of ten.
        var guaranteed = gacha.Note(drawn);
        // A gacha without a stamp card code gets neither card nor stamps.
        var card = gacha.StampCardCode.Length > 0 ? Stamping.CardOf(call, gacha) : null;
        var stamped = card is null ? [] : Stamping.Stamp(call, card, draws);
        // Counts the things drawn, not the draws for the card: ten at a ratio of 3 add 10 here.
        Progress.Count(call, GoalKind.Draws, drawn.Count);
        // The members are worked out in the order written, and ConvertAll gives the things at
        // once, so UpdatedAchievements has to stay last to include goals moved by the gifts.
        return new
        {
            Items = drawn.ConvertAll(item => Prize.Give(call, item)),
            StopperItems = guaranteed.ConvertAll(item => Prize.Send(call, item)),
            StampCardItems = stamped.ConvertAll(item => Prize.Give(call, item)),
            GachaStampCard = card,
            UpdatedAchievements = Progress.Moved(call),
        };
    }
}
