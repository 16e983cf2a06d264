namespace Orvane.VO;

public class TutorialVO
{
    public int current_step;
    public List<StepVO> stepVOs;
}
