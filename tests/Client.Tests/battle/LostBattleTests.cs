/*
 * Plays battles against a test server and looks at what becomes of them when they are abandoned or
 * when their report fails. LeaveBattle goes back to the title in mid-battle, logs in again and
 * returns the message that waits there. WinWith plans a fault for the report and lets the fighters
 * win by themselves until a dialog or the result appears. The battle is computed in the client, so
 * the waiting loops also call WaitForEngine on its LocalBattle.
 */
using Engine;
using LocalServer.Players;
using LocalServer.Requests;
using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>Whoever closes the game in a battle has lost it, and what it cost. He is told once.</summary>
public class LostBattleTests : net.OnlineTest
{
    /// <param name="failedLogins">As many times the live connection has not come after the login: he was back at the title before he read it.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_next_login_tells_what_a_battle_cost_that_was_left(int failedLogins)
    {
        LogInAndWait();
        Assert.Contains("使ったおにぎりは戻りません。", LeaveBattle("code_quest_main_0102_10", kind: 0, failedLogins));
        // One more login after the message was shown: the cost must be gone, or he would be told
        // again.
        LogInAndWait();
        Assert.Equal(0, App.core.leftBattleCost);
    }

    [Fact]
    public void Whoever_left_an_attack_on_a_guardian_hears_that_his_fighters_rest()
    {
        LogInAndWait();
        int me = App.core.playerVO.id;
        // The player joins group 1 and the rival comes from a higher one, so the two are never of
        // the same group. The rival's DisplayId then stands where a quest code would.
        string rival = OnServer(records =>
        {
            var own = records.Find<Player>(me)!;
            own.Group = 1;
            return records.All<Player>().First(static player => player.Group > 1).DisplayId;
        });
        Assert.Contains("休みます。", LeaveBattle(rival, (int)PartyVO.KINDS.MAGE_WARS));
        LogInAndWait();
        Assert.False(App.core.leftBattleRests);
    }

    [Fact]
    public void A_victory_for_which_the_server_has_no_room_counts_as_soon_as_it_has()
    {
        WinWith(new PlannedFault("battles/finish", Fault.FullDisk, Times: 2));
        // The fault is planned for two reports. Each gives a message whose YesButton sends the
        // report again, and the third one gets through.
        for (int tries = 0; tries < 2; tries++)
        {
            PlayUntilMessage();
            Assert.Contains("ディスクの空きが足りません", Message);
            Tap("YesButton");
        }
        PlayUntil(() => IsShown("BattleResult"));
        Assert.True(App.core.currentBattleVO!.battleResultVO.won);
    }

    [Theory]
    [InlineData(Fault.HalfBody)]
    [InlineData(Fault.NoStatus)]
    public void A_victory_that_the_server_has_counted_is_shown_although_its_first_answer_was_spoilt(Fault trouble)
    {
        WinWith(new PlannedFault("battles/finish", trouble));
        // A missing status asks for two taps, one to confirm the error and one to try again. Half
        // a body comes to the result without any tap here.
        if (trouble == Fault.NoStatus)
        {
            Assert.Equal("不明なステータスを受け取りました。", Message);
            Expect("Unknown STATUS");
            Tap("ConfirmButton");
            PlayUntilMessage();
            Tap("YesButton");
        }
        PlayUntil(() => IsShown("BattleResult"));
        Assert.True(App.core.currentBattleVO!.battleResultVO.won);
    }

    /// <summary>His event may have ended: a page for parties would lead nowhere.</summary>
    [Fact]
    public void A_second_try_on_the_next_day_begins_at_the_title()
    {
        Enter(Place.Home);
        App.core.selectedPartyVOs = [App.core.partyVOs[0]];
        SoloBattleScene.Load("code_quest_main_0103_40", 0, App.core.partyVOs[0].unitIdsFillZero, []);
        PlayUntil(() =>
        {
            if (Stage.Root.GetBelow<LocalBattle>() is var host && host != null)
                host.WaitForEngine();
            return App.core.currentBattle is { HasBegun: true };
        });
        Tap("PauseButtonGO");
        Play(1);
        Tap("YesButton");
        Play(1);
        // The dialog's own button is looked up below it and tapped by position, because the button
        // tapped before it had the same name.
        Tap(Stage.Root.GetBelow<YesNoDialog>()!.Node.Find("YesButton")!.StagePosition);
        PlayUntil(() => IsShown("Retry"));
        Play(3);
        // The day changes while the page with Retry is open, so the next try belongs to another
        // day than the battle.
        Time.Advance(TimeSpan.FromDays(1).TotalSeconds);

        Tap("Retry");

        PlayUntilMessage();
        Assert.EndsWith("タイトル画面に戻ります。", Message);
    }

    /// <summary>Wins a battle whose report meets with trouble, until the player sees something of it.</summary>
    private void WinWith(PlannedFault trouble)
    {
        Enter(Place.Home);
        App.core.selectedPartyVOs = [App.core.partyVOs[0]];
        BattleAuto.Instance.is_auto = true;
        SoloBattleScene.Load("code_quest_main_0102_10", 0, App.core.partyVOs[0].unitIdsFillZero, []);
        // Planned once the battle is on its way and long before its report, which is the request
        // that has to meet the fault.
        Server.Faults.Plan(trouble);
        PlayUntil(() =>
        {
            // There is no host until the scene has built one, so the first rounds just wait.
            if (Stage.Root.GetBelow<LocalBattle>() is var host && host != null)
                host.WaitForEngine();
            return DialogManager.isOpenAnyDialog || IsShown("BattleResult");
        });
        Play(1);
    }

    /// <returns>What the player is told when he comes back.</returns>
    private string LeaveBattle(string code, int kind, int failedLogins = 0)
    {
        SoloBattleScene.Load(code, kind, App.core.partyVOs[0].unitIdsFillZero, []);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle && !SceneLoader.Instance.isLoading);
        Settings.Instance.UpdateAutoBattleFPS();
        App.ReturnToTitle();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !SceneLoader.Instance.isLoading);
        // Leaving has to take the host away and bring back the high frame rate, whatever rate the
        // battle was given above.
        Assert.Equal((true, Settings.HIGH_FPS_RATE), (Stage.Root.GetBelow<LocalBattle>() == null, Stage.FrameRate));

        // Runs failedLogins + 1 times: once for 0, twice for 1. OnInitializeComplete follows the
        // last login alone, so the earlier ones pass without the message being read.
        for (int i = 0; i <= failedLogins; i++)
            LogInAndWait();
        App.Instance!.OnInitializeComplete();
        PlayUntil(static () => DialogManager.isOpenAnyDialog);
        return Stage.Root.GetBelow<ConfirmDialog>()!.Node.Find("MainText")!.Get<Label>()!.Text;
    }
}
