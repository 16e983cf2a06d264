using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Pages;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Players;

/// <summary>What a player says of himself, and which lessons he has seen.</summary>
public sealed class PlayerRoutes : Subject
{
    public const int LongestName = 8;
    public const int Forces = 4;
    private const int MostLessons = 1000;

    public override void Add(Routes routes)
    {
        routes.Post("players/update_name", Rename);
        routes.Post("players/favorite_unit", call => Show(call, code => call.Player.FavoriteUnitCode = code, GoalKind.IconChosen));
        routes.Post("players/home_unit", call => Show(call, code => call.Player.HomeUnitCode = code, GoalKind.HomeFighterChosen));
        routes.Post("players/home_tap", call => Note(call, GoalKind.HomeTaps));
        routes.Post("players/update_age", TellAge);
        routes.Post("titles/set_title", Titles.Wear);
        routes.Post("titles/remove_title", call =>
        {
            call.Player.TitleCode = "";
            return null;
        });
        routes.Read("mini_icons/home_icons", call => new Dictionary<string, object>
        {
            ["latestPublishDate"] = SitePages.LatestNews(call) is { } latest ? latest : "",
            ["icons"] = Subject.All.SelectMany(subject => subject.HomeIcons(call)),
        });
        routes.Get("tutorials/{}", call => Learn(call, [call.Id]));
        routes.Post("tutorials/show_tutorials", call => Learn(call, call.Values.Numbers("kinds")));
    }

    public override void Add(Holdings holdings)
    {
        holdings.Add(
            ItemKind.Money,
            new Balance(
                player => player.Money,
                (call, count) => Purse.Earn(call.Player, count, call.Masters),
                (call, count) => Purse.Pay(call.Player, count),
                "limit_money"
            )
        );
        holdings.Add(
            ItemKind.Power,
            new Balance(
                player => player.FreePower + player.PaidPower,
                (call, count) => Purse.GivePower(call.Player, count, call.Masters),
                (call, count) => Purse.PayPower(call.Player, count),
                "limit_power",
                staysBelow: true
            )
        );
        holdings.Add(
            ItemKind.PaidPower,
            new Balance(
                player => player.PaidPower,
                (call, count) => call.Player.PaidPower += count,
                (call, count) => Purse.PayPaidPower(call.Player, count),
                "limit_power"
            )
        );
        holdings.Add(
            ItemKind.Ap,
            new Balance(
                player => player.Ap,
                (call, count) => Points.GiveAp(call.Player, count, call.Masters, call.Now),
                (call, count) =>
                {
                    Points.SpendAp(call.Player, count, call.Masters, call.Now);
                    Progress.Count(call, GoalKind.ApSpent, count);
                },
                "max_ap"
            )
        );
        holdings.Add(
            ItemKind.Bp,
            new Balance(
                player => player.Bp,
                (call, count) => Points.GiveBp(call.Player, count),
                (call, count) => Points.SpendBp(call.Player, count),
                "max_bp"
            )
        );
        holdings.Add(
            ItemKind.EventBp,
            new Balance(
                player => player.Ebp,
                (call, count) => Points.GiveEbp(call.Player, count),
                (call, count) => Points.SpendEbp(call.Player, count),
                "max_ebp"
            )
        );
        holdings.Add(ItemKind.Experience, new Balance(_ => 0, Ranks.Earn, (_, _) => throw Refusal.Unreadable("item_code")));
    }

    public override void Arrive(Call call)
    {
        Ranks.Keep(call);
        Titles.TakeBack(call);
    }

    private static object Rename(Call call)
    {
        call.Player.Name = call.Values.Name("name", LongestName);
        return new { call.Player.Name };
    }

    private static object Note(Call call, GoalKind done)
    {
        Progress.Count(call, done);
        return Progress.Tell(call);
    }

    private static object Show(Call call, Action<string> take, GoalKind done)
    {
        var code = call.Values.Text("unit_code");
        if (!call.Records.Of<Unit>(call.Player.Id).Exists(unit => unit.UnitCode == code))
            throw new Refusal("この闘士は、まだいません。");
        take(code);
        return Note(call, done);
    }

    private static object TellAge(Call call)
    {
        var (year, month) = (call.Values.Number("age_yaer"), call.Values.Number("age_months"));
        if (year < 1900 || year > call.Now.Year || month is < 1 or > 12)
            throw new Refusal("生まれた年と月を、もう一度見てください。");
        (call.Player.AgeYaer, call.Player.AgeMonths) = (year, month);
        return new { AgeYaer = year, AgeMonths = month };
    }

    private static object Learn(Call call, List<int> kinds)
    {
        var seen = call.Player.UnlockedTutorials;
        if (kinds.Exists(kind => kind is < 0 or > MostLessons))
            throw Refusal.Unreadable("kinds");
        seen.UnionWith(kinds);
        // Lessons of this game bring no gifts of their own.
        return new
        {
            TutorialMasters = Array.Empty<object>(),
            Power = (int?)null,
            Money = (int?)null,
            KeyRings = Array.Empty<object>(),
            Items = Array.Empty<object>(),
        };
    }
}
