/*
 * Draws small scenes and reads single pixels back, to pin down looks, blending, shine, picture
 * parts, masks, blur and sparks. A test builds nodes, mostly through Show or Emitter from pictures
 * that Paint makes in memory, then asks At or Corners for colours. At shows the stage on the
 * test's one display without advancing time, so a change to a node is seen at once, while whatever
 * depends on the clock needs Frame first.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>What can be done to a picture, and to what lies behind.</summary>
public class LooksTests : StageTest
{
    /// <summary>
    /// Pixel column and row of the stage's origin. At adds x to the one and takes y from the other,
    /// as stage heights grow upwards and pixel rows downwards.
    /// </summary>
    private const int Middle = 568;
    private const int Level = 320;

    private readonly PictureDisplay display = new();

    /// <summary>
    /// Bright adds 41 to each channel (200 to 241, 100 to 141, 50 to 91); grey gives all three the
    /// same value.
    /// </summary>
    [Theory]
    [InlineData(Look.Plain, 200, 100, 50)]
    [InlineData(Look.Grey, 115, 115, 115)]
    [InlineData(Look.Sepia, 126, 106, 79)]
    [InlineData(Look.Bright, 241, 141, 91)]
    public void A_look_changes_the_colours_and_keeps_the_opacity(Look look, int red, int green, int blue)
    {
        var image = Show(Plain(new(200, 100, 50)));
        image.Look = look;
        Assert.Equal((red, green, blue), Colours(At(0, 0)));
        // A look that lost the opacity would still paint the plate here; black is the empty
        // background.
        image.Node.Opacity = 0;
        Assert.Equal((0, 0, 0), Colours(At(0, 0)));
    }

    /// <summary>
    /// Worked with (200, 50, 0) behind and 100 in front: add gives 300, cut to 255, then 150 and
    /// 100; multiply gives 200 * 100 / 255 = 78 and 50 * 100 / 255 = 20; subtract takes the front
    /// from the back and stops at 0.
    /// </summary>
    [Theory]
    [InlineData(Blending.Over, 100, 100, 100)]
    [InlineData(Blending.Add, 255, 150, 100)]
    [InlineData(Blending.Multiply, 78, 20, 0)]
    [InlineData(Blending.Subtract, 100, 0, 0)]
    public void Colours_meet_those_behind_as_told(Blending blending, int red, int green, int blue)
    {
        Show(Plain(new(200, 50, 0)));
        Show(Plain(new(100, 100, 100))).Blending = blending;
        var seen = Colours(At(0, 0));
        Assert.True(
            Math.Abs(seen.Red - red) < 2 && Math.Abs(seen.Green - green) < 2 && Math.Abs(seen.Blue - blue) < 2,
            $"{blending} gave {seen}"
        );
    }

    [Fact]
    public void A_shine_runs_over_the_picture_and_nowhere_else()
    {
        var image = Show(Plain(new(100, 0, 0)));
        image.Shine = 0.5f;
        // The plate has no green of its own, so green here comes from the shine. x = 45 is still
        // on the plate, which ends at 50, but clear of the band; y = 55 is off the plate.
        Assert.True(At(0, 0).Green > 100);
        Assert.Equal((100, 0, 0), Colours(At(45, 0)));
        Assert.Equal(SKColors.Black, At(0, 55));
        image.Shine = 2;
        Assert.Equal((100, 0, 0), Colours(At(0, 0)));
    }

    [Fact]
    public void A_part_fills_the_rectangle_repeats_beyond_the_edge_and_can_be_turned_over()
    {
        var image = Show(Quarters());
        Assert.Equal("RGBW", Corners());
        // Starts at the middle and is a whole picture wide, so the left of the plate shows green
        // and white, and the right wraps round to red and blue.
        image.Part = new(0.5f, 0, 1, 1);
        Assert.Equal("GRWB", Corners());
        // The part's y counts from the bottom of the picture: 0.5 to 1 is the upper half, hence
        // red.
        image.Part = new(0, 0.5f, 0.5f, 0.5f);
        Assert.Equal("RRRR", Corners());
        // A negative width reads from the right edge to the left, which mirrors the picture.
        image.Part = new(1, 0, -1, 1);
        Assert.Equal("GRWB", Corners());
    }

    [Fact]
    public void A_cut_out_is_a_picture_of_its_own()
    {
        var cut = Quarters().Cut(new(0.5f, 0, 0.5f, 1));
        // The cut holds 20 by 40 of the 40 by 40 pixels; its size in units comes out as half of
        // that.
        Assert.Equal(new Vector2(10, 20), cut.Size);
        Show(cut);
        Assert.Equal("GGWW", Corners());
    }

    [Fact]
    public void A_mask_of_any_shape_cuts_for_the_eye_and_for_taps()
    {
        var window = new Node("window") { Extent = new(100) };
        var mask = window.Add<Mask>();
        mask.Picture = Half();
        var below = new Node("below", window) { Extent = new(100) }.Add<Image>();
        below.Colour = new(1, 0, 0);
        // Not a child of the window, so the mask must leave it white although it was added later.
        var beside = new Node("beside") { Extent = new(20), Position = new(0, 200) }.Add<Image>();
        beside.Colour = Colour.White;
        Assert.Equal((SKColors.Red, SKColors.Black, SKColors.White), (At(-25, 0), At(25, 0), At(0, 200)));
        Assert.Equal(below.Node, Stage.ObjectsAt(new(-25, 0)).First());
        Assert.Empty(Stage.ObjectsAt(new(25, 0)));

        // Along its picture: at first nothing, then what is solid, in the end everything.
        mask.Range = 0;
        Assert.Equal((SKColors.Black, SKColors.Black), (At(-25, 0), At(25, 0)));
        mask.Range = 0.5f;
        Assert.Equal((SKColors.Red, SKColors.Black), (At(-25, 0), At(25, 0)));
        mask.Range = 1;
        Assert.Equal((SKColors.Red, SKColors.Red), (At(-25, 0), At(25, 0)));
        Assert.NotNull(beside);
    }

    [Fact]
    public void Frosted_glass_blurs_what_lies_behind_it_and_follows_its_changes_but_not_in_every_frame()
    {
        var plate = new Node("plate") { Extent = new(100) };
        plate.Add<Image>().Colour = Colour.White;
        var glass = new Node("glass").Add<FrostedGlass>();
        new Node("before") { Extent = new(10), Position = new(0, 100) }
            .Add<Image>()
            .Colour = new(0, 1, 0);
        // x = 50 is the plate's edge, where white and black blur into a middle tone.
        Assert.InRange(At(50, 0).Red, 90, 160);
        Assert.Equal(SKColors.Lime, At(0, 100));

        // Asking also uses the answer up, so this call clears what building the scene left behind.
        Stage.LooksChanged();
        Frame(0.2);
        Assert.False(Stage.LooksChanged());
        // After 0.2 s of rest this move is blurred anew at once. The next one is followed by only
        // 0.01 s, so the old blur still stands, until another 0.2 s have passed.
        plate.Position = new(300, 0);
        Assert.InRange(At(300, 0).Red, 200, 255);
        plate.Position = new(-300, 0);
        Frame(0.01);
        Assert.InRange(At(300, 0).Red, 200, 255);
        Frame(0.2);
        Assert.Equal(SKColors.Black, At(300, 0));
        Assert.InRange(At(-300, 0).Red, 200, 255);

        glass.Vibrancy = 0;
        plate.Get<Image>()!.Colour = new(1, 0, 0);
        Frame(0.2);
        Assert.InRange(At(-300, 0).Green, 60, 100);
    }

    [Fact]
    public void What_lies_behind_is_blurred_away_from_a_point()
    {
        new Node("plate") { Extent = new(20), Position = new(200, 0) }
            .Add<Image>()
            .Colour = Colour.White;
        new Node("blur").Add<Blur>();
        // The plate spans x = 190 to 210. Its light is smeared away from the origin, so it reaches
        // 230 but not 180.
        Assert.InRange(At(230, 0).Red, 20, 200);
        Assert.Equal(0, At(180, 0).Red);
        // The light is added once, not with each sample.
        Assert.InRange(At(-200, 0).Blue, 48, 54);
    }

    [Fact]
    public void Sparks_fly_for_their_time_and_those_below_are_switched_with_them()
    {
        var fire = Emitter("fire", null);
        var embers = Emitter("embers", fire.Node);
        for (int i = 0; i < 30; i++)
            Frame();
        Assert.NotEqual(SKColors.Black, At(0, 20));
        fire.SwitchAll(false);
        Assert.False(embers.Emits);
        for (int i = 0; i < 70; i++)
            Frame();
        Stage.LooksChanged();
        Frame();
        Assert.False(Stage.LooksChanged());
        Assert.Equal(SKColors.Black, At(0, 20));
    }

    [Fact]
    public void None_of_it_leaves_garbage_in_each_frame()
    {
        Emitter("fire", null);
        Show(Plain(new(100, 0, 0))).Shine = 0.5f;
        Show(Plain(new(100, 0, 0))).Look = Look.Sepia;
        Show(Plain(new(100, 0, 0))).Part = new(0.3f, 0, 1, 1);
        var mask = new Node("window") { Extent = new(100) }.Add<Mask>();
        mask.Picture = Half();
        new Node("below", mask.Node) { Extent = new(100) }.Add<Image>();
        // This first round lets whatever is made only once be made, so that the second measures
        // the steady state.
        for (int i = 0; i < 100; i++)
            Draw();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            Draw();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Draw()
        {
            Frame();
            display.Show(Stage);
        }
    }

    private static Sparks Emitter(string name, Node? parent)
    {
        var sparks = new Node(name, parent) { Extent = new(10) }.Add<Sparks>();
        sparks.Picture = Plain(SKColors.White);
        (sparks.Rate, sparks.Spread, sparks.Sizes) = (60, 20, new(1));
        return sparks;
    }

    private sealed class Blur : Graphic
    {
        protected override void Draw(Painter painter) => painter.BlurFrom(Vector2.Zero, 0.3f, 8, new(0, 0, 0.2f));
    }

    private SKColor At(int x, int y)
    {
        display.Show(Stage);
        return display.PixelAt(Middle + x, Level - y);
    }

    private static (int Red, int Green, int Blue) Colours(SKColor colour) => (colour.Red, colour.Green, colour.Blue);

    /// <summary>Upper left, upper right, lower left, lower right.</summary>
    private string Corners() => string.Concat(NameAt(-25, 25), NameAt(25, 25), NameAt(-25, -25), NameAt(25, -25));

    /// <summary>
    /// Only exact colours get a letter; a blend at a sample point gives '?' and fails the
    /// comparison.
    /// </summary>
    private char NameAt(int x, int y) =>
        Colours(At(x, y)) switch
        {
            (255, 0, 0) => 'R',
            (0, 255, 0) => 'G',
            (0, 0, 255) => 'B',
            (255, 255, 255) => 'W',
            _ => '?',
        };

    private static Image Show(Picture picture)
    {
        var image = new Node("plate") { Extent = new(100) }.Add<Image>();
        image.Picture = picture;
        return image;
    }

    private static Picture Plain(SKColor colour) => Paint((_, _) => colour);

    private static Picture Half() => Paint(static (x, _) => x < 20 ? SKColors.White : SKColors.Transparent);

    private static Picture Quarters() =>
        Paint(
            static (x, y) =>
                (x < 20, y < 20) switch
                {
                    (true, true) => SKColors.Red,
                    (false, true) => SKColors.Lime,
                    (true, false) => SKColors.Blue,
                    _ => SKColors.White,
                }
        );

    private static Picture Paint(Func<int, int, SKColor> colour)
    {
        // Skia copies the pixels of a bitmap that is not marked immutable, so the image outlives
        // this one.
        using var bitmap = new SKBitmap(40, 40);
        for (int x = 0; x < 40; x++)
        for (int y = 0; y < 40; y++)
            bitmap.SetPixel(x, y, colour(x, y));
        return new Picture("painted", SKImage.FromBitmap(bitmap));
    }
}
