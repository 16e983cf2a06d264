/*
 * Follows a new player's first draw of ten with the server running. Begin makes the player one who
 * has yet to learn drawing, FollowHandTo taps where the tutorial points until the result scene is
 * reached, and SkipTo presses whatever skips until a given button is there. Offered reads the
 * fighters of the draw on the screen, and the tests compare these lists to tell a new draw from
 * the same one.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Players;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Client.Tests.gacha;

/// <summary>Home leads a new player to his first ten. He draws again, decides, and comes home to the next lesson.</summary>
public class FirstDrawTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_new_player_draws_draws_again_decides_and_comes_home()
    {
        Begin();
        int fighters = App.core.unitVOs.Count;
        FollowHandTo("GachaResult", SceneName.GachaResult);
        var first = Offered();

        SkipTo("RedoingGachaButton");
        Tap("RedoingGachaButton");
        // The scene stays the same for the second draw, so its name alone would not show that the
        // new one has come; the fighters have to differ.
        PlayUntil(() => IsFree && IsShown("GachaResult") && !Offered().SequenceEqual(first), "other fighters");
        var second = Offered();
        SkipTo("RedoingDecisionButton");
        Tap("RedoingDecisionButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)"), "the question");
        Play(0.5);
        Tap("YesButton");

        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Home && PointedAt is not null, "the next lesson", PassGreetings);
        Assert.True(TutorialDatas.HasHad(TutorialDatas.KIND.GACHA));
        // The offered fighters must all be among the player's. Sets are compared because the ten
        // may repeat a fighter, and for the same reason the number of fighters need not grow.
        Assert.Subset(App.core.unitVOs.Select(unit => unit.unit_code).ToHashSet(), second.ToHashSet());
        Assert.True(App.core.unitVOs.Count >= fighters);
    }

    /// <summary>Whoever leaves before he has decided finds the same ten again.</summary>
    [Fact]
    public void Leaving_in_the_middle_costs_nothing()
    {
        Begin();
        FollowHandTo("GachaResult", SceneName.GachaResult);
        var first = Offered();
        StartAgain();
        Enter();
        FollowHandTo("GachaResult", SceneName.GachaResult);
        Assert.Equal(first, Offered());
    }

    /// <summary>
    /// Hidden books count as well, since the draw is read before they have been shown.
    /// </summary>
    private static List<string> Offered() =>
        Stage
            .Current.Root.GetAllBelow<Scenes.GachaResult.FooterGachaRewardListItem>(hiddenToo: true)
            .ConvertAll(static book => book.reward.unit.unit_code);

    private void Begin()
    {
        // The first visit makes the player's id known, by which his record is found. The lessons
        // are then taken back on the server, and the second visit lets the client learn of it.
        Enter();
        OnServer(records =>
            records
                .Find<Player>(App.core.playerVO.id)!
                .UnlockedTutorials.RemoveWhere(static lesson =>
                    lesson is (int)TutorialDatas.KIND.GACHA or (int)TutorialDatas.KIND.QUEST_LIST
                )
        );
        Enter();
    }

    private void Enter()
    {
        LogInAndWait();
        HomeSceneController.Load(login: false);
    }

    private void PassGreetings()
    {
        // A tap on the words comes only when PassBy had nothing to do, so one call does not do
        // both.
        if (PassBy() is null && Stage.Root.GetBelow<NavigationMessageDialog>() is var words && words != null)
            Tap(words.Node.Find("MessageText")!.StagePosition);
    }

    private void FollowHandTo(string what, string scene) =>
        PlayUntil(
            () => SceneLoader.Instance.currentSceneName == scene && IsFree,
            what,
            () =>
            {
                // The hand goes first; greetings are passed only while it points nowhere.
                if (PointedAt is { } place)
                    Tap(place);
                else
                    PassGreetings();
            }
        );

    private void SkipTo(string button) =>
        PlayUntil(
            () => IsShown(button),
            button,
            () =>
            {
                // One tap a turn, on the first of these that is shown. Where none is, a tap on the
                // middle of nothing in particular moves the scene on.
                foreach (var way in (string[])["SkipButtonGO", "AllSkipButton", "MovieSkipButton"])
                    if (IsShown(way))
                    {
                        Tap(way);
                        return;
                    }
                Tap(System.Numerics.Vector2.Zero);
            }
        );
}
