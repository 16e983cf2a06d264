/*
 * Builds the animated figures of battle effects. Small effects come from Effects.All and again
 * under the fixed names; each name gives two packages that share one drawing function, which joins
 * the clip from Clip with the spreading ground from Ground. Both motions take their length from
 * the same grow, hold and fade times, so they end together. Large effects follow with two motions
 * of their own.
 */
namespace Art;

/// <summary>
/// Battle effects: three drawings each that grow, hold and fade in one clip, "anime_1". What spreads on the ground meanwhile is "ground".
/// </summary>
internal static class EffectPackages
{
    /// <summary>Effects that battles ask for by fixed names.</summary>
    private static readonly (string Name, string Key)[] Fixed =
    [
        ("battle_effect_0000_06_0", "revive"),
        ("battle_effect_0000_11_0", "hit"),
        ("battle_effect_0000_31_1", "up"),
        ("battle_effect_0000_42_5", "silence"),
        ("battle_effect_0000_43_5", "stun"),
        ("battle_effect_0000_62_0", "curse"),
        ("battle_effect_0000_114_0", "dark"),
        ("battle_effect_delay_damage", "curse"),
    ];

    private static readonly FigureStyle Style = new(76, 3, silhouettes => silhouettes, (0, 0)); // shown at up to 2.2 times its size
    private static readonly FigureStyle Large = new(240, Painter.PixelsPerUnit, silhouettes => silhouettes, (0, 0));

    /// <summary>
    /// One key can be drawn under several names: "hit" becomes battle_effect_hit and
    /// battle_effect_0000_11_0. Keys in Fixed must exist in Effects.All, or First throws when the
    /// figure is prepared.
    /// </summary>
    public static IEnumerable<Package> All() =>
        Effects
            .All.Select(effect => ("battle_effect_" + effect.Key, effect.Key))
            .Concat(Fixed)
            .SelectMany(effect => Both(effect.Item1, effect.Key))
            .Concat(LargeEffects.All.Select(Special));

    /// <summary>What special skills show in place of the small drawings.</summary>
    private static Package Special(string key) =>
        new($"figures/gameobject/ec/battle_effect_{key}_large/battle_effect_{key}_large_control", () =>
            Drafts.Figure(Large, [LargeEffects.Gather(key), LargeEffects.Burst(key)])
        );

    /// <summary>Effects look alike from both sides, so that signs stay readable.</summary>
    private static IEnumerable<Package> Both(string name, string key)
    {
        Draft Draw() => Drafts.Figure(Style, [Clip(key), Ground(key)]);
        yield return new($"figures/gameobject/ec/{name}/{name}_control", Draw);
        // The "_r" stands at the end of the folder and again after "_control"; the drawing itself
        // is not mirrored.
        yield return new($"figures/gameobject/ec/{name}_r/{name}_control_r", Draw);
    }

    private static MotionFrames Clip(string key)
    {
        var (_, grow, hold, fade) = Effects.All.First(effect => effect.Key == key);
        int length = grow + hold + fade;
        // With grow 4, hold 10 and fade 6 the moments are 0, 2, 4, 5, 9, 14, 17 and 20. The one at
        // grow + 1 brings in the second drawing right after the first is full. The moments rise
        // strictly only if grow and fade are at least 2 and hold at least 4, as the halves are
        // whole numbers.
        var moments = new[] { 0, grow / 2, grow, grow + 1, grow + hold / 2, grow + hold, grow + hold + fade / 2, length };
        return new("anime_1", length, false, grow, null, false, [.. moments.Select(time => (time, At(key, time, grow, hold, fade)))]);
    }

    private static MotionFrames Ground(string key)
    {
        var (_, grow, hold, fade) = Effects.All.First(effect => effect.Key == key);
        int length = grow + hold + fade;
        PuppetPiece Spread(double size, double opacity) =>
            new(
                "ground",
                PieceLayer.Over,
                Joint.Start.Stretch(size, size),
                PieceDrawing.Content(Effects.Ground(key)),
                "",
                Effects.Ground(key),
                Opacity: opacity
            );
        // The ground reaches its full size when growing ends, creeps on to 1.1 while the effect
        // holds, and is transparent at 1.35 by the end.
        return new(
            "ground",
            length,
            false,
            grow,
            null,
            false,
            [(0, [Spread(0.5, 0.6)]), (grow, [Spread(1, 1)]), (grow + hold, [Spread(1.1, 1)]), (length, [Spread(1.35, 0)])]
        );
    }

    private static IReadOnlyList<PuppetPiece> At(string key, double time, int grow, int hold, int fade)
    {
        // The first drawing grows from 0.8 to 1. This divides by grow, which must not be 0.
        if (time <= grow)
            return [Piece(key, 0, Joint.Start.Stretch(0.8 + 0.2 * time / grow, 0.8 + 0.2 * time / grow), 1)];
        if (time <= grow + hold)
        {
            // The second drawing starts larger and settles to 1 halfway through the hold: with
            // hold 10, one step in gives 1.12 - 0.12 * 0.2 = 1.096, and five steps in give 1.
            double size = 1.12 - 0.12 * Math.Min(1, (time - grow) / hold * 2);
            return [Piece(key, 1, Joint.Start.Stretch(size, size), 1)];
        }
        // From 0 to 1 over the fade: halfway, the third drawing has risen 4 units at half opacity.
        // Only times after the hold come here, so fade is above 0.
        double gone = (time - grow - hold) / fade;
        return [Piece(key, 2, Joint.Start.Move(0, -8 * gone), 1 - gone)];
    }

    private static PuppetPiece Piece(string key, int frame, Joint joint, double opacity)
    {
        string drawing = Effects.Frame(key, frame);
        // Frames count from 0 but pieces are named from 1, so frame 0 is "frame-1".
        return new($"frame-{frame + 1}", PieceLayer.Over, joint, PieceDrawing.Content(drawing), "", drawing, Opacity: opacity);
    }
}
