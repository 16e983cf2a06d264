using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Benchmarks;

/// <summary>What both sides of the frame benchmark draw, with the files that our layer loads.</summary>
internal sealed class ReferenceScene : IDisposable
{
    public const int Pictures = 200;
    public const int Labels = 80;
    public const int ChangingLabels = 10;
    public const int Masks = 10;
    public const int Figures = 16;
    public const int FigureParts = 12;
    public const int PartSide = 40;

    public string Folder { get; } = Directory.CreateTempSubdirectory("frame-").FullName;

    public SKImage Picture { get; }

    public SKImage FigureAtlas { get; }

    public ReferenceScene()
    {
        Picture = Save("leaf.png", Draw(64, 64, static canvas => Blob(canvas, 32, 32, 28, SKColors.SeaGreen)));
        FigureAtlas = Save("figure.png", Draw(PartSide * FigureParts, PartSide, DrawParts));
        File.WriteAllText(Path.Combine(Folder, "figure.figure"), FigureJson());
    }

    public static Vector2 PicturePlace(int index) => new(-540 + index % 20 * 56, 290 - index / 20 * 60);

    public static float PictureTurn(int index, int frame) => index * 7 + frame * 3;

    public static Vector2 LabelPlace(int index) => new(-460 + index % 8 * 130, 280 - index / 8 * 58);

    public static string LabelText(int index, int frame) =>
        index < ChangingLabels ? $"残り{frame * 37 + index}秒で閉館" : $"夜ふかし図書館 {index}号室";

    public static Vector2 FigurePlace(int index) => new(-500 + index % 8 * 140, -60 - index / 8 * 120);

    public static Vector2 PartPlace(int part, float share) => new(part % 3 * 20 - 20, part / 3 * 18 + 6 * share);

    public static float PartTurn(int part, float share) => part * 5 + 20 * share;

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    private SKImage Save(string name, SKImage image)
    {
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(Folder, name), data.ToArray());
        return image;
    }

    private static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    private static void DrawParts(SKCanvas canvas)
    {
        for (int i = 0; i < FigureParts; i++)
            Blob(canvas, PartSide * i + PartSide / 2, PartSide / 2, PartSide / 2 - 3, SKColor.FromHsl(i * 30, 60, 50));
    }

    private static void Blob(SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawCircle(x, y, radius, paint);
    }

    private static string FigureJson()
    {
        var json = new StringBuilder("{\"height\":80,\"parts\":[");
        for (int i = 0; i < FigureParts; i++)
            json.Append(
                FormattableString.Invariant(
                    $"{(i > 0 ? "," : "")}{{\"name\":\"p{i}\",\"rect\":[{PartSide * i},0,{PartSide},{PartSide}],\"pivot\":[{PartSide / 2},{PartSide / 2}]}}"
                )
            );
        json.Append("],\"clips\":{\"wait\":{\"length\":1000,\"loop\":true,\"frames\":[");
        for (int key = 0; key <= 2; key++)
        {
            json.Append(FormattableString.Invariant($"{(key > 0 ? "," : "")}{{\"t\":{key * 500},\"parts\":["));
            float share = key == 1 ? 1 : 0;
            for (int i = 0; i < FigureParts; i++)
            {
                var place = PartPlace(i, share);
                json.Append(FormattableString.Invariant($"{(i > 0 ? "," : "")}[{i},{place.X},{place.Y},{PartTurn(i, share)},1,1,1]"));
            }
            json.Append("]}");
        }
        return json.Append("]}}}").ToString();
    }
}
