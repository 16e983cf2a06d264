/*
 * Checks the short message strip: how long it stays, how large it is, where it stands and what
 * hides it. Messages are shown through static calls, and the result is read from the nodes "Usual"
 * and "Middle" on the stage. Time passes only through Play, so the spans given there decide what a
 * test sees.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.ui;

public class ShortMessageTests : GameTest
{
    [Fact]
    public void A_new_message_takes_the_place_of_the_old_one_and_starts_over()
    {
        ShortMessage.Show("first");
        Play(2);
        ShortMessage.Show("second");
        Assert.Equal("second", Find("UsualText").Get<Label>()!.Text);
        // Four seconds after the first message but two after the second: the strip is still there
        // only if the second began its time anew. One second later it is gone.
        Play(2);
        Assert.True(IsShown("Usual"));
        Play(1);
        Assert.False(IsShown("Usual"));
    }

    [Fact]
    public void The_strip_is_as_large_as_what_it_says()
    {
        ShortMessage.Show("短い。");
        var usual = Find("Usual").Size;
        ShortMessage.Show("親愛度10でダブルブレイクがあるため、ここまでしか一括強化できません。\n二行目です。");
        var text = Find("UsualText").Get<Label>()!.PreferredSize;
        Assert.True(Find("Usual").Width > text.X && Find("Usual").Height > text.Y);
        // The short text again, to see that the strip also shrinks back to the size it had.
        ShortMessage.Show("短い。");
        Assert.Equal(usual, Find("Usual").Size);
    }

    /// <summary>Of a high window, of one that names its title otherwise, and of a screen below the header.</summary>
    [Theory]
    [InlineData("PresentBoxDialog", "TitleText")]
    [InlineData("TrainingCampDialog", "HeaderText")]
    [InlineData("RaidQuestInfoScreen", "TitleText")]
    public void A_title_can_still_be_read(string sample, string title)
    {
        PictureTaker.FindSample(sample)!.Show(Stage);
        PlayUntil(() => !Stage.Assets.IsLoading);
        Play(1);
        ShortMessage.Show("いまは受け取れません");
        Play(1);
        var message = Find("Usual");
        var heading = App.Front!.Find(title)!;
        float apart = Math.Abs(message.StagePosition.Y - heading.StagePosition.Y);
        // Two boxes are clear of each other when their middles are at least half of both heights
        // apart: with heights of 60 and 40 that is 50.
        Assert.True(apart >= (message.Height + heading.Height) / 2, $"The message stands {apart} from the title.");
    }

    [Fact]
    public void It_stays_while_the_game_stands_still()
    {
        Stage.Clock.Scale = 0;
        ShortMessage.Show("stopped");
        // Longer than the three seconds after which a message is gone when the clock runs.
        Play(5);
        Assert.True(IsShown("Usual"));
        Assert.Equal(1, Find("Usual").Opacity);
    }

    [Fact]
    public void Hiding_takes_the_usual_message_and_leaves_the_middle_one()
    {
        // Nothing is shown yet; hiding must bear that.
        ShortMessage.Hide();
        ShortMessage.Show("usual");
        ShortMessage.MiddleShow("middle");
        ShortMessage.Hide();
        Assert.Equal((false, true), (IsShown("Usual"), IsShown("Middle")));
    }
}
