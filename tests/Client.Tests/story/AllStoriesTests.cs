using System.Numerics;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests.story;

public class AllStoriesTests : StoryTest
{
    public static TheoryData<string> Codes =>
        [
            .. Directory
                .EnumerateFiles(Path.Combine(ContentFolders.Content, "stories"), "*.json")
                .Order()
                .Select(file => Path.GetFileNameWithoutExtension(file)),
        ];

    [Theory]
    [MemberData(nameof(Codes))]
    public void A_story_plays_to_its_end_by_itself_and_says_every_line(string code)
    {
        var story = StorySample.Read(code);
        var unsaid = story.sceneVOs.Where(scene => !string.IsNullOrEmpty(scene.message)).Select(scene => scene.message).ToHashSet();

        Begin(story);
        Player.OnClickAutoButton();
        PlayToEnd(() => unsaid.RemoveWhere(IsRead), step: 1.0 / 8);

        Assert.Empty(unsaid);
        Assert.Equal((1, 1), (Ended, TakenDown));
    }

    [Theory]
    [InlineData("code_story_main_0101_10", 1)]
    [InlineData("code_story_main_0102_20", 2)]
    [InlineData("code_story_main_0103_51", 3)]
    public void Taps_anywhere_never_stop_a_story_or_end_it_twice(string code, int seed)
    {
        var chance = new Random(seed);
        Begin(StorySample.Read(code), isGoBattle: true);

        PlayToEnd(() =>
        {
            if (chance.Next(8) == 0)
                Tap(new Vector2(chance.Next(-560, 560), chance.Next(-310, 310)));
        });

        Assert.Equal((1, 1), (Ended, TakenDown));
    }

    private bool IsRead(string message) =>
        Stage.Root.GetAllBelow<Engine.Label>().Exists(label => label.Text == message && label.ShownCharacters is null);
}
