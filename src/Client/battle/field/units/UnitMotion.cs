using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>How a fighter comes onto the field or leaves it: the way, how late, and how fast.</summary>
internal sealed record UnitMotion(string Name, float Delay, float Speed)
{
    /// <summary>Leaves the field head over heels.</summary>
    public const string TUMBLE_ANIMATION_CODE = "battle_motion_out_0010_0020";

    public static UnitMotion DrawIn(UnitMasterVO master) =>
        Draw(master, master.battle_motion_in_1, master.battle_motion_in_2, master.battle_motion_in_3);

    public static UnitMotion DrawOut(UnitMasterVO master) =>
        Draw(master, master.battle_motion_out_1, master.battle_motion_out_2, master.battle_motion_out_3);

    /// <summary>The way back in that fits this way out; none for one that leads nowhere.</summary>
    public UnitMotion? Return() => entries.TryGetValue(Name, out var entry) ? this with { Name = entry } : null;

    private static readonly Dictionary<string, string> entries = new()
    {
        ["battle_motion_out_0010_0000"] = "battle_motion_in_0010_0000",
        ["battle_motion_out_0020_0000"] = "battle_motion_in_0020_0000",
        ["battle_motion_out_0021_0000"] = "battle_motion_in_0021_0000",
        [TUMBLE_ANIMATION_CODE] = "battle_motion_in_0010_0000",
    };

    private static UnitMotion Draw(UnitMasterVO master, params ReadOnlySpan<string?> names)
    {
        var known = new List<string>();
        foreach (string? name in names)
            if (!string.IsNullOrEmpty(name))
                known.Add(name);
        return new(
            known.Count == 0 ? "" : known[App.Chance.Next(known.Count)],
            Hundredths(master.battle_motion_in_delay_min, master.battle_motion_in_delay_max),
            Hundredths(master.battle_motion_in_speed_min, master.battle_motion_in_speed_max) is > 0 and var speed ? speed : 1
        );
    }

    private static float Hundredths(int least, int most) => App.Chance.Next(least, Math.Max(least, most) + 1) / 100f;
}
