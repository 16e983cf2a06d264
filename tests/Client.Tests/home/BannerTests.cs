/*
 * Plays the banner strip of the home scene, on its own and as a way to other places. Open logs a
 * sample game in, puts numbered banners into the shared core data, loads home and gives the module
 * the same list again. The tests then swipe, let time pass or call the module's click handler with
 * a banner made on the spot. Seen tells the banner in the window by comparing positions on the
 * stage, so a turn must have come to rest before it is asked.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Home;

namespace Client.Tests.home;

public class BannerTests : GameTest
{
    /// <summary>
    /// With three banners the window shows 0, a stroke to the right brings 1, and two strokes back
    /// go over 0 to 2, round the end of the ring. With two banners the same strokes give 1, 0, 1; a
    /// single banner stays 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 1, 1)]
    [InlineData(3, 1, 2)]
    public void A_stroke_brings_the_next_banner_and_the_ring_closes(int count, int afterOne, int back)
    {
        var module = Open(count);
        Assert.Equal("0", Seen(module));

        Turn(module, toRight: true);
        Assert.Equal($"{afterOne}", Seen(module));

        Turn(module, toRight: false);
        Turn(module, toRight: false);
        Assert.Equal($"{back}", Seen(module));
        // Four more strokes check just that some banner still rests in the middle, not which one.
        for (int i = 0; i < 4; i++)
            Turn(module, toRight: false);
        Assert.NotEqual("", Seen(module));
    }

    [Fact]
    public void The_next_one_comes_by_itself_and_an_empty_list_hides_them()
    {
        var module = Open(3);
        // From banner 0 this is time for one step: a second one would show 2.
        Play(6.2);
        Assert.Equal("1", Seen(module));

        module.Initialize([]);
        Assert.False(module.Node.Active);

        module.Dispose();
        Assert.Equal((0, 0), (module.Node.Find("List")!.ChildCount, module.Node.Find("Dots")!.ChildCount));
    }

    [Theory]
    [InlineData(HomeBannerVO.FUNCTION.GO_AREA, "code_area_event_0001")]
    [InlineData(HomeBannerVO.FUNCTION.GO_MAP, "2")]
    [InlineData(HomeBannerVO.FUNCTION.GO_TOWER, "code_tower_0001")]
    public void A_banner_leads_to_the_map(HomeBannerVO.FUNCTION function, string address)
    {
        var module = Open(1);
        // No server is there to tell him an event's first story.
        App.core.playerVO.seen_story_codes.AddRange(MasterVO.Instance.event_masters.Select(static row => row.currentStoryCode));
        // The handler gets its own banner, so the one that Open made plays no part in the outcome.
        module.OnClickBannerButton(new() { function = (int)function, address = address });
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
    }

    [Fact]
    public void The_banner_of_the_notices_puts_out_their_mark()
    {
        var module = Open(1);
        App.core.badgeVO!.UpdateInformation(true);

        // Another page of the same function leaves the mark alone: the page decides, not the
        // opening of a web view.
        module.OnClickBannerButton(new() { function = (int)HomeBannerVO.FUNCTION.OPEN_WEBVIEW, site_url = "http://127.0.0.1:9/help" });
        Assert.True(App.core.badgeVO.information.Value);
        module.OnClickBannerButton(
            new() { function = (int)HomeBannerVO.FUNCTION.OPEN_WEBVIEW, site_url = "http://127.0.0.1:9/informations" }
        );

        Assert.False(App.core.badgeVO.information.Value);
    }

    [Theory]
    [InlineData(HomeBannerVO.FUNCTION.GO_TOWER, "code_tower_0003", "該当の塔は現在開催されていません")]
    [InlineData(HomeBannerVO.FUNCTION.GO_EVENT, "code_event_0000", "該当のイベントは現在開催されていません")]
    [InlineData(HomeBannerVO.FUNCTION.GO_AREA, "code_area_event_0001_03", "このエリアは開催期間外です")]
    [InlineData(HomeBannerVO.FUNCTION.GO_AREA, "code_area_arena_0001", "該当のクエストが存在しません")]
    public void What_is_not_open_now_says_so(HomeBannerVO.FUNCTION function, string address, string words)
    {
        var module = Open(1);
        // Added in all four cases, though just the last one leads to this area.
        App.core.playerVO.areas.Add(new() { area_code = "code_area_arena_0001" });
        module.OnClickBannerButton(new() { function = (int)function, address = address });
        Assert.Equal(words, Find("UsualText").Get<Label>()!.Text);
    }

    private BannerModule Open(int count)
    {
        SampleGame.LogIn();
        App.core.homeBannerVOs = [.. Enumerable.Range(0, count).Select(Banner)];
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
        var module = Stage.Root.Find("Banners")!.Get<BannerModule>()!;
        module.Initialize(App.core.homeBannerVOs);
        return module;
    }

    /// <summary>
    /// The name is the index, which lets a test compare what Seen returns with a number. The period
    /// spans a century around the present, so the banner counts as current.
    /// </summary>
    private static HomeBannerVO Banner(int number) =>
        new()
        {
            name = $"{number}",
            position = (int)HomeBannerVO.POSITION.LEFT_DOWN,
            beginning_at = "2000/01/01 00:00:00",
            end_at = "2100/01/01 00:00:00",
        };

    private void Turn(BannerModule module, bool toRight)
    {
        module.OnSwipe(toRight);
        // Lets the slide end, since Seen accepts an item less than one unit from the middle.
        Play(1.1);
    }

    /// <summary>The name of the banner in the window.</summary>
    private static string Seen(BannerModule module)
    {
        // Gives an empty string when no banner rests in the middle.
        float middle = module.Node.StagePosition.X;
        var item = module.Node.GetAllBelow<HomeBannerListItem>().Find(item => Math.Abs(item.Node.StagePosition.X - middle) < 1);
        return item == null ? "" : item.BannerName;
    }
}
