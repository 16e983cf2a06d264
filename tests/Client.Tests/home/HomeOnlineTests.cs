using Client.Tests.Ways;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Home;

namespace Client.Tests.Home;

/// <summary>What home asks its server for.</summary>
public class HomeOnlineTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Banners_are_there_and_a_mission_is_rewarded_with_two_taps()
    {
        BeginAtTitle();
        AwaitScene("Home");
        Await("the banners' pictures", () => Find("Banners").GetBelow<HomeBannerListItem>()!.TextureLoadEnd);
        Assert.True(Find("Banners").GetBelow<HomeBannerListItem>()!.Node.Get<Engine.Button>()!.Interactable);
        int power = App.core.playerVO.power;

        Tap("Sign");
        Play(0.5);
        Tap("GetRewardButton");
        Await("the reward", () => Stage.Root.GetBelow<GetItemDialog>() != null);

        Assert.Equal(power + 50, App.core.playerVO.power);
    }

    [Fact]
    public void Home_can_be_looked_at_alone()
    {
        BeginAtTitle();
        AwaitScene("Home");

        Tap("HideButton");
        Play(0.5);
        Assert.False(IsShown("WorldButton"));
        Assert.False(IsShown("HideButton"));

        Tap("Face");
        Play(0.5);
        Assert.True(IsShown("WorldButton"));
    }
}
