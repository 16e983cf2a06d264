/*
 * Drives the game's web window against the site of the test server. Most tests call Open, which
 * sends a path through App.OpenBrowser and lets the stage run until it is free again; Shown then
 * gives the text of the labels that are active below the WebView. Closing, queueing and network
 * errors are judged by DialogManager's collection of open windows and by the window's own state.
 * The last test needs no window: it hands HTML straight to PageReader and compares the blocks and
 * links that come out.
 */
using System.Text;
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Shared;

namespace Client.Tests.ui.web;

public class WebPagesTests : OnlineTest
{
    [Theory]
    [InlineData("", "お知らせ", "利用規約", "ヘルプ")]
    [InlineData("/informations", "お知らせ", "記録の写しを取れます")]
    [InlineData("/informations/2", "羽根ペンの乱", "お知らせの一覧へ")]
    [InlineData("/informations/454", "64ビットでない端末について", "お知らせの一覧へ")]
    [InlineData("/terms", "利用規約", "からだのこと")]
    [InlineData("/trade", "特定商取引法に基づく表示", "返品")]
    [InlineData("/privacy", "個人情報保護方針", "集めるもの")]
    [InlineData("/help/1", "戦いかた", "行動ゲージ")]
    [InlineData("/help/4", "魔導戦", "守り")]
    [InlineData("/help/show_010", "同盟と討伐", "伝言板")]
    [InlineData("/licenses", "ライセンス", "MIT License")]
    public void The_site_has_the_pages_that_the_game_opens(string path, params string[] texts)
    {
        Open(path);
        foreach (string text in texts)
            Assert.Contains(text, Shown);
    }

    [Fact]
    public void A_link_leads_to_the_next_page_in_the_same_window()
    {
        Open("/help");
        // "行動ゲージ" is also what /help/1 has to show, so finding it proves that the tap has left the
        // index. The new page has to load first, hence the wait.
        Tap("Link(Clone)");
        PlayUntil(() => Shown.Contains("行動ゲージ"));
        // A second window for the linked page would make this two.
        Assert.Single(DialogManager.dialogBaseCollection);
    }

    [Theory]
    [InlineData("by its button")]
    [InlineData("beside it")]
    [InlineData("by the back key")]
    [InlineData("by minimising the game")]
    public void However_the_page_is_closed_its_caller_is_told_once(string way)
    {
        // A counter and not a flag, so that a second call would be noticed too.
        int told = 0;
        App.webView.OnCloseCallback = () => told++;
        Open("/terms");
        switch (way)
        {
            case "by its button":
                Tap("CloseButton");
                break;
            case "beside it":
                // Positions count from the middle of the stage, so this lies far to the left,
                // beside the window.
                Tap(new System.Numerics.Vector2(-540, 0));
                break;
            case "by the back key":
                Stage.PressBack();
                break;
            default:
                // Minimising is a pause followed by a return, and the page has to be gone after
                // both.
                Stage.Pause(true);
                Stage.Pause(false);
                break;
        }
        // Leaves a second for the window to go away and for a surplus call to arrive before the
        // count is checked.
        Play(1);
        Assert.Equal(1, told);
        Assert.False(IsShown("WebView"));
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void A_page_that_waits_for_its_turn_behind_another_message_is_there_when_that_closes()
    {
        DialogManager.Open(ConfirmDialog.Build("確認", "先に来ました。", null, "決定"));
        Open("/terms");
        // The page has been asked for, but the earlier message still has the turn.
        Assert.False(IsShown("WebView"));
        Tap("ConfirmButton");
        PlayUntil(() => IsShown("WebView"));
        Assert.Contains("からだのこと", Shown);
    }

    /// <summary>The page has arrived, but its window waits behind a question that has made room for a screen.</summary>
    [Fact]
    public void A_page_that_is_not_seen_answers_no_key()
    {
        DialogManager.Open(YesNoDialog.Build("確認", "先に来ました。", null, null, "はい", "いいえ"));
        Open("/terms");
        // Hides the windows without closing them, so both stay in the collection while the screen
        // opens.
        DialogManager.SetChildObjectsActive(false);
        ScreenManager.Open(new Node("File").Add<ScreenBase>());

        Stage.PressBack();
        Play(0.5);

        // Had the back key closed the question or the page, fewer than two would be left.
        Assert.Equal(2, DialogManager.dialogBaseCollection.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_minimises_the_game_finds_the_question_that_lay_over_or_before_a_page(bool isOver)
    {
        // The order decides the case: opened first, the page lies under the question; opened
        // second, it waits behind it.
        if (isOver)
            Open("/terms");
        DialogManager.Open(YesNoDialog.Build("タイムアウト", "", null, null, "リトライ", "諦める"));
        if (!isOver)
            Open("/terms");
        Play(0.5);

        Stage.Pause(true);
        Stage.Pause(false);
        Play(1);

        // Single fails unless exactly one window is left, so this shows both that the page went
        // and that the question stayed.
        Assert.IsType<YesNoDialog>(Assert.Single(DialogManager.dialogBaseCollection));
        Tap("NoButton");
        Play(1);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>The player comes back to the game, whose line is cut, while a page loads.</summary>
    [Fact]
    public void An_error_that_takes_all_windows_away_is_not_left_under_the_veil_of_a_page()
    {
        // Calls Show directly because Open would wait until the page has loaded, and the error has
        // to strike before that.
        App.webView.Show(Server.Address + "/terms", "利用規約");
        App.loader.OnNetworkError(null);
        Play(1);
        // With the connection veil still active the button of the error message could not be
        // reached by the tap that follows.
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Tap("ConfirmButton");
        PlayUntil(
            static () => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !SceneLoader.Instance.IsSwitching,
            "the title"
        );
    }

    [Theory]
    [InlineData("/informations/999", true)]
    [InlineData("/terms", false)]
    public void A_page_that_cannot_be_had_says_so_and_can_be_asked_for_again(string path, bool serverLives)
    {
        // The server has to be gone before the request is made. In the other case it answers, but
        // has no page 999.
        if (!serverLives)
            Kill();
        Open(path);
        Assert.Contains("ページを開けませんでした", Shown);
        Expect("A page can't be shown");
        if (!serverLives)
        {
            // The server must be back before the link on the error page is tapped, since that tap
            // sends the request again.
            Revive();
            Tap("Link(Clone)");
            PlayUntil(() => Shown.Contains("からだのこと"));
        }
    }

    [Fact]
    public void Reads_what_a_page_says_and_leaves_out_what_would_run()
    {
        // The sample mixes what must vanish (title, script, hidden paragraphs) with what must
        // survive: line breaks, a bare "<", links, a table and preformatted text.
        var blocks = PageReader.Read(
            Encoding.UTF8.GetBytes(
                """
                <title>x</title><script>alert(1)</script><h2>夜
                の本</h2>
                <ul><li><p>3 < 4 <a href="b?c=1">次</a></p></li></ul>
                <a href="javascript:alert(1)">だめ</a> <a href="file:///etc/passwd">だめ</a>
                <p hidden>x</p><p style="display: none">x</p>
                <table><tr><th>龍玉</th> <td>100</td><td>160円</td></tr></table><pre>一
                二</pre>
                """
            ),
            new Uri("https://example.com/a/")
        );
        // The line break inside the heading disappears, while the one inside pre stays. The bare
        // "<" gets a zero-width space behind it, so it can't be read as the start of a tag like
        // the color and b tags in the same texts. Links to javascript: and file: keep their words
        // but lose their colour. Table cells are joined by a wide space.
        Assert.Equal(
            [
                "Heading 夜の本",
                "Item ・3 <\u200B 4 <color=#24696C>次</color>",
                "Text だめ だめ",
                "Text <b>龍玉</b>　100　160円",
                "Text 一\n二",
            ],
            blocks.Select(block => $"{block.Is} {block.Text}")
        );
        Assert.Equal([new PageLink(8, 1, "https://example.com/a/b?c=1")], blocks.SelectMany(block => block.Links));
    }

    /// <summary>
    /// Joined by line breaks, so a text without one can't be found across the border of two labels.
    /// </summary>
    private string Shown =>
        string.Join(
            '\n',
            Stage.Root.GetBelow<WebView>()!.Node.GetAllBelow<Label>().Where(label => label.Node.ActiveInTree).Select(label => label.Text)
        );

    private void Open(string path)
    {
        App.OpenBrowser(ServerConfig.SITE_URL + path, "夜の本棚");
        // Being free ends the loading; the further half second gives the window time to settle
        // before a test taps or reads.
        PlayUntil(() => IsFree);
        Play(0.5);
    }
}
