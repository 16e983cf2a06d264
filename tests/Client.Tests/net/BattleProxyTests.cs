/*
 * Plays battles from the client's side against a test server. A test logs in, starts the quest,
 * has the engine fight it out and then reports with Finish, stepping frames until the callback has
 * come. Start leaves the battle in App.core.currentBattleVO, and from there the tests take it for
 * Fight and for the verdict, so the order login, Start, Fight, Finish has to be kept. One test
 * follows an undisturbed report; the others have it refused, cut in half or sent while the server
 * is down.
 */
using Engine;
using LocalServer.Requests;
using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.net;

public class BattleProxyTests : OnlineTest
{
    private const string quest = "code_quest_main_0102_10";

    [Fact]
    public void A_battle_runs_from_the_servers_data_to_its_verdict()
    {
        LogInAndWait();
        var player = App.core.playerVO;
        Start();

        var battle = App.core.currentBattleVO!;
        Assert.Equal(quest, battle.quest_code);
        // Enemies with an index below 10 must be numbered from 1 without a gap and in list order:
        // three of them have to read 1, 2, 3. Higher indexes are left out on both sides.
        Assert.Equal(
            Enumerable.Range(1, battle.enemy_unitVOs.Count(enemy => enemy.battle_index < 10)),
            battle.enemy_unitVOs.Select(enemy => enemy.battle_index).Where(index => index < 10)
        );
        Assert.NotEmpty(battle.GetBattlePartyVO(player.id)!.unitVOs);

        Fight(battle);
        // Read before the report, so that the reward shows as the difference.
        int money = player.money;
        bool isOver = false;
        App.proxy.battleProxy.Finish("", () => isOver = true, -1);
        PlayUntil(() => isOver);

        Assert.True(battle.battleResultVO.won);
        App.proxy.battleProxy.UpdateAfterBattleResult(battle.battleResultVO);
        Assert.Equal(money + battle.battleResultVO.reward.money, player.money);
        Assert.Contains(player.quests, played => played.quest_code == quest && played.is_received_reward);
    }

    [Fact]
    public void A_report_that_the_server_refuses_ends_at_the_title()
    {
        LogInAndWait();
        Start();
        Fight(App.core.currentBattleVO!);
        Server.Faults.Plan(new PlannedFault("battles/finish", Fault.Refuse, Message: "書庫が混み合っています"));
        // A refusal must not reach the callback, or the client would go on as if it had a result.
        App.proxy.battleProxy.Finish("", static () => Assert.Fail("There is no result."), -1);
        PlayUntilMessage();
        Assert.Equal("書庫が混み合っています", Message);

        Tap("ConfirmButton");
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !SceneLoader.Instance.IsSwitching);
    }

    [Fact]
    public void Half_an_answer_to_a_report_is_asked_for_again()
    {
        LogInAndWait();
        Start();
        Fight(App.core.currentBattleVO!);
        Server.Faults.Plan(new PlannedFault("battles/finish", Fault.HalfBody));
        bool isOver = false;
        // Finish is called once, so a won result can only come if the client repeats the request
        // by itself.
        App.proxy.battleProxy.Finish("", () => isOver = true, -1);
        PlayUntil(() => isOver);
        Assert.True(App.core.currentBattleVO!.battleResultVO.won);
    }

    [Fact]
    public void A_server_that_is_away_for_some_seconds_still_hears_of_the_victory()
    {
        LogInAndWait();
        Start();
        Fight(App.core.currentBattleVO!);
        Kill();
        bool isOver = false;
        App.proxy.battleProxy.Finish("", () => isOver = true, -1);
        Play(4);
        // While the server is away the client must neither claim a result nor bother the player
        // with a dialog.
        Assert.False(isOver || DialogManager.isOpenAnyDialog);
        Revive();
        PlayUntil(() => isOver);
        Assert.True(App.core.currentBattleVO!.battleResultVO.won);
        Logged.Clear();
    }

    private void Start()
    {
        bool hasBegun = false;
        var party = App.core.partyVOs.Find(party => party.kind == 0)!;
        App.core.selectedPartyVOs = [party];
        App.proxy.battleProxy.Start(quest, 0, party.unitIdsFillZero, [], false, () => hasBegun = true);
        PlayUntil(() => hasBegun);
    }

    /// <summary>Lets the engine play both sides to the end.</summary>
    private void Fight(BattleVO battle)
    {
        battle.battleType = BattleVO.BattleType.SOLO;
        var commands = App.proxy.realtimeBattleProxy;
        commands.OpenBattleCh(battle);
        Frame();
        commands.BattleStartCmd();
        commands.SetAICmd(true);
        // The stored result_code ends the loop. The cap of 4000 steps keeps a battle without an
        // end from hanging the test run.
        for (int i = 0; i < 4000 && LocalBattleDataStore.get("result_code") is null; i++)
        {
            Frame(0.501);
            // Waiting at each step keeps the frames from running ahead of the engine.
            Stage.Root.GetBelow<LocalBattle>()!.WaitForEngine();
        }
        Logged.Clear();
    }
}
