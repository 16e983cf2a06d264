/*
 * Starts a ready player on the home page, adjusts his client-side records and walks into the
 * fighters' stories. One test taps a story quest, sits through its story and leaves the delivery
 * request again; the other takes the tutorial mark away and follows the navigator until the lesson
 * counts as had.
 */
using System.Numerics;
using Client.Tests.ways;
using LocalServer;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.WorldStory;

namespace Client.Tests.worldstory;

/// <summary>The fighters' own stories, against a real server.</summary>
public class FighterStoryTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>
    /// Either control on the list item must start the same story.
    /// </summary>
    [Theory]
    [InlineData("NamePlate")]
    [InlineData("ButtonRayCast")]
    public void A_request_is_told_and_then_lies_there_with_its_way_back(string tapped)
    {
        const string request = "code_quest_sub_3231_02";
        Enter(Place.Home);
        // The first quest counts as done and the request's story as unseen before the scene loads,
        // so that the tap plays the story first.
        App.core.playerVO.quests.Add(new() { quest_code = "code_quest_sub_3231_01", reward_received_at = "2026/01/10 12:00:00" });
        App.core.playerVO.seen_story_codes.Remove("code_story_sub_3231_02");
        WorldSceneController.LoadWithOpenQuest(null, "code_quest_sub_3231_01", false, false, false, iSubStoryList: true, 1);
        PlayUntil(() => Stage.Root.GetBelow<SubStoryScreen>() != null && IsFree, "the stories");
        Play(1);

        var tower = Stage.Root.GetAllBelow<WorldStoryLineListItem>().Find(static item => item.questMaster.code == request)!;
        Tap(tower.Node.Find(tapped, hiddenToo: false)!.StagePosition);
        // Waiting for the story first proves that it was told; the request's page alone would not
        // show that.
        PlayUntil(() => StoryManager.Instance.IsStoryPlaying, "his story");
        PlayUntil(() => Stage.Root.GetBelow<DeliveryQuestInfoScreen>() != null && IsFree, "his request", meanwhile: () => PassBy());
        Play(1);

        Assert.True(SceneLoader.Instance.globalMenu.headerGO.ActiveInTree);
        Tap("Btn_Back");
        Play(1);
        Assert.Null(Stage.Root.GetBelow<DeliveryQuestInfoScreen>());
        Assert.NotNull(Stage.Root.GetBelow<SubStoryScreen>());
    }

    [Fact]
    public void Whoever_comes_for_the_first_time_hears_only_what_is_new_to_him()
    {
        Enter(Place.Home);
        // Taken away so that the lesson counts as not yet had and the navigator appears.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.SUB_STORY);
        Assert.True(Ways.Open(Place.SubStories));
        PlayUntil(() => IsShown("NavigationMessageDialog(Clone)"), "the navigator");
        Play(0.5);

        Assert.StartsWith("絆ストーリーでは", Find("MessageText").Get<Engine.Label>()!.Text);
        PlayUntil(() => TutorialDatas.HasHad(TutorialDatas.KIND.SUB_STORY), "the lesson's end", meanwhile: () => Tap(Vector2.Zero));
    }
}
