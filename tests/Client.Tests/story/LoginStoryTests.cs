/*
 * Hands lists of login stories to the proxy and checks which of them are really played. Read taps
 * through whatever plays until the proxy calls back, then returns the codes added to the seen
 * ones. The three calls build on each other: what one has played, the next must skip.
 */
using System.Numerics;
using Client.Tests.net;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.story;

public class LoginStoryTests : OnlineTest
{
    [Fact]
    public void Each_is_read_once_one_after_another()
    {
        LogInAndWait();

        Assert.Equal(["looking_back_0001", "event_0001_02"], Read("looking_back_0001", "event_0001_02"));
        Assert.Equal(["event_0001_03"], Read("event_0001_02", "event_0001_03"));
        // Nothing is left to play here, yet the callback must still come, or Read would wait in
        // vain.
        Assert.Empty(Read("looking_back_0001"));
    }

    /// <returns>Those that were played.</returns>
    private List<string> Read(params string[] stories)
    {
        var seen = App.core.playerVO.seen_story_codes;
        int before = seen.Count;
        bool hasEnded = false;
        App.proxy.storyProxy.PlayLoginStory(
            [.. stories.Select(static story => new LoginStoryMasterVO { code = "login_" + story, story_code = "code_story_" + story })],
            () => hasEnded = true
        );
        PlayUntil(() =>
        {
            if (StoryManager.Instance.IsStoryPlaying)
                Tap(Vector2.Zero);
            return hasEnded;
        });
        PlayUntil(() => StoryManager.Instance.CurrentState == StoryManager.State.None && IsFree);
        // Only what was added since the call counts, in the order of playing and without the
        // code_story_ prefix.
        return [.. seen.Skip(before).Select(static code => code["code_story_".Length..])];
    }
}
