/*
 * Checks in which order pictures are drawn and that a tap reaches the one the eye sees on top,
 * then how masks, cameras, gradients, opacity and partial fills look. A test builds nodes, mostly
 * with Plate, then compares Middle, which draws the stage and reads the centre pixel, with Hit,
 * which taps the same point and returns the name of the node that heard it. The stage's origin
 * lies at pixel (568, 320) of the default display. Stage coordinates grow upwards but pixel rows
 * grow downwards, so a height of 30 is read at 320 - 30.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class DrawingOrderTests : StageTest
{
    /// <summary>
    /// Full strength in one channel each. The second equals SKColors.Lime, (0, 255, 0), and not
    /// SKColors.Green, whose green is only 128.
    /// </summary>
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
        // The child names neither layer nor order and takes both from its parent, so it beats the
        // plate that comes later in the tree but stays in the default layer.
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
        // The plate's order comes from "deeper" and its layer from "front": 3 in Front beats the 2
        // of "higher order".
        Plate("highest order", red, front.Find("deeper"));
        Assert.Equal((SKColors.Red, "highest order"), (Middle(), Hit()));
    }

    [Fact]
    public void What_names_no_layer_or_an_unknown_one_lies_in_the_default_layer()
    {
        // Inserted at 0, the layer lies below the default one, so "behind" loses although it comes
        // later in the tree.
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
        // The weapon's order of 1 counts only inside the unit. Counted outside, the neighbour's 3
        // would lie between it and the unit's 5 and cover it.
        var unit = new Node("unit") { Order = 5, SortsAsOne = true };
        Plate("weapon", red, unit).Order = 1;
        Plate("body", green, unit);
        Plate("neighbour", blue).Order = 3;
        Assert.Equal((SKColors.Red, "weapon"), (Middle(), Hit()));

        // Nor does a layer lift a part out of it.
        unit.Find("body")!.Layer = "Front";
        Assert.Equal("body", Hit());
        // Order 6 beats the unit's 5 from the default layer, which shows that the body's "Front"
        // only raised it above the weapon within the unit.
        Plate("above both", blue).Order = 6;
        Assert.Equal("above both", Hit());
    }

    [Fact]
    public void A_mask_cuts_what_lies_under_it_in_whatever_layer_for_the_eye_and_for_taps()
    {
        Stage.Layers.Add("Front");
        Plate("ground", red);
        // The window covers 190 to 210 across. The plate is moved back by 200 to the middle,
        // wholly outside the window, so neither its later place nor its higher layer may bring it
        // into view.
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
        // The outer mask covers 50 to 70, the inner one -40 to 160. Only the inner one contains
        // the middle, so the plate stays hidden until the outer one grows to the same 200.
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
    public void A_camera_moves_and_enlarges_what_it_looks_at()
    {
        var view = new Node("view") { Extent = Stage.DesignSize };
        var world = new Node("World", view);
        // Far enough out that the plate leaves the middle black until the camera looks at it.
        Plate("unit", red, world).Position = new Vector2(3, 2) * Camera.UnitsInWorld;
        var camera = view.Add<Camera>();
        camera.World = world;
        Assert.Equal(SKColors.Black, Middle());
        Assert.Equal(new Vector2(3, 2) * Camera.UnitsInWorld, camera.ToStage(new(3, 2)));

        // Half the natural size means twofold enlargement: the plate then reaches 50 × 2 = 100
        // from the middle, so 95 is red and 105 black. The frame of 0.2 outlasts the movement of
        // 0.1.
        camera.Look(new(3, 2), Camera.NaturalSize / 2, 0.1f).Start();
        Frame(0.2);
        Assert.Equal((SKColors.Red, "unit"), (Middle(), Hit()));
        display.Show(Stage);
        Assert.Equal((SKColors.Red, SKColors.Black), (display.PixelAt(568 + 95, 320), display.PixelAt(568 + 105, 320)));

        camera.Enabled = false;
        Assert.Equal(SKColors.Black, Middle());
    }

    [Fact]
    public void A_graphic_of_ones_own_draws_lines_shapes_and_colours_that_run()
    {
        // The node's middle is at pixel 578. The line covers heights 27 to 33, the triangle at
        // height -5 spans 5 to 35, and the strip is halfway from black to blue at its centre,
        // about 128. The last point lies within the extent, but nothing is drawn there.
        new Node("own") { Extent = new(100), Position = new(10, 0) }.Add<Drawing>();
        display.Show(Stage);
        Assert.Equal(SKColors.Red, display.PixelAt(578, 320 - 30));
        Assert.Equal(SKColors.Lime, display.PixelAt(578 + 20, 320 + 5));
        var mixed = display.PixelAt(578, 320 + 40);
        Assert.Equal(128, mixed.Blue, 6.0);
        Assert.Equal(SKColors.Black, display.PixelAt(578 + 45, 320 - 45));
    }

    [Fact]
    public void A_gradient_tints_whatever_its_object_shows()
    {
        var tint = Plate("plate", Colour.White).Add<Gradient>();
        tint.Bottom = Colour.Black;
        display.Show(Stage);
        // The plate fills rows 270 to 370. Row 275 is a twentieth of the way down and nearly
        // white, row 320 is half, and row 375 is already background.
        Assert.True(display.PixelAt(568, 275).Red > 230);
        Assert.Equal(128, display.PixelAt(568, 320).Red, 6.0);
        Assert.Equal(SKColors.Black, display.PixelAt(568, 375));
    }

    /// <summary>A text needs no size of its own.</summary>
    [Fact]
    public void A_gradient_runs_over_the_letters_of_a_text()
    {
        var word = new Node("word").Add<Label>();
        (word.Text, word.Size, word.Colour) = ("■", 200, Colour.White);
        word.Node.Add<Gradient>().Bottom = Colour.Black;
        display.Show(Stage);
        var area = word.TextArea;
        // Turns a share of the text's height, counted from its lower edge, into a pixel row. With
        // black at the bottom, 0.6 gives about 153 and 0.4 about 102, hence the distance of at
        // least 20.
        int Red(float share) => display.PixelAt(568, 320 - (int)(area.Bottom + area.Height * share)).Red;
        Assert.InRange(Red(0.6f), 110, 200);
        Assert.InRange(Red(0.4f), 60, Red(0.6f) - 20);
    }

    [Fact]
    public void The_frame_can_be_taken_as_a_picture()
    {
        Plate("plate", red);
        // Both pictures are taken before the root is cleared, so what is seen afterwards comes
        // from them alone. Row 260 lies 60 above the middle, beyond the plate's 50: black in the
        // sharp picture, reddish where the blur has spread.
        var taken = Stage.TakePicture();
        var blurred = Stage.TakePicture(0.5f, blur: 30);
        Stage.Root.ClearChildren();
        var shown = new Node("taken") { Extent = Stage.DesignSize }.Add<Image>();
        shown.Picture = taken;
        display.Show(Stage);
        Assert.Equal((SKColors.Red, SKColors.Black), (display.PixelAt(568, 320), display.PixelAt(568, 260)));
        shown.Picture = blurred;
        display.Show(Stage);
        Assert.InRange(display.PixelAt(568, 260).Red, 20, 200);
    }

    private sealed class Drawing : Graphic
    {
        protected override void Draw(Painter painter)
        {
            painter.Line(new(-40, 30), new(40, 30), 6, red);
            painter.Fill(triangle, green);
            painter.Fill(strip, Colour.Black, blue, new(-50, 0), new(50, 0));
        }

        private readonly Shape triangle = new([new(0, 0), new(40, 0), new(20, -20)]);
        private readonly Shape strip = new([new(-50, -30), new(50, -30), new(50, -50), new(-50, -50)]);
    }

    [Fact]
    public void Beside_the_design_area_a_window_of_other_proportions_stays_dark()
    {
        // At half size the plate would still be 1000 pixels high and cover the whole window if
        // nothing cut it off at the design area.
        Plate("reaches out", red).Extent = new(2000);
        using var tall = new PictureDisplay(568, 640);
        tall.Show(Stage);
        // Half as wide, the area fills the rows from 160 to 480.
        Assert.Equal((SKColors.Black, SKColors.Red), (tall.PixelAt(284, 150), tall.PixelAt(284, 170)));
    }

    [Fact]
    public void While_a_picture_is_on_its_way_nothing_is_seen_of_it_nor_of_its_copies()
    {
        var awaited = new Node("awaited") { Extent = new(100) }.Add<Image>();
        awaited.Node.Copy(Stage.Root);
        Assert.Equal(SKColors.Black, Middle());
        awaited.Colour = Colour.White;
        Assert.Equal(SKColors.White, Middle());
    }

    [Fact]
    public void Opacity_multiplies_down_the_tree()
    {
        // 0.5 × 0.5 leaves a quarter of 255, about 64.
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
        // Were the outset counted in, the filled part would begin left of 518 and end before 526.
        image.Picture = new Picture("gauge", SKImage.FromBitmap(bitmap), slices: new Slices(18, 18, 18, 18, Outset: 10));
        image.Fill = 0.1f;
        display.Show(Stage);
        // The rectangle begins at 518; a tenth of it ends at 528.
        Assert.Equal((SKColors.Red, SKColors.Black), (display.PixelAt(526, 320), display.PixelAt(530, 320)));
    }

    [Fact]
    public void What_swings_beyond_full_opacity_is_solid()
    {
        using var bitmap = new SKBitmap(80, 80);
        bitmap.Erase(SKColors.Red);
        var plate = Plate("slip", red);
        plate.Get<Image>()!.Picture = new Picture("slip", SKImage.FromBitmap(bitmap), slices: new Slices(8, 8, 8, 8));
        // 1.05 × 255 is about 268, more than a byte of alpha holds, so the value has to be limited
        // before it becomes a colour.
        plate.Opacity = 1.05f;
        Assert.Equal(SKColors.Red, Middle());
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
            // Seen from twelve, the points lie at about 40, 130, 220 and 310 degrees. A share of
            // 0.2 reaches 72 degrees and takes in only the first; 0.7 reaches 252 and takes in
            // three. The expected text names them in the order entered here.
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

    /// <summary>
    /// Taps the middle and returns the name of the node that was pressed, or an empty string if
    /// none was. It gives each image's node an ear, so a plate must exist before the call to be
    /// heard.
    /// </summary>
    private string Hit()
    {
        string hit = "";
        foreach (var image in Stage.Root.GetAllBelow<Image>())
        {
            // A second call in the same test finds the ears of the first. Their handler is
            // replaced, or they would go on writing to the variable of the earlier call.
            var ear = image.Node.GetOrAdd<Ear>();
            ear.Heard = name => hit = name;
        }
        Stage.Pointer.Down(Vector2.Zero);
        Frame();
        Stage.Pointer.Up(Vector2.Zero);
        // The next touch is no second click.
        Frame(0.3);
        Frame(0.3);
        return hit;
    }

    private sealed class Ear : Component, IPressable
    {
        public Action<string> Heard = _ => { };

        public void OnPointerDown(PointerEvent pointer) => Heard(Node.Name);

        public void OnPointerUp(PointerEvent pointer) { }
    }

    /// <summary>
    /// A plain square reaching 50 to each side of its position: pixels 518 to 618 across and 270 to
    /// 370 down when it stands at the origin. Without a parent it is still found below the stage's
    /// root.
    /// </summary>
    private static Node Plate(string name, Colour colour, Node? parent = null)
    {
        var node = new Node(name, parent) { Extent = new(100) };
        node.Add<Image>().Colour = colour;
        return node;
    }
}
