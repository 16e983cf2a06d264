/*
 * Follows one player through three visits to the title, each of which depends on the one before.
 * He links a portal account and gets his player back by it after the settings are opened anew;
 * then he deletes the account and begins as somebody else; last he looks at recovery while nothing
 * is linked. The id taken at the first arrival home is what both later arrivals are compared with.
 */
using Engine;
using LocalServer;
using LocalServer.Links;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.World;

namespace Client.Tests.ways;

public class NewDeviceWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void From_the_title_of_a_new_device_to_the_player_of_the_old_one()
    {
        // Whatever the game asks for later waits until that is done.
        _ = Server.World.Database.Run(records => OutsideAccounts.Register(records, Service.Portal, email, Passwords.Keep(password)));
        BeginAtTitle();
        AwaitScene("Home");
        int player = App.core.playerVO.id;
        bool isLinked = false;
        // The answer comes through the callback, so frames must be played until it has set
        // isLinked.
        App.proxy.userProxy.SetPortalLink(email, password, _ => isLinked = true);
        PlayUntil(() => isLinked && IsFree, "the link");

        App.ReturnToTitle();
        PlayUntil(() => IsShown("StartButton") && IsFree, "the title");
        SettingsStore.Open(null);
        // As in BeginAtTitle, this tap only ends the opening, so the menu can still be reached.
        Tap("StartButton");
        Play(3);
        Tap("MenuButton");
        Play(0.5);
        Tap("Recover");
        Play(0.5);
        Tap("PortalButton");
        PlayUntil(() => IsShown("PlayfoldDialog(Clone)") && IsFree, "the portal's login");
        Play(0.5);
        Find("PortalEmailInputField").Get<TextField>()!.Text = email;
        Find("PortalPasswordInputField").Get<TextField>()!.Text = password;
        Tap("LoginButton");
        AwaitScene("Home");
        // Arriving home is not enough, since a new player would get there too: only the same id
        // shows that the old one came back.
        Assert.Equal(player, App.core.playerVO.id);
        Assert.False(DialogManager.isOpenAnyDialog);

        // Whoever deletes him there is somebody new, though the portal's answer is still fresh, and finds nothing that he has left.
        LoginID.Instance.TouchLastSeenInformationAt();
        // Both leftovers are set on purpose. Otherwise the check for empty values after the
        // deletion would pass without anything having been cleared.
        WorldManager.DeliveryQuestCode = "code_quest_sub_3231_02";
        App.ReturnToTitle();
        PlayUntil(() => IsShown("StartButton") && IsFree, "the title");
        Play(3);
        Tap("MenuButton");
        Play(0.5);
        Tap("DeleteAccount");
        Play(0.5);
        Tap("YesButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree, "the confirmation");
        Play(0.5);
        Tap("ConfirmButton");
        Play(0.5);
        DialogManager.Close();
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree, "the title");
        Play(1);
        Tap("StartButton");
        PlayUntil(() => IsShown("AgreeButton") && IsFree, "the terms");
        Play(0.5);
        Tap("AgreeButton");
        AwaitScene("Home");
        Assert.NotEqual(player, App.core.playerVO.id);
        Assert.Equal((default, ""), (LoginID.Instance.lastSeenInformationAt, WorldManager.DeliveryQuestCode));

        // He has linked nothing: taking over another account would cost him his own.
        App.ReturnToTitle();
        PlayUntil(() => IsShown("StartButton") && IsFree, "the title");
        Play(3);
        Tap("MenuButton");
        Play(0.5);
        Tap("Recover");
        Play(0.5);
        // On the first visit Recover led straight to PortalButton. Now YesButton has to be tapped
        // before it shows.
        Assert.False(IsShown("PortalButton"));
        Tap("YesButton");
        Play(0.5);
        Assert.True(IsShown("PortalButton"));
    }

    /// <summary>
    /// The same pair is registered with the server, linked, and typed at the login, so these three
    /// uses must agree.
    /// </summary>
    private const string email = "yuzuri@example.com";
    private const string password = "oyasuminasai";
}
