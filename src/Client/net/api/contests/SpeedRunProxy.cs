/*
 * Loads speed runs and builds them one by one, adding to the plain decoding the times, the current
 * mission and the enemy groups where the reply has them.
 */
using Newtonsoft.Json.Linq;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Battles against the clock. Nothing opens it: no such battle is open.</summary>
public sealed class SpeedRunProxy : BaseProxy
{
    public void LoadSpeedRun(Action<List<SpeedRunVO>>? callback) =>
        loader.GetJSON("/api/speed_runs.json", callback: reply => callback?.Invoke(BuildSpeedRunVOs(reply)));

    public List<SpeedRunVO> BuildSpeedRunVOs(JToken json) => [.. json.Select(BuildSpeedRunVO)];

    public SpeedRunVO BuildSpeedRunVO(JToken json)
    {
        var run = BuildVO<SpeedRunVO>(json);
        // Kept as text under another name than the reply uses; a missing time leaves the field's
        // own value.
        run.beginning_at_str = (string?)json["beginning_at"] ?? run.beginning_at_str;
        run.end_at_str = (string?)json["end_at"] ?? run.end_at_str;
        if (Given(json["current_mission"]))
            run.current_mission = BuildSpeedRunMissionMasterVO(json["current_mission"]!);
        // The codes are appended, so whatever the list already holds stays in front of them.
        if (Given(json["enemy_group_codes"]))
            run.enemy_group_codes.AddRange(json["enemy_group_codes"]!.Select(static code => (string)code!));
        return run;
    }
}
