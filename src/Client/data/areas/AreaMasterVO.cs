namespace Orvane.VO;

public class AreaMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string image_name;
    public int kind;
    public int world;
    public int x;
    public int y;
    public string first_story_code;
    public string reward_code;
    public int reward_amount;
    public string event_code;
    public string[] item_icons;

    public bool isOpen => throw new NotImplementedException();

    public bool isDispOnWorld => throw new NotImplementedException();

    public List<QuestMasterVO> questMasterVOs => throw new NotImplementedException();
}
