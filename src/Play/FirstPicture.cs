using Engine;
using Orvane.Core;
using SkiaSharp;

namespace Play;

/// <summary>What the title shows first, drawn before there is a stage: the player sees the game as soon as it has a window.</summary>
internal static class FirstPicture
{
    /// <summary>For another thread, while the window opens. Null when there is no picture, or none that can be read.</summary>
    /// <param name="name">The season's picture; the usual one takes its place where it is not at hand.</param>
    public static SKBitmap? Read(string name)
    {
        using var codec = (Find(name) ?? Find(TitleBackGround.UsualPicture)) is { } file ? SKCodec.Create(file) : null;
        // In the size in which the window opens: that takes half the time.
        return codec is null ? null : SKBitmap.Decode(codec, codec.Info.WithSize(codec.GetScaledDimensions(1 / Picture.PixelsPerUnit)));
    }

    public static void Draw(SKCanvas canvas, SKBitmap? picture)
    {
        canvas.Clear(SKColors.Black);
        if (picture is null)
            return;
        var room = canvas.DeviceClipBounds;
        float scale = Math.Min(room.Width / Stage.DesignSize.X, room.Height / Stage.DesignSize.Y);
        var (width, height) = (Stage.DesignSize.X * scale, Stage.DesignSize.Y * scale);
        var place = SKRect.Create((room.Width - width) / 2, (room.Height - height) / 2, width, height);
        canvas.DrawBitmap(picture, place, new SKSamplingOptions(SKFilterMode.Linear));
        // As the style title-dusk has it.
        using var dusk = new SKPaint { Color = new SKColor(0x0E, 0x27, 0x30, 140) };
        canvas.DrawRect(place, dusk);
    }

    private static string? Find(string name) => ContentFolders.Assets.Find(name, ".webp", ".png");
}
