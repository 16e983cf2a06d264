using LocalServer.Gardens;
using LocalServer.Links;
using LocalServer.LoginBonuses;
using LocalServer.Pages;
using LocalServer.Payments;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Realtime;
using LocalServer.Requests;
using LocalServer.Store;

namespace LocalServer.Accounts;

/// <summary>From the first question, where the server is, to the player on his way.</summary>
public sealed class AccountRoutes : Subject
{
    /// <summary>A new one makes clients drop what they have built from the rows.</summary>
    private const string AssetsVersion = "1";

    private const int LongestUuid = 100;

    public override void Add(Routes routes)
    {
        routes.Read("access_points", AccessPoint, Access.Anyone);
        routes.Read("games/masters", call => call.World.MasterDocument, Access.Anyone);
        routes.Post("users/login", LogIn, Access.Anyone);
        routes.Post("users/debug_login", DebugLogIn, Access.Anyone);
        routes.Get("users/resume", Resume);
        routes.Post("games/init", TellWhetherCreated, Access.Device);
        routes.Post("players", CreatePlayer, Access.Device);
        routes.Post("debug_logs/create_log", WriteDown);
        routes.Read("players/check_player_created", TellWhetherCreated, Access.Device);
    }

    private static object TellWhetherCreated(Call call) => new { call.Login.ClientId, PlayerCreated = call.Login.PlayerId > 0 };

    /// <summary>One line, however a client has written it.</summary>
    private static object? WriteDown(Call call)
    {
        var told = $"client in {call.Values.Text("scene_name")}, {call.Values.Text("memory")}: {call.Values.Text("message")}";
        call.World.Log.Write(Log.OneLine(told));
        return null;
    }

    private static object AccessPoint(Call call) =>
        new
        {
            Status = 0,
            Message = "",
            ApiHost = call.World.Address,
            AssetHost = call.World.Address,
            VaskHost = call.World.Address,
            LastUpdatedInformationAt = call.Now.Date,
        };

    private static object LogIn(Call call) => LogIn(call, call.Values.Has("viewer_id") ? OfViewer(call) : OfDevice(call));

    /// <summary>A developer comes as any player, without proof: only a server that was started for developers lets him.</summary>
    private static object DebugLogIn(Call call)
    {
        if (!call.World.Settings.LetsDevelopersIn)
            throw new Refusal("このサーバーでは、開発者のログインはできません。");
        var player = call.Values.Number("user_id");
        return LogIn(
            call,
            call.Records.All<Account>().FirstOrDefault(account => player > 0 && account.PlayerId == player)
                ?? throw new Refusal("そのIDのプレイヤーはいません。", AnswerStatus.NoUser)
        );
    }

    internal static object LogIn(Call call, Account account)
    {
        call.Afterwards(world =>
        {
            world.Database.IsProven = true;
            return Task.CompletedTask;
        });
        var records = call.Records;
        Storage.Clock.Note(records, call.Now);
        var token = Secrets.New();
        foreach (var older in records.Of<Login>(account.PlayerId).Where(login => login.AccountId == account.Id))
        {
            call.World.Pace.Note(Login.PaceName(token), Login.PaceName(older.Token));
            records.Remove(older);
        }
        var login = records.Add(
            new Login
            {
                PlayerId = account.PlayerId,
                AccountId = account.Id,
                Token = token,
                ClientId = Secrets.New(),
                AuthenticityToken = Secrets.New(),
            }
        );
        call.Enter(login);
        call.Cookie = login.Token;
        return login.PlayerId == 0 ? Greeting(call, account, login) : Storage.Json.Join(Greeting(call, account, login), State(call));
    }

    private static Account OfDevice(Call call)
    {
        var uuid = call.Values.Text("uuid");
        if (uuid.Length is 0 or > LongestUuid)
            throw new Refusal("この端末の記録が見つかりません。", AnswerStatus.NoUser);
        if (Account.HidesAnother(call.Records, uuid))
            return call.Values.Flag("register")
                ? Register(call, Guid.NewGuid().ToString())
                : throw new Refusal(
                    "この端末のプレイヤーが、PCストア版のプレイヤーと\n入れかわっていました。そちらの続きは、PCストア版で遊べます。",
                    AnswerStatus.NoUser
                );
        return call.Records.Find<Account>(uuid)
            ?? LinkRoutes.Recover(call, uuid)
            ?? (call.Values.Flag("register") ? Register(call, uuid) : throw Unknown(call));
    }

    /// <summary>Whoever has played before must hear that he is gone here, before he begins anew.</summary>
    private static Refusal Unknown(Call call) =>
        new(
            call.World.Database.RestoredFrom is { } copied
                ? $"サーバーの記録が壊れていたため、{copied:M月d日 H:mm}の控えに戻しました。\nこの端末のプレイヤーは、その控えにいません。"
                : "この端末のプレイヤーの記録が、サーバーに見つかりません。",
            AnswerStatus.NoUser
        );

    /// <summary>The store says who plays, on whatever device.</summary>
    private static Account OfViewer(Call call)
    {
        var viewer = StoreDesk.Admit(call);
        if (call.Records.Find<Account>(viewer.AccountUuid) is { } known)
        {
            var isHere = call.Records.Find<Login>(call.Token)?.AccountId == known.Id;
            if (!isHere && call.Records.Find<Player>(known.PlayerId) is { } player)
                OwnChannels.Renew(call, player);
            return known;
        }
        viewer.AccountUuid = Guid.NewGuid().ToString();
        return LinkRoutes.Recover(call, viewer.AccountUuid) ?? Register(call, viewer.AccountUuid);
    }

    private static Account Register(Call call, string uuid)
    {
        var account = call.Records.Add(new Account { Uuid = uuid });
        // The ready player needs no first steps.
        if (call.World.Settings.Player != ReadyPlayer.Fresh)
            account.PlayerId = new NewPlayer(call.Records, call.Masters, call.Now, call.World.Chance).Make(call.World.Settings.Player).Id;
        return account;
    }

    private static object Greeting(Call call, Account account, Login login) =>
        new
        {
            AssetsVersion,
            FayeUrl = ChannelRoutes.Url(call.World),
            FayeName = ChannelRoutes.NameFor(call.Records.Find<Player>(login.PlayerId)),
            login.AuthenticityToken,
            account.Uuid,
            // Without a player there is no client yet: that is how a device learns that it has none.
            ClientId = login.PlayerId == 0 ? "" : login.ClientId,
        };

    private static object State(Call call)
    {
        var player = call.Player;
        // He stands where he stood when the copy was made, and hears of it once.
        var restoredFrom = player.LastLoginAt < call.World.StartedAt ? call.World.Database.RestoredFrom : null;
        player.DaysAway = (call.Now - player.LastLoginAt).Days;
        // Some letters are for whoever has been away for as many days as they say.
        PresentBox.Send(
            call.Records,
            call.Masters,
            player.Id,
            letter => letter.Number("days_away") is > 0 and var days && days <= player.DaysAway,
            call.Now
        );
        player.LastLoginAt = player.LastAccessedAt = call.Now;
        // Before the player is shown: his presents are counted.
        Subscription.DeliverToday(call);
        foreach (var subject in All)
            subject.Arrive(call);
        var loginBonus = StampCards.StampAtLogin(call);
        return Subject.Gather(
            new
            {
                IsServerForMainBattle = call.World.Settings.BattlesOnServer,
                IsServerForSubBattle = call.World.Settings.BattlesOnServer,
                IsServerForFreeBattle = call.World.Settings.BattlesOnServer,
                RestoredFrom = restoredFrom,
                Player = Profile.Own(call),
                LoginBonus = loginBonus,
                HomeBanners = HomeBanners.Of(call.World),
                HomeInformations = HomeBanners.NoticesOf(call.World),
            },
            subject => subject.AtLogin(call)
        );
    }

    private static object? Resume(Call call)
    {
        call.Player.LastAccessedAt = call.Now;
        Points.Tell(call, call.Player);
        return null;
    }

    private static object CreatePlayer(Call call)
    {
        var login = call.Login;
        if (login.PlayerId == 0)
        {
            // An account that has got a player through a later login keeps him.
            if (call.Records.Find<Account>(login.AccountId) is not { PlayerId: 0 } account)
                throw Refusal.StaleLogin();
            account.PlayerId = login.PlayerId = new NewPlayer(call.Records, call.Masters, call.Now, call.World.Chance)
                .Make(ReadyPlayer.Fresh)
                .Id;
            // Before he can tell of lessons with which one moves into furnished rooms.
            Household.Settle(call);
        }
        return new { PlayerId = login.PlayerId };
    }
}
