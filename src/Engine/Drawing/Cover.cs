using SkiaSharp;

namespace Engine;

/// <summary>
/// Where a large picture shows anything. Its empty parts need not be drawn, and its solid ones need no blending: together they are most of
/// a place's layers.
/// </summary>
internal sealed class Cover
{
    public required SKRectI[] Solid { get; init; }

    public required SKRectI[] Translucent { get; init; }

    /// <summary>Looks through all pixels: a matter for the thread that decodes the picture.</summary>
    public static Cover Of(SKBitmap picture)
    {
        int across = (picture.Width + tile - 1) / tile;
        int down = (picture.Height + tile - 1) / tile;
        var kinds = new Kind[across, down];
        for (int y = 0; y < down; y++)
        for (int x = 0; x < across; x++)
            kinds[x, y] = KindOf(picture, SKRectI.Create(x * tile, y * tile, tile, tile));
        return new() { Solid = Join(kinds, Kind.Solid, picture), Translucent = Join(kinds, Kind.Translucent, picture) };
    }

    private const int tile = 64;

    /// <summary>A shrunk picture mixes neighbouring pixels: a solid part must be solid a little beyond its edge too.</summary>
    private const int reach = 8;

    private enum Kind
    {
        Empty,
        Translucent,
        Solid,
    }

    private static Kind KindOf(SKBitmap picture, SKRectI area)
    {
        area.Inflate(reach, reach);
        area.Intersect(SKRectI.Create(picture.Width, picture.Height));
        bool isEmpty = true;
        bool isSolid = true;
        var pixels = picture.GetPixelSpan();
        for (int y = area.Top; y < area.Bottom; y++)
        {
            var row = pixels.Slice(y * picture.RowBytes + area.Left * 4, area.Width * 4);
            for (int alpha = 3; alpha < row.Length; alpha += 4)
            {
                isEmpty &= row[alpha] == 0;
                isSolid &= row[alpha] == 255;
            }
            if (!isEmpty && !isSolid)
                return Kind.Translucent;
        }
        return isSolid ? Kind.Solid : Kind.Empty;
    }

    /// <summary>As few rectangles as follow from joining neighbours to rows, and equal rows to blocks.</summary>
    private static SKRectI[] Join(Kind[,] kinds, Kind wanted, SKBitmap picture)
    {
        var blocks = new List<SKRectI>();
        for (int y = 0; y < kinds.GetLength(1); y++)
        for (int x = 0; x < kinds.GetLength(0); x++)
        {
            int left = x;
            while (x < kinds.GetLength(0) && kinds[x, y] == wanted)
                x++;
            if (x == left)
                continue;
            var row = new SKRectI(left * tile, y * tile, Math.Min(x * tile, picture.Width), Math.Min((y + 1) * tile, picture.Height));
            int above = blocks.FindIndex(block => block.Bottom == row.Top && block.Left == row.Left && block.Right == row.Right);
            if (above < 0)
                blocks.Add(row);
            else
                blocks[above] = blocks[above] with { Bottom = row.Bottom };
        }
        return [.. blocks];
    }
}
