/*
 * Checks how TutorialPlayer begins, advances and ends a lesson, and how it keeps the parties given
 * to it. Lessons are started with Play and led on by OnClick or by pointer clicks, while playing
 * tells whether one is still running.
 */
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Tools;
using Orvane.VO;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Client.Tests.ui;

public class LessonPlayerTests : GameTest
{
    private static TutorialPlayer Player => TutorialPlayer.instance;

    [Fact]
    public void A_lesson_that_the_player_has_had_is_given_again_only_when_he_asks_for_it()
    {
        SampleGame.LogIn().UnlockTutorial((int)KIND.SHOP);
        int begun = 0;
        int ended = 0;
        // As a first trigger, a lesson already unlocked is skipped: its end is reported at once
        // and its beginning not at all, so that whoever waits for the end can go on.
        Player.Play(KIND.SHOP, firstTrigger: true, () => begun++, () => ended++);
        Assert.Equal((0, 1, false), (begun, ended, Player.playing));

        Player.Play(KIND.SHOP, firstTrigger: false, () => begun++, () => ended++);
        Assert.Equal((1, 1, true), (begun, ended, Player.playing));
        PlayUntil(
            () =>
            {
                Player.OnClick();
                return !Player.playing;
            },
            "its end"
        );
        Assert.Equal(2, ended);
    }

    /// <summary>Whoever clicks his way through is not held up, and yet all words stand there for a moment.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.3)]
    public void Quick_clicks_lead_on_and_leave_nothing_unsaid(double pause)
    {
        SampleGame.LogIn();
        Player.Play(KIND.FIRST_BATTLE, firstTrigger: false);
        Play(3);
        var words = Find("MessageText").Get<Label>()!;
        var read = new Dictionary<string, double>();
        double now = 0;
        for (double next = 0; Player.playing && now < 10; now += 1.0 / 60)
        {
            if (now >= next)
            {
                Stage.Pointer.Down(words.Node.StagePosition);
                Stage.Pointer.Up(words.Node.StagePosition);
                next += pause;
            }
            // Null means that the whole text is shown. For each text the frames in that state are
            // added up in seconds, so two steps with the same words would count as one.
            if (words.ShownCharacters is null)
                read[words.Text] = read.GetValueOrDefault(words.Text) + 1.0 / 60;
            Frame();
        }
        int told = TutorialDatas.kindToStepList[KIND.FIRST_BATTLE].Count(static step => step.message.Length > 0);
        // Steps without a message show nothing to read and are left out of the count.
        Assert.Equal(told, read.Count);
        // The first words stood there before.
        Assert.All(read.Values.Skip(1), static seconds => Assert.True(seconds > 0.38));
        // Now is in seconds, so this allows less than one second for each message on average,
        // however slowly the clicks come.
        Assert.True(now < told);
    }

    [Fact]
    public void The_players_own_parties_are_kept_each_once_and_in_its_place()
    {
        Player.SetParties([Party(0), Party(1), Party(2)]);
        var changed = Party(1);
        // A party with an index already held takes the place of the old one, and those not named
        // in the call stay: after 0, 1, 2 and a new 1 there are still three.
        Player.SetParties([changed]);
        Assert.Equal([0, 1, 2], Player.parties.Select(static party => party.index));
        Assert.Same(changed, Player.parties[1]);
        Player.UnSetParties();
        Assert.Empty(Player.parties);

        static PartyVO Party(int index) => new() { kind = (int)PartyVO.KINDS.MAIN, index = index };
    }
}
