/*
 * Paints figures and portraits into packed files, plays them back through a FigureView and
 * compares the pixels with the same pose drawn whole. A test builds its view with View, and
 * Difference lays both pictures on canvases of one size and returns the share of pixels that
 * disagree, which must stay under the limit given for that case. Two tests go other ways: one
 * compares a moonlit view with a dark one, the other compares only the hashes of drafts.
 */
using SkiaSharp;

namespace Art.Tests.Packing;

/// A packed figure is many images that are moved; on the screen it must look like the one drawing that it was made from.
public class PackedFigureTests
{
    const int Size = 280;
    const float Scale = 1; // small: what moves by half a unit on its way between two frames still covers the same pixels

    const double Same = 0.008; // a missing hand is more
    const double OnTheWay = 0.025; // between two frames the game mixes
    const double Turning = 0.045; // and cuts the corner a little

    [Theory]
    [InlineData("walk", 120, Same)]
    [InlineData("attack", 250, Same)]
    [InlineData("magic_R", 640, Same)]
    [InlineData("down_R", 700, Same)]
    [InlineData("win", 180, Same)]
    [InlineData("wait_R", 700, OnTheWay)]
    [InlineData("walk_R", 371, OnTheWay)]
    [InlineData("attack_R", 401, OnTheWay)]
    [InlineData("down", 333, Turning)]
    public void A_fighter_looks_like_its_drawing(string clip, int time, double allowed)
    {
        // The suffix "_R" stands only in the packed clip's name. The pose is looked up without it,
        // and the drawing is flipped when it is absent: "walk" is compared with a flipped drawing,
        // "walk_R" with an unflipped one.
        var look = Fighters.Named("Ceres").Look;
        var pose = Clips.Of(look).Named(clip.Replace("_R", "")).At(time);
        using var view = View(FigureStyle.Fighter with { Moonlit = null }, FighterMotions.All(look));
        Assert.InRange(Difference(view, clip, time, Figure.Draw(look, pose, flip: !clip.EndsWith("_R"))), 0, allowed);
    }

    [Theory]
    [InlineData("enemy_0003", "attack", 250, OnTheWay)]
    [InlineData("enemy_0013", "down", 1040, OnTheWay)]
    [InlineData("enemy_0014", "magic_R", 960, Turning)]
    public void An_enemy_looks_like_its_drawing(string code, string clip, int time, double allowed)
    {
        var enemy = Enemies.All.First(enemy => enemy.Code == code);
        var style = FigureStyle.Enemy(enemy) with { Moonlit = null };
        var motion = EnemyMotion.All(enemy).First(motion => motion.Name == clip);
        // First throws when no frame begins at exactly this time, so the times given above must be
        // those of real frames, not moments between them.
        var pieces = motion.Frames.First(frame => frame.Time == time).Pieces;
        string drawing = PieceDrawing.Whole(pieces, style.Inked, style.ContourShift, mirrored: false);
        using var view = View(style, EnemyMotion.All(enemy));
        Assert.InRange(Difference(view, clip, time, drawing), 0, allowed);
    }

    [Fact]
    public void Moonlight_shows_only_over_the_contour()
    {
        var look = Fighters.Named("Ceres").Look;
        using var dark = View(FigureStyle.Fighter with { Moonlit = null }, FighterMotions.All(look));
        using var moonlit = View(FigureStyle.Fighter, FighterMotions.All(look));
        using var before = Shown(dark, "wait_R", 0, 1);
        using var after = Shown(moonlit, "wait_R", 0, 1);
        int lit = 0;
        for (int y = 0; y < Size; y++)
        for (int x = 0; x < Size; x++)
        {
            // A pixel counts as lit when its alpha rises by more than 128, which can only happen
            // where the dark figure left room. Where that figure was fully opaque, red may shift
            // by 40 at most. Other pixels, half covered and little changed, are not judged.
            if (after.GetPixel(x, y).Alpha - before.GetPixel(x, y).Alpha > 128)
                lit++;
            else if (before.GetPixel(x, y).Alpha == 255)
                // Soft edges let a little of it through.
                Assert.InRange(after.GetPixel(x, y).Red - before.GetPixel(x, y).Red, -40, 40);
        }
        // The lower bound fails a figure without any moonlight, the upper one a glow that spreads:
        // 400 of the 78,400 pixels is about half a percent.
        Assert.InRange(lit, 30, 400);
    }

    [Theory]
    [InlineData("Oriel")]
    [InlineData("Nagi")] // seen from the other side
    public void A_portrait_looks_like_its_drawing_with_every_feeling(string name)
    {
        var look = Fighters.Named(name).Look;
        using var view = View(FigureStyle.Portrait, PortraitMotions.ForScenes(look));
        for (int i = 0; i < 6; i++)
        {
            string drawing = Portrait.Draw(look, PortraitFace.Six[i]);
            // Clips count from 1 and faces from 0, so face 0 is compared with "story_01". At half
            // the scale twice as much of the portrait fits on the canvas.
            Assert.InRange(Difference(view, $"story_0{i + 1}", 0, drawing, 0.5f), 0, Same);
        }
    }

    [Fact]
    public void A_figure_that_only_moves_differently_is_packed_anew()
    {
        // Both figures consist of the same circle; only the joint that carries it is turned. The
        // hash must therefore cover the movement and not just the painted images.
        static Draft Turned(double degrees)
        {
            var puppet = new Puppet();
            puppet.Mark(Joint.Start.Turn(degrees), Circle(0, 10, 5, "#DBA53F"));
            return Drafts.Figure(FigureStyle.Fighter, [new("wait", 100, true, null, null, false, [(0, puppet.Pieces)])]);
        }
        // Without this line a hash that differs on every call would pass the next one.
        Assert.Equal(Turned(10).Hash, Turned(10).Hash);
        Assert.NotEqual(Turned(10).Hash, Turned(50).Hash);
    }

    /// <summary>
    /// The painted files share one random path and differ in their extensions, and the view is
    /// given the path without any. They are deleted before the caller gets the view, so FigureView
    /// must have read all it needs by the end of its constructor.
    /// </summary>
    static FigureView View(FigureStyle style, IEnumerable<MotionFrames> motions)
    {
        string path = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        var files = Drafts.Figure(style, motions).Paint().ToDictionary(file => path + file.Extension, file => file.Content);
        foreach (var (file, content) in files)
        {
            File.WriteAllBytes(file, content);
        }
        try
        {
            return new FigureView(path);
        }
        finally
        {
            foreach (string file in files.Keys)
            {
                File.Delete(file);
            }
        }
    }

    /// <summary>
    /// The caller owns the bitmap and must dispose it. Times come in milliseconds and are handed on
    /// in seconds, 250 as 0.25. The figure's origin lies at (140, 224), and Difference has to put
    /// the drawing in the same spot.
    /// </summary>
    static SKBitmap Shown(FigureView view, string clip, int time, float scale)
    {
        var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        view.Draw(canvas, clip, time / 1000.0, Size / 2, Size * 0.8f, scale);
        return picture;
    }

    /// The share of visible pixels that differ clearly.
    static double Difference(FigureView view, string clip, int time, string drawing, float zoom = 1)
    {
        float scale = Scale * zoom;
        // Size and origin are divided by the scale because the painter multiplies by it again. At
        // 0.5 the document is 560 units wide with its origin at (280, 448), which lands on 280
        // pixels and (140, 224).
        using var expected = Painter.Picture(
            Document((int)(Size / scale), (int)(Size / scale), Group(drawing, Size / 2 / scale, Size * 0.8 / scale)),
            scale
        );
        using var actual = Shown(view, clip, time, scale);
        int visible = 0;
        int different = 0;
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                var (a, b) = (expected.GetPixel(x, y), actual.GetPixel(x, y));
                visible += a.Alpha > 128 || b.Alpha > 128 ? 1 : 0;
                // Colours are weighted by alpha, so that a difference in a faint pixel counts for
                // less. Between opaque pixels the three channels must differ by more than 200 in
                // sum: red 255 against 55 still passes, against 54 it does not.
                int distance =
                    Math.Abs(a.Red * a.Alpha - b.Red * b.Alpha)
                    + Math.Abs(a.Green * a.Alpha - b.Green * b.Alpha)
                    + Math.Abs(a.Blue * a.Alpha - b.Blue * b.Alpha);
                different += distance > 200 * 255 || Math.Abs(a.Alpha - b.Alpha) > 128 ? 1 : 0;
            }
        }
        // Two empty pictures would agree everywhere and prove nothing, and the division below
        // would be 0 / 0.
        Assert.NotEqual(0, visible);
        return (double)different / visible;
    }
}
