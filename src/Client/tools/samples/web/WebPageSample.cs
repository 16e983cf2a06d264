/*
 * Opens the in-game browser on a page held in a constant, so that no server has to answer. Show
 * opens the browser and loads the page, and Enter either scrolls that page or puts the failure
 * view in its place, so it needs the browser that Show opened.
 */
using Orvane.Core;
using Shared;

namespace Orvane.Tools;

/// <summary>A web page with everything that one can hold, and one that can't be had.</summary>
public sealed class WebPageSample : ISample
{
    public IReadOnlyList<string> States => ["scrolled", "missing"];

    public void Show(Stage stage)
    {
        // The browser is opened first, because the next line reaches its web view through
        // App.webView.
        App.OpenBrowser(address, "お知らせ");
        App.webView.webView.LoadHTMLString(page, address);
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "missing")
            App.webView.webView.ShowFailure(address);
        else
            stage.Root.GetBelow<WebView>()!.Node.GetBelow<ScrollView>()!.NormalizedPosition = new(0, 0);
    }

    /// <summary>
    /// Shared by opening, loading and failure, so that all three speak of the same page.
    /// </summary>
    private const string address = "http://localhost/informations";

    /// <summary>
    /// Holds headings, a list, a rule, a line break, an escaped sign, links with and without a
    /// host, and one link long enough to wrap. The indentation up to the closing quotes is not part
    /// of the text.
    /// </summary>
    private const string page = """
        <!DOCTYPE html>
        <html lang="ja"><body>
        <h1>夜ふかしの手引き</h1>
        <p>灯りを消す前に、<b>栞</b>をはさんでください。栞がないときは、<a href="/help/1">貸し出しのきまり</a>をご覧のうえ、
        となりの人の袖を<i>そっと</i>はさみます。大きさは 3 &lt; 5 です。</p>
        <h2>持ちもの</h2>
        <ul><li>おにぎり（表紙つき）</li><li>ランプ。油は、多めに。多めに持ってきた人は、少なめに持ってきた人のとなりに座ってください。
        そうすると、ちょうどよくなります。座る場所がないときは、<a href="/informations/2">椅子の数えかた</a>へ。</li><li>静かな靴</li></ul>
        <hr>
        <h2>帰りみち</h2>
        <p>廊下は、夜のあいだに少し伸びます。<br>急ぐ人ほど遠くなりますので、ゆっくりお帰りください。</p>
        <p><a href="https://example.com/a">閉館の時刻、廊下の長さ、まがりかどの数、そして帰りみちで出会うかもしれない本棚たちの名前と、その機嫌のとりかたについて</a></p>
        <h2>おわりに</h2>
        <p>読みおえた本は、もとの棚へ。もとの棚が見つからないときは、棚のほうから探しにまいります。</p>
        <p>それでも見つからないときは、本の寝息をたよりにしてください。</p>
        </body></html>
        """;
}
