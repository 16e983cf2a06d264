/*
 * Plays a story through the debug panel by typing its code. The code must then be among those the
 * player has seen.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.story;

public class DebugPlayStoryTests : OnlineTest
{
    [Fact]
    public void A_story_is_played_by_its_code()
    {
        LogInAndWait();
        Dialogs.New<DebugPlayStory>(SceneLoader.Instance.mainContentGO);
        Tap("Button");
        // With no code typed in yet, the button must not start anything that blocks the game.
        Assert.True(IsFree);

        Pause();
        Find("TextField").Get<TextField>()!.Text = "code_story_main_0102_10";
        Tap("Button");
        PlayUntil(() => StoryManager.Instance.IsStoryPlaying);

        Assert.Contains("code_story_main_0102_10", App.core.playerVO.seen_story_codes);
    }
}
