namespace Orvane.VO;

public class StoryVO
{
    public int id;
    public string code;
    public int story_type;
    public string title;
    public int reward_power;
    public List<SceneVO> sceneVOs;
    public bool skip_dialog_flg;
    public bool canContinuePlayStory;
    public bool isASMR;
}
