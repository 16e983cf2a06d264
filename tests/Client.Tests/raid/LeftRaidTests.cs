using Client.Tests.battle;
using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.raid;

/// <summary>A game that has ended in the middle of a raid.</summary>
public class LeftRaidTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>The others fight on meanwhile, and may have won when he comes.</summary>
    [Theory]
    [InlineData(20, false)]
    [InlineData(300, true)]
    public void The_next_login_leads_back_into_it(int secondsAway, bool hasEnded)
    {
        Enter(Place.Home);
        BeginRaid();
        App.ReturnToTitle();
        LetPass(secondsAway);
        BeginAtTitle();
        PlayUntil(() => IsFree && IsShown("YesButton") && Find("YesButton").Get<Button>()!.Answers, "the question");
        Assert.Contains(hasEnded ? "結果を見ますか？" : "戻りますか？", Message);
        // He may have fought a duel before he was asked again.
        App.core.selectedPartyKind = (int)PartyVO.KINDS.PVP;
        Tap("YesButton");
        if (!hasEnded)
        {
            PlayUntil(static () => IsFighting, "the fight");
            // His fighters are told with what beginners and their company get.
            Assert.True(App.core.currentMatchingVO is { isBeginnerBonus: true });
            Assert.NotEmpty(App.core.currentBattleVO!.enemy_unitVOs);
            Assert.True(
                App.core.currentRaidBattle!.unitManager!.enemyBattleUnitList.TrueForAll(static enemy =>
                    enemy.SeenHp < enemy.enemyUnitVO.max_hp
                )
            );
        }
        PlayUntil(() => IsShown("Results"), "its end");
        Assert.True(App.core.currentBattleVO!.battleResultVO.won);
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)"), "the comrades", meanwhile: PassResults);
    }

    /// <summary>Nobody begins without the host for two minutes, and his clock shows the fight's time, whenever he comes back.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(140)]
    public void Whoever_has_left_before_the_fight_began_finds_the_clock_as_the_server_has_it(int secondsAway)
    {
        Enter(Place.Home);
        BeginRaid(static () => App.core.currentRaidBattle is { _mode: BattleMode.BATTLE_LOOP });
        App.ReturnToTitle();
        LetPass(secondsAway);
        BeginAtTitle();
        Answer("YesButton");
        PlayUntil(static () => IsFighting && App.core.currentRaidBattle!.HasBegun, "the fight");
        (double Shown, double Passed)? told = null;
        BattleEventHandler.Overheard = (_, message) =>
            told ??= (long?)message.SelectToken("data.total_time") is { } passed ? (ShownClock.SecondsLeft(Stage), passed / 1000.0) : null;
        App.core.currentRaidBattle!.CatchUp();
        PlayUntil(() => told is not null, "the server's word");
        // A special skill that nobody has seen here yet has halted the fight.
        Assert.InRange(App.core.currentBattleVO!.limit_time / 1000.0 - told!.Value.Passed - told.Value.Shown, -2, 8);
    }

    [Fact]
    public void Whoever_does_not_want_to_go_back_is_greeted_at_home()
    {
        Enter(Place.Home);
        BeginRaid();
        App.ReturnToTitle();
        BeginAtTitle();
        PlayUntil(() => IsFree && IsShown("NoButton") && Find("NoButton").Get<Button>()!.Answers, "the question");
        Assert.Null(App.core.currentRaidBattle);
        Tap("NoButton");
        AwaitScene(SceneName.Home);
    }

    /// <summary>He fights elsewhere first; what the others have won for him is there all the same.</summary>
    [Fact]
    public void Its_result_waits_for_whoever_has_begun_another_battle()
    {
        Enter(Place.Home);
        BeginRaid();
        App.ReturnToTitle();
        LetPass(300);
        BeginAtTitle();
        Answer("NoButton");
        AwaitScene(SceneName.Home);
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        bool hasBegun = false;
        App.proxy.battleProxy.Start(
            "code_quest_main_0101_40",
            (int)PartyVO.KINDS.MAIN,
            party.unitIdsFillZero,
            [],
            useEnemytips: false,
            () => hasBegun = true
        );
        PlayUntil(() => hasBegun, "another battle");
        App.ReturnToTitle();
        BeginAtTitle();
        Answer("YesButton");
        long money = App.core.playerVO.money;
        PlayUntil(() => IsShown("Results"), "the result");
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)"), "the comrades", meanwhile: PassResults);
        Assert.True(App.core.playerVO.money > money);
    }

    private void Answer(string button)
    {
        PlayUntil(() => IsFree && IsShown(button) && Find(button).Get<Button>()!.Answers, "the question", meanwhile: PassResults);
        Tap(button);
    }

    private static bool IsFighting => App.core.currentRaidBattle is { _mode: BattleMode.BATTLE_LOOP };

    private const string quest = "code_quest_raid_0003";

    /// <param name="hasCome">How far he comes before the test goes on; into the fight unless it says something else.</param>
    private void BeginRaid(Func<bool>? hasCome = null)
    {
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        App.core.selectedPartyVOs = [party];
        BattleAuto.Instance.is_auto = true;
        bool hasCompany = false;
        App.proxy.matchingProxy.Create(quest, party.unitIdsFillZero, [], null, "", null, 0, room =>
            App.proxy.matchingProxy.CallGhost(room, () => hasCompany = true)
        );
        PlayUntil(() => hasCompany, "company");
        SoloBattleScene.LoadAsRaid(App.core.currentMatchingVO!.raid_code, party.unitIdsFillZero, [], null, null, quest);
        PlayUntil(hasCome ?? (static () => IsFighting && App.core.currentRaidBattle!.HasBegun), "the fight");
    }

    private void LetPass(int seconds)
    {
        for (int passed = 0; passed < seconds; passed++)
        {
            Time.Advance(1);
            Server.World.Hall.Advance().Wait();
        }
    }
}
