/*
 * Leads an advanced player through the mages' war against the local server. One test follows the
 * menu to the arena with and without a season. The other goes from the choice of a force to a won
 * attack and its points, and shortens the way by writing a nearly finished siege into the server's
 * records. After such a change the client has to load its scenes again before it can show the new
 * state.
 */
using System.Numerics;
using Client.Tests.ways;
using LocalServer;
using LocalServer.MageWars;
using LocalServer.Players;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MageWars;

namespace Client.Tests.versus;

public class MageWarsWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Its_menu_leads_to_the_arena_while_that_has_a_season()
    {
        Enter(Place.Home);
        // He has had his force for long.
        App.core.playerVO.group = 1;
        MageWarsSceneController.Load(null);
        AwaitScene("MageWars");
        Stage.Root.GetBelow<MageWarsManager>()!.OnClickMenuButton();
        Play(1);
        var menu = Stage.Root.GetBelow<MageWarsMenuDialog>()!;
        var seasons = MasterVO.Instance.pvp_masters;
        // With no seasons at all the arena counts as closed. The rows are shared through MasterVO,
        // so they are kept aside and put back before the second half.
        MasterVO.Instance.pvp_masters = [];
        menu.Initialize();
        Tap("GuardianButton");
        Play(1);
        Assert.Equal("闘技場はまだ開催されていません", Find("UsualText").Get<Engine.Label>()!.Text);

        MasterVO.Instance.pvp_masters = seasons;
        // The menu is set up anew after each change of the rows, so that the button is judged by
        // the present ones.
        menu.Initialize();
        Tap("GuardianButton");
        AwaitScene(SceneName.PvPEvent);
    }

    [Fact]
    public void A_force_is_chosen_and_a_guardian_that_was_struck_before_falls()
    {
        Enter(Place.Home);
        // Server and client each hold the group, and both must say 0, or one side would still take
        // the force as chosen.
        OnServer(records => records.Find<Player>(App.core.playerVO.id)!.Group = 0);
        App.core.playerVO.group = 0;
        Ways.Open(Place.MageWars);
        PlayUntil(() => Stage.Root.GetBelow<MageWarsForceSelectScreen>() != null, "the guide");
        PlayUntil(() => !IsShown("FrontModal"), "the cards", meanwhile: () => Tap(Vector2.Zero));
        Tap("Card2");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "MageWars", "the forces", meanwhile: () => Tap(Vector2.Zero));
        AwaitScene("MageWars");
        Assert.InRange(App.core.playerVO.group, 1, 4);

        // A first attack begins with the party.
        PlayUntil(() => IsShown("Target0"), "somebody to attack");
        Play(1);
        // The button is looked up below Target0, which ties the tap to the player whose name is
        // compared next.
        Tap(Find("Target0").Find("AttackButton")!.StagePosition);
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"), "the party");
        Assert.Equal(
            Find("Target0").Find("PlayerNameText")!.Get<Engine.Label>()!.Text + "のガーディアン",
            Find("PartyEditScreen(Clone)").Find("NoteText")!.Get<Engine.Label>()!.Text
        );
        string target = Find("Target0").Get<MageWarsPlayerInfo>()!.displayId;
        // The strongest fighter is marked as having battled, and the party's screen must then
        // refuse him.
        int tired = App.core.unitVOs.MaxBy(static unit => unit.power)!.id;
        OnServer(records =>
        {
            var now = Server.World.Now;
            // Only 3,000 of 90,000 hit points are left, so that one battle can bring the guardian
            // down. The 200 points are what the ranking has to show afterwards.
            records.Find<Warrior>($"{App.core.playerVO.id}")!.Siege = new Siege
            {
                OwnerId = records.Find<Player>(target)!.Id,
                MaxHp = 90_000,
                Hp = 3_000,
                Points = 200,
                BeganAt = now,
                ExpiresAt = now.AddHours(2),
                BattledUnitIds = [tired],
            };
        });
        // Going home and back makes the client meet the siege that was written behind its back.
        HomeSceneController.Load(login: false);
        AwaitScene("Home");
        Ways.Open(Place.MageWars);
        AwaitScene("MageWars");

        PlayUntil(() => IsShown("OpenButton"), "the attack");
        Play(1);
        Tap("OpenButton");
        PlayUntil(() => IsShown("SurrenderButton"), "the party");
        PlayUntil(() => Find("RecommendButtonGO").Get<Engine.Button>()!.Answers, "its figures");
        var party = Stage.Root.GetBelow<MageWarsPartyEditScreen>()!;
        Assert.False(party.IsAbleClick(tired));
        FightWithRecommendedParty();
        BattleAuto.Instance.is_auto = true;
        PlayUntil(() => IsShown("BattleResult"), "the result");
        Assert.Equal("vault", App.core.currentBattle!.background!.targetName);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "MageWars", "the forces", meanwhile: () => Tap(Vector2.Zero));
        AwaitScene("MageWars");
        // The guardian has fallen, so no attack may be left open for the player.
        Assert.False(App.core.playerVO.battling_guardian.hasBattlingPlayer);
        Assert.Equal("200", App.core.playerVO.mage_ranking.monthly.self_ranking.value);

        // His place stands beside his face from the login on.
        LogInAndWait();
        // The same figure must come with a fresh login, not only from the battle's answer.
        Assert.Equal("200", App.core.playerVO.mage_ranking.monthly.self_ranking.value);
    }
}
