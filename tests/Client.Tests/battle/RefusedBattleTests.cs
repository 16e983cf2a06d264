using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>The next battle of a series and a second try begin in the empty scene: whoever gets none must not be left there.</summary>
public class RefusedBattleTests : net.OnlineTest
{
    private const string quest = "code_quest_main_0102_10";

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
        PlayUntil(() =>
        {
            if (DialogManager.isOpenAnyDialog && IsFree)
                Stage.PressBack();
            return SceneLoader.Instance.currentSceneName != SceneName.Dummy;
        });
        Logged.Clear();
    }
}
