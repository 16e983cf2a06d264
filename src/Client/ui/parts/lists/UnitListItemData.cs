using Orvane.VO;
using Scenes.Shared.Icon;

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

    /// <summary>The icon that has drawn the row last.</summary>
    public UnitIcon? uniticon;

    /// <summary>How far he is on his way to the next level.</summary>
    public float getCurrentExpFillRate => unitVO.ExpRate;

    /// <summary>What a chosen one has written on him: nothing. No cell asks for it yet.</summary>
    public static string TextForSelected => "";

    /// <summary>What is left of his strength; set to −1 for all of it.</summary>
    public int hp
    {
        get => field == -1 ? unitVO.statusVO.hp : field;
        set;
    } = -1;

    public int mp
    {
        get => field == -1 ? unitVO.statusVO.mp : field;
        set;
    } = -1;
}
