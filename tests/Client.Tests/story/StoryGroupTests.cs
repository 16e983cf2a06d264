/*
 * Plays two connected stories in automatic mode, once with the second one delivered and once with
 * it refused by the server. The first leads on to the second by itself, and the caller's callback
 * runs once, after the last story that could be told. A refusal ends the chain early with a
 * message, but must still reach the caller.
 */
using Client.Tests.ways;
using LocalServer;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.story;

/// <summary>Stories that belong together are told one after the other.</summary>
public class StoryGroupTests() : WayTest(ReadyPlayer.Advanced)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_one_follows_by_itself_and_the_callers_hear_of_the_last(bool isRefused)
    {
        Enter(Place.Home);
        if (isRefused)
            Server.Faults.Plan(new PlannedFault("stories/code_story_play_0002", Fault.Refuse, Message: "満員です"));
        int ended = 0;
        App.proxy.storyProxy.StoryScenes("code_story_play_0001", story =>
        {
            // Lets the manager go on to the next story when this one ends.
            story.canContinuePlayStory = true;
            StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, () => ended++);
        });
        PlayUntil(() => StoryManager.Instance.IsStoryPlaying, "the first story");
        var player = Stage.Root.GetBelow<StoryPlayer>()!;
        player.OnClickAutoButton();

        // Only the first story's end: IsStoryPlaying also drops between the two, while
        // CurrentState reaches None after the last.
        PlayUntil(() => !StoryManager.Instance.IsStoryPlaying, "its end");
        if (!isRefused)
        {
            PlayUntil(() => StoryManager.Instance.IsStoryPlaying, "the second story");
            // The callback must not have run yet, and automatic mode carries over into the second
            // story.
            Assert.Equal((0, true), (ended, player.isAuto));
        }
        // After a refusal its message has to be confirmed before the manager comes to rest;
        // otherwise there is nothing to tap.
        PlayUntil(
            () => StoryManager.Instance.CurrentState == StoryManager.State.None,
            "the end",
            meanwhile: () =>
            {
                if (IsShown("ConfirmButton"))
                    Tap("ConfirmButton");
            }
        );

        // Automatic mode is switched off at the end, so it won't carry over into a story begun
        // later.
        Assert.Equal((1, false), (ended, player.isAuto));
    }
}
