using Engine;
using Orvane.Core;
using SkiaSharp;

namespace Play;

/// <summary>What the title shows first, drawn before there is a stage: the player sees the game as soon as it has a window.</summary>
internal static class FirstPicture
{
    /// <param name="name">The season's picture; the usual one takes its place where it is not at hand.</param>
    public static void Draw(SKCanvas canvas, string name)
    {
        canvas.Clear(SKColors.Black);
        using var bitmap = Read(Find(name) ?? Find(TitleBackGround.UsualPicture));
        if (bitmap is null)
            return;
        var room = canvas.DeviceClipBounds;
        float scale = Math.Min(room.Width / Stage.DesignSize.X, room.Height / Stage.DesignSize.Y);
        var (width, height) = (Stage.DesignSize.X * scale, Stage.DesignSize.Y * scale);
        var place = SKRect.Create((room.Width - width) / 2, (room.Height - height) / 2, width, height);
        canvas.DrawBitmap(bitmap, place, new SKSamplingOptions(SKFilterMode.Linear));
        // As the style title-dusk has it.
        using var dusk = new SKPaint { Color = new SKColor(0x0E, 0x27, 0x30, 140) };
        canvas.DrawRect(place, dusk);
    }

    private static string? Find(string name) => ContentFolders.Assets.Find(name, ".webp", ".png");

    /// <summary>In the size in which the window opens: that takes half the time. Null when there is no such file, or none that can be read.</summary>
    private static SKBitmap? Read(string? file)
    {
        using var codec = file is null ? null : SKCodec.Create(file);
        return codec is null ? null : SKBitmap.Decode(codec, codec.Info.WithSize(codec.GetScaledDimensions(1 / Picture.PixelsPerUnit)));
    }
}
