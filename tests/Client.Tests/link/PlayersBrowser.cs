using System.Net;
using System.Text.RegularExpressions;

namespace Client.Tests.link;

/// <summary>The player at his own browser: opens what the game opens there, fills in forms and follows the way back.</summary>
internal sealed partial class PlayersBrowser : IDisposable
{
    /// <summary>The page that he sees.</summary>
    public string Page { get; private set; } = "";

    public string Address { get; private set; } = "";

    public void Open(string address)
    {
        Address = address;
        Page = web.GetStringAsync(address).GetAwaiter().GetResult();
    }

    /// <summary>Sends the page's form with what stands in it already.</summary>
    public void Send(params (string Name, string Value)[] fields)
    {
        var kept = Hidden()
            .Matches(Page)
            .Select(match => (Name: match.Groups[1].Value, Value: WebUtility.HtmlDecode(match.Groups[2].Value)));
        using var form = new FormUrlEncodedContent(kept.Concat(fields).Select(field => KeyValuePair.Create(field.Name, field.Value)));
        using var request = new HttpRequestMessage(HttpMethod.Post, Address) { Content = form };
        request.Headers.Add("Origin", new Uri(Address).GetLeftPart(UriPartial.Authority));
        using var answer = web.Send(request);
        Page = answer.Content.ReadAsStringAsync().GetAwaiter().GetResult();
    }

    /// <summary>The address of the game's own that the page leads to.</summary>
    public string WayBack => WebUtility.HtmlDecode(Return().Match(Page).Groups[1].Value);

    public void Dispose() => web.Dispose();

    private readonly HttpClient web = new(new SocketsHttpHandler { UseProxy = false });

    [GeneratedRegex("""<input type="hidden" name="([^"]*)" value="([^"]*)">""")]
    private static partial Regex Hidden();

    [GeneratedRegex("""href="(tidecrest:[^"]*)""")]
    private static partial Regex Return();
}
