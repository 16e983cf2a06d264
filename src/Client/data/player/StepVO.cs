namespace Orvane.VO;

/// <summary>One step of a tutorial: a story, or a window that points at a control.</summary>
public class StepVO
{
    public int step_kind;
    public string modal_name;
    public string target_name;

    /// <summary>Made from the step's story row.</summary>
    [NonSerialized]
    public StoryVO? storyVO;

    public enum STEP_KIND
    {
        STORY = 1,
        MODAL = 2,
    }
}
