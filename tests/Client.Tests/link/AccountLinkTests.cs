/*
 * Plays the linking of accounts from both ends: the game asks, PlayersBrowser fills in the
 * service's page, and the game takes the address that the page leads back to. A test begins with
 * BeginAtPublisher or with a portal dialog, sends forms through the browser, and in the
 * publisher's case returns with ComeBack. TakeAnotherDevice empties the client in between while
 * the server keeps its records, so a player found again must come from there. Browser.Opener is
 * static, so it is set for each test and taken back in Leave.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Links;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.BrimwellConnect;

namespace Client.Tests.link;

/// <summary>Links to accounts elsewhere, and the way to a second device through them. Both devices play on one server.</summary>
public class AccountLinkTests : OnlineTest
{
    /// <summary>
    /// What the game would open in the system's browser goes to the test's own. The field is ready
    /// by then, as field initializers run before the constructor's body.
    /// </summary>
    public AccountLinkTests() => Browser.Opener = browser.Open;

    [Fact]
    public void Who_links_his_account_finds_his_player_on_another_device()
    {
        int player = LogInAndTellWho();
        BeginAtPublisher(fromTitle: false);
        browser.Send(("name", "ユズリ"), ("password", "oyasuminasai"), ("act", "register"));
        ComeBack();
        Assert.Equal("登録が完了しました。", Message);
        CloseMessage();

        TakeAnotherDevice();
        BeginAtPublisher(fromTitle: true);
        // A wrong password first. Send takes the hidden fields from the page seen last, so the
        // next try goes out with what the refusal's page holds.
        browser.Send(("name", "ユズリ"), ("password", "oyasumi"), ("act", "enter"));
        Assert.Contains("お名前かパスワードが違います。", browser.Page);
        browser.Send(("name", "ユズリ"), ("password", "oyasuminasai"), ("act", "enter"));
        ComeBack();
        Assert.Equal("データ連携に成功しました。", Message);
        CloseMessage();
        // The same id after the client was emptied shows that the link led to the old player and
        // that no new one was made.
        Assert.Equal(player, LogInAndTellWho());

        // What else he has linked is known there too.
        OnServer(records =>
            records.Add(
                new OutsideAccount
                {
                    Service = Service.Portal,
                    Name = "yuzuri@example.com",
                    Password = "",
                    PlayerId = player,
                }
            )
        );
        // The record was written straight into the server, past the client, which hears of it when
        // this place is opened.
        Ways.Open(Place.AccountLink);
        PlayUntil(() => DialogManager.isOpenAnyDialog && IsFree);
        Assert.True(LoginID.Instance.CanLoginPortal());
    }

    [Fact]
    public void An_account_that_leads_to_nobody_changes_nothing()
    {
        // A mark to compare with afterwards. The account registered below has no player, so the
        // failed link must leave this uuid alone.
        LoginID.Instance.uuid = "before";
        BeginAtPublisher(fromTitle: true);
        browser.Send(("name", "ユズリ"), ("password", "oyasuminasai"), ("act", "register"));
        ComeBack();
        Assert.Equal("データ連携に失敗しました。", Message);
        Assert.Equal("before", LoginID.Instance.uuid);
    }

    [Fact]
    public void Who_turns_back_in_the_browser_finds_the_game_as_it_was()
    {
        LogInAndTellWho();
        BeginAtPublisher(fromTitle: false);
        // HandOver returns true only while somebody waits for an address; the loop below hands it
        // over again until that is no longer so.
        Assert.True(OwnAddress.HandOver(browser.WayBack));
        // Once it has been read, nobody waits for another.
        PlayUntil(() => !OwnAddress.HandOver(browser.WayBack));
        // Leaves a message that shouldn't come the time to appear, or the next check would pass
        // too early.
        Play(1);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Theory]
    [InlineData("other://callback?access_token=a&id_token=b&state=STATE", "", "")]
    [InlineData("tidecrest://callback", "", "")]
    [InlineData("tidecrest://callback?access_token=a&id_token=b", "", "")]
    [InlineData("tidecrest://callback?access_token=a&id_token=b&state=another", "", "")]
    [InlineData("tidecrest://callback?access_token=a==&state=STATE", "a==", "")]
    [InlineData("tidecrest://callback?state=STATE&id_token=b", "", "b")]
    public void Takes_only_the_answer_to_its_own_question(string address, string accessToken, string idToken)
    {
        var receiver = NativeReciver.Instance;
        // STATE in a row becomes this whole value, so "state=STATE" is the right answer, while
        // "state=another" and an address without state leave both tokens empty. The first row has
        // the right state and fails by its scheme alone.
        receiver.Expect("STATE-0123456789abcdef");
        receiver.NativeDelegate(address.Replace("STATE", "STATE-0123456789abcdef"));
        Frame();
        Assert.Equal((accessToken, idToken), (receiver.userData.access_token.Value, receiver.userData.id_token.Value));
        // The token from the fifth row, "a==", must keep its equals signs in memory, yet not be
        // readable in the stored settings.
        Assert.DoesNotContain("a==", SettingsStore.Get("AccessToken"));
    }

    [Fact]
    public void Asks_the_account_service_as_it_expects()
    {
        BeginAtPublisher(fromTitle: false);
        // Cuts off the question mark and keeps what stands before each equals sign. The lists are
        // compared in order, so a parameter that moves fails as well as one that is missing.
        var names = new Uri(browser.Address).Query[1..].Split('&').Select(item => item.Split('=')[0]);
        Assert.Equal(["response_type", "scope", "client_id", "state", "redirect_uri", "nonce", "max_age"], names);
        Assert.StartsWith(Server.Address + "/brimwell/authorization?", browser.Address);
    }

    [Fact]
    public void The_portal_links_the_player_and_finds_him_again()
    {
        int player = LogInAndTellWho();
        var links = Dialogs.New<SNSLinkDialog>();
        links.Initialize();
        DialogManager.Open(links);
        Play(0.5);
        Tap("PortalLinkButton");
        Play(0.5);
        Tap("RegisterButton");
        browser.Send(("email", "yuzuri@example.com"), ("password", "oyasuminasai"));
        Assert.Contains("登録しました", browser.Page);

        FillIn("yuzuri@example.com", "wrong password");
        // The message is the third dialog, above the links and the one that PortalLinkButton
        // opened. Waiting for any open dialog would end at once.
        PlayUntil(() => DialogManager.dialogBaseCollection.Count == 3 && IsFree);
        Assert.Equal("メールアドレスかパスワードが違います。", Message);
        CloseMessage();
        FillIn("yuzuri@example.com", "oyasuminasai");
        PlayUntil(() => LoginID.Instance.CanLoginPortal() && IsShown("MainText"));
        Play(1);
        Assert.Equal("Orvane Playfoldとのアカウント連携が完了しました。", Message);
        Assert.True(IsShown("PortalReleaseButton"));
        CloseMessage();

        // Who begins anew on purpose is somebody new, linked or not.
        LoginID.Instance.uuid = "";
        // The portal link belongs to the earlier player, but an emptied uuid must not lead back to
        // him by itself.
        Assert.NotEqual(player, LogInAndTellWho());

        TakeAnotherDevice();
        DialogManager.CloseAll();
        Play(1);
        bool found = false;
        var login = Dialogs.New<PlayfoldDialog>();
        login.Initialize(setToken: false, () =>
        {
            found = true;
            login.Close();
        });
        DialogManager.Open(login);
        Play(0.5);
        FillIn("yuzuri@example.com", "oyasuminasai");
        PlayUntil(() => found);
        // The dialog reports success without writing a uuid; it is the login afterwards that
        // brings the earlier player back.
        Assert.Equal("", LoginID.Instance.uuid);
        Play(1);
        Assert.Equal(player, LogInAndTellWho());
    }

    protected override void Leave()
    {
        // The opener is replaced before the browser is disposed, so nothing opened later reaches a
        // disposed one.
        Browser.Opener = _ => { };
        browser.Dispose();
        base.Leave();
    }

    private readonly PlayersBrowser browser = new();

    private int LogInAndTellWho()
    {
        LogInAndWait();
        return App.core.playerVO.id;
    }

    private void BeginAtPublisher(bool fromTitle)
    {
        // The client must have its access point before it can begin the link, so the answer is
        // awaited first.
        bool answered = false;
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ => answered = true);
        PlayUntil(() => answered);
        new InheritingPlayerData().InheritingAPI(fromTitle);
    }

    /// <summary>As the system does when the browser opens the game's own address.</summary>
    private void ComeBack()
    {
        Assert.True(OwnAddress.HandOver(browser.WayBack));
        // The address comes through the system, in real time.
        PlayInRealTimeUntil(() => DialogManager.isOpenAnyDialog);
        Play(1);
    }

    private void CloseMessage()
    {
        Play(0.6);
        Tap("ConfirmButton");
        Play(0.6);
    }

    /// <summary>Nothing is left of the first one but what the server knows.</summary>
    private static void TakeAnotherDevice()
    {
        // Drops the live connection, the settings, the loaded state and the player in memory. The
        // server runs on untouched, which makes the next login that of a second device.
        App.proxy.fayeProxy.Disconnect();
        SettingsStore.Open(null);
        AppLoader.Dispose();
        App.core.playerVO = new();
    }

    private void FillIn(string email, string password)
    {
        Find("PortalEmailInputField").Get<TextField>()!.Text = email;
        Find("PortalPasswordInputField").Get<TextField>()!.Text = password;
        Tap("LoginButton");
    }
}
