namespace Orvane.VO;

public class GuardianBaseVO
{
    public int offense_unit_id;
    public int defense_unit_id;
    public int magic_offense_unit_id;
    public int magic_defense_unit_id;
    public int attr1_resistance_unit_id;
    public int attr10_resistance_unit_id;
    public int attr11_resistance_unit_id;
    public int attr12_resistance_unit_id;
    public int attr20_resistance_unit_id;
    public int attr21_resistance_unit_id;
    public List<int> hp_unit_ids;
}
