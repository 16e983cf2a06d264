/*
 * Checks that the lesson quests' master rows hold what the lessons need: a lent fighter with
 * several special skills, and one target for each status lesson.
 */
using LocalServer.Masters;
using Rules.Lessons;

namespace LocalServer.Tests.Parties;

/// <summary>What the exercises speak of can be seen in them.</summary>
public class LessonPartyTests
{
    [Fact]
    public void Whom_the_player_is_to_order_has_several_special_skills() =>
        Assert.True(Lent(LessonBattle.SeveralSpecialSkills)[1].Texts("initial_special_ability_codes").Count() > 1);

    [Fact]
    public void Each_of_the_three_lessons_on_statuses_has_a_wave() =>
        Assert.Equal(3, Samples.Masters.Get("quest_masters", LessonBattle.Statuses).Texts("target_codes").Count());

    /// <summary>
    /// The quest's tutorial_party_id, written as text, is the code of the party's row. Fighters
    /// keep the order of unit_codes, on which the test that picks the second one depends.
    /// </summary>
    private static List<Row> Lent(string quest) =>
        [
            .. Samples
                .Masters.Get("tutorial_party_masters", $"{Samples.Masters.Get("quest_masters", quest).Number("tutorial_party_id")}")
                .Texts("unit_codes")
                .Select(code => Samples.Masters.Get("unit_masters", code)),
        ];
}
