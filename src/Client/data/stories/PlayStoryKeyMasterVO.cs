namespace Orvane.VO;

public class PlayStoryKeyMasterVO
{
    public string play_story_code;
    public int kind;
    public string kind_code;
}
