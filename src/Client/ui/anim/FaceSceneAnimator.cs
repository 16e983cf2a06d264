using Orvane.Core;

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

    /// <summary>Whoever stands there for long glances aside now and then, or shifts his weight.</summary>
    public void StayAtHome()
    {
        isAtHome = true;
        Rest();
    }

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
        if (!animator.Loops(triggername))
            animator.Play(triggername, ended: Rest);
        else
        {
            resting = triggername;
            Rest();
        }
    }

    /// <summary>Arms that jump with each feeling would look like a change of slides.</summary>
    private const float secondsToChange = 0.08f;

    private const string glance = "home_glance";
    private const string shift = "home_shift";
    private const int fewestBreaths = 1;

    private Figure? animator;
    private string resting = cACTION_WAIT;

    private bool isAtHome;
    private int breaths = fewestBreaths;

    private void Rest()
    {
        if (!isAtHome)
            animator!.Play(resting, loop: true);
        else if (breaths-- > 0)
            animator!.Play(resting, ended: Rest);
        else
        {
            breaths = App.Chance.Next(fewestBreaths, fewestBreaths + 2);
            animator!.Play(App.Chance.Next(2) == 0 ? glance : shift, ended: Rest);
        }
    }
}
