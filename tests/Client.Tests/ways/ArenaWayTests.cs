/*
 * Fights duels in the arena against the local server, once as a practised player and once inside
 * the lesson. The first test compares the points and wins that the client holds with the server's
 * score for the season. The second removes the lesson on both sides and lets Follow obey whatever
 * the game points at until the lesson counts as had. Both watch the battle points, which a usual
 * duel costs and the lesson's does not.
 */
using LocalServer;
using LocalServer.Duels;
using LocalServer.Parties;
using LocalServer.Players;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.PvP;
using Scenes.Shared.UnitList;
using Scenes.World;

namespace Client.Tests.ways;

public class ArenaWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_rival_from_the_map_is_fought_and_what_it_brought_is_known_to_both_sides()
    {
        Enter(Place.Home);
        Tap("WorldButton");
        AwaitScene("World");
        Tap(
            Stage
                .Root.GetAllBelow<WorldAreaSymbol>()
                .First(static symbol => symbol.areaMasterVO.kind == (int)AreaMasterVO.Kinds.Arena)
                .Node.StagePosition
        );
        AwaitScene(SceneName.PvPEvent);
        PlayUntil(() => Stage.Root.GetAllBelow<PvPEventOpponentSymbol>().Count == 3, "the rivals");
        Play(0.5);
        var player = App.core.playerVO;
        int points = player.bp;
        // Takes the last of the three rivals; the wait above makes sure that they are all there.
        Tap(Stage.Root.GetAllBelow<PvPEventOpponentSymbol>()[^1].BattleButton.Node.StagePosition);
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"), "the party");
        Play(0.1);
        PlayUntil(() => Find("RecommendButtonGO").Get<Engine.Button>()!.Answers, "its figures");
        FightWithRecommendedParty();
        // The point is gone from bpr as soon as the fight begins; bp is compared with it after the
        // return.
        Assert.Equal(points - 1, player.bpr.Value);
        PlayUntil(() => IsShown("PvPResult"), "the result");
        // Read while the result is still shown, before the way back to the arena.
        bool isWon = App.core.currentBattleVO!.battleResultVO.won;
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.PvPEvent, "the arena", meanwhile: () => Tap("Next"));
        AwaitScene(SceneName.PvPEvent);

        var detail = Assert.Single(App.core.pvpDetailVOs);
        var kept = OnServer(records => Assert.Single(records.Of<SeasonScore>(player.id)));
        // One duel was fought, so the wins are 1 or 0 after its outcome, while points and longest
        // run must match the server's record.
        Assert.Equal((kept.Points, kept.MaxWinCount, isWon ? 1 : 0), (detail.point, detail.max_win_count, detail.win_count));
        // Holds for a lost duel as well, since the test does not settle who wins.
        Assert.True(kept.Points > 0);
        Assert.Equal((points - 1, points - 1), (player.bp, player.bpr.Value));
    }

    [Fact]
    public void The_first_duel_is_free_and_ends_with_somebody_on_guard()
    {
        Enter(Place.Home);
        var player = App.core.playerVO;
        player.unlocked_tutorials.Remove(lesson);
        // The server keeps its own list of lessons, so the lesson has to be taken from both.
        OnServer(records => records.Find<Player>(player.id)!.UnlockedTutorials.Remove(lesson));
        int points = player.bp;
        Ways.Open(Place.Arena);

        // Follow is called over and over while time passes, and does at most one thing at each
        // call.
        PlayUntil(() => TutorialDatas.HasHad(TutorialDatas.KIND.PVP), "the end of the lesson", meanwhile: Follow);
        PlayUntil(() => Stage.Root.GetBelow<PartyEditScreen>() == null && IsFree, "the arena");
        Play(1);
        Assert.Equal((points, points), (player.bp, player.bpr.Value));
        // The lesson must leave a party for the defence in the server's records, not only on the
        // screen.
        Assert.True(OnServer(records => records.Of<StoredParty>(player.id).Exists(static party => party.Kind == PartyKind.DuelDefence)));
        Assert.Null(PointedAt);
        Assert.True(Stage.Root.GetAllBelow<PvPEventOpponentSymbol>().Count == 3);
    }

    private const int lesson = (int)TutorialDatas.KIND.PVP;

    /// <summary>
    /// Makes the first question be answered with no and all later ones with yes, so that the lesson
    /// must survive a refusal and can still end.
    /// </summary>
    private bool hasHesitated;

    /// <summary>Does what he is shown.</summary>
    private void Follow()
    {
        // The order matters: a hand that points goes before words, and words before the dialogs
        // beneath. The null checks stand apart from the patterns because var matches null too.
        if (PointedAt is { } hand)
            Tap(hand);
        else if (Stage.Root.GetBelow<NavigationMessageDialog>() is var words && words != null)
            Tap(words.Node.Find("MessageText")!.StagePosition);
        else if (Stage.Root.GetBelow<AutoDeployDialog>() is var deploy && deploy != null)
            Tap(deploy.Node.Find("StartButton")!.StagePosition);
        else if (IsShown("YesNoDialog(Clone)"))
        {
            // Whoever hesitates is led on all the same.
            Tap(hasHesitated ? "YesButton" : "NoButton");
            hasHesitated = true;
        }
        else if (IsShown("PvPResult"))
            Tap("Next");
    }
}
