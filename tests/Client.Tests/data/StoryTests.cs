/*
 * Checks how the story value objects turn raw script fields and master rows into asset paths,
 * commands, player names and unlock texts. The path and command cases set fields on a bare SceneVO
 * and read the result, calling a conversion method first where the scene has to be rewritten in
 * place. Name, period and unlock cases read the player, the clock or the masters from process-wide
 * state, so they open a TestWorld before they touch a value object and dispose of it at the end.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class StoryTests
{
    /// <summary>
    /// A numeric name is padded to five digits, so "12" becomes 00012, while six digits stay whole
    /// and a name with letters is used as it stands. The single character "1" counts as no
    /// background, just like null and the empty string, and gives an empty path.
    /// </summary>
    [Theory]
    [InlineData(null, "")]
    [InlineData("", "")]
    [InlineData("1", "")]
    [InlineData("12", "texture2d/story_bg/00012")]
    [InlineData("123456", "texture2d/story_bg/123456")]
    [InlineData("place-town", "texture2d/story_bg/place-town")]
    public void A_background_goes_by_number_or_by_name(string? name, string path) =>
        Assert.Equal(path, new SceneVO { background_name = name! }.bg_asset_bundle_path);

    /// <summary>
    /// One field feeds two paths, and at most one of them is filled: a name like cv_3101_005 goes
    /// to the voice folder, "door" to the effects. Without a name both are empty strings, not null.
    /// </summary>
    [Theory]
    [InlineData(null, "", "")]
    [InlineData("", "", "")]
    [InlineData("door", "gameobject/se/door", "")]
    [InlineData("cv_3101_005", "", "gameobject/voice/system/cv_3101_005")]
    public void A_sound_is_an_effect_or_a_voice(string? name, string effect, string voice)
    {
        var scene = new SceneVO { se_name = name! };
        Assert.Equal((effect, voice), (scene.se_asset_bundle_path, scene.voice_asset_bundle_path));
    }

    [Fact]
    public void A_poem_s_line_loads_its_poem_and_no_background()
    {
        var scene = new SceneVO { position_kind = SceneVO.POSITION_KIND_POEM, background_name = "moon" };
        // The conversion rewrites the scene itself: "moon" moves from the background to the poem,
        // which is why the background path is empty afterwards.
        scene.ConvertBGNameToPoem();

        Assert.Equal(("gameobject/poem/moon", ""), (scene.poem_asset_bundle_path, scene.bg_asset_bundle_path));
        // An empty poem name must give an empty path, not the bare folder prefix.
        Assert.Equal("", new SceneVO { poem_name = "" }.poem_asset_bundle_path);
    }

    /// <summary>
    /// A command needs a slash at the very start; "右/左" has one further in and stays plain text
    /// with a null command. The command line ends at the line break and is cut out of the message,
    /// so "/clear" leaves an empty one. One space parts the command from its options, hence the
    /// second space in "/effect  x" survives as " x".
    /// </summary>
    [Theory]
    [InlineData("/effect shake 2\nおっと。", "effect", "shake 2", "おっと。")]
    [InlineData("/clear", "clear", "", "")]
    [InlineData("/effect  x\n", "effect", " x", "")]
    [InlineData("右/左", null, "", "右/左")]
    [InlineData("", null, "", "")]
    public void A_command_stands_in_the_first_line(string message, string? command, string options, string rest)
    {
        var scene = new SceneVO { message = message };
        scene.ExtractCommand();

        Assert.Equal((command, options, rest), (scene.command, string.Join(' ', scene.command_option), scene.message));
    }

    /// <summary>
    /// Both spellings, 主人公 and (player), are replaced within the message. With an empty player name
    /// nothing is replaced, so the line keeps its placeholders and does not show gaps.
    /// </summary>
    [Theory]
    [InlineData("ユメ", "ユメ", "ユメ、いや、ユメ様")]
    [InlineData("", "(player)", "主人公、いや、(player)様")]
    public void Lines_call_the_player_by_name(string playerName, string name, string message)
    {
        using var world = new TestWorld();
        world.Core.playerVO.name = playerName;
        var scene = new SceneVO { name = "(player)", message = "主人公、いや、(player)様" };
        scene.ReplacePlayerName();

        Assert.Equal((name, message), (scene.name, scene.message));
    }

    /// <summary>
    /// Both speakers end up with the name ナギ, so the final name cannot tell them apart. Only the
    /// name before replacement can, and isSaidByPlayer has to be settled from that.
    /// </summary>
    [Theory]
    [InlineData("主人公", true)]
    [InlineData("ナギ", false)]
    public void A_fighter_who_is_called_like_the_player_keeps_his_name_tag(string speaker, bool isPlayer)
    {
        using var world = new TestWorld();
        world.Core.playerVO.name = "ナギ";
        var scene = new SceneVO { name = speaker, message = "" };
        scene.ReplacePlayerName();

        Assert.Equal(("ナギ", isPlayer), (scene.name, scene.isSaidByPlayer));
    }

    /// <summary>
    /// The clock stands at 12:00:00 and both comparisons are strict: a beginning at that very
    /// second has not started, an end at that second is over, and one second either way flips the
    /// result. An empty end leaves that side open, but text that is no date closes the story.
    /// </summary>
    [Theory]
    [InlineData("", "", true)]
    [InlineData("2026/04/01 12:00:00", "", false)]
    [InlineData("2026/04/01 11:59:59", "", true)]
    [InlineData("", "2026/04/01 12:00:00", false)]
    [InlineData("", "2026/04/01 12:00:01", true)]
    [InlineData("soon", "", false)]
    [InlineData("", "later", false)]
    public void Neither_end_of_its_period_belongs_to_a_story(string beginning, string end, bool active)
    {
        using var world = new TestWorld("2026/04/01 12:00");
        Assert.Equal(active, new PlayStoryMasterVO { beginning_at = beginning, end_at = end }.isActive);
    }

    [Fact]
    public void Says_what_still_keeps_a_story_shut()
    {
        using var world = new TestWorld(
            masters: """
            {
              "unit_masters": [{ "code": "becca", "name": "ベッカ", "name_version": "夜食番" }],
              "quest_masters": [{ "code": "q", "name": "直っている鍵" }, { "code": "own", "kind": 4, "name": "三人前の夜食" }],
              "garden_special_talk_masters": [{ "code": "t", "scenario_code": "talk", "talk_title": "お茶の時間" }],
              "play_story_masters": [
                {
                  "code": "supper", "story_code": "s1", "title": "三人前の夜食", "pair_kind": 1, "pair_kind_code": "becca",
                  "keys": [
                    { "play_story_code": "supper" },
                    { "play_story_code": "supper", "kind": 1, "kind_code": "5" },
                    { "play_story_code": "supper", "kind": 2, "kind_code": "s1" },
                    { "play_story_code": "supper", "kind": 2, "kind_code": "talk" },
                    { "play_story_code": "supper", "kind": 2, "kind_code": "s3" },
                    { "play_story_code": "supper", "kind": 3, "kind_code": "q" },
                    { "play_story_code": "supper", "kind": 3, "kind_code": "own" }
                  ]
                },
                { "code": "new", "keys": [{ "play_story_code": "new", "kind": 4 }] }
              ]
            }
            """
        );
        // The keys are checked against the player of the session, so he has to be there before the
        // text is read.
        var player = world.LogIn();
        var story = world.Masters.play_story_masters[0];

        // Kind 2 keys show the title of a story or talk and fall back to the bare code when no row
        // matches, as with s3. Kind 3 keys show the quest's name, with a prefix for the quest of
        // kind 4. The text opens with an empty line as long as no becca is owned.
        Assert.Equal(
            "\n三人前の夜食を視聴する\nお茶の時間を視聴する\ns3を視聴する\n直っている鍵をクリアする\n絆ストーリー/三人前の夜食をクリアする\n",
            story.GetUnAchievedKeyText
        );

        // Grade 4 is one short of the 5 the key asks for, so this key alone stays open once the
        // stories are seen and the quests carry a reward date.
        var becca = world.Own("""{ "id": 7, "unit_code": "becca", "grade": 4 }""");
        player.seen_story_codes = ["s1", "talk", "s3"];
        player.quests =
        [
            new QuestVO { quest_code = "q", reward_received_at = "2026/03/01" },
            new QuestVO { quest_code = "own", reward_received_at = "2026/03/01" },
        ];
        Assert.Equal("【夜食番】ベッカの親愛度5を達成する\n", story.GetUnAchievedKeyText);

        // The unit in the session is this same object, so raising its grade is enough for the next
        // read to unlock the story.
        becca.grade = 5;
        Assert.True(story.IsUnLockALL);

        // A key of the unknown kind 4 keeps its story locked and reports an error instead of
        // throwing. The trace has to listen before the property is read, or the message would be
        // missed.
        var reports = new List<string>();
        using var trace = new Trace(reports);
        Assert.False(world.Masters.play_story_masters[1].IsUnLockALL);
        Assert.Equal(["Error: new未実装の種別を取得しています(kind : 4)"], reports);
    }
}
