/*
 * Checks that saving memory and time on pictures stays invisible: drawing in blocks, smaller
 * copies, letting go of unused images, reading on another thread and moving images to the graphics
 * card. Save writes a PNG, Stage.Assets hands it out, and the tests compare pixels of the display,
 * BytesInMemory and the widths noted by Card. Frames plays a running game, calling SendAhead
 * before each drawing, while Await keeps the stage going until a file has been read. Before the
 * first SendAhead a picture is read on the spot; after it, large ones arrive later, so the place
 * of that call in a test matters.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

// Large pictures are drawn in blocks, without those that are empty; stretched neighbours leave in one call. Nobody may see it.
public class LargePictureTests : StageTest
{
    private readonly PictureDisplay display = new();
    private readonly Card card = new();

    [Theory]
    [InlineData(1, 255, 0, 0)]
    [InlineData(0.5f, 128, 0, 127)]
    public void Solid_parts_hide_what_lies_below_and_empty_ones_do_not(float opacity, byte red, byte green, byte blue)
    {
        Ground();
        // At half size the picture spans 368 to 768 and its red part ends at 618. The two rows
        // read below keep a pixel or two away from these edges.
        Save("frame", 800, 400, canvas => canvas.DrawRect(0, 0, 500, 400, new SKPaint { Color = SKColors.Red }));
        var node = new Node("frame") { Extent = new(400, 200), Opacity = opacity };
        node.Add<Image>().Picture = Stage.Assets.Picture("frame");
        AssertShown();
        // After some frames a copy in the window's size takes the picture's place: half as wide and half as high.
        int whole = 800 * 400 * 4;
        Assert.Equal(whole, Stage.Assets.BytesInMemory);
        Frames(150);
        Assert.Equal(whole / 4, Stage.Assets.BytesInMemory);
        AssertShown();

        void AssertShown()
        {
            display.Show(Stage);
            Assert.All(Row(370, 616), colour => AssertNear(new(red, green, blue), colour));
            Assert.All(Row(620, 760), colour => AssertNear(SKColors.Blue, colour));
        }
    }

    /// <summary>
    /// At 224 wide the true height would be 313.6. The cases are 0.4 and 1.4 too high and 3 too
    /// narrow, so the two directions are scaled by slightly different amounts.
    /// </summary>
    [Theory]
    [InlineData(224, 314)]
    [InlineData(224, 315)]
    [InlineData(221, 313.6f)]
    public void A_picture_that_is_stretched_a_little_has_no_gaps_between_its_blocks(float width, float height)
    {
        Ground();
        // Its corners are empty: more than one block is needed.
        Save("wall", 280, 392, canvas => canvas.DrawRoundRect(2, 2, 276, 388, 12, 12, new SKPaint { Color = SKColors.Red }));
        var node = new Node("wall") { Extent = new(width, height) };
        node.Add<Image>().Picture = Stage.Assets.Picture("wall");
        // A gap shows only where it lies on the middle of a pixel.
        for (float place = 0; place < 1; place += 0.1f)
        {
            // Steps of a tenth move the edges of the blocks across the pixel grid, so that a gap
            // would meet the middle of a pixel at some step.
            node.Position = new(place, place);
            display.Show(Stage);
            // Range takes a start and a count: rows 170 to 469 and columns 464 to 671, within the
            // red even for the smallest size. The place is part of the compared value so that a
            // failure names the step.
            Assert.All(Enumerable.Range(170, 300), y => Assert.Equal((place, y, SKColors.Red), (place, y, display.PixelAt(568, y))));
            Assert.All(Enumerable.Range(464, 208), x => Assert.Equal((place, x, SKColors.Red), (place, x, display.PixelAt(x, 320))));
        }
    }

    [Fact]
    public void What_is_stretched_as_a_whole_keeps_its_shape_whatever_turn_its_parts_have()
    {
        Ground();
        Save("bar", 200, 40, canvas => canvas.Clear(SKColors.Red));
        // The squash must act after the bar's turn. Applied along the bar's own sides, it would
        // make the second one 10 × 100, and column 776 would be blue.
        var squashed = new Node("squashed") { Scale = new(1, 0.5f) };
        for (int i = 0; i < 2; i++)
        {
            var bar = new Node("bar", squashed)
            {
                Extent = new(100, 20),
                Position = new(i * 200, 0),
                Turn = i * 90,
            };
            bar.Add<Image>().Picture = Stage.Assets.Picture("bar");
        }
        display.Show(Stage);
        // The first is 100 × 10, the second 20 × 50.
        Assert.Equal((SKColors.Red, SKColors.Blue), (display.PixelAt(528, 323), display.PixelAt(568, 328)));
        Assert.Equal((SKColors.Red, SKColors.Blue), (display.PixelAt(768, 342), display.PixelAt(768, 348)));
        Assert.Equal((SKColors.Red, SKColors.Blue), (display.PixelAt(776, 320), display.PixelAt(781, 320)));
    }

    [Fact]
    public void Pictures_of_closed_screens_are_let_go_and_come_back_when_they_are_shown_again()
    {
        // A sixteenth of the design size each way, with its middle at (35, 20), which keeps the
        // hundreds of drawings below cheap.
        using var small = new PictureDisplay(71, 40);
        Save("icon", 16, 16, canvas => canvas.Clear(SKColors.Red));
        Save("place", 2000, 1200, canvas => canvas.Clear(SKColors.Lime));
        var icon = Screen("icon");
        Show(small, 1);
        icon.Active = false;
        var place = Screen("place");
        Show(small, 1);
        place.Active = false;
        for (int i = 0; i < 9; i++)
        {
            // File.Copy goes past Write, through which Save announces its files, so a Write
            // follows before the copy is asked for.
            File.Copy(PathOf("place.png"), PathOf($"place{i}.png"));
            Write("refresh.txt", "");
            Stage.Assets.Picture("place" + i);
            Show(small, 1);
        }
        // Ten pictures of 2000 × 1200 × 4 = 9.6 million bytes make 96 million, above the 83.9
        // million of 80 << 20. The range after the wait has room for one such picture but not for
        // two.
        Assert.True(Stage.Assets.BytesInMemory > 80 << 20);
        Show(small, 130);
        Assert.InRange(Stage.Assets.BytesInMemory, 8 << 20, 16 << 20);

        // SendAhead has not been called yet, so a picture that was let go is read within the
        // drawing that needs it, and a single Show is enough.
        icon.Active = true;
        Show(small, 1);
        Assert.Equal(SKColors.Red, small.PixelAt(35, 20));
        icon.Active = false;
        place.Active = true;
        Show(small, 1);
        Assert.Equal(SKColors.Lime, small.PixelAt(35, 20));
        Show(small, 130);

        // What is read again is meant to be shown: it stays, however long ago that was.
        Picture? again = null;
        // LoadPicture returns null when the picture is already in memory; otherwise it returns
        // something and calls back once the picture is read. The tests use this to ask what was
        // kept.
        Assert.NotNull(Stage.Assets.LoadPicture("place0", picture => again = picture));
        Await(() => again is not null);
        Show(small, 130);
        Assert.Null(Stage.Assets.LoadPicture("place0", _ => { }));

        // Where frame follows frame, none waits for the disk.
        Stage.Assets.SendAhead(card);
        place.Active = false;
        var late = Screen("place1");
        Show(small, 1);
        Assert.Equal(SKColors.Black, small.PixelAt(35, 20));
        // It may have been read by now, or will be: either way the stage says so.
        Await(() =>
        {
            if (Stage.LooksChanged())
                Show(small, 1);
            return small.PixelAt(35, 20) == SKColors.Lime;
        });
    }

    [Fact]
    public void A_large_picture_that_a_running_game_asks_for_has_its_size_at_once_and_appears_when_it_is_read()
    {
        Save("place", 2272, 1280, canvas => canvas.Clear(SKColors.Lime));
        // This has to come before the first request, or the picture would be read on the spot. The
        // size is then known, two pixels to a unit, while no bytes are held yet.
        Stage.Assets.SendAhead(card);
        Assert.Equal(new(1136, 640), Stage.Assets.Picture("place").Size);
        Assert.Equal(0, Stage.Assets.BytesInMemory);
        Screen("place");
        Show(display, 1);
        Assert.Equal(SKColors.Black, display.PixelAt(568, 320));
        Await(() =>
        {
            Show(display, 1);
            return display.PixelAt(568, 320) == SKColors.Lime;
        });
    }

    [Fact]
    public void At_rest_what_past_scenes_have_shown_is_let_go_and_what_the_next_will_show_stays()
    {
        foreach (string name in new[] { "past", "present", "effect", "next" })
            Save(name, 500, 400, canvas => canvas.Clear(SKColors.Red));
        var past = Screen("past");
        Screen("present");
        Frames(1);
        past.Active = false;
        // What is asked for or shown from here on belongs to the new scene. "past" was closed
        // before, "present" is still on the screen, "effect" is shown once and closed, and "next"
        // is only loaded; all but the first must stay.
        Stage.Assets.BeginScene();
        int read = 0;
        foreach (string name in new[] { "effect", "next" })
            Stage.Assets.LoadPicture(name, _ => read++);
        Await(() => read == 2);
        var effect = Screen("effect");
        Frames(1);
        effect.Active = false;
        Frames(150);
        Stage.Assets.ForgetPastScenes();
        Assert.All(["present", "effect", "next"], kept => Assert.Null(Stage.Assets.LoadPicture(kept, _ => { })));
        // Comes last because asking for a picture that is gone starts reading it again.
        Assert.NotNull(Stage.Assets.LoadPicture("past", _ => { }));
    }

    /// <summary>The others are read again beside the frames, and appear a moment later.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_figure_that_keeps_its_image_is_there_in_the_frame_in_which_it_is_uncovered(bool keepsImage)
    {
        Save("hero", 1000, 1000, canvas => canvas.Clear(SKColors.Red));
        var pose = new FigurePose(0, Vector2.Zero, 0, Vector2.One, 1);
        // One part and one clip with a single pose: the figure stands the same at any time, so
        // only a missing image can change the middle pixel.
        var file = new FigureFile(
            500,
            [new("body", 0, 0, 1000, 1000, new(500, 500))],
            new Dictionary<string, FigureClip> { ["wait"] = new(1, true, null, 0, [new(0, [pose])]) }
        );
        File.WriteAllBytes(PathOf("hero.figure"), file.Write());
        var hero = new Node("hero").Add<Figure>();
        hero.KeepsImage = keepsImage;
        hero.Sheet = Stage.Assets.Figure("hero");
        Frames(1);
        Assert.Equal(SKColors.Red, display.PixelAt(568, 320));

        hero.Node.Active = false;
        Stage.Assets.BeginScene();
        Frames(150);
        Stage.Assets.ForgetPastScenes();
        hero.Node.Active = true;
        // A single frame, without Await: a kept image must be there already, while one that was
        // let go is still being read and leaves the middle black.
        Frames(1);
        Assert.Equal(keepsImage ? SKColors.Red : SKColors.Black, display.PixelAt(568, 320));
    }

    [Fact]
    public void Of_what_nobody_looks_at_closely_only_the_smaller_image_stays_and_the_whole_comes_back_for_whoever_does()
    {
        SaveStriped("place");
        var screen = Screen("place");
        int whole = 2272 * 1280 * 4;
        Frames(10);
        // Ten frames are too few for the exchange, 150 are enough. Half the width and half the
        // height leave a quarter of the bytes.
        Assert.Equal(whole, Stage.Assets.BytesInMemory);
        Frames(150);
        Assert.Equal(whole / 4, Stage.Assets.BytesInMemory);
        // At this size one pixel of the screen covers a red and a blue stripe, so whole and
        // smaller image look alike here.
        AssertNear(new(128, 0, 127), display.PixelAt(568, 320));

        // The smaller one serves until the whole is there.
        screen.Scale = new(8);
        Frames(1);
        AssertNear(new(128, 0, 127), display.PixelAt(568, 320));
        Await(() =>
        {
            Frames(1);
            return Row(560, 576).Any(static colour => colour.Red > 200);
        });
        Assert.Equal(whole, Stage.Assets.BytesInMemory);
    }

    [Fact]
    public void Weather_keeps_its_smaller_image_when_somebody_comes_close()
    {
        SaveStriped("place_snow");
        Write(
            "place.json",
            """{"layers":[{"name":"snow","picture":"_snow.png","x":0,"y":0,"width":1136,"height":640,"move":0,"drift":[0,-9]}]}"""
        );
        var screen = new Node("place") { Scale = new(8) };
        screen.Add<Scenery>().Place = Stage.Assets.Scenery("place");
        // Half the width times half the height times four bytes is the same number as the full
        // width times the full height.
        int smaller = 2272 * 1280;
        Await(() =>
        {
            Frames(1);
            return Stage.Assets.BytesInMemory == smaller;
        });
        Frames(150);
        // The snow drifts, but the smaller image has one even colour, so it doesn't matter which
        // part of it has reached the middle.
        AssertNear(new(128, 0, 127), display.PixelAt(568, 320));
        Assert.Equal(smaller, Stage.Assets.BytesInMemory);
    }

    [Fact]
    public void What_is_suddenly_shown_much_larger_is_sharp_as_soon_as_the_graphics_card_has_it()
    {
        SaveStriped("place");
        var screen = Screen("place");
        Await(() =>
        {
            Frames(1);
            // 1136 is the width of the half-size copy. The stage is enlarged as soon as that has
            // moved, and five frames must then do, without waiting for a file.
            return card.Moved.Contains(1136);
        });
        screen.Scale = new(8);
        Frames(5);
        Assert.Contains(Row(560, 576), static colour => colour.Red > 200);
    }

    [Fact]
    public void What_was_enlarged_gets_sharp_on_a_screen_where_nothing_else_moves()
    {
        SaveStriped("place");
        var screen = Screen("place");
        Frames(150);
        screen.Scale = new(1.5f);
        Await(() =>
        {
            Stage.Assets.SendAhead(card);
            // Draws only when the stage reports a change, so the arrival of the whole image must
            // itself count as one; otherwise the blurred picture would stay.
            if (Stage.LooksChanged())
                display.Show(Stage);
            // At 1.5 times the size a pixel of the screen spans one and a third of the picture, so
            // at most three quarters of it are red, about 191. That is why the limit is lower than
            // the 200 used elsewhere.
            return Row(560, 576).Any(static colour => colour.Red > 180);
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_small_picture_that_is_enlarged_soon_shows_all_its_pixels(bool isCut)
    {
        Save("icon", 64, 64, canvas =>
        {
            canvas.Clear(SKColors.Red);
            for (int x = 0; x < 64; x += 2)
                canvas.DrawRect(x, 0, 1, 64, new SKPaint { Color = SKColors.Blue });
        });
        var icon = new Node("icon") { Extent = new(32, 32) };
        var picture = Stage.Assets.Picture("icon");
        // A cut takes its pixels from another picture, and the need for the larger image has to
        // reach that one too.
        icon.Add<Image>().Picture = isCut ? picture.Cut(new(0, 0, 1, 1)) : picture;
        for (int i = 0; i < 40; i++)
            Show();
        AssertNear(new(128, 0, 127), display.PixelAt(568, 320));

        icon.Scale = new(8);
        Show();
        // The first frame after enlarging still shows the mixed colour of the smaller image; the
        // stripes follow in a later one.
        AssertNear(new(128, 0, 127), display.PixelAt(568, 320));
        Await(() =>
        {
            Show();
            return Row(560, 576).Any(static colour => colour.Red > 200);
        });

        void Show()
        {
            Stage.Assets.SendAhead(card);
            display.Show(Stage);
        }
    }

    [Fact]
    public void A_stage_that_ends_frees_its_pictures_and_the_next_can_still_show_them()
    {
        Save("icon", 16, 16, canvas => canvas.Clear(SKColors.Red));
        Save("place", 2000, 1600, canvas => canvas.Clear(SKColors.Lime));
        var (icon, place) = (Stage.Assets.Picture("icon"), Stage.Assets.Picture("place"));
        Assert.True(Stage.Assets.BytesInMemory > 0);
        Stage.Quit();
        Assert.Equal(0, Stage.Assets.BytesInMemory);

        // The nodes below name no stage, yet this one shows them, so it must exist before they are
        // made. Each new node covers the one before, which lets the loop check both pictures at
        // the same pixel.
        var next = new Stage(Time);
        foreach (var (picture, colour) in new[] { (place, SKColors.Lime), (icon, SKColors.Red) })
        {
            new Node(picture.Name) { Extent = new(100, 100) }
                .Add<Image>()
                .Picture = picture;
            display.Show(next);
            Assert.Equal(colour, display.PixelAt(568, 320));
        }
    }

    [Fact]
    public void What_was_read_goes_ahead_to_the_graphics_card_in_the_windows_size_and_little_by_little()
    {
        string[] names = ["first", "second", "third", "fourth"];
        foreach (string name in names)
        {
            Save(name, 2000, 1200, canvas => canvas.Clear(SKColors.Red));
            Stage.Assets.Picture(name);
        }
        // This one is on the screen before its turn comes.
        Screen("first");
        display.Show(Stage);

        // The frames are not drawn here, so that only SendAhead can move anything. Five turns with
        // at most one move each are enough for three pictures.
        for (int frame = 0; frame < 5; frame++)
        {
            int before = card.Moved.Count;
            Stage.Assets.SendAhead(card);
            Assert.InRange(card.Moved.Count - before, 0, 1);
        }
        // Three entries for four pictures: the one already shown is not moved in these turns. Each
        // is half its width of 2000.
        Assert.Equal([1000, 1000, 1000], card.Moved);
    }

    [Fact]
    public void What_was_shown_before_its_turn_came_moves_to_the_graphics_card_later_and_looks_the_same()
    {
        Save("place", 2272, 1280, canvas => canvas.Clear(SKColors.Red));
        Screen("place");
        // More than a page of small pictures: the first page is full, the second still grows.
        var icons = new Node("icons");
        for (int i = 0; i < 40; i++)
        {
            Save("icon" + i, 200, 200, canvas => canvas.Clear(SKColors.Lime));
            new Node("icon", icons) { Extent = new(100, 100) }
                .Add<Image>()
                .Picture = Stage.Assets.Picture("icon" + i);
        }
        display.Show(Stage);
        for (int i = 0; i < 70; i++)
        {
            Stage.Assets.SendAhead(card);
            display.Show(Stage);
        }
        // One full page, 1024 wide, and the half-size place; the page that still grows stays
        // behind. The widths are sorted because their order doesn't matter.
        Assert.Equal([1024, 1136], card.Moved.Order());
        Assert.Equal((SKColors.Lime, SKColors.Red), (display.PixelAt(568, 320), display.PixelAt(300, 320)));
        // Whether a point of the picture is drawn must still be answered after its page has moved
        // to the card.
        Assert.True(icons.Children[0].GetAllBelow<Image>().First().IsDrawnAt(default));
    }

    [Fact]
    public void Small_pictures_that_were_let_go_come_back_a_few_with_each_frame()
    {
        Save("face", 250, 250, static canvas => canvas.Clear(SKColors.Red));
        for (int i = 0; i < 330; i++)
            File.Copy(PathOf("face.png"), PathOf($"face{i}.png"));
        Write("refresh.txt", "");
        var list = List(0, 6);
        Frames(3);
        list.Active = false;
        // So many others that those few are not kept.
        var others = List(6, 324);
        Frames(3);
        others.Active = false;
        Frames(150);

        list.Active = true;
        Frames(1);
        // The first frame may bring back some of the six, but not all. Five more must complete
        // them.
        Assert.InRange(Shown(), 1, 3);
        Frames(5);
        Assert.Equal(6, Shown());

        Node List(int first, int count)
        {
            var list = new Node("list");
            for (int i = 0; i < count; i++)
                new Node("face", list) { Extent = new(100, 100), Position = new(-300 + i % 6 * 120, 0) }
                    .Add<Image>()
                    .Picture = Stage.Assets.Picture($"face{first + i}");
            return list;
        }

        // The list begins 300 left of the middle, at column 268, and goes on in steps of 120.
        // These numbers must follow those in List.
        int Shown() => Enumerable.Range(0, 6).Count(i => display.PixelAt(268 + i * 120, 320) == SKColors.Red);
    }

    /// <summary>Notes the widths of what moved to it.</summary>
    private sealed class Card : IGraphicsCard
    {
        public List<int> Moved { get; } = [];

        public void Send(SKImage image, bool isShownInManySizes) { }

        /// <summary>
        /// The copy has pixels of its own, so it stays valid when the image passed in is freed.
        /// PeekPixels needs an image in main memory.
        /// </summary>
        public SKImage Move(SKImage image, bool isShownInManySizes)
        {
            Moved.Add(image.Width);
            return SKImage.FromPixelCopy(image.PeekPixels());
        }
    }

    /// <summary>
    /// SendAhead comes before the drawing, as in a running game, so a frame can already show what
    /// moved in it.
    /// </summary>
    private void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Stage.Assets.SendAhead(card);
            display.Show(Stage);
        }
    }

    /// <summary>Half red and half blue, in stripes that the smaller image can't show.</summary>
    private void SaveStriped(string name) => Save(name, 2272, 1280, canvas =>
        {
            canvas.Clear(SKColors.Red);
            for (int x = 0; x < 2272; x += 2)
                canvas.DrawRect(x, 0, 1, 1280, new SKPaint { Color = SKColors.Blue });
        });

    /// <summary>Files are read on another thread; a hung one fails the test instead of stopping it.</summary>
    private void Await(Func<bool> condition)
    {
        // With a sleep of at least a millisecond per round this gives up after 20 seconds or more.
        // The condition is asked after each frame of the stage and may itself draw, as most
        // callers do.
        for (int i = 0; i < 20_000; i++)
        {
            Stage.Frame();
            if (condition())
                return;
            Thread.Sleep(1);
        }
        Assert.Fail("It never came.");
    }

    /// <summary>
    /// Fills the design area with the picture and covers what was made before it. The file must
    /// have been saved first.
    /// </summary>
    private Node Screen(string picture)
    {
        var screen = new Node(picture) { Extent = Stage.DesignSize };
        screen.Add<Image>().Picture = Stage.Assets.Picture(picture);
        return screen;
    }

    private void Show(PictureDisplay on, int times)
    {
        for (int i = 0; i < times; i++)
            on.Show(Stage);
    }

    /// <summary>
    /// Lies under whatever is made later, so it has to be called before the pictures it should
    /// shine through.
    /// </summary>
    private static void Ground()
    {
        var ground = new Node("ground") { Extent = Stage.DesignSize };
        ground.Add<Image>().Colour = new(0, 0, 1);
    }

    /// <summary>
    /// Reads row 320 from the first column up to, but not including, the second. ToList reads at
    /// once, so a later drawing can't change the result.
    /// </summary>
    private IEnumerable<SKColor> Row(int from, int to) => Enumerable.Range(from, to - from).Select(x => display.PixelAt(x, 320)).ToList();

    /// <summary>
    /// Adds up the differences of the three channels and allows 3 in all, enough for rounding when
    /// colours are mixed. Alpha is not compared.
    /// </summary>
    private static void AssertNear(SKColor expected, SKColor seen) =>
        Assert.InRange(
            Math.Abs(expected.Red - seen.Red) + Math.Abs(expected.Green - seen.Green) + Math.Abs(expected.Blue - seen.Blue),
            0,
            3
        );

    private void Save(string name, int width, int height, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(width, height);
        // The canvas is closed before the bitmap is encoded, so that all drawing has reached its
        // pixels.
        using (var canvas = new SKCanvas(bitmap))
            draw(canvas);
        // Write comes first with an empty file, which File.Create then replaces with the real one.
        // It is closed when the method returns, so the picture may be asked for straight
        // afterwards.
        Write(name + ".png", "");
        using var file = File.Create(PathOf(name + ".png"));
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
