namespace Orvane.VO;

/// <summary>A talk between up to four units that have reached their grades.</summary>
public class GardenSpecialTalkMasterVO
{
    public string code;
    public string unit_a_code;
    public int unit_a_grade;
    public string unit_b_code;
    public int unit_b_grade;
    public string unit_c_code;
    public int unit_c_grade;
    public string unit_d_code;
    public int unit_d_grade;
    public string scenario_code;

    /// <summary>The talk's reward.</summary>
    public string remuneration_code;
    public int total_grade;
    public string talk_title;

    /// <summary>The grade that each unit needs. New at each read.</summary>
    public Dictionary<string, int> unit_grade_table => Units.ToDictionary(unit => unit.Code, unit => unit.Grade);

    public List<string> unit_code_list => [.. Units.Select(unit => unit.Code)];

    public bool IsUnit(string unitCode) => Array.IndexOf([unit_a_code, unit_b_code, unit_c_code, unit_d_code], unitCode) >= 0;

    private IEnumerable<(string Code, int Grade)> Units =>
        new[] { (unit_a_code, unit_a_grade), (unit_b_code, unit_b_grade), (unit_c_code, unit_c_grade), (unit_d_code, unit_d_grade) }.Where(
            unit => !string.IsNullOrEmpty(unit.Item1)
        );
}
