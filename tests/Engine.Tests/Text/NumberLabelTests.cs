/*
 * Checks how a number label writes its value, and that counting up and drawing allocate no memory
 * once warm.
 */
namespace Engine.Tests.Text;

public class NumberLabelTests : StageTest
{
    private readonly NumberLabel number;

    public NumberLabelTests()
    {
        number = new Node("number") { Extent = new(200, 60) }.Add<NumberLabel>();
    }

    /// <summary>
    /// Digits fills up with zeros in front, Decimals fixes the places after the point, and -0.4
    /// rounds to 0 without keeping its minus sign.
    /// </summary>
    [Theory]
    [InlineData(2846, 0, 0, true, "2,846")]
    [InlineData(7, 0, 2, false, "07")]
    [InlineData(80, 1, 0, false, "80.0")]
    [InlineData(-0.4, 0, 0, false, "0")]
    public void It_writes_numbers_as_asked(double value, int decimals, int digits, bool grouped, string text)
    {
        (number.Value, number.Decimals, number.Digits, number.Grouped) = (value, decimals, digits, grouped);
        Assert.Equal(text, number.Text);
        (number.Before, number.After) = ("+", "%");
        Assert.Equal($"+{text}%", number.Text);
    }

    [Fact]
    public void Counting_makes_nothing()
    {
        using var display = new PictureDisplay();
        number.Edge = 2;
        // The first rounds may still allocate, for example while code is compiled and buffers
        // grow, so they run before the measurement.
        for (int i = 0; i < 20; i++)
            Count(display);
        long before = GC.GetAllocatedBytesForCurrentThread();
        // A hundred rounds add 101,300, so the number gains digits while it is measured.
        for (int i = 0; i < 100; i++)
            Count(display);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Count(PictureDisplay display)
    {
        number.Value += 1013;
        display.Show(Stage);
    }
}
