/*
 * Runs with a server that fights battles itself and checks, quest by quest, whether the client
 * joins such a battle or runs its own; a set currentRaidBattle tells the first from the second.
 * Each test enters through Fight, which logs in, picks the main party and returns once a battle
 * has begun. The other tests go on from there: one asks for a second battle while the first is
 * open, the other lets time pass with the window minimised after a defeat.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>A server may run the battles of quests itself. Some it leaves to the client all the same: both must mean the same ones.</summary>
public class ServerBattleTests() : net.OnlineTest(battlesOnServer: true)
{
    [Theory]
    [InlineData("code_quest_main_0102_10", true)]
    [InlineData("code_quest_main_0101_30", false)]
    [InlineData("code_quest_free_0101_01", true)]
    [InlineData("code_quest_event_0001_01", false)]
    [InlineData("code_quest_challenge_0101_01", false)]
    public void Every_quest_leads_into_its_battle(string code, bool isOnServer)
    {
        Fight(code);
        Assert.Equal(isOnServer, App.core.currentRaidBattle is not null);
        // What his fighters have to say is on its way.
        Assert.NotEmpty(App.proxy.battleProxy.voicePaths);
    }

    [Fact]
    public void A_question_that_was_left_open_leaves_the_battle_in_its_place()
    {
        Fight("code_quest_main_0102_10");
        var fought = App.core.currentBattle;
        // Compared by reference afterwards, so even a new battle with equal contents would fail.
        SoloBattleScene.Load("code_quest_main_0101_30", (int)PartyVO.KINDS.MAIN, App.core.partyVOs[0].unitIdsFillZero, []);
        Play(3);
        Assert.Same(fought, App.core.currentBattle);
    }

    [Fact]
    public void What_comes_back_while_the_results_lie_open_and_he_is_away_counts_at_once()
    {
        Fight("code_quest_main_0102_10");
        Stage.Root.GetBelow<SoloBattleScene>()!.Surrender();
        PlayUntil(() => IsShown("DefeatResult") && IsFree, seconds: 60);
        var player = App.core.playerVO;
        // Server and client are both set to 0, or the wait for 40 could end at once on what he had
        // left. The first recovery is due after 3 minutes, well within the 120 that pass while he
        // is away.
        OnServer(records =>
        {
            var kept = records.Find<LocalServer.Players.Player>(player.id)!;
            (kept.Ap, kept.NextApRecoveryAt) = (0, Server.World.Now.AddMinutes(3));
        });
        player.ap = 0;
        Stage.WindowChanged(WindowChange.Minimised);
        Time.Advance(2 * 60 * 60);
        Stage.WindowChanged(WindowChange.Restored);
        PlayUntil(() => player.ap >= 40);
    }

    private void Fight(string code)
    {
        LogInAndWait();
        var party = App.core.partyVOs.First(static party => party is { kind: (int)PartyVO.KINDS.MAIN, index: 0 });
        App.core.selectedPartyVOs = [party];

        QuestPlayer.Instance.PlayQuest(
            MasterVO.Instance.QuestMasterDic[code],
            party.unitIdsFillZero,
            [],
            null,
            isRetry: true,
            "",
            (int)PartyVO.KINDS.MAIN
        );

        PlayUntil(static () => App.core.currentBattle is { HasBegun: true }, seconds: 60);
    }
}
