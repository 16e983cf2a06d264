/*
 * Checks a slider's bounds, steps, messages and dragging. The constructor builds one 200 wide
 * around the stage's middle, so with the default bounds x from -100 to 100 stands for 0 to 1. Its
 * listener fills Told as soon as a value changes, without waiting for a frame.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public class SliderTests : PointerTest
{
    private readonly Slider slider;

    public SliderTests()
    {
        Write("Volume.txt", "Slider Volume size=200,40\n    Node Fill fill-parent=0\n    Node Handle size=20");
        slider = Stage.Assets.Template("Volume").Create<Slider>();
        slider.Change.Add(value => Told.Add($"{value:0.##}"));
    }

    [Theory]
    [InlineData(0, 10, 4, 4)]
    [InlineData(0, 10, 12, 10)]
    [InlineData(0, 10, -1, 0)]
    [InlineData(5, 3, 4, 5)]
    [InlineData(5, 3, 9, 5)]
    public void The_value_stays_within_its_bounds_and_a_minimum_above_the_maximum_wins(float min, float max, float wanted, float value)
    {
        (slider.Min, slider.Max) = (min, max);
        // The minimum has the last word: with 5 and 3, a wanted 9 gives 5, not 3.
        slider.Value = wanted;
        Assert.Equal(value, slider.Value);
    }

    /// <summary>Enter, which presses other controls, leaves it alone.</summary>
    [Theory]
    [InlineData(1, false, 0, "0.55")]
    [InlineData(1, false, 0.25f, "0.75")]
    [InlineData(10, true, 0, "6")]
    public void Arrow_keys_move_it_by_a_step(float max, bool whole, float step, string moved)
    {
        (slider.Max, slider.Whole, slider.Step) = (max, whole, step);
        slider.Share = 0.5f;
        // Setting the share has told a change of its own.
        Told.Clear();
        Stage.KeyboardFocus.Step();
        Stage.KeyboardFocus.Go(Vector2.UnitX);
        Stage.KeyboardFocus.Press();
        Frame();
        Frame();
        // Without a step of its own it moves by 0.05 from 0 to 1, and by 1 where only whole
        // numbers count.
        Assert.Equal([moved], Told);
    }

    [Fact]
    public void It_tells_real_changes_only()
    {
        slider.Value = 0;
        slider.Max = 10;
        slider.Whole = true;
        slider.Value = 7.4f;
        slider.Value = 6.8f;
        slider.Max = 5;
        slider.Max = 20;
        // 7.4 and 6.8 both round to 7, so only the first is told. The lower maximum pushes 7 down
        // to 5; the higher one doesn't bring it back.
        Assert.Equal(["7", "5"], Told);
    }

    [Fact]
    public void Pressing_brings_the_handle_and_dragging_takes_it_along()
    {
        Down(0);
        Assert.Equal(0.5f, slider.Value);
        Move(3);
        Move(50);
        Up(50);
        // The middle of the handle goes where the pointer is: (3 + 100) / 200 is about 0.52, (50 +
        // 100) / 200 is 0.75. Three units are enough, so it doesn't wait for ten as other drags
        // do.
        Assert.Equal(["0.5", "0.52", "0.75"], Told);
        Assert.Equal(50, slider.Handle!.StagePosition.X, 0.01f);
        Assert.Equal(150, slider.Fill!.Width, 0.01f);

        // Taken at its edge it does not jump.
        Down(58);
        Assert.Equal(0.75f, slider.Value);
        // The handle was taken 8 beside its middle and keeps that distance, so its middle comes to
        // 0.
        Move(8);
        Assert.Equal(0.5f, slider.Value, 0.001f);
    }
}
