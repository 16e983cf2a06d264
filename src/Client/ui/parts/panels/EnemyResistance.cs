using Orvane.VO;

namespace Scenes.Shared;

/// <summary>What an enemy resists and what hurts it more than others, attribute by attribute.</summary>
public sealed class EnemyResistance : Component
{
    public void Initialize(EnemyUnitMasterVO vo)
    {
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
        bool isTouched = false;
        foreach (var (cell, value) in resistances)
        {
            isTouched |= value != allOfIt;
            cell.GetBelow<Label>(hiddenToo: true).Write(value > allOfIt ? "<color=#B83A2E>弱点</color>" : $"{(allOfIt - value) / 10}%");
        }
        _resistanceGroup.Active = isTouched;
        _noResitsance.Active = !isTouched;
    }

    /// <summary>Rows tell how much of a blow gets through, in thousandths.</summary>
    private const int allOfIt = 1000;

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
