/*
 * Checks which digit pictures an ImageNum puts up for whole numbers, decimals and seconds. xUnit
 * builds the class anew for each case, so a test starts with an ImageNum on which nothing has been
 * drawn. The tests draw through the Create methods and read the result back with Shown, which
 * joins the active pictures from left to right into a text.
 */
using Engine;
using Scenes.Shared;

namespace Client.Tests.ui.parts;

public class ImageNumTests : GameTest
{
    private readonly ImageNum number;

    public ImageNumTests() => number = new Node("Number").Add<ImageNum>();

    /// <summary>
    /// The padding is a least width: 7 at three digits gives 007, and 0 adds nothing. A value below
    /// zero leaves no picture standing.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0")]
    [InlineData(7, 3, "007")]
    [InlineData(1234, 0, "1234")]
    [InlineData(-5, 0, "")]
    public void Whole_numbers(long value, int digits, string shown)
    {
        number.CreateNum(value, zeroPadDigit: digits);
        Assert.Equal(shown, Shown());
    }

    /// <summary>
    /// Surplus decimals are dropped without rounding, so 2.57 at one digit is 2.5, and missing ones
    /// are filled up with zeros, as in 12.50.
    /// </summary>
    [Theory]
    [InlineData(12.5f, 1, "12.5")]
    [InlineData(12.5f, 2, "12.50")]
    [InlineData(2.57f, 1, "2.5")]
    [InlineData(1.3000001f, 3, "1.300")]
    [InlineData(0f, 1, "0.0")]
    [InlineData(16_777_216f, 1, "16777216.0")]
    public void Digits_behind_the_point_are_cut_off(float value, int digits, string shown)
    {
        number.CreatefloatNum(value, requestDigits: digits);
        Assert.Equal(shown, Shown());
    }

    [Theory]
    [InlineData(ImageNum.ALIGNMENT.LEFT)]
    [InlineData(ImageNum.ALIGNMENT.RIGHT)]
    [InlineData(ImageNum.ALIGNMENT.CENTER)]
    public void A_shorter_number_leaves_nothing_of_the_longer_one(ImageNum.ALIGNMENT align)
    {
        number.CreateNum(1234, align);
        number.CreateNum(56, align);
        // The width is compared too, so that a row still as wide as four digits would fail even
        // with the right pictures.
        Assert.Equal(("56", 44f), (Shown(), number.Node.Width));
    }

    [Fact]
    public void Large_neighbours_are_told_apart()
    {
        // A float cannot hold 16777217 and makes 16777216 of it, so comparing the two as floats
        // would take the second number for the first.
        number.CreateNum(16_777_216);
        number.CreateNum(16_777_217);
        Assert.Equal("16777217", Shown());
    }

    [Fact]
    public void Seconds_carry_their_mark()
    {
        number.CreateNumWithSecond(30);
        Assert.Equal("30s", Shown());
    }

    [Fact]
    public void A_copy_of_a_drawn_number_can_be_drawn_anew()
    {
        number.CreateNum(88);
        var copy = number.Node.Copy().Get<ImageNum>()!;
        // The copied number had two digits, and the copy must end with a single child, not with a
        // 5 beside leftovers of 88.
        copy.CreateNum(5);
        Assert.Equal(1, copy.Node.ChildCount);
    }

    /// <summary>The digits from left to right, by the names of their pictures.</summary>
    private string Shown() =>
        string.Concat(
            number
                .Node.Children.ToArray()
                .Where(glyph => glyph.Active)
                .OrderBy(glyph => glyph.StagePosition.X)
                .Select(glyph =>
                    glyph.Get<Image>()!.Picture!.Name.Split('-')[^1] switch
                    {
                        "dot" => ".",
                        "second" => "s",
                        var digit => digit,
                    }
                )
        );
}
