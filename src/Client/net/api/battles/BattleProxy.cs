using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Starts and finishes battles.</summary>
public partial class BattleProxy : BaseProxy
{
    public void Start(
        string kindCode,
        int partyKind,
        List<int> unitIds,
        List<int> supportUnitIds,
        bool useEnemytips,
        Action callback,
        string event_code = "",
        Action? errorCallback = null,
        bool isRaid = false,
        List<string>? optionCodes = null,
        List<string>? unitCodes = null
    ) => NotYet.Tell("戦闘");

    /// <summary>Sends the engine's report. The result stands in the battle's record when the call comes.</summary>
    public void Finish(string? event_code, Action callback, int rival_rank) => callback();

    public void Surrender(string event_code, Action<string> onComplete) => onComplete("");

    /// <summary>Leaves the room of a raid for its battle.</summary>
    public void MatchJoin(Action callback) => callback();

    /// <summary>Asks whether the server still runs the battle.</summary>
    public void Status(Action<BattleStatusVO> callback) => callback(new BattleStatusVO { status = BattleStatusVO.BATTLING });

    /// <summary>Adds to the player what the battle brought.</summary>
    public void UpdateAfterBattleResult(BattleResultVO battleResultVO) { }
}
