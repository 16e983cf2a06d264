/*
 * Plays the stories in the content folder with the real player, without anyone watching. The first
 * test runs each in automatic mode and ticks off its lines as they are fully shown; the second
 * taps about at random. Both check that a story ends once and is taken down once.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.story;

public class AllStoriesTests : StoryTest
{
    [Theory]
    [InlineData("code_story_main_0101_")]
    [InlineData("code_story_main_0102_")]
    [InlineData("code_story_main_0103_")]
    [InlineData("code_story_main_0104_")]
    [InlineData("code_story_main_0105_")]
    [InlineData("code_story_main_0[23]")]
    [InlineData("code_story_sub_")]
    [InlineData("code_story_(event|tower|garden|room|play|looking|summon)")]
    public void Every_story_plays_to_its_end_by_itself_and_says_every_line(string codes)
    {
        var files = Directory
            .EnumerateFiles(Path.Combine(ContentFolders.Content, "stories"), "*.json")
            .Select(Path.GetFileNameWithoutExtension);
        // Sorted, so that the stories run in the same order on every machine. The pattern may
        // match anywhere in the name: code_story_main_0[23] takes all names with 02 or 03 at that
        // place.
        foreach (string? code in files.Where(code => Regex.IsMatch(code!, codes)).Order())
        {
            var story = StorySample.Read(code!);
            // Empty messages are left out, and a line that occurs twice counts once.
            var unsaid = story.sceneVOs.Select(static scene => scene.message).Where(static line => !string.IsNullOrEmpty(line)).ToHashSet();
            Assert.True(
                story.sceneVOs.Exists(static scene => scene.scene_type == (int)SceneVO.eSceneType.START),
                code + " never raises its curtain"
            );
            int before = Ended;

            Begin(story);
            Player.OnClickAutoButton();
            // Ticks lines off while the story plays, as each is gone from the screen again by the
            // end.
            PlayToEnd(() => unsaid.RemoveWhere(IsRead), step: 0.5);

            Assert.Empty(unsaid);
            Assert.Equal((before + 1, before + 1), (Ended, TakenDown));
        }
        // Keeps a pattern that matches hardly anything from passing unnoticed: at least five
        // stories must have ended.
        Assert.True(Ended > 4);
    }

    [Theory]
    [InlineData("code_story_main_0101_10", 1)]
    [InlineData("code_story_main_0102_20", 2)]
    [InlineData("code_story_main_0103_51", 3)]
    public void Taps_anywhere_never_stop_a_story_or_end_it_twice(string code, int seed)
    {
        // A fixed seed repeats the same taps in each run, so a failure can be played again.
        var chance = new Random(seed);
        Begin(StorySample.Read(code), isGoBattle: true);

        PlayToEnd(() =>
        {
            // Roughly one chance in eight to tap, at a point up to 560 to the side and 310 up or
            // down from the middle.
            if (chance.Next(8) == 0)
                Tap(new Vector2(chance.Next(-560, 560), chance.Next(-310, 310)));
        });

        Assert.Equal((1, 1), (Ended, TakenDown));
    }

    /// <summary>
    /// A line counts as read only when ShownCharacters is null, so one that is still being spelled
    /// out doesn't.
    /// </summary>
    private bool IsRead(string message) =>
        Player.Node.GetAllBelow<Engine.Label>().Exists(label => label.Text == message && label.ShownCharacters is null);
}
