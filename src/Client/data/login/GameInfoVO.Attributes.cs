/*
 * Names the attribute codes that records carry as numbers; those with a counterpart in Element
 * take its value, so the two cannot drift apart.
 */
using Rules.Protocol;

namespace Orvane.VO;

public partial class GameInfoVO
{
    /// <summary>The codes of attributes in all records.</summary>
    public enum ATTR
    {
        NON = 0,
        STRIKE = 1,
        CUT = 2,
        SPEAR = 3,
        FIRE = (int)Element.Fire,
        WATER = (int)Element.Water,
        WIND = (int)Element.Wind,
        /// <summary>
        /// The names cross over: HOLY is Element.Light, while Element.Holy is HEAVEN below. CURSE
        /// and HELL do the same with Dark and Curse, so convert by number and not by name.
        /// </summary>
        HOLY = (int)Element.Light,
        CURSE = (int)Element.Dark,
        Mix = 22,
        HEAVEN = (int)Element.Holy,
        HELL = (int)Element.Curse,
    }
}
