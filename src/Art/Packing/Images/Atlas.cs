using SkiaSharp;

namespace Art;

/// <summary>Many small pictures on one large one.</summary>
internal static class Atlas
{
    private const int Gap = 2; // or neighbours would shine in when a picture is drawn between pixels

    /// <summary>Lays the sprites in rows, tall ones first, and tells where each lies.</summary>
    public static (SKBitmap Picture, SKRectI[] Places) Lay(IReadOnlyList<Sprite> sprites)
    {
        double area = sprites.Sum(sprite => (double)(sprite.Bitmap.Width + Gap) * (sprite.Bitmap.Height + Gap));
        int width = Math.Max(sprites.Max(sprite => sprite.Bitmap.Width) + Gap * 2, (int)Math.Sqrt(area * 1.1));
        var places = new SKRectI[sprites.Count];
        int x = Gap;
        int y = Gap;
        int row = 0;
        foreach (int i in Enumerable.Range(0, sprites.Count).OrderByDescending(i => sprites[i].Bitmap.Height))
        {
            var bitmap = sprites[i].Bitmap;
            if (x + bitmap.Width + Gap > width)
            {
                x = Gap;
                y += row + Gap;
                row = 0;
            }
            places[i] = SKRectI.Create(x, y, bitmap.Width, bitmap.Height);
            x += bitmap.Width + Gap;
            row = Math.Max(row, bitmap.Height);
        }
        var picture = new SKBitmap(new SKImageInfo(width, y + row + Gap, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        for (int i = 0; i < sprites.Count; i++)
            canvas.DrawBitmap(sprites[i].Bitmap, places[i].Left, places[i].Top, SKSamplingOptions.Default);
        return (picture, places);
    }
}
