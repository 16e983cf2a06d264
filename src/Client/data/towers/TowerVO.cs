namespace Orvane.VO;

public class TowerVO
{
    public string tower_code;
    public string current_step_code;
    public int current_wall_hp;
    public string last_revived_at;
    public string next_reset_at;
    public string last_step_completed_at;
    public List<TowerUnitVO> units;
    public List<TowerChestVO> chests;
    public bool use_required_item;
    public bool initialized;
    public string rule_choice_code;

    public TowerMasterVO? masterVO => throw new NotImplementedException();

    public TowerStepMasterVO currentTowerStepMasterVO => throw new NotImplementedException();
}
