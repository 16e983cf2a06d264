using System.Diagnostics;
using System.Globalization;
using Engine;
using Orvane.Core;
using SkiaSharp;

namespace Play;

/// <summary>The game's pictures, drawn by a program of their own at the very first start: the window shows how far that is.</summary>
internal sealed class FirstDrawing : IDisposable
{
    /// <summary>Null from the second start on.</summary>
    public static FirstDrawing? BeginIfNeeded() => File.Exists(Path.Combine(ContentFolders.Build, "art.json")) ? null : new();

    private FirstDrawing()
    {
        var start = new ProcessStartInfo("bash", ["-c", ". .ci/build; alone draw_pictures --percent"])
        {
            WorkingDirectory = ContentFolders.Root,
            RedirectStandardOutput = true,
        };
        program = Process.Start(start)!;
        reading = Task.Run(Follow);
    }

    /// <summary>Ends when all pictures are there; never when they can't be drawn.</summary>
    public Task Done => done.Task;

    public void Draw(SKCanvas canvas)
    {
        // The title's is among the first that are drawn.
        picture ??= FirstPicture.Read(TitleBackGround.UsualPicture);
        FirstPicture.Draw(canvas, picture);
        var room = canvas.DeviceClipBounds;
        using var _ = new SKAutoCanvasRestore(canvas);
        canvas.Translate(room.Width / 2f, room.Height / 2f);
        canvas.Scale(Math.Min(room.Width / Stage.DesignSize.X, room.Height / Stage.DesignSize.Y));
        if (picture is null)
            DrawNight(canvas);
        using var ink = new SKPaint
        {
            Color = new(0x2B, 0x1B, 0x26),
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 5,
        };
        using var light = new SKPaint { Color = new(0xFC, 0xF4, 0xE0), IsAntialias = true };
        string text =
            hasFailed ? "絵を描けませんでした。理由はコンソールにあります。"
            : percent == 0 ? "絵の具を溶いています"
            : $"絵を描いています　{percent}%";
        canvas.DrawText(text, 0, 232, SKTextAlign.Center, font, ink);
        canvas.DrawText(text, 0, 232, SKTextAlign.Center, font, light);
        if (hasFailed)
            return;
        var bar = new SKRoundRect(SKRect.Create(-180, 252, 360, 12), 6);
        canvas.DrawRoundRect(bar, ink);
        light.Color = new(0x12, 0x23, 0x2A);
        canvas.DrawRoundRect(bar, light);
        canvas.ClipRoundRect(bar, antialias: true);
        light.Color = new(0xFF, 0xB3, 0x48);
        canvas.DrawRect(-180, 252, 3.6f * percent, 12, light);
    }

    /// <summary>The drawing ends with the window. What was drawn by then is drawn again the next time.</summary>
    public void Dispose()
    {
        if (!program.HasExited)
            program.Kill(entireProcessTree: true);
        reading.Wait();
        program.Dispose();
        picture?.Dispose();
        font.Dispose();
    }

    private readonly Process program;
    private readonly Task reading;
    private readonly TaskCompletionSource done = new();
    private readonly SKFont font = new(SKTypeface.FromFile(Path.Combine(ContentFolders.Content, "fonts", "Mplus1-ExtraBold.otf")), 20);
    private SKBitmap? picture;
    private volatile int percent;
    private volatile bool hasFailed;

    private static void DrawNight(SKCanvas canvas)
    {
        using var glow = SKShader.CreateRadialGradient(
            default,
            420,
            [new(0x24, 0x69, 0x6C), new(0x0E, 0x27, 0x30)],
            SKShaderTileMode.Clamp
        );
        using var night = new SKPaint { Shader = glow };
        var (width, height) = (Stage.DesignSize.X, Stage.DesignSize.Y);
        canvas.DrawRect(-width / 2, -height / 2, width, height, night);
    }

    private void Follow()
    {
        while (program.StandardOutput.ReadLine() is { } line)
        {
            bool tellsHowFar = int.TryParse(line.Split(" %")[0], CultureInfo.InvariantCulture, out int now);
            if (tellsHowFar)
                percent = now;
            // Each tenth is enough for those who look at the console.
            if (!tellsHowFar || now % 10 == 0)
                Console.WriteLine(line);
        }
        program.WaitForExit();
        hasFailed = program.ExitCode != 0;
        if (!hasFailed)
            done.SetResult();
    }
}
