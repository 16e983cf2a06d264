using LocalServer;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Client.Tests.Ways;

public class NewPlayersWayTests() : WayTest(ReadyPlayer.Fresh)
{
    [Fact]
    public void From_the_title_through_the_first_battle_to_a_name()
    {
        BeginAtTitle();
        BattleAuto.Instance.is_auto = true;
        Await("the question for his name", () => IsShown("NameChangeDialog(Clone)"), meanwhile: TapBeside);
        Assert.False(IsNamed);
        Play(0.5);
        // There is no way round it.
        TapBeside();
        Play(0.5);

        Tap("InputField");
        Stage.Keyboard.Compose("とうか");
        Stage.Keyboard.Type("灯火");
        Tap("SubmitButton");
        Await("the story's map", () => SceneLoader.Instance.currentSceneName == SceneName.WorldStory, meanwhile: TapBeside);
        Assert.Equal("灯火", App.core.playerVO.name);
        Assert.True(IsNamed);
    }

    private static bool IsNamed => App.core.playerVO.IsUnlockTutorial((int)TutorialDatas.KIND.NAME);

    private void TapBeside() => Tap(beside);

    private static readonly System.Numerics.Vector2 beside = new(-500, 200);
}
