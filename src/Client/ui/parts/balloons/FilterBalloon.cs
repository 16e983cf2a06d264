using Orvane.Core;
using Orvane.VO;
using ATTR = Orvane.VO.GameInfoVO.ATTR;
using POSITION_TYPE = Orvane.VO.UnitMasterVO.POSITION_TYPE;

namespace Scenes.Shared;

/// <summary>The conditions under which a list shows its rows. They outlive the list: all of its kind share the player's last choice.</summary>
public abstract class FilterBalloon : Balloon
{
    // In the order of the switches.

    public static readonly int[] PositionList = [(int)POSITION_TYPE.FRONT, (int)POSITION_TYPE.MIDDLE, (int)POSITION_TYPE.REAR];

    public static readonly int[] AttributeList =
    [
        (int)ATTR.FIRE,
        (int)ATTR.WATER,
        (int)ATTR.WIND,
        (int)ATTR.HOLY,
        (int)ATTR.CURSE,
        (int)ATTR.HEAVEN,
        (int)ATTR.HELL,
    ];

    public static readonly string[] weaponList = ["01", "02", "03", "11", "12", "13", "21", "22", "23", "31", "32", "41", "42"];

    /// <summary>Tells on the button what is chosen.</summary>
    public abstract void UpdateFilterIcons();

    [Bound]
    protected Node _positionFilterToggleParent = null!,
        _attributeFilterToggleParent = null!,
        _weaponFilterToggleParent = null!,
        _rarityFilterToggleParent = null!;

    /// <summary>Makes the list anew.</summary>
    protected Action? _onChangeFilter;

    /// <summary>Only the player changes anything: while the window is closed its switches merely follow the settings.</summary>
    protected void Change(Action choose)
    {
        if (!isShowWindow)
            return;
        choose();
        _onChangeFilter?.Invoke();
        UpdateFilterIcons();
        FilterStatus.Instance.Save();
    }
}
