/*
 * Checks where a player finds himself, and what he is shown, after a battle is left through
 * SoloBattleScene.ReturnMapScene. A test logs in, waits until a starting scene has loaded, and
 * then begins a battle whose end is forged: the result is written by hand into
 * App.core.currentBattleVO and the scene is told to return. FightAndLeave does this for quests,
 * while the tower test does the same steps itself. What decides the way back, such as the scene he
 * came from or App.core.returnUnitCodeFromBattle, has to be in place before the battle is left.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>Where a victory leads that was won from the map.</summary>
public class HomecomingTests : BattleTest
{
    /// <summary>
    /// The rows start from the same scene with the same victory, so the quest code alone makes the
    /// difference: 0303_40 goes back to the map, while 0303_50 and the raid go home.
    /// </summary>
    [Theory]
    [InlineData("code_quest_main_0303_40", SceneName.World)]
    [InlineData("code_quest_main_0303_50", SceneName.Home)]
    [InlineData("code_quest_raid_1001_00", SceneName.Home)]
    public void What_waits_at_home_is_led_to(string quest, string place)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.LoadSceneAsync(SceneName.World);
        PlayUntil(() => IsIn(SceneName.World), 20);

        FightAndLeave(quest, hasWon: true);
        // The way back takes frames to load, and IsIn says no while the loader is busy, so the
        // scene gets time before it is judged.
        PlayBattle(10);

        Assert.True(IsIn(place));
    }

    /// <summary>The search for what he needs may have been left by the menu, with the quest's file still open.</summary>
    [Theory]
    [InlineData(SceneName.Unit)]
    [InlineData(SceneName.World)]
    [InlineData(SceneName.Home)]
    public void A_search_for_material_leads_back_to_the_fighter_unless_it_was_given_up(string place)
    {
        SampleGame.LogIn();
        if (place == SceneName.Unit)
            UnitSceneController.Load();
        else if (place == SceneName.World)
            Ways.Open(Place.Map);
        else
            HomeSceneController.Load(login: false);
        PlayUntil(() => IsIn(place), 20);
        // Written after the starting scene has arrived and before the battle is left, because the
        // return reads it. The first fighter of the account serves as the one who is searched for.
        App.core.returnUnitCodeFromBattle = App.core.unitVOs[0].unit_code;

        FightAndLeave("code_quest_main_0303_40", hasWon: true);
        PlayBattle(10);

        Assert.True(IsIn(place));
    }

    /// <summary>
    /// Each row lacks one half of what leads back to the fighter: a victory without a search, then
    /// a search without a victory. With both, the Unit row of the test above ends in his room.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Whoever_fought_from_his_fighters_room_without_finding_anything_comes_home(bool hasWon, bool wasSearching)
    {
        SampleGame.LogIn();
        UnitSceneController.Load();
        PlayUntil(() => IsIn(SceneName.Unit), 20);
        App.core.returnUnitCodeFromBattle = wasSearching ? App.core.unitVOs[0].unit_code : "";

        FightAndLeave("code_quest_main_0303_40", hasWon);
        PlayBattle(10);

        Assert.True(IsIn(SceneName.Home));
    }

    [Fact]
    public void The_film_of_a_new_event_that_waits_at_home_has_no_header_over_its_button()
    {
        SampleGame.LogIn();
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        HomeSceneController.Load(login: false);
        PlayUntil(() => IsIn(SceneName.Home), 20);

        FightAndLeave("code_quest_main_0303_40", hasWon: false);
        // Puts the film back among what has not been seen. No frame is played between the return
        // and this line, so home finds the number at zero when it loads.
        EventStatus.Instance.GetEventState(news.code).movie_view_flg_num = 0;

        PlayUntil(() => IsShown("EventPageMovieScreen(Clone)") && IsIn(SceneName.Home), "the event's film");
        Assert.False(SceneLoader.Instance.globalMenu.headerGO.ActiveInTree);
    }

    /// <param name="scene">The contest of few words has ended meanwhile.</param>
    [Theory]
    [InlineData(SceneName.World)]
    [InlineData(SceneName.SpecialScoreAttack)]
    public void What_a_first_victory_opens_is_told_whatever_led_to_the_battle(string scene)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.LoadSceneAsync(scene);
        PlayUntil(() => IsIn(scene), 20);

        // isFirst turns into isClearQuest = false, and that makes this the victory which opens
        // something new.
        FightAndLeave("code_quest_main_0102_50", hasWon: true, isFirst: true);

        PlayUntil(() => IsShown("NewReleaseDialog(Clone)"), 20);
    }

    /// <summary>Raids are joined from anywhere, but a scene is filled by whoever leads there.</summary>
    [Fact]
    public void Whoever_fought_from_a_scene_without_a_way_back_comes_home()
    {
        SampleGame.LogIn();
        SceneLoader.Instance.LoadSceneAsync(SceneName.InfluenceBattle);
        PlayUntil(() => IsIn(SceneName.InfluenceBattle), 20);

        FightAndLeave("code_quest_main_0303_40", hasWon: true);
        PlayBattle(10);

        Assert.True(IsIn(SceneName.Home));
    }

    /// <summary>The server would refuse its next battle, and the player would find himself at home.</summary>
    [Fact]
    public void A_series_ends_when_what_has_raised_the_cost_limit_runs_out()
    {
        SampleGame.LogIn();
        SceneLoader.Instance.LoadSceneAsync(SceneName.World);
        PlayUntil(() => IsIn(SceneName.World), 20);

        // At the first rank nobody may take such a party.
        FightAndLeave("code_quest_main_0303_40", hasWon: true, repeats: 5, rank: 1);

        PlayUntil(() => IsShown("ConfirmDialog(Clone)"), 20);
        Assert.Contains("コストオーバー", Stage.Root.GetBelow<ConfirmDialog>()!.Node.Find("MainText")!.Get<Label>()!.Text);
        // It comes beside the spoils, where somebody may just be clicking.
        PlayBattle(2);
        // Taps a fixed point off the dialog's buttons. The dialog has to outlive it, as the last
        // check shows.
        Tap(new System.Numerics.Vector2(500, -290));
        PlayBattle(2);
        Assert.True(IsShown("ConfirmDialog(Clone)"));
    }

    /// <summary>The new day's message would wait for a tap all night. Who is there himself reads it.</summary>
    [Theory]
    [InlineData(true, 24)]
    [InlineData(false, 24)]
    [InlineData(true, 0)]
    public void A_tower_s_series_that_ends_with_the_game_ends_with_the_day(bool isQuit, int hours)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.LoadSceneAsync(SceneName.World);
        PlayUntil(() => IsIn(SceneName.World), 20);

        // FightAndLeave is no help here, since the battle needs a towerVO and a result of its own
        // before it returns.
        Begin();
        var battle = App.core.currentBattleVO!;
        var tower = MasterVO.Instance.tower_masters[0];
        battle.towerVO = new()
        {
            tower_code = tower.code,
            current_step_code = tower.floors[0].steps[0].code,
            units = [],
        };
        (battle.repeatNum, battle.isApplicationQuit, battle.battleResultVO) = (
            5,
            isQuit,
            new() { won = true, ap = App.core.playerVO.max_ap }
        );
        var scene = Hud.Node.GetAbove<SoloBattleScene>()!;
        Hud.Node.Active = scene.Enabled = false;
        // The clock moves while the battle is open, so its end falls on another day: 24 hours are
        // 86400 seconds, and 0 leaves the day as it was.
        Time.Advance(hours * 3600);
        scene.ReturnMapScene(true);

        var end = Stage.Root.GetBelow<ApplicationQuitDialog>();
        // Just the row (true, 24) expects the dialog. Without the wish to quit, or on the same
        // day, there must be none.
        Assert.Equal(isQuit && hours > 0, end != null);
        if (end != null)
        {
            PlayBattle(0.1);
            Assert.StartsWith("日付が変わった", end.Node.Find("MainText")!.Get<Label>()!.Text);
        }
    }

    /// <summary>
    /// Begins a real battle and gives it a made-up end. isFirst is stored reversed as isClearQuest,
    /// repeats above zero makes a series of it, and a rank of null keeps the player's own. The rank
    /// changes after Begin, so it counts for what follows the battle and not for entering it.
    /// </summary>
    private void FightAndLeave(string quest, bool hasWon, bool isFirst = false, int repeats = 0, int? rank = null)
    {
        Begin(questCode: quest);
        var battle = App.core.currentBattleVO!;
        (battle.quest_code, battle.isClearQuest, battle.repeatNum) = (quest, !isFirst, repeats);
        App.core.playerVO.rank = rank ?? App.core.playerVO.rank;
        battle.battleResultVO = new()
        {
            won = hasWon,
            questResultVO = new() { quest = new() { quest_code = quest } },
        };

        var scene = Hud.Node.GetAbove<SoloBattleScene>()!;
        // Display and scene are switched off before the return, so that the battle which has just
        // begun does not play on beside its forged result.
        Hud.Node.Active = scene.Enabled = false;
        scene.ReturnMapScene(hasWon);
    }

    private static bool IsIn(string name) => SceneLoader.Instance.currentSceneName == name && !SceneLoader.Instance.isLoading;
}
