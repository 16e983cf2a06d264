using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The offers that come with a new rank.</summary>
public sealed class RankUpPackProxy : BaseProxy
{
    /// <summary>Asks for them without a veil: it happens while the player celebrates.</summary>
    public void UpdateRankUpStatus(Action? callback = null) =>
        loader.SendBesideVeils(() => loader.GetJSON("/api/rank_up_groups/update_rank_up_status.json", callback: reply =>
            {
                App.core.playerVO.rank_up_groups = DecodeAll<RankUpGroupVO>(reply);
                callback?.Invoke();
            }));
}
