namespace Orvane.Util;

/// <summary>Lets a portrait speak, laugh and start.</summary>
public sealed class FaceSceneAnimator : Component
{
    public const string cACTION_CUT = "cut";
    public const string cACTION_STORY01 = "story_01";
    public const string cACTION_STORY02 = "story_02";
    public const string cACTION_STORY03 = "story_03";
    public const string cACTION_STORY04 = "story_04";
    public const string cACTION_STORY05 = "story_05";
    public const string cACTION_STORY06 = "story_06";
    public const string cACTION_TAP = "unit_tap";
    public const string cACTION_WAIT = "unit_wait";
    public const string cACTION_HOMETAP = "home_tap";
    public const string cACTION_HOMEWAIT = "home_wait";

    public void SetAnimator(Node target)
    {
        animator = target.Get<Figure>();
        if (animator != null)
            animator.Softness = secondsToChange;
    }

    /// <summary>What happens once goes over into what went on before.</summary>
    public void ActionAnimation(string triggername)
    {
        if (animator == null)
            SetAnimator(Node);
        if (animator == null)
        {
            Utils.Log("Animatorが設定されていません");
            return;
        }
        if (animator.Loops(triggername))
            animator.Play(resting = triggername, loop: true);
        else
            animator.Play(triggername, ended: Rest);
    }

    /// <summary>Arms that jump with each feeling would look like a change of slides.</summary>
    private const float secondsToChange = 0.08f;

    private Figure? animator;
    private string resting = cACTION_WAIT;

    private void Rest() => animator!.Play(resting, loop: true);
}
