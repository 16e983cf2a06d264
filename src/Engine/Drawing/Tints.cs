using SkiaSharp;

namespace Engine;

/// <summary>Colour filters, kept because making one each frame would cost more than drawing with it.</summary>
internal sealed class Tints
{
    /// <summary>Leaves of a picture only its outline, in white.</summary>
    public SKColorFilter White { get; } = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);

    /// <summary>Takes light away from what is there.</summary>
    public SKBlender Subtracting =>
        field ??= SKRuntimeEffect
            .BuildBlender("half4 main(half4 src, half4 dst) { return half4(max(dst.rgb - src.rgb, 0), dst.a); }")
            .Build();

    /// <summary>Null for white, which changes nothing.</summary>
    public SKColorFilter? For(Colour colour)
    {
        var solid = colour.WithOpacity(1);
        if (solid == Colour.White)
            return null;
        if (filters.TryGetValue(solid, out var filter))
            return filter;
        Forget(filters);
        return filters[solid] = SKColorFilter.CreateBlendMode(solid.ToSkia(), SKBlendMode.Modulate);
    }

    /// <summary>Changes the picture's own colours, multiplies them with one colour and adds another.</summary>
    public SKColorFilter? For(Colour colour, Colour light, Look look)
    {
        if (look == Look.Plain && light == Colour.Black)
            return For(colour);
        var key = (colour.ToSkia(0), light.ToSkia(0), look);
        if (lit.TryGetValue(key, out var filter))
            return filter;
        Forget(lit);
        filter = SKColorFilter.CreateLighting(colour.ToSkia(), light.ToSkia());
        if (look != Look.Plain)
            filter = SKColorFilter.CreateCompose(filter, Of(look));
        return lit[key] = filter;
    }

    /// <summary>
    /// Turns a picture's opacity into one colour that has come as far along it as a share says: what is most solid is covered first, what is
    /// empty last.
    /// </summary>
    public SKColorFilter Along(float share, Colour colour)
    {
        var key = ((int)(share * steps + 0.5f), colour.ToSkia());
        if (along.TryGetValue(key, out var filter))
            return filter;
        Forget(along);
        float begin = (float)key.Item1 / steps * (steepness + 1) - steepness;
        return along[key] = SKColorFilter.CreateColorMatrix([
            .. (ReadOnlySpan<float>)[0, 0, 0, 0, colour.R],
            .. (ReadOnlySpan<float>)[0, 0, 0, 0, colour.G],
            .. (ReadOnlySpan<float>)[0, 0, 0, 0, colour.B],
            .. (ReadOnlySpan<float>)[0, 0, 0, steepness, begin],
        ]);
    }

    private const int most = 512;
    private const int steps = 100;

    /// <summary>How sharp the edge is: at 1 everything would fade at once.</summary>
    private const float steepness = 10;

    private readonly Dictionary<Colour, SKColorFilter> filters = [];
    private readonly Dictionary<(SKColor, SKColor, Look), SKColorFilter> lit = [];
    private readonly Dictionary<(int, SKColor), SKColorFilter> along = [];

    /// <summary>How much of the picture's brightness comes out as red, green and blue, and what is added.</summary>
    private static SKColorFilter Of(Look look) =>
        look switch
        {
            Look.Grey => Toned(1, 1, 1, 0.06f),
            Look.Sepia => Toned(1.12f, 0.94f, 0.7f, 0.05f),
            Look.Worn => Toned(1.1f, 1, 0.8f, 0.03f),
            _ => SKColorFilter.CreateLighting(SKColors.White, new(41, 41, 41)),
        };

    private static SKColorFilter Toned(float red, float green, float blue, float more)
    {
        return SKColorFilter.CreateColorMatrix([.. Row(red), .. Row(green), .. Row(blue), 0, 0, 0, 1, 0]);

        float[] Row(float share) => [0.24f * share, 0.47f * share, 0.09f * share, 0, more * share];
    }

    /// <summary>Makes room when something that changes all the time has filled it.</summary>
    private static void Forget<T>(Dictionary<T, SKColorFilter> kept)
        where T : notnull
    {
        if (kept.Count < most)
            return;
        foreach (var filter in kept.Values)
            filter.Dispose();
        kept.Clear();
    }
}
