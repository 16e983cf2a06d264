/*
 * Writes an enemy's seven attribute resistances as percentages, or shows a notice in place of the
 * group when their sum is zero.
 */
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>How much of each attribute an enemy keeps off.</summary>
public sealed class EnemyResistance : Component
{
    public void Initialize(EnemyUnitMasterVO vo)
    {
        // Pairs each cell with its value, so a further attribute needs only a node and a line
        // here.
        ReadOnlySpan<(Node Cell, int Value)> resistances =
        [
            (_fire, vo.resistance_attr10),
            (_water, vo.resistance_attr11),
            (_wind, vo.resistance_attr12),
            (_light, vo.resistance_attr20),
            (_dark, vo.resistance_attr21),
            (_heaven, vo.resistance_attr30),
            (_hell, vo.resistance_attr31),
        ];
        int sum = 0;
        foreach (var (cell, value) in resistances)
        {
            sum += value;
            // Values are tenths of a percent and the division drops the rest: 125 reads 12%, while
            // -50 is raised to 0 and reads 0%. The sum above takes the raw value.
            cell.GetBelow<Label>(hiddenToo: true).Write($"{Math.Max(0, value) / 10}%");
        }
        _resistanceGroup.Active = sum != 0;
        _noResitsance.Active = sum == 0;
    }

    [Bound]
    private Node _resistanceGroup = null!;

    [Bound]
    private Node _fire = null!,
        _water = null!,
        _wind = null!,
        _light = null!,
        _dark = null!,
        _heaven = null!,
        _hell = null!;

    [Bound]
    private Node _noResitsance = null!;
}
