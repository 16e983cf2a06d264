using System.Numerics;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.Ways;

public class NewPlayersWayTests() : WayTest(ReadyPlayer.Fresh)
{
    [Fact]
    public void From_the_title_over_the_first_battle_and_a_name_to_home()
    {
        BeginAtTitle();
        Await("the first battle", () => SceneLoader.Instance.currentSceneName == "SoloBattle", TapAnywhere);
        BattleAuto.Instance.is_auto = true;
        Await("the question for the name", () => SceneLoader.Instance.currentSceneName == "PlayerSetName" && IsFree, TapAnywhere);
        Await("the line for the name", () => IsShown("InputField"), TapAnywhere);
        Play(1);
        Find("InputField").Get<TextField>()!.Text = "夜ふかし";
        Tap("SubmitButton");
        Await("the story's map", () => SceneLoader.Instance.currentSceneName == "WorldStory" && IsFree, TapAnywhere);
        Assert.Equal("夜ふかし", App.core.playerVO.name);
    }

    private void TapAnywhere() => Tap(Vector2.Zero);
}
