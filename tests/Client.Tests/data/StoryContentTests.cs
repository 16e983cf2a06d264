/*
 * Checks StoryContent, which reads the story files of a folder, compares them with the master rows
 * and returns its complaints from FindProblems. The function passed in answers whether a picture
 * exists, so the tests can use the real assets, none, or any. The real stories must give no
 * complaint, and each broken one exactly one.
 */
using Orvane.Core;
using Orvane.VO.Checks;

namespace Client.Tests.data;

public sealed class StoryContentTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_stories_name_only_what_exists()
    {
        using var world = TestWorld.WithSamples();
        var assets = ContentFolders.Assets;
        // A picture counts as present if either ending is found.
        var stories = new StoryContent(Path.Combine(ContentFolders.Content, "stories"), world.Masters, path =>
            assets.Find(path, ".webp", ".figure") is not null
        );
        Assert.Empty(stories.FindProblems());
    }

    [Theory]
    [InlineData("""{ "id": 7, "speaker_kind": "code_unit_0000_00" }""", "line 7: nobody has the code 'code_unit_0000_00'")]
    [InlineData("""{ "id": 7, "speaker_kind": "code_unit_1" }""", "line 7: 'code_unit_1' has no portrait")]
    [InlineData("""{ "id": 7, "background_name": "moon" }""", "line 7: there is no place 'moon'")]
    [InlineData("""{ "id": 7, "mesage": "x" }""", "line 7: no field is called 'mesage'")]
    [InlineData("""{ "id": 7, "se_name": "x" }""", "line 7: nobody hears 'x', which needs a scene of music before it")]
    [InlineData(
        """{ "id": 6, "scene_type": 3 }, { "id": 7, "bgm_name": "x" }""",
        "line 7: nobody hears 'x', which needs a scene of music before it"
    )]
    public void A_problem_names_the_story_and_the_line(string line, string problem)
    {
        // code_unit_1 is known here but no picture exists, so a missing portrait is told apart
        // from an unknown code.
        using var world = new TestWorld(masters: """{ "unit_masters": [{ "code": "code_unit_1" }] }""");
        // Replace reaches each scene in the text, so the case with two scenes gets its story_code
        // in both.
        line = line.Replace("{ \"id\"", "{ \"story_code\": \"a\", \"id\"");
        File.WriteAllText(Path.Combine(folder, "a.json"), $$"""{ "code": "a", "scenes": [{{line}}] }""");
        Assert.Equal("a.json: " + problem, Assert.Single(new StoryContent(folder, world.Masters, _ => false).FindProblems()));
    }

    [Fact]
    public void A_quest_tells_stories_that_exist()
    {
        using var world = new TestWorld(masters: """{ "quest_masters": [{ "code": "q", "before_story_code": "b" }] }""");
        // The folder is empty, so "b" can not be found, and the complaint names the quest instead
        // of a file.
        Assert.Equal("q tells 'b', which is no story", Assert.Single(new StoryContent(folder, world.Masters, _ => true).FindProblems()));
    }
}
