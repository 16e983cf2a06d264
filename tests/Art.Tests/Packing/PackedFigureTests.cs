using SkiaSharp;

namespace Art.Tests.Packing;

/// A packed figure is many images that are moved; on the screen it must look like the one drawing that it was made from.
public class PackedFigureTests
{
    const int Size = 280;
    const float Scale = 1; // small: what moves by half a unit on its way between two frames still covers the same pixels

    public static TheoryData<string, int> Moments =>
        new()
        {
            { "wait", 0 },
            { "wait_R", 700 },
            { "walk", 130 },
            { "walk_R", 371 },
            { "attack", 250 },
            { "attack_R", 401 },
            { "magic_R", 640 },
            { "down", 333 },
            { "tumble", 500 },
            { "down_R", 700 },
            { "win", 180 },
        };

    [Theory]
    [MemberData(nameof(Moments))]
    public void A_fighter_looks_like_its_drawing_at_any_moment(string clip, int time)
    {
        var look = Fighters.Named("Ceres").Look;
        bool left = !clip.EndsWith("_R");
        var pose = Clips.Named(clip.Replace("_R", "")).At(time);
        using var view = View(FigureStyle.Fighter, FighterMotions.All(look));
        Assert.InRange(Difference(view, clip, time, Figure.Draw(look, pose, left)), 0, 0.03);
    }

    [Theory]
    [InlineData("enemy_0003", "attack", 250)]
    [InlineData("enemy_0014", "magic_R", 960)]
    [InlineData("enemy_0013", "down", 1040)]
    public void An_enemy_looks_like_its_drawing(string code, string clip, int time)
    {
        var enemy = Enemies.All.First(enemy => enemy.Code == code);
        var motion = EnemyMotion.All(enemy).First(motion => motion.Name == clip);
        var pieces = motion.Frames.First(frame => frame.Time == time).Pieces;
        var style = FigureStyle.Enemy(enemy);
        string drawing = PieceDrawing.Whole(pieces, style.Inked, style.ContourShift, mirrored: false);
        using var view = View(style, EnemyMotion.All(enemy));
        Assert.InRange(Difference(view, clip, time, drawing), 0, 0.06);
    }

    [Fact]
    public void A_portrait_looks_like_its_drawing_with_every_feeling()
    {
        var look = Fighters.Named("Oriel").Look;
        using var view = View(FigureStyle.Portrait, PortraitMotions.ForScenes(look));
        for (int i = 0; i < 6; i++)
        {
            string drawing = Portrait.Draw(look, PortraitFace.Six[i]);
            Assert.InRange(Difference(view, $"story_0{i + 1}", 0, drawing, 0.5f), 0, 0.03);
        }
    }

    static FigureView View(FigureStyle style, IEnumerable<MotionFrames> motions)
    {
        var files = Drafts.Figure(style, motions).Paint().ToDictionary(file => file.Extension, file => file.Content);
        string path = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        File.WriteAllBytes(path + ".json", files[".json"]);
        File.WriteAllBytes(path + ".png", files[".png"]);
        try
        {
            return new FigureView(path);
        }
        finally
        {
            File.Delete(path + ".json");
            File.Delete(path + ".png");
        }
    }

    /// The share of visible pixels that differ clearly.
    static double Difference(FigureView view, string clip, int time, string drawing, float zoom = 1)
    {
        float scale = Scale * zoom;
        using var expected = Painter.Picture(
            Document((int)(Size / scale), (int)(Size / scale), Group(drawing, Size / 2 / scale, Size * 0.8 / scale)),
            scale
        );
        using var actual = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(actual))
        {
            canvas.Clear();
            view.Draw(canvas, clip, time, Size / 2, Size * 0.8f, scale);
        }
        int visible = 0;
        int different = 0;
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                var (a, b) = (expected.GetPixel(x, y), actual.GetPixel(x, y));
                visible += a.Alpha > 128 || b.Alpha > 128 ? 1 : 0;
                int distance =
                    Math.Abs(a.Red * a.Alpha - b.Red * b.Alpha)
                    + Math.Abs(a.Green * a.Alpha - b.Green * b.Alpha)
                    + Math.Abs(a.Blue * a.Alpha - b.Blue * b.Alpha);
                different += distance > 200 * 255 || Math.Abs(a.Alpha - b.Alpha) > 128 ? 1 : 0;
            }
        }
        Assert.NotEqual(0, visible);
        return (double)different / visible;
    }
}
