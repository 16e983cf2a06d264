namespace Orvane.VO;

public class LoginStoryMasterVO : TerminableVO
{
    public string code;
    public string story_code;
}
