namespace Orvane.VO;

public class MemoryTalkUnitMasterVO
{
    public string memory_story_code;
    public string unit_code;
    public int voice_kind;
}
