using Orvane.Core;
using Orvane.Extensions;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.LocalDebug;

/// <summary>Lets the only event of the rows begin now and end in ten seconds, on this device alone.</summary>
public sealed class StartInfluenceBattleButton : Component
{
    private void OnClick()
    {
        if (MasterVO.Instance.event_masters is not [{ isOpen: false } only])
            return;
        var now = App.Now;
        (only.beginningAt, only.endAt, only.closeAt) = (now, now.AddSeconds(open), now.AddSeconds(shown));
    }

    private const double open = 10;
    private const double shown = 20;
}

/// <summary>Draws an alliance and only tells which.</summary>
public sealed class SelectClanButton : Component
{
    private void OnClick()
    {
        // Before the login there are none.
        if (MasterVO.Instance.clan_masters is { Count: > 0 } clans)
            Utils.Log("サーバに送るclan_code : " + clans.Random().code);
    }
}
