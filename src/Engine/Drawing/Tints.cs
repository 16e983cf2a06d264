using SkiaSharp;

namespace Engine;

/// <summary>Colour filters, kept because making one each frame would cost more than drawing with it.</summary>
internal sealed class Tints
{
    public SKColorFilter Grey { get; } =
        SKColorFilter.CreateColorMatrix([
            0.24f,
            0.47f,
            0.09f,
            0,
            0.06f,
            0.24f,
            0.47f,
            0.09f,
            0,
            0.06f,
            0.24f,
            0.47f,
            0.09f,
            0,
            0.06f,
            0,
            0,
            0,
            1,
            0,
        ]);

    /// <summary>Null for white, which changes nothing.</summary>
    public SKColorFilter? For(Colour colour)
    {
        var solid = colour.WithOpacity(1);
        if (solid == Colour.White)
            return null;
        if (filters.TryGetValue(solid, out var filter))
            return filter;
        if (filters.Count == most)
            Forget();
        return filters[solid] = SKColorFilter.CreateBlendMode(solid.ToSkia(), SKBlendMode.Modulate);
    }

    private const int most = 256;

    private readonly Dictionary<Colour, SKColorFilter> filters = [];

    private void Forget()
    {
        foreach (var filter in filters.Values)
            filter.Dispose();
        filters.Clear();
    }
}
