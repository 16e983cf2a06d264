/*
 * Checks how a ChipController plays clips and when it calls back, and how a touched portrait
 * behaves. The constructor logs in to the sample game, puts the chip of the first unit on the
 * stage and runs a frame. Callbacks append to told, so comparing that list checks their number and
 * their order at once.
 */
using Engine;
using Orvane.Tools;
using Orvane.Util;

namespace Client.Tests.ui.widgets;

public class AnimControllerTests : GameTest
{
    private readonly ChipController chip;
    private readonly List<string> told = [];

    public AnimControllerTests()
    {
        // The condition makes the login run before unitVOs is read. Were it to give null, the next
        // line would throw.
        var unit = SampleGame.LogIn() is not null ? Orvane.Core.App.core.unitVOs[0] : null!;
        chip = ChipController.Create(Stage.Assets.Figure(unit.unitMaster.GetChipPath), Stage.Root, alphaFade: true);
        Frame();
    }

    [Fact]
    public void Marks_are_told_once_and_the_end_after_them()
    {
        chip.AddUserDataCallback("effect", () => told.Add("effect"));
        // The clip has no such mark, so this callback is made up for when the clip ends, ahead of
        // the end callback.
        chip.AddUserDataCallback("never reached", () => told.Add("left over"));
        chip.Play("attack", playEndCallback: () => told.Add("end"));
        Assert.True(chip.IsPlaying("attack"));
        Play(3);
        Assert.Equal(["effect", "left over", "end"], told);
        Assert.False(chip.IsPlaying());
    }

    [Fact]
    public void Whoever_listens_to_a_clip_that_goes_round_hears_its_next_mark()
    {
        chip.Play("attack", loop: true);
        // The first test sees this clip end within 3 seconds, so 5 seconds are more than one
        // round. The listener added afterwards is still told once: its first call uses it up.
        Play(5);
        chip.AddUserDataCallback("effect", () => told.Add("effect"));
        Play(5);
        Assert.Equal(["effect"], told);
    }

    [Fact]
    public void Whoever_starts_the_next_clip_at_the_end_hears_that_one_too()
    {
        // The second Play runs inside the first one's end callback, so clearing up after the first
        // clip must not drop the callback just set.
        chip.Play("attack", playEndCallback: () => chip.Play("magic", playEndCallback: () => told.Add("both")));
        Play(5);
        Assert.Equal(["both"], told);
    }

    [Fact]
    public void A_clip_that_is_missing_ends_in_the_next_frame()
    {
        chip.AddUserDataCallback("effect", () => told.Add("effect"));
        chip.Play("somersault", playEndCallback: () => told.Add("end"));
        // Play itself must not call back, or the caller would hear of the end before Play has
        // returned.
        Assert.Empty(told);
        Frame();
        Assert.Equal(["effect", "end"], told);
    }

    [Fact]
    public void It_turns_and_fades()
    {
        Play(0.25);
        Assert.Equal(1, chip.color.A);
        chip.TurnLeft();
        Assert.True(chip.IsPlaying("wait"));
        chip.TurnRight();
        Assert.True(chip.IsPlaying("wait_R"));
        chip.StartFadeOut(0.5f);
        Play(0.25);
        // Half of the half-second fade is over, so the alpha is near 0.5.
        Assert.InRange(chip.color.A, 0.4f, 0.6f);
        Play(0.3);
        Assert.Equal(0, chip.color.A);
    }

    [Fact]
    public void A_portrait_answers_and_goes_back_to_waiting()
    {
        new AnimControllersSample().Show(Stage);
        Frame();
        Tap("TapAreaFace");
        Assert.Equal("顔にさわりました", Find("Told").Get<Label>()!.Text);
        var portrait = Find("FaceScene").Get<Figure>()!;
        Assert.Equal("unit_tap", portrait.Clip);
        // Nobody asks for the waiting clip; the portrait returns to it by itself once the tap clip
        // is over.
        Play(4);
        Assert.Equal("unit_wait", portrait.Clip);
    }
}
