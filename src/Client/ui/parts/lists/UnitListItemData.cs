using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>One fighter in a list.</summary>
public class UnitListItemData
{
    public UnitVO unitVO = null!;

    /// <summary>The sort key whose value the icon shows.</summary>
    public int status;

    /// <summary>Otherwise grey, and behind the others.</summary>
    public bool enabled = true;

    /// <summary>Lent for a special score attack.</summary>
    public bool isRental;

    /// <summary>What is left of his strength; set to −1 for all of it.</summary>
    public int hp
    {
        get => _hp == -1 ? unitVO.statusVO.hp : _hp;
        set => _hp = value;
    }

    public int mp
    {
        get => _mp == -1 ? unitVO.statusVO.mp : _mp;
        set => _mp = value;
    }

    private int _hp = -1;
    private int _mp = -1;
}
