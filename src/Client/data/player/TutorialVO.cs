/*
 * Holds a tutorial's steps, each a story or a window, its current step, and fixed values for
 * particular lessons.
 */
namespace Orvane.VO;

public class TutorialVO
{
    public const int TUTORIAL_UNIT_CODE = 606;
    public const int TUTORIAL_REGION_CODE = 2;
    public const int TUTORIAL_PARTY_NUM = 3;
    public const int TUTORIAL_TOWER_SIXTH_CODE = 110600;
    public static readonly string TUTORIAL_KEYRING_NAME = "KeyRingListItemTutorial";

    public int current_step;
    public List<StepVO> stepVOs;
}
