using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.Home;

public class HomeTests : GameTest
{
    [Fact]
    public void Who_waits_at_home_answers_when_he_is_tapped()
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
        Play(6);
        Assert.False(IsShown("Message"));

        Tap("Face");

        PlayUntil(() => IsShown("Message"), "an answer");
    }
}
