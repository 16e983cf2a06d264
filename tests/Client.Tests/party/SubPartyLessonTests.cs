/*
 * Puts an advanced player back to before the sub-party lesson and then follows the guiding hand
 * until it has nothing more to show. The state is reset on the server and in the client alike, so
 * that the two agree when the party screen opens. Afterwards a sub-party must have somebody in it,
 * and the cost must not have been expanded.
 */
using Client.Tests.ways;
using LocalServer;
using LocalServer.Players;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Client.Tests.party;

/// <summary>The lesson that opens the two parties behind the main one.</summary>
public class SubPartyLessonTests() : GuidedWayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void The_hand_leads_to_filling_the_new_parties_and_to_nothing_else()
    {
        const int lesson = (int)TutorialDatas.KIND.SUB_PARTY_OPEN;
        Enter(Place.Home);
        var player = App.core.playerVO;
        int id = player.id;
        OnServer(records =>
        {
            var stored = records.Find<Player>(id)!;
            stored.UnlockedTutorials.Remove(lesson);
            stored.CostExpandedUntil = null;
        });
        player.unlocked_tutorials.Remove(lesson);
        player.quests.RemoveAll(static quest => quest.quest_code == TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE);
        player.cost_expanded_until_as_date_time = DateTime.MinValue;
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE, (int)PartyVO.KINDS.MAIN, 3, null);
        screen.Present();
        // The locks break first, which takes three seconds.
        for (int frame = 0, unled = 0; unled < betweenSteps; frame++)
        {
            if (frame > longestWay)
                FailStuck($"at {Guidance()}");
            GoOn(1.0 / 30);
            unled = Guidance() is null ? unled + 1 : 0;
            // Acts at most on every tenth frame, three times a second, which leaves the screen
            // time to answer.
            if (frame % 10 == 0 && MayAct && Guidance() is not null)
                Act();
        }
        Assert.False(player.isExpandedCost);
        // Index 1 is the first party behind the main one; one filled place is enough.
        Assert.False(Find("PartyEditScreen(Clone)").GetAllBelow<PartyEditItem>()[1].unitList.TrueForAll(static place => place.isNull));
    }

    /// <summary>In frames. On a busy machine many of them pass while the server works.</summary>
    private const int longestWay = 5_000;
    private const int betweenSteps = 200;
}
