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

    /// <summary>Multiplies by one colour, then adds another.</summary>
    public SKColorFilter Lit(Colour colour, Colour light)
    {
        var key = (colour.ToSkia(0), light.ToSkia(0));
        if (lit.TryGetValue(key, out var filter))
            return filter;
        if (lit.Count == most)
            Forget();
        return lit[key] = SKColorFilter.CreateLighting(colour.ToSkia(), light.ToSkia());
    }

    private const int most = 256;

    private readonly Dictionary<Colour, SKColorFilter> filters = [];
    private readonly Dictionary<(SKColor, SKColor), SKColorFilter> lit = [];

    private void Forget()
    {
        foreach (var filter in filters.Values)
            filter.Dispose();
        filters.Clear();
        foreach (var filter in lit.Values)
            filter.Dispose();
        lit.Clear();
    }
}
