using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>One thing in the present box.</summary>
public class PresentVO
{
    public int id;
    public string subject;

    public string attach_code;
    public int attach_num;
    public string attach_name;

    /// <summary>Until when it waits, as the player reads it.</summary>
    public string time_limit_words;

    public string received_at;

    private DateTime? keptReceivedAt;

    public bool CanReceive => string.IsNullOrEmpty(received_at) && keptReceivedAt is null;

    /// <summary>The earliest time while it still waits.</summary>
    public DateTime receivedAt => CanReceive ? DateTime.MinValue : keptReceivedAt ??= received_at.ToDateTime(DateTime.MinValue);

    public ItemMasterVO? itemMasterVO => field ??= MasterVO.Instance.ItemMasterDic.Find(attach_code);

    /// <summary>Notes here that the server has handed it over.</summary>
    public void Receive() => keptReceivedAt = App.Now;
}
