/*
 * Plans a failure on the local server, either for the request that starts a battle or for the one
 * that reopens a contest, and checks where the client ends up. Both tests play through the client
 * itself: they log in, load scenes through the controllers and let PlayUntil run until the awaited
 * scene is there. The two dictionaries turn a name from the test data into the call that enters a
 * battle or a contest. Each fault is planned only just before the step that is to meet it, so that
 * the way there runs undisturbed.
 */
using LocalServer.Requests;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>The next battle of a series and a second try begin in the empty scene: whoever gets none must not be left there.</summary>
public class RefusedBattleTests : net.OnlineTest
{
    private const string quest = "code_quest_main_0102_10";

    /// <summary>
    /// Attribute data can't hold delegates, so the theory hands over a key and the call is looked
    /// up here. A new way in needs an entry here and a row of data with the same key.
    /// </summary>
    private static readonly Dictionary<string, Action<List<int>>> ways = new()
    {
        ["quest"] = static units => SoloBattleScene.Load(quest, 0, units, []),
        ["quest on the battle server"] = static units => SoloBattleScene.LoadAsServerBattle(quest, 0, units),
        ["score attack"] = static units => SoloBattleScene.LoadAsScoreAttack("none", quest, 0, units, [], null, null, "", false),
    };

    [Theory]
    [InlineData("quest", Fault.Refuse)]
    [InlineData("quest", Fault.NoStatus)]
    [InlineData("quest on the battle server", Fault.Refuse)]
    [InlineData("score attack", Fault.Refuse)]
    public void Whoever_gets_no_battle_finds_out_of_the_empty_scene(string way, Fault fault)
    {
        LogInAndWait();
        // At home no story may begin: whoever listens to one can't leave.
        App.core.playerVO.seen_story_codes.AddRange(MasterVO.Instance.play_story_masters.Select(static story => story.story_code));
        HomeSceneController.Load(login: false);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Home && !SceneLoader.Instance.isLoading);
        DummySceneController.Load();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Dummy && !SceneLoader.Instance.isLoading);

        Server.Faults.Plan(new PlannedFault("battles/start", fault, Message: "いまは戦えません"));
        ways[way](App.core.partyVOs[0].unitIdsFillZero);
        // Messages are closed with the back button as they come up. The wait ends with whatever
        // scene follows Dummy: where he lands is left open, only that he leaves is checked.
        PlayUntil(() =>
        {
            if (DialogManager.isOpenAnyDialog && IsFree)
                Stage.PressBack();
            return SceneLoader.Instance.currentSceneName != SceneName.Dummy;
        });
        Logged.Clear();
    }

    private static readonly Dictionary<string, Action> contests = new()
    {
        [SceneName.MageWars] = static () => MageWarsSceneController.Load(null),
        [SceneName.ScoreAttack] = static () => ScoreAttackSceneController.Load(),
    };

    /// <summary>The results, which he has left by then, can't be left again.</summary>
    [Theory]
    [InlineData(SceneName.MageWars, "players/mage_ranking")]
    [InlineData(SceneName.ScoreAttack, "score_attacks/borders")]
    public void Whoever_is_refused_the_contest_from_which_he_came_goes_home_after_his_battle(string contest, string request)
    {
        Enter(Place.Home);
        App.core.playerVO.group = 1;
        contests[contest]();
        PlayUntil(() => SceneLoader.Instance.currentSceneName == contest && IsFree, contest);
        SoloBattleScene.Load(quest, 0, App.core.partyVOs[0].unitIdsFillZero, []);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle && IsFree, "the battle");
        // The battle isn't fought to its end. It is destroyed, and a result that holds only the
        // quest's code takes its place for the way back.
        App.proxy.realtimeBattleProxy.DestroyLocalBattle();
        App.core.currentBattleVO!.battleResultVO = new() { questResultVO = new() { quest = new() { quest_code = quest } } };
        var scene = Stage.Root.GetBelow<SoloBattleScene>()!;
        Stage.Root.GetBelow<BattleUIManager>()!.Node.Active = scene.Enabled = false;

        // Planned only now, as the contest had to open normally the first time; it is the return
        // that must be refused.
        Server.Faults.Plan(new PlannedFault(request, Fault.Refuse, Message: "いまは入れません"));
        scene.ReturnMapScene(isWin: false);
        PlayUntilMessage();
        Tap("ConfirmButton");

        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Home, "home");
    }
}
