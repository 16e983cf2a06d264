namespace Orvane.Core;

public partial class AppLoader
{
    /// <summary>What covers the screen while a request or a scene is on its way.</summary>
    public enum MODAL_TYPE
    {
        NONE = 0,
        NORMAL = 1,
        TIPS = 2,

        /// <summary>Nothing is seen, but taps are caught.</summary>
        CLEAR_IMAGE = 3,
        NORMAL_BLACK = 4,
        EVENT_TIPS = 5,
    }
}
