/*
 * Connects players with publisher and portal accounts, and moves a player to another device
 * through them. Routes that take a password name CheckPublisher or CheckPortal as a step before
 * the handler; its result reaches the handler as call.Prepared, and OutsideAccounts.Enter compares
 * it with the stored password once more. The publisher's way goes from EnterWithPassword, which
 * gives two tokens, to Link or Inherit, which check them. The portal's way goes from FindPortal,
 * which grants one token, to Recover. Inherit and Recover both end in MoveTo, which takes the
 * player from his former devices.
 */
using System.Text.Json.Nodes;
using LocalServer.Accounts;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Realtime;
using LocalServer.Requests;

namespace LocalServer.Links;

/// <summary>Links a player to accounts elsewhere, and brings him to a new device through them.</summary>
public sealed class LinkRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("take_overes/token_verification_api", Link);
        routes.Post("take_overes/inherit_user", Inherit, Access.Anyone);
        routes.Post("take_overes/brwl_userinfo_acquisition", call => new { UserId = Known(call).Name }, Access.Anyone);
        routes.Post("take_overes/userdata_to_user_token", EnterWithPassword, Access.Anyone, CheckPublisher);
        routes.Post("take_overes/update_userdata", _ => null);
        routes.Post("ng_word_checkers/ng_word_check", call => new { Valid = call.Masters.AllowsWords(call.Values.Text("data")) });

        routes.Post("users/portal_cooperation", LinkPortal, before: CheckPortal);
        routes.Post("users/generate_portal_token", FindPortal, Access.Anyone, CheckPortal);
        routes.Post("users/reset_portal_cooperation", call =>
        {
            // Only the account's PlayerId is cleared. The account and its tokens stay, but Recover
            // turns down an account that leads to no player.
            OutsideAccounts.Unlink(call.Records, Service.Portal, call.Player.Id);
            return null;
        });
        // A linked player gets a new random text on each call, so clients can only tell from it
        // whether there is a link.
        routes.Read("users/current_cooperations", call => new
        {
            PortalToken = OutsideAccounts.IsLinked(call.Records, Service.Portal, call.Player.Id) ? SignOfLink() : null,
            TwitterToken = (string?)null,
            FacebookToken = (string?)null,
        });
        // For these two, linking is refused while undoing a link is answered with null and changes
        // nothing.
        foreach (var closed in (string[])["twitter", "facebook"])
        {
            routes.Post($"users/{closed}_cooperation", _ => throw new Refusal("新しい連携は、受けつけを終えました。"));
            routes.Post($"users/reset_{closed}_cooperation", _ => null);
        }
        // The audience differs from PublisherLogin.ClientId, so PublisherLogin.Check does not
        // accept this token as an id token although the same key signs both.
        routes.Read("players/get_jwt", call => new
        {
            Encode = SignedTokens.Sign(
                call.Records,
                new JsonObject { ["sub"] = call.Player.DisplayId, ["aud"] = "site" },
                call.Now.AddHours(1)
            ),
        });
        routes.Post("users/get_display_id", call => new { call.Player.DisplayId });
    }

    /// <summary>
    /// How long a token from FindPortal can be used in Recover.
    /// </summary>
    private static readonly TimeSpan TakeOverLife = TimeSpan.FromHours(1);

    /// <summary>The device gets the player whom the portal's token names; null when it names nobody.</summary>
    public static Account? Recover(Call call, string uuid) =>
        OutsideAccounts.OfToken(call.Records, Service.Portal, call.Values.OptionalText("portal_token"), call.Now)
            is { PlayerId: > 0 } account
            ? MoveTo(call, account.PlayerId, uuid)
            : null;

    /// <summary>
    /// Success is false both when the tokens do not fit and when the account leads to another
    /// player already; neither throws. A link that succeeds releases the publisher account that the
    /// player had before.
    /// </summary>
    private static object Link(Call call) =>
        new { Success = PublisherLogin.Check(call) is { } account && OutsideAccounts.Link(call.Records, account, call.Player.Id) };

    private static object Inherit(Call call)
    {
        // Tokens that do not fit and an account without a player get the same answer, an empty
        // Uuid instead of a refusal.
        if (PublisherLogin.Check(call) is not { PlayerId: > 0 } account)
            return new { Uuid = "" };
        var uuid = call.Values.OptionalText("newUUID") ?? Guid.NewGuid().ToString();
        // An identifier that somebody has already must not be overwritten.
        if (!Guid.TryParse(uuid, out _) || call.Records.Find<Account>(uuid) is not null)
            throw Refusal.Unreadable("newUUID");
        return new { MoveTo(call, account.PlayerId, uuid).Uuid };
    }

    /// <summary>A player is on one device: those that he had before log in as new ones, and hear nothing more of him.</summary>
    private static Account MoveTo(Call call, int playerId, string uuid)
    {
        var records = call.Records;
        // The player must exist, since the result of Find is used without a check.
        OwnChannels.Renew(call, records.Find<Player>(playerId)!);
        foreach (var device in records.Of<Account>(playerId))
            records.Remove(device);
        foreach (var login in records.Of<Login>(playerId))
            records.Remove(login);
        // Added only after the loops: they remove each Account of this player, and would take the
        // new one too.
        return records.Add(new Account { Uuid = uuid, PlayerId = playerId });
    }

    /// <summary>
    /// Turns the null of a failed check into a refusal, for the route that has no answer of its own
    /// for it.
    /// </summary>
    private static OutsideAccount Known(Call call) =>
        PublisherLogin.Check(call) ?? throw new Refusal("アカウントを確かめられませんでした。もう一度ログインしてください。");

    private static object EnterWithPassword(Call call)
    {
        // The user_id must be the one that CheckPublisher read, because the prepared password is
        // compared with that account's. If the password was changed in between, Enter refuses.
        var account = OutsideAccounts.Enter(call.Records, Service.Publisher, call.Values.Text("user_id"), (KeptPassword)call.Prepared!);
        var (accessToken, idToken) = PublisherLogin.Give(call.Records, account, "", call.Now);
        return new { AccessToken = accessToken, IdToken = idToken };
    }

    private static object LinkPortal(Call call)
    {
        var account = EnterPortal(call);
        // False means that the account belongs to another player; it is left as it was.
        if (!OutsideAccounts.Link(call.Records, account, call.Player.Id))
            throw new Refusal("このアカウントは、ほかの頭首様と連携しています。");
        return new { PortalToken = SignOfLink() };
    }

    /// <summary>Tells that there is a link, and is no key to it: whoever gives up his player on purpose must not get him back with it.</summary>
    private static string SignOfLink() => Secrets.New();

    private static object FindPortal(Call call)
    {
        var account = EnterPortal(call);
        // Refused here, so that no token is granted for an account that leads nowhere. Recover
        // still looks again, as the link may be undone within the token's hour.
        if (account.PlayerId == 0)
            throw new Refusal("このアカウントと連携している記録は、ありません。");
        return new { PortalToken = OutsideAccounts.Grant(call.Records, account, call.Now, TakeOverLife) };
    }

    private static OutsideAccount EnterPortal(Call call) =>
        OutsideAccounts.Enter(call.Records, Service.Portal, call.Values.Text("email"), (KeptPassword)call.Prepared!);

    /// <summary>
    /// Runs before the handler because stretching the password is slow. The KeptPassword is
    /// returned as an object, and the handler casts it back.
    /// </summary>
    private static async Task<object> CheckPublisher(World world, Parameters values) =>
        await OutsideAccounts.Check(world, Service.Publisher, values.Text("user_id"), values.Text("user_password"));

    private static async Task<object> CheckPortal(World world, Parameters values) =>
        await OutsideAccounts.Check(world, Service.Portal, values.Text("email"), values.Text("password"));
}
