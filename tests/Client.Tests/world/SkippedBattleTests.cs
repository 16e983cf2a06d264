/*
 * Skips battles with tickets against a local server and compares what the player is left with.
 * AskForTickets walks from the quest's file over the party screen to the ticket window, so the map
 * must be open and the quest cleared before it is called. Records that have to differ from the
 * ready player's are changed on the server through OnServer, while expected sums are worked out
 * from the quest's master record.
 */
using System.Numerics;
using Client.Tests.ways;
using LocalServer;
using LocalServer.Events;
using LocalServer.Quests;
using LocalServer.Units;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using Scenes.World;

namespace Client.Tests.world;

/// <summary>Quests that are won without a fight, against a real server.</summary>
public class SkippedBattleTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Two_tickets_bring_the_spoils_of_two_battles()
    {
        Enter(Place.Home);
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        AwaitScene("World");
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_free_0102_01"];
        // Tickets are offered for cleared quests only, so this checks the ready player before the
        // walk begins.
        Assert.True(quest.isCleared);
        // These are read before the skip, because the result overwrites them on the client.
        var (stamina, money, exp) = (App.core.playerVO.ap, App.core.playerVO.money, App.core.playerVO.rank_exp);

        AskForTickets(quest.code);
        // The window starts at one ticket, so a single tap makes two. Every sum below is therefore
        // the quest's value times 2.
        Tap("PlusButton");
        Tap("DecideButton");
        PlayUntil(() => Stage.Root.GetBelow<SpeedTicketResultDialog>() != null, "the result");
        Play(2);

        Assert.Equal(stamina - 2 * quest.required_item_num, App.core.playerVO.ap);
        Assert.Equal(exp + 2 * quest.exp, App.core.playerVO.rank_exp);
        Assert.Equal(money + 2 * quest.money, App.core.playerVO.money);
        // One row for each battle and one for the total, in this order; a third battle's row or a
        // missing total would fail here.
        Assert.Equal(
            ["1回目", "2回目", "合計"],
            Stage.Root.GetAllBelow<SpeedTicketResultListItem>().Select(static row => row.Node.Find("Label")!.Get<Engine.Label>()!.Text)
        );
        Tap("CloseButton");
        PlayUntil(() => Stage.Root.GetBelow<SpeedTicketResultDialog>() == null && IsShown("BattleButton"), "the file");
    }

    [Fact]
    public void Who_comes_with_an_events_rewards_introduces_himself_when_they_are_read()
    {
        const string feast = "code_event_0001";
        const string quest = "code_quest_event_0001_01";
        const string joining = "code_unit_3411_01";
        LogInAndWait();
        int player = App.core.playerVO.id;
        // The quest is cleared on the server so that it can be skipped. The fighter is taken away
        // afterwards, so that he is new to the player when he comes as a reward.
        OnServer(records =>
        {
            new Journey(records, Server.World.Masters, player, Server.World.Now).Clear(quest);
            records.Remove(records.Of<Unit>(player).Find(static unit => unit.UnitCode == joining)!);
        });
        Enter(Place.Home);
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        AwaitScene("World");
        // The score must exist by now, since it is written to without a check.
        OnServer(records => records.Of<EventScore>(player).Find(static score => score.Code == feast)!.Points = 2299);

        AskForTickets(quest);
        Tap("DecideButton");
        PlayUntil(() => IsShown("SpeedTicketResultDialog(Clone)") && IsShown("GetItemDialog(Clone)"), "all that was earned");
        // The number of rewards is not fixed, so the windows are tapped away until none is left.
        // The second after each tap gives a window time to go, or the next to come, before the
        // loop looks again.
        while (IsShown("GetItemDialog(Clone)"))
        {
            Assert.NotNull(Find("GetItemDialog(Clone)").GetBelow<ItemIconBase>());
            Tap(new Vector2(0, -300));
            Play(1);
        }
        // The fighter appears only after the result is closed, not between the rewards.
        Tap("CloseButton");
        PlayUntil(() => IsShown("UnitGetScreen(Clone)"), "the fighter");
        Assert.NotNull(UnitVO.FindByCode(joining));
    }

    private void AskForTickets(string quest)
    {
        Stage.Root.GetBelow<QuestInfoScreenContainer>()!.Open(quest, viewjoin: true, null, null);
        PlayUntil(() => IsShown("BattleButton"), "the quest");
        Play(1);
        Tap("BattleButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"), "the party");
        Play(1);
        // The skip button is found by its text and tapped at its place on the stage. First throws
        // when no such label is there.
        Tap(Stage.Root.GetAllBelow<Engine.Label>().First(static label => label.Text == "スキップ").Node.StagePosition);
        PlayUntil(() => IsShown("UseTicketNumInputField"), "the tickets");
        Play(0.5);
    }
}
