namespace Orvane.VO;

/// <summary>What a quest asks for beyond winning.</summary>
public class MissionMasterVO
{
    public string code;
    public string reward_code;
    public int reward_amount;
    public List<string> condition_codes = [];

    /// <summary>The conditions, one a line.</summary>
    public string missionTexts
    {
        get => field.Length > 0 ? field : field = string.Join('\n', condition_codes.Select(TextOf).Where(text => text.Length > 0));
    } = "";

    /// <summary>The force whose fighters it asks for; 0 when it asks for none.</summary>
    public int Force =>
        condition_codes.Select(Condition).FirstOrDefault(static row => row is { kind: MissionConditionMasterVO.UNIT_JOB })?.unit_group ?? 0;

    private static string TextOf(string conditionCode) => Condition(conditionCode)?.mission_text ?? "";

    private static MissionConditionMasterVO? Condition(string code) => MasterVO.Instance.MissionCondititonMasterDic.Find(code);
}
