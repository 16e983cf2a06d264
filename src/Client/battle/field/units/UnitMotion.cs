using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>How a fighter comes onto the field or leaves it: the way, how late, and how fast.</summary>
internal sealed record UnitMotion(string Name, float Delay, float Speed)
{
    /// <summary>Leaves the field head over heels.</summary>
    public const string TUMBLE_ANIMATION_CODE = "battle_motion_out_0010_0020";

    /// <summary>One of the ways that this kind of fighter has.</summary>
    public static UnitMotion Draw(UnitMasterVO master, bool isIn) =>
        new(BattleUnitMotionName(master, isIn), BattleUnitMotionDelay(master), BattleUnitMotionSpeed(master));

    /// <summary>The way back in that fits this way out; none for one that leads nowhere.</summary>
    public UnitMotion? Return() => entries.TryGetValue(Name, out var entry) ? this with { Name = entry } : null;

    private static readonly Dictionary<string, string> entries = new()
    {
        ["battle_motion_out_0010_0000"] = "battle_motion_in_0010_0000",
        ["battle_motion_out_0020_0000"] = "battle_motion_in_0020_0000",
        ["battle_motion_out_0021_0000"] = "battle_motion_in_0021_0000",
        [TUMBLE_ANIMATION_CODE] = "battle_motion_in_0010_0000",
    };

    private static string BattleUnitMotionName(UnitMasterVO master, bool isIn)
    {
        string?[] names = isIn
            ? [master.battle_motion_in_1, master.battle_motion_in_2, master.battle_motion_in_3]
            : [master.battle_motion_out_1, master.battle_motion_out_2, master.battle_motion_out_3];
        var known = names.Where(static name => !string.IsNullOrEmpty(name)).ToList();
        return known.Count == 0 ? "" : known[App.Chance.Next(known.Count)]!;
    }

    /// <summary>Seconds.</summary>
    private static float BattleUnitMotionDelay(UnitMasterVO master) =>
        Hundredths(master.battle_motion_in_delay_min, master.battle_motion_in_delay_max);

    private static float BattleUnitMotionSpeed(UnitMasterVO master) =>
        Hundredths(master.battle_motion_in_speed_min, master.battle_motion_in_speed_max) is > 0 and var speed ? speed : 1;

    private static float Hundredths(int least, int most) => App.Chance.Next(least, Math.Max(least, most) + 1) / 100f;
}
