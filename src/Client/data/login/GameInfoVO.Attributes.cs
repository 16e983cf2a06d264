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
        FIRE = 10,
        WATER = 11,
        WIND = 12,

        /// <summary>Light.</summary>
        HOLY = 20,

        /// <summary>Darkness.</summary>
        CURSE = 21,

        Mix = 22,
        HEAVEN = 30,
        HELL = 31,
    }
}
