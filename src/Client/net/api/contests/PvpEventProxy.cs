using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Battles against other players' parties.</summary>
public partial class PvpEventProxy : BaseProxy
{
    /// <summary>Whom the player may challenge now.</summary>
    public List<PvPRivalListVO> pvpRivalList = [];
}
