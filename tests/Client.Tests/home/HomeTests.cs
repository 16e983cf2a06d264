using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.Home;

public class HomeTests : GameTest
{
    [Fact]
    public void The_map_on_the_wall_leads_to_the_world()
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
        Play(3);
        Assert.Equal("Home", SceneLoader.Instance.currentSceneName);
        Assert.False(SceneLoader.Instance.isLoading);
        Assert.True(IsShown("AdventureButton"));
    }
}
