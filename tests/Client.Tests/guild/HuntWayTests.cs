/*
 * Follows a player from his alliance's hunt into the battle, and to the rest after a beast has
 * fallen. JoinHunt enters, joins an alliance that the server has, and sets the hunt through
 * Change, which works on the server's records. The tests open the hunt only after that, so that
 * the screen loads the state they have set.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Guilds;
using LocalServer.Players;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Rules.Protocol;
using Scenes.Guild;
using Scenes.Shared.UnitList;

namespace Client.Tests.guild;

/// <summary>The way to the beast that the player's alliance hunts.</summary>
public class HuntWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Whoever_sets_out_as_soon_as_the_game_has_chosen_his_party_meets_the_beast()
    {
        // The beast has just come and has more than a billion points of life.
        JoinHunt(static (call, hunt) => (hunt.Status, hunt.Since, hunt.Hp) = (HuntStatus.Hunting, call.Now, int.MaxValue / 2));
        GuildHome.OpenHunt();
        PlayUntil(() => IsShown("BattleStartButton") && IsFree, "the beast");
        Play(5);
        Tap("BattleStartButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)") && IsFree, "the party");
        Play(1);
        PlayUntil(() => Stage.Root.GetBelow<AutoDeployDialog>() != null, "the question for a wish", () => Tap("RecommendButtonGO"));
        Play(1);
        // Tapped by its place, because the page of the party has a StartButton too, which is
        // tapped by name further down.
        Tap(Stage.Root.GetBelow<AutoDeployDialog>()!.Node.Find("StartButton")!.StagePosition);
        // He doesn't wait for the figures.
        PlayUntil(() => IsFree && Stage.Root.GetBelow<AutoDeployDialog>() == null, "a party");
        Tap("StartButton");
        AwaitScene("SoloBattle");
        // An ordinary battle could use the same scene; only the hunt in it shows that he has met
        // the beast.
        Assert.NotNull(App.core.currentBattleVO!.hunting_vo);
    }

    [Fact]
    public void Whoever_hears_that_the_beast_has_fallen_sees_when_the_next_hunt_begins()
    {
        JoinHunt(static (call, hunt) => (hunt.Status, hunt.Since, hunt.Hp) = (HuntStatus.Hunting, call.Now, 1));
        GuildHome.OpenHunt();
        PlayUntil(() => IsShown("BattleStartButton") && IsFree, "the beast");
        Play(5);
        Change(
            static (call, hunt) =>
            {
                (hunt.Status, hunt.Since, hunt.Hp) = (HuntStatus.Hunted, call.Now, 0);
                // His part of the spoils has been sent.
                call.Player.SharedHuntAt = call.Now;
            }
        );
        // The beast fell in the server's records, so the open screen is told to load them again.
        Stage.Root.GetBelow<GuildHuntScreen>()!.RefreshScreen();
        PlayUntil(() => Stage.Root.GetBelow<ConfirmDialog>() != null && IsFree, "the news");
        Play(1);

        Stage.Root.GetBelow<ConfirmDialog>()!.Node.GetBelow<Button>()!.Press();

        PlayUntil(() => IsShown("CoolTimeText"), "the hour of the next hunt");
        // Once the news is closed, the time of the next hunt must be there and the stamp gone.
        Assert.False(IsShown("StampGO"));
    }

    private void JoinHunt(Action<Call, Hunt> begin)
    {
        Enter(Place.Home);
        int guild = OnServer(static records => records.All<Guild>().Find(static own => own.Code.Length > 0)!.Id);
        // Join needs the alliance that Load has found, so it is called from the answer. The hunt
        // is changed only once the client has his new alliance.
        App.proxy.guildProxy.Load(guild, static found => App.proxy.guildProxy.Join(found, null));
        PlayUntil(() => App.core.playerVO.guild_id == guild, "the alliance");
        Change(begin);
    }

    private void Change(Action<Call, Hunt> change)
    {
        int me = App.core.playerVO.id;
        Await(Call.Act(Server.World, call =>
            {
                // The call has to become the player first: Hunting.Of gets only the call, and the
                // changes may use call.Player.
                call.Become(call.Records.Find<Player>(me)!);
                change(call, Hunting.Of(call).Hunt);
            }));
    }
}
