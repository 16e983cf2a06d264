/*
 * Checks that a control narrower or lower than 36 units is hit as if it had 36 that way, even over
 * a page that takes taps itself, while a longer side stays as it is: 46 wide ends at 23.
 */
using System.Numerics;

namespace Engine.Tests.Input;

/// <summary>Small controls answer to a finger that lands beside them.</summary>
public class SmallControlTests : PointerTest
{
    [Theory]
    [InlineData(18, 18, 17, 17, true)]
    [InlineData(18, 18, 19, 0, false)]
    [InlineData(46, 22, 0, -17, true)]
    [InlineData(46, 22, 25, 0, false)]
    [InlineData(110, 28, 54, 17, true)]
    public void They_can_be_tapped_on_36_units(float width, float height, float x, float y, bool answers)
    {
        // What they lie on takes taps too.
        Surface("page", default, new(300));
        Control("control", default, new(width, height));
        Tap(x, y);
        Assert.Equal(answers ? ["control"] : [], Told);
    }

    [Fact]
    public void Between_two_the_one_that_is_hit_or_nearer_answers()
    {
        Control("left", new(-12, 0), new(18));
        Control("right", new(12, 0), new(18));
        Tap(-4);
        // A second tap that came sooner would be taken for a double click.
        Pause(0.5);
        // At -4 the left one is hit outright, though the right one's wider area begins at -6. At 2
        // neither is hit, and the right one's edge is 1 away, the left one's 5.
        Tap(2);
        Assert.Equal(["left", "right"], Told);
    }

    private void Control(string name, Vector2 place, Vector2 size) =>
        Surface(name, place, size).Add<Button>().Click.Add(() => Told.Add(name));
}
