/*
 * Lets a player earn spoils, by an automatic battle or by skipping some, and checks that the
 * client's count agrees with what a fresh login gives it. EnterBeforeRise has to come first: it
 * logs in, notes the old rank and edits the server's records so that the next gain lifts him.
 * AssertInStep closes each test by waiting out the new rank, then comparing the state before and
 * after another login.
 */
using Client.Tests.ways;
using LocalServer;
using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Units;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>What battles have brought, fought or skipped, is the same for client and server: whatever comes next is counted from it.</summary>
public class SpoilsInStepTests() : WayTest(ReadyPlayer.Advanced)
{
    [Theory]
    [InlineData("code_quest_free_0102_02", false)]
    [InlineData("code_quest_damage_0001", true)]
    public void A_battle_brings_a_rank_and_as_much_as_the_server_counts(string quest, bool isRace)
    {
        EnterBeforeRise();
        App.core.selectedPartyVOs = [App.core.partyVOs[0]];
        var party = App.core.partyVOs[0].unitIdsFillZero;
        // Set before the scene loads, so that the battle plays itself and the test need only wait
        // for the result.
        BattleAuto.Instance.is_auto = true;
        if (isRace)
            SoloBattleScene.LoadAsDamageRanking(quest, (int)PartyVO.KINDS.TOTAL_DAMAGE_RANKING, party, [], null);
        else
            SoloBattleScene.Load(quest, (int)PartyVO.KINDS.MAIN, party, []);
        PlayUntil(() => IsShown("BattleResult"), "the result");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Home && IsFree, "the way back", meanwhile: () => Tap("Next"));
        AssertInStep();
    }

    [Fact]
    public void Skipped_battles_bring_what_was_found_once_also_after_a_duel()
    {
        WaitFor(sunday);
        EnterBeforeRise();
        // The record of the last battle stays.
        App.core.currentBattleVO = new()
        {
            partyKind = (int)PartyVO.KINDS.PVP,
            battleResultVO = new() { reward = new() { exp = 500 } },
        };
        bool isDone = false;
        App.proxy.battleProxy.UseSpeedTicket([.. App.core.unitVOs.Take(4).Select(static unit => unit.id)], [], skipped, 3, null, _ =>
            isDone = true
        );
        PlayUntil(() => isDone && IsFree, "the spoils");
        AssertInStep();
    }

    /// <summary>
    /// EnterBeforeRise records this quest as already rewarded, which the skipping test builds on.
    /// </summary>
    private const string skipped = "code_quest_collect_0101_03";
    private static readonly DateTime sunday = new(2026, 4, 5, 12, 0, 0);

    /// <summary>His next battle brings him a rank, and his fighters wait for it.</summary>
    private void EnterBeforeRise()
    {
        LogInAndWait();
        int id = App.core.playerVO.id;
        rankBefore = App.core.playerVO.rank;
        OnServer(records =>
        {
            var player = records.Find<Player>(id)!;
            var rows = Server.World.Masters;
            // One point short: if the next rank needs 1000 in total he gets 999, so a single point
            // of experience is enough.
            player.RankExp = Ranks.Row(player.Rank + 1, rows).Number("total_required_exp") - 1;
            // So many that none come back with time.
            player.Ap = 500;
            records.Add(
                new Quest
                {
                    PlayerId = id,
                    QuestCode = skipped,
                    RewardReceivedAt = Server.World.Now,
                }
            );
            // The units are brought to the same brink: where the next level takes 200, Exp becomes
            // 195.
            foreach (var unit in records.Of<Unit>(id))
                (unit.JobLevel, unit.Exp) = (player.Rank, Growth.ToNextLevel(player.Rank, rows) - 5);
        });
        Enter(Place.Home);
    }

    private void AssertInStep()
    {
        bool isCelebrated = false;
        App.CheckRankUp(() => isCelebrated = true);
        PlayUntil(() => isCelebrated, "the new rank", meanwhile: TapBeside);
        Assert.True(App.core.playerVO.rank > rankBefore);
        // Must be read before the second login. Taken after it, both sides of the comparison would
        // come from the server's data and a wrong count in the client would go unseen.
        string known = Known();
        LogInAndWait();
        Assert.Equal(Known(), known);
    }

    private int rankBefore;

    private void TapBeside() => Tap(new System.Numerics.Vector2(0, -300));
}
