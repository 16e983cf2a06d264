/*
 * Describes one condition of a mission and words it for the player, with the wording chosen by
 * kind.
 */
using Rules.Protocol;

namespace Orvane.VO;

public class MissionConditionMasterVO
{
    public string code;
    public int kind;
    public int unit_group;
    public int value;

    /// <summary>
    /// These must stay constants, as the switch in MissionText uses them as patterns.
    /// </summary>
    public const int DEATH_COUNT = (int)MissionKind.Fallen;
    public const int CLEAR_TIME = (int)MissionKind.Seconds;
    public const int UNIT_JOB = (int)MissionKind.Force;
    public const int UNIT_COST = (int)MissionKind.Cost;

    /// <summary>
    /// Force names by unit_group. A group missing here makes a UNIT_JOB condition fall through to
    /// the empty text, which MissionMasterVO.missionTexts leaves out; group 2 with value 3 asks for
    /// three or more タルヴォル units.
    /// </summary>
    public static readonly Dictionary<int, string> unitGroupDic = new()
    {
        [1] = "コルヴィン",
        [2] = "タルヴォル",
        [3] = "ミレス",
        [4] = "クィロン",
    };

    public string mission_text => MissionText(kind, value, unit_group);

    /// <summary>Empty for what no text describes.</summary>
    public static string MissionText(int kind, int value, int unit_group) =>
        kind switch
        {
            DEATH_COUNT => $"倒されたユニットが{value}体以内でクリア",
            CLEAR_TIME => $"合計{value}秒以内でクリア",
            UNIT_JOB when unitGroupDic.TryGetValue(unit_group, out var force) => $"{force}系ユニットを{value}体以上編成してクリア",
            UNIT_COST => $"総コスト{value}以内でクリア",
            _ => "",
        };
}
