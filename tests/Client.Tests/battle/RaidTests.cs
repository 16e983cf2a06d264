/*
 * Plays raids from the login through the room and the fight to the results, against a server that
 * runs beside the test and holds rooms and battles in its records. OpenRoom logs in and makes the
 * room, BeginRaid leads from it to the field, and FightInCompany does both with ghosts for
 * company. Living guests are played by Other, each in a game of his own. GoOn drives it all: it
 * gives the guests their frame through playAlong, moves this game on, and now and then advances
 * the server's battles. So playAlong has to be set before a test waits for anything that a guest
 * does.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Raids;
using LocalServer.Realtime;
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>Battles of several players, on the real scenes against a real server.</summary>
public class RaidTests : OnlineTest
{
    /// <summary>
    /// Has to stay a constant: it is also the default of the parameters that bear the same name and
    /// hide it.
    /// </summary>
    private const string quest = "code_quest_raid_0003";

    [Fact]
    public void Three_players_fight_one_raid_and_one_of_them_comes_back_into_it_after_his_game_has_died()
    {
        var others = new[] { new Other(this), new Other(this) };
        var room = OpenRoom();
        // Play stands before the "||" so that each guest gets his frame even when another is
        // waiting already; Any would stop at the first. The array is read anew each time, so a
        // guest who is put in later plays along too.
        playAlong = () => others.Aggregate(false, (isWaiting, other) => other.Play(room.id) || isWaiting);
        PlayUntil(
            () => room.reactiveRaidPlayerVOs.Count == 3 && room.reactiveRaidPlayerVOs.Skip(1).All(guest => guest.ready),
            "the guests"
        );
        BeginRaid(room);
        PlayUntil(() => IsFighting && Array.TrueForAll(others, static other => other.IsFighting), "all on the field");
        // The old game gets no more frames and so falls silent without a farewell. The new one
        // logs in with the same account and answers yes when asked whether to go back.
        others[1] = new Other(this, others[1].Seen.Account);
        PlayUntil(() => others[1].IsFighting, "his return");
        PlayUntil(
            () => RaidGuest.Report is not null && Array.TrueForAll(others, static other => other.Seen.Report is not null),
            "the result"
        );
        Assert.All(others, static other => Assert.Equal("", other.Seen.Complaints));
        // The report names the outcome and the damage of each player, so equal texts mean that all
        // have seen the same battle, the returned one included.
        Assert.All(others, static other => Assert.Equal(RaidGuest.Report, other.Seen.Report));
        Assert.True(App.core.currentBattleVO!.battleResultVO.won);
    }

    /// <summary>
    /// With the server dies the line; the battle waits in its records, and ends while nobody hears of it or later. Whoever was away for long has to
    /// make himself known anew.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(300, false)]
    [InlineData(300, true)]
    public void Whoever_has_lost_the_line_finds_back_into_his_raid(int secondsWithoutHim, bool isForgotten)
    {
        FightInCompany();
        Play(2);
        Kill();
        Play(3);
        Revive();
        // Without these records the server no longer knows the listener who comes back.
        if (isForgotten)
            OnServer(static records => records.All<KeptListener>().ForEach(records.Remove));
        // Only the server's time passes here; the game gets no frame and hears nothing. It goes
        // second by second, so that the battle advances in small steps.
        for (int passed = 0; passed < secondsWithoutHim; passed++)
        {
            Time.Advance(1);
            AdvanceBattles();
        }
        PlayUntil(() => IsShown("Results"), "the result");
        Assert.True(App.core.currentBattleVO!.battleResultVO.won);
        // The lost line leaves messages in the log that belong to this test.
        Logged.Clear();
    }

    [Fact]
    public void Whoever_comes_back_to_the_window_sees_the_raid_as_it_is_now()
    {
        const int secondsAway = 15;
        FightInCompany();
        Play(3);
        var hud = App.core.currentBattle!.uiManager!;
        hud.faceManager.faces[0].OnClickFaceIcon();
        Assert.True(hud.panelManager.actionPanel.Node.Active);
        int before = SecondsLeft();
        Stage.WindowChanged(WindowChange.Minimised);
        Assert.False(hud.panelManager.actionPanel.Node.Active);
        // The battle goes on for 15 seconds while the game stands still.
        for (int passed = 0; passed < secondsAway; passed++)
        {
            Time.Advance(1);
            AdvanceBattles();
        }
        Stage.WindowChanged(WindowChange.Restored);
        PlayUntil(() => before - SecondsLeft() >= secondsAway, "the clock", seconds: 5);
        // With 170 seconds on the clock before, it must now show between 155 and 149. The six
        // seconds to spare cover the wait above, at most five, and the rounding.
        Assert.InRange(before - SecondsLeft(), secondsAway, secondsAway + 6);
    }

    /// <summary>Not every battle server tells the time: the clock runs all the same.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_clock_waits_for_the_battle_and_never_goes_back(bool isTimeTold)
    {
        // Takes the time out of each message before the game reads it. Messages whose data is no
        // object pass unchanged.
        if (!isTimeTold)
            BattleEventHandler.Overheard = static (_, message) => (message["data"] as JObject)?.Remove("total_time");
        List<int> seen = [];
        // Set before the fight begins, to catch the first readings too. It only watches, and
        // returns false so as not to slow the game down.
        playAlong = () =>
        {
            if (Stage.Root.GetBelow<CandleClock>() != null)
                seen.Add(SecondsLeft());
            return false;
        };
        FightInCompany();
        // Waits until the clock has clearly run: if it showed 180 at most, until it shows 177 or
        // less.
        PlayUntil(() => seen[^1] > 0 && seen[^1] < seen.Max() - 2, "the clock");

        // The zeros at the start are the clock waiting for the battle. After them 180, 179, 179
        // passes, while 180, 179, 180 differs from its sorted copy and fails.
        var running = seen.SkipWhile(static left => left == 0).ToList();
        Assert.Equal(running.OrderDescending(), running);
    }

    [Fact]
    public void The_clock_stands_still_once_the_last_enemy_has_fallen()
    {
        FightInCompany();
        List<int> left = [];
        PlayUntil(
            () =>
            {
                var battle = App.core.currentBattle!;
                // Any other mode means that the scene has gone on from the victory, and the
                // readings are complete.
                if (battle._mode is not (BattleMode.BATTLE_LOOP or BattleMode.WON_UNIT_START_WAIT or BattleMode.WON_UNIT_WAIT))
                    return true;
                // On a busy machine the server's word of the victory comes long after the fall, and the clock goes by it.
                if (battle.IsBattleServerFinished && battle.unitManager!.HasEveryEnemyFallen())
                    left.Add(SecondsLeft());
                return false;
            },
            "the victory"
        );
        // Without a reading the next check would fail on an empty list and tell nothing of the
        // cause.
        Assert.True(left.Count > 0, $"Nobody has seen the last enemy fall. {Situation()}");
        // It may have turned in that very frame.
        Assert.InRange(left[0] - left[^1], 0, 1);
    }

    /// <summary>Otherwise each special skill, and the last blow, would make the battle seem longer than its result says.</summary>
    [Fact]
    public void The_clock_stands_still_as_soon_as_the_server_tells_that_the_battle_does()
    {
        FightInCompany();
        var battle = App.core.currentBattle!;
        bool stands = false;
        // Once set, it stays set through later messages, until the loop below sees the special
        // skill on the screen.
        BattleEventHandler.Overheard = (_, message) =>
            stands |=
                (string?)message.SelectToken("data.info_type") == "battle_result"
                || IsSpecialSkill((string?)message.SelectToken("data.info.action.code"));
        double before = 0;
        double ranOn = 0;
        PlayUntil(
            () =>
            {
                if (Stage.Root.GetBelow<CandleClock>() == null)
                    return IsShown("Results");
                double left = ExactlyLeft();
                // Adds up only what the clock loses between the server's word and the screen's own
                // halt, over the whole battle.
                if (stands)
                    ranOn += before - left;
                // Kept up in each frame, even when nothing is counted, so that the first frame
                // that counts adds its own step and not all the time before it.
                before = left;
                // From here on the screen itself keeps everything waiting.
                stands &= !battle.IsSpecialSkill;
                return IsShown("Results");
            },
            "the result"
        );
        Assert.InRange(ranOn, 0, 0.1);

        // A code that the master data does not know counts as no special skill.
        static bool IsSpecialSkill(string? code) =>
            code is not null && MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(code, out var skill) && skill.special;
    }

    [Fact]
    public void The_owner_leaves_the_field_comes_back_and_gives_up()
    {
        FightInCompany();
        Play(1);
        // TryToLeave returns false, so the wait ends only when the party itself says that it is
        // out.
        PlayUntil(() => BattlePartyVO.FindMyParty() is { inBattle: false } || TryToLeave(), "the way out");
        Play(6);
        Tap("Back");
        PlayUntil(static () => BattlePartyVO.FindMyParty() is { inBattle: true }, "the way back");
        Play(1);
        Tap("RetireButton");
        Play(1);
        Assert.True(DialogManager.isOpenAnyDialog);
        // Closes the question without an answer; the surrender then goes straight through the
        // scene.
        DialogManager.Close();
        Stage.Root.GetBelow<SoloBattleScene>()!.Surrender();
        PlayUntil(() => IsShown("DefeatResult"), "the defeat");
        string speaker = App.core.currentBattle!.lastSpeaker!.unitMaster.name;
        // Nobody can try a raid again: the large button leads on. Who speaks for the party has words for it.
        var window = Stage.Root.GetBelow<DefeatResult>()!.Node;
        Assert.True(window.Find("OnlyNext")!.Active && !window.Find("Retry")!.Active);
        Assert.Equal(speaker, window.Find("Words")!.Find("NameText")!.Get<Label>()!.Text);
    }

    /// <summary>Neither another's special skill brings him back, nor his own return to the game.</summary>
    [Fact]
    public void Whoever_has_withdrawn_stays_away_until_he_comes_back()
    {
        var guest = new Other(this);
        var room = OpenRoom();
        playAlong = () => guest.Play(room.id);
        PlayUntil(() => room.reactiveRaidPlayerVOs.Count == 2 && room.reactiveRaidPlayerVOs[1].ready, "the guest");
        BeginRaid(room);
        // The guest's own IsFighting asks for three players and would never hold here, with two.
        PlayUntil(() => IsFighting && guest.Seen.Scene == SceneName.SoloBattle, "both on the field");
        PlayUntil(() => BattlePartyVO.FindMyParty() is { inBattle: false } || TryToLeave(), "the way out");
        // The guest uses each special skill as soon as it is ready, so one comes without any help
        // from the test.
        PlayUntil(static () => App.core.currentBattle!.IsSpecialSkill, "the guest's special skill");
        PlayUntil(static () => !App.core.currentBattle!.IsSpecialSkill, "its end");
        Play(1);
        AssertIsAway();

        // From here on his own return is tried: back to the title, a new login, and yes to the
        // question whether to go back.
        App.ReturnToTitle();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !SceneLoader.Instance.isLoading, "the title");
        LogInAndWait();
        App.Instance!.OnInitializeComplete();
        PlayUntil(static () => DialogManager.isOpenAnyDialog, "the question");
        Play(1);
        Tap("YesButton");
        PlayUntil(static () => IsFighting, "the fight");
        AssertIsAway();

        static void AssertIsAway()
        {
            var display = App.core.currentBattle!.uiManager!;
            var standing = display.unitManager!.playerBattleUnitList.FindAll(static view => view.Node.Active);
            // The next check would pass on an empty list too, so somebody has to stand there
            // first.
            Assert.NotEmpty(standing);
            Assert.DoesNotContain(standing, static view => view is OwnBattleUnit);
            // Nor may the row at the top keep a place for those who are away.
            Assert.Equal(standing.Count, display.upperUnitInfoManager.Node.GetAllBelow<UpperPlayerUnitInfo>().Count);
        }
    }

    [Fact]
    public void Whoever_looks_for_strength_after_a_lost_raid_keeps_nobody_waiting_in_the_next_room()
    {
        FightInCompany("code_quest_raid_event_0001");
        Play(1);
        Stage.Root.GetBelow<SoloBattleScene>()!.Surrender();
        PlayUntil(() => IsShown("DefeatResult"), "the defeat");
        // The defeat alone has put him into the next room already, which is what makes leaving it
        // matter.
        Assert.True(IsInNextRoom());
        Play(2);

        Tap(Stage.Root.GetBelow<DefeatResult>()!.Node.Find("Units")!.StagePosition);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Unit && !SceneLoader.Instance.isLoading, "his fighters");

        Assert.False(IsInNextRoom());
        Assert.Null(App.core.currentMatchingVO);
        // Whoever calls him to another raid must not lead him into this one.
        Assert.Null(App.core.currentRaidBattle);
        // The way back leads past the battle.
        Play(1);
        Assert.True(SceneLoader.Instance.globalMenu.headerGO.ActiveInTree && SceneLoader.Instance.globalMenu.isRetrunVisible);
        SceneLoader.Instance.globalMenu.InvokeOnClickReturnButton();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Home && !SceneLoader.Instance.isLoading, "home");

        // Asks the server's records and not the game, since it is there that the others would wait
        // for him.
        bool IsInNextRoom() =>
            OnServer(static records => records.All<Room>().Exists(static room => room.Find(App.core.playerVO.id) is not null));
    }

    /// <summary>Whom the enemy hates most he does not let go: then it takes some more tries.</summary>
    private bool TryToLeave()
    {
        // Called once a frame, it taps on the first call, the 61st, the 121st and so on, which
        // leaves each try time to work. The false lets it stand in a condition for PlayUntil
        // without ending the wait.
        if (++tries % framesBetweenTries == 1)
            Tap("Away");
        return false;
    }

    private const int framesBetweenTries = 60;
    private int tries;

    /// <summary>Somebody else who plays on this server.</summary>
    private sealed class Other(RaidTests test, string account = "")
    {
        /// <summary>
        /// What the last frame has shown. Before the first Play it is empty, so IsFighting is false
        /// then.
        /// </summary>
        public (string Scene, int Players, string? Report, bool IsWaiting, string Complaints, string Account) Seen { get; private set; }

        /// <summary>
        /// Fits a raid of three only, as it counts the parties on the field.
        /// </summary>
        public bool IsFighting => Seen is { Scene: SceneName.SoloBattle, Players: 3 };

        /// <returns>Whether he waits for the server.</returns>
        public bool Play(int room) => (Seen = frame(room)).IsWaiting;

        /// <summary>
        /// The game keeps its state in statics such as App.core, so each player needs a game of his
        /// own. Only plain values and framework types come back from it. The server and the clock
        /// are those of the test.
        /// </summary>
        private readonly Func<int, (string Scene, int Players, string? Report, bool IsWaiting, string Complaints, string Account)> frame =
            new SecondGame().Call<Func<int, (string, int, string?, bool, string, string)>>(
                typeof(RaidGuest),
                nameof(RaidGuest.Begin),
                test.Server.Address,
                test.Time,
                account
            );
    }

    /// <summary>Another player's frame; tells whether he waits for the server.</summary>
    private Func<bool>? playAlong;

    /// <summary>
    /// The mode alone is not enough: the display has to be there, and the entry of the wave must be
    /// over.
    /// </summary>
    private static bool IsFighting =>
        App.core.currentRaidBattle is { _mode: BattleMode.BATTLE_LOOP, uiManager: var display } && display != null && !display.isWaveEntry;

    /// <summary>
    /// Can be read only after OpenRoom, which selects the party at the login.
    /// </summary>
    private static List<int> Party => App.core.selectedPartyVOs[0].unitIdsFillZero;

    /// <summary>
    /// Returns only when the server has opened the room. The automatic mode is switched on here, so
    /// that the fighters fight without taps.
    /// </summary>
    private MatchingVO OpenRoom(string quest = quest)
    {
        LogIn(static () => App.core.selectedPartyVOs = [App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN)]);
        PlayUntil(static () => App.core.selectedPartyVOs.Count > 0 && App.core.playerVO is not null, "the login");
        BattleAuto.Instance.is_auto = true;
        MatchingVO? room = null;
        App.proxy.matchingProxy.Create(quest, Party, [], null, "", null, 0, opened => room = opened);
        PlayUntil(() => room is not null, "a room");
        return room!;
    }

    /// <summary>
    /// Cuts off the fraction: 12.9 seconds left reads as 12.
    /// </summary>
    private int SecondsLeft() => (int)ExactlyLeft();

    private double ExactlyLeft() => ShownClock.SecondsLeft(Stage);

    /// <summary>
    /// Ghosts take the other places, so no second game has to run. Returns once the fight itself is
    /// on, not merely its scene.
    /// </summary>
    private void FightInCompany(string quest = quest)
    {
        var room = OpenRoom(quest);
        bool hasCompany = false;
        App.proxy.matchingProxy.CallGhost(room, () => hasCompany = true);
        PlayUntil(() => hasCompany, "company");
        BeginRaid(room, quest);
        PlayUntil(static () => IsFighting, "the fight");
    }

    private static void BeginRaid(MatchingVO room, string quest = quest) =>
        SoloBattleScene.LoadAsRaid(room.raid_code, Party, [], null, null, quest);

    protected override double LongestWait => 1000;

    /// <summary>The server's battles keep up with the test's clock, and the game with what other players and the server do in real time.</summary>
    protected override void GoOn(double seconds)
    {
        // The guests stand first in the condition, so that they get their frame whatever this game
        // is waiting for. Without guests playAlong is null and does not count as waiting.
        bool isWaiting = playAlong?.Invoke() == true || !IsFree || ServerRequest.IsAnyUnderway;
        if (isWaiting)
            Thread.Sleep(1);
        // While somebody waits, the game's time all but stands still, 0.004 seconds a frame, and
        // the pause above gives the server real time to answer. Otherwise a slow answer would cost
        // seconds of the battle.
        base.GoOn(isWaiting ? 0.004 : 1.0 / 30);
        // Every 15th frame, the first included: at full speed that is twice in a second of play.
        if (frames++ % 15 == 0)
            AdvanceBattles();
    }

    protected override string Situation() => $"The battle is in {App.core.currentBattle?._mode}. {base.Situation()}";

    private int frames;

    /// <summary>
    /// Waits until the server is done, so that whatever is read next comes after the step.
    /// </summary>
    private void AdvanceBattles() => Server.World.Hall.Advance().Wait();
}
