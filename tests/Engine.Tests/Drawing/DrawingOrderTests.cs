using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class DrawingOrderTests : StageTest
{
    private static readonly Colour red = new(1, 0, 0);
    private static readonly Colour green = new(0, 1, 0);
    private static readonly Colour blue = new(0, 0, 1);

    private readonly PictureDisplay display = new();

    [Fact]
    public void Later_in_the_tree_lies_above_and_is_tapped_first()
    {
        Plate("below", red);
        Plate("above", green);
        Assert.Equal((SKColors.Lime, "above"), (Middle(), Hit()));
    }

    [Fact]
    public void The_nearest_layer_and_order_up_the_tree_count_before_the_tree()
    {
        Stage.Layers.Add("Front");
        var front = Plate("front", red);
        front.Layer = "Front";
        front.Order = 1;
        Plate("child of front", blue, front);
        Plate("later but behind", green);
        Assert.Equal((SKColors.Blue, "child of front"), (Middle(), Hit()));

        var further = Plate("higher order", green);
        further.Layer = "Front";
        further.Order = 2;
        Assert.Equal((SKColors.Lime, "higher order"), (Middle(), Hit()));

        // Without a layer of its own an order counts in the layer above it.
        _ = new Node("deeper", front) { Order = 3 };
        Plate("highest order", red, front.Find("deeper"));
        Assert.Equal((SKColors.Red, "highest order"), (Middle(), Hit()));
    }

    [Fact]
    public void What_names_no_layer_or_an_unknown_one_lies_in_the_default_layer()
    {
        Stage.Layers.Insert(0, "Behind");
        Plate("without a layer", red);
        Plate("behind", green).Layer = "Behind";
        Assert.Equal("without a layer", Hit());
        Plate("unknown", blue).Layer = "default";
        Assert.Equal("unknown", Hit());
    }

    [Fact]
    public void What_sorts_as_one_lets_nothing_from_outside_between_its_parts()
    {
        Stage.Layers.Add("Front");
        var unit = new Node("unit") { Order = 5, SortsAsOne = true };
        Plate("weapon", red, unit).Order = 1;
        Plate("body", green, unit);
        Plate("neighbour", blue).Order = 3;
        Assert.Equal((SKColors.Red, "weapon"), (Middle(), Hit()));

        // Nor does a layer lift a part out of it.
        unit.Find("body")!.Layer = "Front";
        Assert.Equal("body", Hit());
        Plate("above both", blue).Order = 6;
        Assert.Equal("above both", Hit());
    }

    [Fact]
    public void A_mask_cuts_what_lies_under_it_in_whatever_layer_for_the_eye_and_for_taps()
    {
        Stage.Layers.Add("Front");
        Plate("ground", red);
        var window = new Node("window") { Extent = new(20), Position = new(200, 0) };
        window.Add<Mask>();
        var cut = Plate("cut", green, window);
        cut.Position = new(-200, 0);
        cut.Layer = "Front";
        Assert.Equal((SKColors.Red, "ground"), (Middle(), Hit()));
    }

    [Fact]
    public void A_mask_inside_a_mask_shows_only_what_both_do()
    {
        Plate("ground", red);
        var outer = new Node("outer") { Extent = new(20), Position = new(60, 0) };
        outer.Add<Mask>();
        var inner = new Node("inner", outer) { Extent = new(200) };
        inner.Add<Mask>();
        Plate("cut", green, inner).Position = new(-60, 0);
        Assert.Equal((SKColors.Red, "ground"), (Middle(), Hit()));
        outer.Extent = new(200);
        Assert.Equal((SKColors.Lime, "cut"), (Middle(), Hit()));
    }

    [Fact]
    public void A_higher_layer_lies_above_whatever_the_orders()
    {
        Stage.Layers.Add("Front");
        Plate("front", red).Layer = "Front";
        Plate("high order", green).Order = 99;
        Assert.Equal((SKColors.Red, "front"), (Middle(), Hit()));
    }

    [Fact]
    public void Beside_the_design_area_a_window_of_other_proportions_stays_dark()
    {
        Plate("reaches out", red).Extent = new(2000);
        using var tall = new PictureDisplay(568, 640);
        tall.Show(Stage);
        // Half as wide, the area fills the rows from 160 to 480.
        Assert.Equal((SKColors.Black, SKColors.Red), (tall.PixelAt(284, 150), tall.PixelAt(284, 170)));
    }

    [Fact]
    public void Opacity_multiplies_down_the_tree()
    {
        var parent = new Node("parent") { Opacity = 0.5f };
        Plate("child", Colour.White, parent).Opacity = 0.5f;
        Assert.Equal(64, Middle().Red, 2.0);
    }

    [Fact]
    public void What_does_not_catch_taps_lets_them_through()
    {
        Plate("below", red);
        Plate("veil", green).CatchesTaps = false;
        Assert.Equal("below", Hit());
    }

    [Fact]
    public void A_share_of_a_picture_is_one_of_its_rectangle_whatever_lies_around_it()
    {
        using var bitmap = new SKBitmap(80, 80);
        bitmap.Erase(SKColors.Red);
        var image = new Node("gauge") { Extent = new(100, 20) }.Add<Image>();
        image.Picture = new Picture("gauge", SKImage.FromBitmap(bitmap), slices: new Slices(18, 18, 18, 18, Outset: 10));
        image.Fill = 0.1f;
        display.Show(Stage);
        // The rectangle begins at 518; a tenth of it ends at 528.
        Assert.Equal((SKColors.Red, SKColors.Black), (display.PixelAt(526, 320), display.PixelAt(530, 320)));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(0.2f, "1")]
    [InlineData(0.5f, "13")]
    [InlineData(0.7f, "135")]
    [InlineData(1, "1357")]
    public void A_picture_fills_clockwise_from_twelve(float share, string hours)
    {
        var image = Plate("clock", red).Get<Image>()!;
        using var bitmap = new SKBitmap(80, 80);
        bitmap.Erase(SKColors.Red);
        image.Picture = new Picture("clock", SKImage.FromBitmap(bitmap));
        (image.Fill, image.FillFrom) = (share, FillFrom.Clock);
        display.Show(Stage);
        // A point in each eighth that has an odd number: half past one, half past four and so on, but a little earlier.
        var points = new Dictionary<char, (int X, int Y)>
        {
            ['1'] = (20, -24),
            ['3'] = (24, 20),
            ['5'] = (-20, 24),
            ['7'] = (-24, -20),
        };
        Assert.Equal(
            hours,
            string.Concat(
                points.Where(point => display.PixelAt(568 + point.Value.X, 320 + point.Value.Y) == SKColors.Red).Select(point => point.Key)
            )
        );
    }

    private SKColor Middle()
    {
        display.Show(Stage);
        return display.PixelAt(568, 320);
    }

    private string Hit()
    {
        string hit = "";
        foreach (var image in Stage.Root.GetAllBelow<Image>())
        {
            var ear = image.Node.GetOrAdd<Ear>();
            ear.Heard = name => hit = name;
        }
        Stage.Pointer.Down(Vector2.Zero);
        Frame();
        Stage.Pointer.Up(Vector2.Zero);
        Frame();
        return hit;
    }

    private sealed class Ear : Component, IPressable
    {
        public Action<string> Heard = _ => { };

        public void OnPointerDown(PointerEvent pointer) => Heard(Node.Name);

        public void OnPointerUp(PointerEvent pointer) { }
    }

    private static Node Plate(string name, Colour colour, Node? parent = null)
    {
        var node = new Node(name, parent) { Extent = new(100) };
        node.Add<Image>().Colour = colour;
        return node;
    }
}
