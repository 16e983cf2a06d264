/*
 * Serves four HTML forms: the publisher's login, the portal's registration, the request for a
 * password letter and the choice of a new password. A GET only draws the form; a POST goes through
 * Take, which changes records and returns the page that follows. A Refusal thrown on either way
 * ends in the same form with its message above the fields. The login hands tokens to the game by a
 * link to the callback address, while a forgotten password goes by a letter file whose link leads
 * to the form for a new one.
 */
using LocalServer.Links;
using LocalServer.Requests;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace LocalServer.Pages;

/// <summary>
/// The pages of the account services, for the player's own browser: the publisher's login, which leads back into the game, and the portal's
/// registration and forgotten passwords.
/// </summary>
public sealed class AccountPages(World world)
{
    /// <summary>
    /// Compares the whole path exactly, so neither a trailing slash nor other capitals match. Form
    /// and Take treat their last case as NewPassword without asking, so a path added here needs its
    /// own branch in both.
    /// </summary>
    public static bool Serves(HttpRequest request) => request.Path.Value is Authorization or SignUp or Forgotten or NewPassword;

    /// <param name="end">The server stops: nobody who waits for his turn holds that up.</param>
    public async Task Answer(HttpContext context, CancellationToken end)
    {
        // Each password takes much reckoning.
        if (!await world.Pace.Await(context.Connection.Id, context.RequestAborted, end))
            return;
        var request = context.Request;
        // Login pages carry tokens in their link and the address of a password letter carries one
        // in its query: no cache may keep the first, and no referrer may pass on the second.
        context.Response.Headers.CacheControl = "no-store";
        context.Response.Headers["Referrer-Policy"] = "no-referrer";
        // Set before the try, because reading the request can itself be refused, and AfterRefusal
        // then still needs values to draw the form from.
        var values = Parameters.None;
        string page;
        try
        {
            values = await Parameters.Of(request);
            page = HttpMethods.IsPost(request.Method) ? await Take(request.Path.Value!, values) : Form(request.Path.Value!, values);
        }
        catch (Refusal refusal)
        {
            // The status is left alone, so a refused form goes out like an ordinary page.
            page = AfterRefusal(request.Path.Value!, values, refusal.Message);
        }
        await SitePages.Send(context, page);
    }

    private const string Authorization = "/brimwell/authorization";
    private const string SignUp = "/luminart/sign_up";
    private const string Forgotten = "/users/password/new";
    private const string NewPassword = "/users/password/edit";

    /// <summary>The only place to which tokens are ever sent.</summary>
    private const string Callback = "tidecrest://callback";

    /// <summary>
    /// Counted from world.Now when the token is granted; OfToken is given the time again when the
    /// letter's link is used.
    /// </summary>
    private static readonly TimeSpan LetterLife = TimeSpan.FromHours(1);

    /// <summary>Nobody rings the postman without end. The last letter lies there still, and is as good as a new one.</summary>
    private readonly Pace letters = new(world.Settings.Time, most: 3);

    /// <summary>The form that was refused once more, with what was wrong; where not even its fields can be read, the words alone.</summary>
    private static string AfterRefusal(string path, Parameters values, string problem)
    {
        try
        {
            return Form(path, values, problem);
        }
        catch (Refusal)
        {
            return SitePages.Html("お手続きできませんでした", $"<p>{SitePages.Text(problem)}</p>");
        }
    }

    /// <summary>
    /// The order of the cases matters: a login that does not come from the game must be caught
    /// before the login form, whose cancel link is built from the request's state. The forms name
    /// no action, so the browser posts them back to the address they were read from. What was typed
    /// is not filled in again after a refusal; only the hidden fields survive.
    /// </summary>
    private static string Form(string path, Parameters values, string? problem = null)
    {
        var told = problem is null ? "" : $"<p><strong>{SitePages.Text(problem)}</strong></p>";
        return path switch
        {
            Authorization when !IsFromGame(values) => SitePages.Html(
                "この入口は使えません",
                "<p>ゲームの中から、もう一度お進みください。</p>"
            ),
            Authorization => SitePages.Html(
                "アカウント連携",
                told
                    + "<p>連携すると、ゲームの設定が消えても、続きに戻れます。</p>"
                    + $"""
                    <form method="post">{Kept(values, "client_id", "redirect_uri", "state", "nonce")}
                    {Field("name", "お名前", "username")}{Field("password", "パスワード", "current-password", "password")}
                    <button name="act" value="enter">ログイン</button> <button name="act" value="register">新しく登録してログイン</button></form>
                    <p><a href="{SitePages.Text(Back(values, ("error", "access_denied")))}">やめてゲームに戻る</a></p>
                    """
            ),
            SignUp => Simple("Orvane Playfold 新しく登録", told, Mail + Field("password", "パスワード", "new-password", "password")),
            Forgotten => Simple("パスワードの再設定", told + "<p>再設定のための手紙をお送りします。</p>", Mail),
            _ => Simple("新しいパスワード", told, Kept(values, "token") + Field("password", "パスワード", "new-password", "password")),
        };
    }

    /// <summary>
    /// Reached only by POST. A refusal thrown in here, also inside a database step, leaves through
    /// Answer, which shows the form again with the message.
    /// </summary>
    private async Task<string> Take(string path, Parameters values)
    {
        if (path == Authorization)
            return IsFromGame(values) ? await Authorize(values) : Form(path, values);
        if (path == SignUp)
        {
            // The password is reckoned before the database step begins, so that the slow part
            // stays out of it. The new password below and Authorize keep to the same order.
            var password = Passwords.Keep(values.Text("password"));
            await world.Database.Run(records => OutsideAccounts.Register(records, Service.Portal, values.Text("email"), password));
            return SitePages.Html("登録しました", "<p>ゲームに戻って、ログインしてください。</p>");
        }
        if (path == Forgotten)
        {
            // The page that follows is the same whether or not a letter was written, so it does
            // not tell which addresses are registered.
            await SendLetter(values.Text("email"));
            return SitePages.Html(
                "手紙を出しました",
                $"<p>登録のあるアドレスなら、手紙が届きます。この館の郵便受けは {SitePages.Text(MailFolder)} です。</p>"
            );
        }
        var changed = Passwords.Keep(values.Text("password"));
        await world.Database.Run(records =>
        {
            // The token is looked up in the same step that changes the password. If no account
            // comes back for it, the refusal leaves the password as it was.
            var token = values.Text("token");
            var account = OutsideAccounts.OfToken(records, Service.Portal, token, world.Now)
                ?? throw new Refusal("この手紙は、もう使えません。もう一度お送りください。");
            account.Password = changed.Text;
            OutsideAccounts.Revoke(records, account);
        });
        return SitePages.Html("パスワードを変えました", "<p>ゲームに戻って、ログインしてください。</p>");
    }

    /// <summary>
    /// Registers or logs in, then answers with a page that leads back to the game. Only act
    /// "register" makes an account; any other value, or none, is taken as a login. The password is
    /// worked on first, outside the database step, and its result goes into that step, where
    /// account and tokens are dealt with together.
    /// </summary>
    private async Task<string> Authorize(Parameters values)
    {
        var (name, password) = (values.Text("name"), values.Text("password"));
        var isNew = values.OptionalText("act") == "register";
        var kept = isNew ? Passwords.Keep(password) : await OutsideAccounts.Check(world, Service.Publisher, name, password);
        var (accessToken, idToken) = await world.Database.Run(records =>
        {
            var account = isNew
                ? OutsideAccounts.Register(records, Service.Publisher, name, kept)
                : OutsideAccounts.Enter(records, Service.Publisher, name, kept);
            // The nonce of the game's own request goes into the giving of the tokens; IsFromGame
            // has made sure that it is not empty.
            return PublisherLogin.Give(records, account, values.Text("nonce"), world.Now);
        });
        // Encoded once for the attribute. The script takes the address from the link instead of
        // having it written a second time, and whoever runs no scripts can still click.
        var back = SitePages.Text(Back(values, ("access_token", accessToken), ("id_token", idToken)));
        return SitePages.Html(
            "ゲームに戻ります",
            $"""<p><a href="{back}">ゲームに戻る</a></p><script>location.href = document.querySelector("a").href</script>"""
        );
    }

    /// <summary>Nothing is sent to any other address than the game's own, whatever the request says.</summary>
    private static bool IsFromGame(Parameters values) =>
        values.OptionalText("client_id") == PublisherLogin.ClientId
        && values.OptionalText("redirect_uri") == Callback
        && values.OptionalText("state") is { Length: > 0 }
        && values.OptionalText("nonce") is { Length: > 0 };

    private static string Back(Parameters values, params (string Name, string Value)[] told) =>
        QueryHelpers.AddQueryString(
            Callback,
            told.Append((Name: "state", Value: values.Text("state"))).ToDictionary(item => item.Name, item => (string?)item.Value)
        );

    /// <summary>
    /// There is no post office on this machine: the letter lies in a folder that only the player can read, in the place of the last one to the same
    /// address.
    /// </summary>
    private async Task SendLetter(string email)
    {
        // The pace is asked only once an account is found, and counts by account, so unknown
        // addresses use up nothing. If there is no account or the pace refuses, default leaves the
        // token null and no letter is written.
        var (account, token) = await world.Database.Run(records =>
            OutsideAccounts.Find(records, Service.Portal, email.Trim()) is { } account && letters.Admits($"{account.Id}")
                ? (account.Id, OutsideAccounts.Grant(records, account, world.Now, LetterLife))
                : default
        );
        if (token is null)
            return;
        Directory.CreateDirectory(MailFolder);
        // Named by the account's number, not by the address typed in, so input never becomes part
        // of a path; writing again replaces the former letter.
        var letter = Path.Combine(MailFolder, $"{account}.txt");
        await File.WriteAllTextAsync(letter, $"パスワードの再設定はこちらから。\n{world.Address}{NewPassword}?token={token}\n");
    }

    /// <summary>
    /// Also shown to the player after asking for a letter, so that he knows where to look.
    /// </summary>
    private string MailFolder => Path.Combine(world.Settings.DataFolder, "mail");

    private static string Mail => Field("email", "メールアドレス", "email", "email");

    /// <summary>
    /// Only the title is encoded on the way, by Html. What is told and the fields must be finished
    /// markup.
    /// </summary>
    private static string Simple(string title, string told, string fields) =>
        SitePages.Html(title, told + $"""<form method="post">{fields}<button>決定</button></form>""");

    /// <summary>
    /// Puts its arguments into the markup unencoded, so pass only fixed words, not values from a
    /// request.
    /// </summary>
    private static string Field(string name, string word, string kind, string type = "text") =>
        $"""<p><label>{word}<br><input name="{name}" type="{type}" autocomplete="{kind}" required maxlength="200"></label></p>""";

    /// <summary>
    /// Carries values of the request through the form as hidden fields, a missing one as an empty
    /// string. It uses the encoder directly, because Text would turn line breaks into tags, which
    /// have no place inside an attribute.
    /// </summary>
    private static string Kept(Parameters values, params string[] names) =>
        string.Concat(
            names.Select(name =>
                $"""<input type="hidden" name="{name}" value="{SitePages.Encoder.Encode(values.OptionalText(name) ?? "")}">"""
            )
        );
}
