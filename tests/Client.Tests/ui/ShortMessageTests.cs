using Engine;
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
        ShortMessage.Show("短い。");
        Assert.Equal(usual, Find("Usual").Size);
    }

    [Fact]
    public void The_title_of_a_high_window_can_still_be_read()
    {
        new PresentBoxDialogSample().Show(Stage);
        Play(1);
        ShortMessage.Show("いまは受け取れません");
        Play(1);
        var (message, title) = (Find("Usual"), DialogManager.instance.GetTopDialog()!.Find("TitleText")!);
        Assert.True(Math.Abs(message.StagePosition.Y - title.StagePosition.Y) >= (message.Height + title.Height) / 2);
    }

    [Fact]
    public void It_stays_while_the_game_stands_still()
    {
        Stage.Clock.Scale = 0;
        ShortMessage.Show("stopped");
        Play(5);
        Assert.True(IsShown("Usual"));
        Assert.Equal(1, Find("Usual").Opacity);
    }

    [Fact]
    public void Hiding_takes_the_usual_message_and_leaves_the_middle_one()
    {
        ShortMessage.Hide();
        ShortMessage.Show("usual");
        ShortMessage.MiddleShow("middle");
        ShortMessage.Hide();
        Assert.Equal((false, true), (IsShown("Usual"), IsShown("Middle")));
    }
}
