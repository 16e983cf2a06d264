/*
 * Tells whether a pack is on sale at this moment, both ends of the time included, and finds the
 * pack's item through its code.
 */
using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>When and where a pack of memory cards is sold.</summary>
public class AvailablePackMasterVO
{
    private static readonly DateTime always = new(2000, 12, 31, 13, 0, 0);
    private static readonly DateTime forever = new(9999, 12, 31, 13, 0, 0);

    public string pack_code;
    public string master_name;
    public string master_code;
    public string name;
    public string beginning_at;
    public string end_at;

    /// <summary>
    /// A missing beginning counts as long past, an unreadable one as never reached; EndAt mirrors
    /// this, so a misspelt date keeps the pack closed.
    /// </summary>
    public DateTime BeginningAt => beginning_at.ToDateTimeOr(always, unreadable: DateTime.MaxValue);

    public DateTime EndAt => end_at.ToDateTimeOr(forever, unreadable: DateTime.MinValue);

    public bool IsOpen => BeginningAt <= App.Now && App.Now <= EndAt;

    public ItemMasterVO? itemMasterVO => MasterVO.Instance.ItemMasterDic.Find(pack_code);

    public bool FromShop => master_name == "ShopItemMaster";
}
