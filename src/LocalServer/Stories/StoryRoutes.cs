using LocalServer.Requests;

namespace LocalServer.Stories;

/// <summary>Hands out the stories and remembers who has read which.</summary>
public sealed class StoryRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Get("stories/{}", Open);
        routes.Read(
            "stories/show_story_without_login",
            call => new { Story = Library.Read(call, call.Values.Text("code")) },
            Access.Anyone
        );
        routes.Read("stories/game_start_story", call => new { Story = Library.Read(call, FirstStory(call)) });
        // No story of this game explains a function.
        routes.Read("stories/function_stories", _ => new { Stories = Array.Empty<object>() });
        routes.Read("stories/story_codes", call => call.Player.SeenStoryCodes);
    }

    private static object Open(Call call)
    {
        var story = Library.Read(call, call.Code);
        call.Player.SeenStoryCodes.Add(call.Code);
        return new { Story = story, RewardPower = 0 };
    }

    private static string FirstStory(Call call) =>
        call.Masters.Get("area_masters", call.Masters.Settings.Text("game_start_area_code")).Text("first_story_code");
}
