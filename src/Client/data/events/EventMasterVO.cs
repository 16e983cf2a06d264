namespace Orvane.VO;

public class EventMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string image_name;
    public string close_at;
    public string score_attack_code;

    public bool isOpen => throw new NotImplementedException();

    public List<EventSectionMasterVO> section_masters => throw new NotImplementedException();

    public List<EnemyGroupMasterVO> enemyGroupMasterVOs => throw new NotImplementedException();

    public List<DropItem> dropItems => throw new NotImplementedException();
}
