using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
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
        AssertApartFrom(App.Front!.Find(title)!);
    }

    [Fact]
    public void It_leaves_a_lessons_title_free_and_goes_with_the_next_tap()
    {
        SampleGame.LogIn();
        TutorialPlayer.instance.Play(TutorialDatas.KIND.FIRST_BATTLE, firstTrigger: false);
        Stage.Clock.Scale = 0;
        Play(1);
        ShortMessage.Show("チュートリアル中のため、一時停止できません");
        Play(1);
        AssertApartFrom(Find("LessonTitle"));
        TutorialPlayer.instance.OnClick();
        Assert.False(IsShown("Usual"));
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

    private void AssertApartFrom(Node title)
    {
        var message = Find("Usual");
        float apart = Math.Abs(message.StagePosition.Y - title.StagePosition.Y);
        Assert.True(apart >= (message.Height + title.Height) / 2, $"The message stands {apart} from the title.");
    }
}
