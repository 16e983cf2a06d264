using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

public sealed partial class DialogManager
{
    /// <summary>Tells all about an item; about a weapon with its values at that level.</summary>
    public static void OpenItemDetailDialog(string itemCode, bool createFirstModa = false, WeaponVO? weaponVO = null, int weaponLv = 1) =>
        NotYet.Tell("持ち物の説明");
}
