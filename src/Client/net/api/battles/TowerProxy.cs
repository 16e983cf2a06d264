using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Climbs the towers.</summary>
public partial class TowerProxy : BaseProxy
{
    /// <summary>Lets all fighters of an event tower rest. The caller heals his own records.</summary>
    public void ReviveUnitsBySpiral(string tower_code, Action callback, Action? errorcallback = null) =>
        loader.PostJson<TowerVO>(
            "/api/towers/revive_units_by_spiral.json",
            new Param { ["code"] = tower_code },
            _ => callback(),
            errorcallback is null ? null : _ => errorcallback()
        );
}
