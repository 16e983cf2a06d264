namespace Orvane.VO;

public class StepVO
{
    public int step_kind;
    public string modal_name;
    public string target_name;
    public StoryVO storyVO;
}
