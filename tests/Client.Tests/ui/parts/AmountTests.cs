/*
 * Checks two parts on a bare sheet: the amount picker, whose buttons, slider and text must show
 * one number, and the price tag, which says whether the player can pay. The list named heard
 * collects each amount the picker reports, so a test can see reports that are missing or doubled.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ui.parts;

public class AmountTests : GameTest
{
    private readonly PartSheet sheet;

    public AmountTests() => sheet = PartSheet.Open(Stage);

    [Theory]
    [InlineData(22, "13", new[] { 11, 1 })]
    [InlineData(22, "22", new[] { 10, 10, 10 })]
    [InlineData(22, "1", new[] { 10, -10, -1 })]
    [InlineData(1, "1", new[] { 1 })]
    [InlineData(0, "0", new[] { 1, -1 })]
    public void Steps_slider_and_text_agree(int most, string shown, int[] steps)
    {
        var heard = new List<int>();
        var picker = sheet.Add<AmountPicker>();
        picker.Initialize(most, heard.Add);
        // The amount starts at 1 and is held between 1 and the most: with 22, three steps of 10
        // give 11, 21 and 22. With a most of 0 it stays 0.
        foreach (int step in steps)
            picker.Step(step);
        Assert.Equal(shown, Text("AmountText"));
        Assert.Equal(picker.Amount, (int)Slider.Value);
        // Pairs each report with the next one: a step that changes nothing must not report the
        // same amount again.
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), neighbours => neighbours.First == neighbours.Second);
        Assert.Equal(picker.Amount, heard[^1]);
    }

    [Fact]
    public void A_slider_drawn_below_one_goes_back_to_it()
    {
        var heard = new List<int>();
        sheet.Add<AmountPicker>().Initialize(22, heard.Add);
        Slider.Share = 0.6f;
        Slider.Share = 0;
        // Initialize reports the 1. A share of 0.6 of 22 is 13.2, hence 13, and a share of 0 is
        // set back to 1.
        Assert.Equal([1, 13, 1], heard);
        Assert.Equal(("1", 1f), (Text("AmountText"), Slider.Value));
    }

    /// <summary>Where the slider runs smoothly, only whole ones count, and a touch of the handle changes nothing.</summary>
    [Theory]
    [InlineData(3, 0.5f, 1)]
    [InlineData(3, 0.7f, 2)]
    [InlineData(3, 0.66666f, 2)]
    [InlineData(3000, 0.3333333f, 1000)]
    [InlineData(3, 1, 3)]
    public void Begun_ones_do_not_count(int most, float share, int amount)
    {
        var picker = sheet.Add<AmountPicker>();
        Slider.Whole = false;
        picker.Initialize(most);
        // Fractions are cut off, 1.5 to 1, but a value a hair below a whole one counts as that:
        // 0.66666 of 3 is 1.99998 and gives 2.
        Slider.Share = share;
        Assert.Equal((amount, $"{amount:N0}"), (picker.Amount, Text("AmountText")));
    }

    [Fact]
    public void What_is_too_dear_says_what_is_missing()
    {
        App.core.playerVO.money = 2_500;
        var price = sheet.Add<PriceTag>();
        // Five at 500 cost just the 2,500 that are there; a sixth makes 3,000 and leaves 500
        // missing.
        price.Initialize(ItemMasterVO.MONEY_ITEM_CODE, 500, 5);
        Assert.Equal((true, "必要な氣力"), (price.IsPayable, Text("PriceWord")));
        price.Show(6);
        Assert.Equal((false, "氣力が、あと500足りません"), (price.IsPayable, Text("PriceWord")));
        price.Show(int.MaxValue);
        // This product is far beyond the range of an int, so the price must be reckoned in a wider
        // type.
        Assert.Equal("1,073,741,823,500", Text("PriceText"));
    }

    private Slider Slider => Find("Slider").Get<Slider>()!;
}
