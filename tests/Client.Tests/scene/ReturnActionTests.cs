/*
 * Checks which scenes are recorded as ways back and in what order they are taken. The tests start
 * in First, move through scenes and then compare the loader's record or the scene reached.
 */
using Orvane.Core;

namespace Client.Tests.scene;

public class ReturnActionTests : SceneTest
{
    [Fact]
    public void The_return_button_leads_back_through_the_scenes_that_were_left()
    {
        Go("Second");
        Go("Third");
        Assert.Equal(["First", "Second"], Recorded());
        Assert.True(SceneLoader.CanClickReturn());

        Loader.InvokeOnClickReturnButton();
        Arrive();
        // The return uses up the entry for Second and doesn't record Third, or the two scenes
        // would lead to each other for ever.
        Assert.Equal(("Second", 1), (Loader.currentSceneName, Recorded().Length));
        Loader.InvokeOnClickReturnButton();
        Arrive();
        Assert.Equal(("First", 0), (Loader.currentSceneName, Recorded().Length));
        Assert.False(SceneLoader.CanClickReturn());
    }

    [Fact]
    public void Going_back_by_another_way_records_the_scene_that_is_left()
    {
        Go("Second");
        Go("Third");
        Loader.ReturnActionPlay();
        Arrive();
        // Second is used up as before, but Third is recorded this time, as when going forward.
        Assert.Equal(["First", "Third"], Recorded());
    }

    [Fact]
    public void After_a_short_cut_the_scene_left_last_comes_first()
    {
        Go("Second");
        Go("Third");
        Go("First");
        Loader.InvokeOnClickReturnButton();
        Arrive();
        Assert.Equal("Third", Loader.currentSceneName);
    }

    [Fact]
    public void The_map_and_scenes_without_a_way_back_are_never_recorded()
    {
        Go("World");
        Go("Nowhere");
        Go("Second");
        // First is recorded on leaving for World; World and Nowhere leave no entry when they are
        // left.
        Assert.Equal(["First"], Recorded());
    }

    /// <summary>Comrades of a raid may ask for the player while he is on his way from home to somewhere else.</summary>
    [Fact]
    public void A_screen_that_goes_with_the_old_scene_leaves_the_next_its_way_back()
    {
        Go("Home");
        Loader.LoadSceneAsync("Second");
        Loader.SetOnClickReturnButtonAction(static () => { });
        // Clearing the action mid-way must not wipe the way back to Home.
        Loader.SetOnClickReturnButtonAction(null);
        Arrive();
        Assert.True(SceneLoader.CanClickReturn());
        Loader.InvokeOnClickReturnButton();
        Arrive();
        Assert.Equal("Home", Loader.currentSceneName);
    }

    /// <summary>The scenes that one can return to, the first left first.</summary>
    private static string[] Recorded() => [.. Loader.returnActionDic.OrderBy(entry => entry.Value.index).Select(entry => entry.Key)];
}
