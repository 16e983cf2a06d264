/*
 * Builds the web site's pages from the rows of site_pages and site_notices on each request. Answer
 * turns the path into a name, Write finds the rows for it and puts the body together, and Html
 * wraps that in the common frame. Html, Text, Encoder and Send are shared with the account pages.
 * Whatever comes from rows is encoded by Text before it enters a body, since Html takes the body
 * as it is.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Unicode;
using LocalServer.Masters;
using LocalServer.Requests;
using Microsoft.AspNetCore.Http;

namespace LocalServer.Pages;

/// <summary>
/// The pages of the game's web site: notices, terms, help. Their texts are <c>content/server/site_pages.json</c> and
/// <c>site_notices.json</c>; the game shows them in a window, and any browser can.
/// </summary>
public sealed class SitePages(World world)
{
    /// <summary>
    /// With all ranges allowed, Japanese stays readable in the source, while characters that mean
    /// something in HTML are still encoded.
    /// </summary>
    public static readonly HtmlEncoder Encoder = HtmlEncoder.Create(UnicodeRanges.All);

    /// <summary>
    /// Matches whole segments: "/help" takes in "/help/x" but not "/helpers", and "/" takes in the
    /// front page without swallowing every other address.
    /// </summary>
    public static bool Serves(HttpRequest request) =>
        HttpMethods.IsGet(request.Method) && places.Any(place => request.Path.StartsWithSegments(place));

    public Task Answer(HttpContext context)
    {
        // Slashes at both ends go, so "/" becomes the empty name of the front page, and "/help/"
        // is the same as "/help".
        var name = context.Request.Path.Value!.Trim('/');
        if (Write(name) is { } page)
            return Send(context, page);
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Send(context, Html("ページが見つかりません", "<p>この棚には、もう何も残っていません。</p>"));
    }

    public static Task Send(HttpContext context, string html)
    {
        context.Response.ContentType = "text/html; charset=utf-8";
        return context.Response.WriteAsync(html);
    }

    /// <param name="body">Written already: texts from elsewhere go through <see cref="Text"/>.</param>
    public static string Html(string title, string body) =>
        $"""
            <!DOCTYPE html>
            <html lang="ja">
            <head><meta charset="utf-8"><title>{Text(title)}</title><style>{Look}</style></head>
            <body>
            <h1>{Text(title)}</h1>
            {body}
            </body>
            </html>
            """;

    /// <summary>
    /// The encoder writes a line feed as &amp;#xA;, which then becomes a line break. The order
    /// matters: a tag put in earlier would be encoded too. For text between tags; values of
    /// attributes that may hold line feeds go through Encoder.
    /// </summary>
    public static string Text(string text) => Encoder.Encode(text).Replace("&#xA;", "<br>");

    /// <summary>For browsers; the game has a look of its own.</summary>
    private const string Look =
        "body{max-width:42em;margin:3em auto;padding:2em 3em;background:#F4E5C4;color:#2B1B26;font:16px/1.7 sans-serif}"
        + "html{background:#0E2730}h1{font-size:1.5em}h2{font-size:1.1em;border-bottom:2px solid #B83A2E;display:inline-block}a{color:#24696C}"
        + "input{font:inherit;width:100%;box-sizing:border-box;padding:.4em}button{font:inherit;padding:.4em 1.4em;background:#FFB348;border:2px solid #2B1B26}";

    private const string Notices = "informations";

    /// <summary>
    /// A row in site_pages is reached only if the first segment of its code stands here.
    /// </summary>
    private static readonly PathString[] places =
    [
        "/",
        "/" + Notices,
        "/terms",
        "/trade",
        "/settlement",
        "/privacy",
        "/help",
        "/licenses",
        "/contact",
        "/store",
    ];

    /// <summary>When something was published last; none when nothing has been yet.</summary>
    public static DateTime? LatestNews(Call call) =>
        call.Masters.All("site_notices").Select(static notice => notice.Time("published_at")).Where(time => time <= call.Now).Max();

    /// <summary>
    /// Null means that there is no such page, and Answer makes a 404 of it. The fixed names come
    /// before the search in site_pages. For a single notice the key is what follows the slash:
    /// "informations/5" looks for "5".
    /// </summary>
    private string? Write(string name)
    {
        var rows = world.Masters;
        if (name.Length == 0)
            return Html("ルミナート", Way("/" + Notices, "お知らせ") + WaysBelow(""));
        if (name == Notices)
            return Html("お知らせ", string.Concat(rows.All("site_notices").Select(Notice)));
        if (name.StartsWith(Notices + "/", StringComparison.Ordinal))
            return rows.Find("site_notices", name[(Notices.Length + 1)..]) is { } notice
                ? Html(notice.Text("title"), Paragraph(notice) + Way("/" + Notices, "お知らせの一覧へ"))
                : null;
        if (rows.Find("site_pages", name) is not { } page)
            return null;
        var body = new StringBuilder();
        foreach (var section in page.Parts("sections"))
            body.Append($"<h2>{Text(section.Text("heading"))}</h2>{Paragraph(section)}");
        body.Append(WaysBelow(name));
        if (page.Text("parent") is { Length: > 0 } parent)
            body.Append(Way("/" + parent, "もくじへ"));
        return Html(page.Text("title"), body.ToString());
    }

    private string Notice(Row row) => $"<h2>［{Text(row.Text("category"))}］{Text(row.Text("title"))}</h2>{Paragraph(row)}";

    /// <summary>
    /// The folder is put in before encoding, so that its characters are encoded along with the
    /// text.
    /// </summary>
    private string Paragraph(Row row) => $"<p>{Text(row.Text("text").Replace("{save_path}", SavePath))}</p>";

    /// <param name="parent">Empty for the front page.</param>
    private string WaysBelow(string parent) =>
        string.Concat(
            world
                .Masters.All("site_pages")
                .Where(row => row.Text("parent") == parent)
                .Select(static row => Way("/" + row.Text("code"), row.Text("title")))
        );

    /// <summary>
    /// Only the word is encoded; the address goes into the attribute as given, so it must already
    /// be fit for one.
    /// </summary>
    private static string Way(string address, string word) => $"""<p><a href="{address}">{Text(word)}</a></p>""";

    /// <summary>The client keeps its settings beside the server's data.</summary>
    private string SavePath => Path.GetDirectoryName(world.Settings.DataFolder) ?? world.Settings.DataFolder;
}
