/*
 * Turns the animation number of a story's row into an animator state and runs it as a routine,
 * stepped frame by frame. GetAnimationName looks the number up in one fixed table. ModelAnimation
 * fades by writing the portrait's opacity itself and takes only the clock from the animator; it
 * passes over display, gray and hide, and plays the rest by state name.
 */
namespace Orvane.SceneController;

/// <summary>What people do on a story's stage besides speaking, by the number that stands in the scene's row.</summary>
public static class CharcterAnimation
{
    /// <summary>
    /// The order counts as well as the numbers: ModelAnimation compares ranges, so DISPLAY to HIDE
    /// must stay together, and what the story waits for must stay at or below QUAKE_UD_BIG.
    /// </summary>
    public enum eSCENARIO_CHARA_ANIM
    {
        NONE = 0,
        FADE_IN = 1,
        FADE_OUT = 2,
        JUMP = 3,
        NOD = 4,
        QUAKE_LR = 5,
        QUAKE_LR_BIG = 6,
        QUAKE_UD = 7,
        QUAKE_UD_BIG = 8,
        DISPLAY = 9,
        GRAY_OUT = 10,
        HIDE = 11,
        LEFT_JUMP_SLIDE_IN = 12,
        LEFT_JUMP_SLIDE_OUT = 13,
        LEFT_SLIDE_IN = 14,
        LEFT_SLIDE_OUT = 15,
        RIGHT_JUMP_SLIDE_IN = 16,
        RIGHT_JUMP_SLIDE_OUT = 17,
        RIGHT_SLIDE_IN = 18,
        RIGHT_SLIDE_OUT = 19,
        TOP_JUMP_SLIDE_OUT = 20,
        TOP_SLIDE_IN = 21,
        TOP_SLIDE_OUT = 22,
        UNDER_JUMP_SLIDE_OUT = 23,
        UNDER_SLIDE_IN = 24,
        UNDER_SLIDE_OUT = 25,
    }

    /// <summary>The animation state of that number; null when there is none.</summary>
    public static string? GetAnimationName(int id) => keyValuePairs.GetValueOrDefault((eSCENARIO_CHARA_ANIM)id);

    /// <summary>Plays it on a portrait that moves. Who slides in or out does not keep the story waiting.</summary>
    /// <param name="portrait">Whose opacity is faded.</param>
    /// <param name="animator">Has the states.</param>
    public static IEnumerator<Wait> ModelAnimation(Node portrait, int id, Animator animator)
    {
        var kind = (eSCENARIO_CHARA_ANIM)id;
        if (kind is eSCENARIO_CHARA_ANIM.FADE_IN or eSCENARIO_CHARA_ANIM.FADE_OUT)
        {
            float share = 0;
            while (share < 1)
            {
                portrait.Opacity = kind == eSCENARIO_CHARA_ANIM.FADE_IN ? share : 1 - share;
                yield return Wait.Frame;
                // The portrait may have gone during that frame, so this is asked before its
                // opacity is written again.
                if (portrait == null)
                    yield break;
                // With steps of 0.1 s the share runs 0, 0.29, 0.57, 0.86, then 1.14, which ends
                // the loop after four frames.
                share += animator.Stage.Clock.Step / fadeSeconds;
            }
            // The last share written lies below 1, so the end value is set outright.
            portrait.Opacity = kind == eSCENARIO_CHARA_ANIM.FADE_IN ? 1 : 0;
            yield break;
        }
        // NONE and unknown numbers have no state and end here, before anything is played.
        if (GetAnimationName(id) is not { } state || kind is >= eSCENARIO_CHARA_ANIM.DISPLAY and <= eSCENARIO_CHARA_ANIM.HIDE)
            yield break;
        animator.Play(state);
        yield return Wait.Frame;
        // Only JUMP to QUAKE_UD_BIG wait here; slides lie above and end after the one frame. A
        // portrait hidden meanwhile ends the wait too, even if its time never reaches 1.
        while (kind <= eSCENARIO_CHARA_ANIM.QUAKE_UD_BIG && animator.Node.ActiveInTree && animator.NormalizedTime < 1)
            yield return Wait.Frame;
    }

    private const float fadeSeconds = 0.35f;

    /// <summary>
    /// NONE is left out, so its lookup gives null. DISPLAY is needed although ModelAnimation skips
    /// it: SetStoryFace plays it by name.
    /// </summary>
    private static readonly Dictionary<eSCENARIO_CHARA_ANIM, string> keyValuePairs = new()
    {
        [eSCENARIO_CHARA_ANIM.FADE_IN] = "CharaFadeIn",
        [eSCENARIO_CHARA_ANIM.FADE_OUT] = "CharaFadeOut",
        [eSCENARIO_CHARA_ANIM.JUMP] = "CharaJump",
        [eSCENARIO_CHARA_ANIM.NOD] = "CharaNods",
        [eSCENARIO_CHARA_ANIM.QUAKE_LR] = "CharaQuakeLR",
        [eSCENARIO_CHARA_ANIM.QUAKE_LR_BIG] = "CharaQuakeLR_BIG",
        [eSCENARIO_CHARA_ANIM.QUAKE_UD] = "CharaQuakeUpDown",
        [eSCENARIO_CHARA_ANIM.QUAKE_UD_BIG] = "CharaQuakeUpDown_BIG",
        [eSCENARIO_CHARA_ANIM.DISPLAY] = "Display",
        [eSCENARIO_CHARA_ANIM.GRAY_OUT] = "Gray",
        [eSCENARIO_CHARA_ANIM.HIDE] = "Hide",
        [eSCENARIO_CHARA_ANIM.LEFT_JUMP_SLIDE_IN] = "LeftJumpSlideIn",
        [eSCENARIO_CHARA_ANIM.LEFT_JUMP_SLIDE_OUT] = "LeftJumpSlideOut",
        [eSCENARIO_CHARA_ANIM.LEFT_SLIDE_IN] = "LeftSlideIn",
        [eSCENARIO_CHARA_ANIM.LEFT_SLIDE_OUT] = "LeftSlideOut",
        [eSCENARIO_CHARA_ANIM.RIGHT_JUMP_SLIDE_IN] = "RightJumpSlideIn",
        [eSCENARIO_CHARA_ANIM.RIGHT_JUMP_SLIDE_OUT] = "RightJumpSlideOut",
        [eSCENARIO_CHARA_ANIM.RIGHT_SLIDE_IN] = "RightSlideIn",
        [eSCENARIO_CHARA_ANIM.RIGHT_SLIDE_OUT] = "RightSlideOut",
        [eSCENARIO_CHARA_ANIM.TOP_JUMP_SLIDE_OUT] = "TopJumpSlideOut",
        [eSCENARIO_CHARA_ANIM.TOP_SLIDE_IN] = "TopSlideIn",
        [eSCENARIO_CHARA_ANIM.TOP_SLIDE_OUT] = "TopSlideOut",
        [eSCENARIO_CHARA_ANIM.UNDER_JUMP_SLIDE_OUT] = "UnderJumpSlideOut",
        [eSCENARIO_CHARA_ANIM.UNDER_SLIDE_IN] = "UnderSlideIn",
        [eSCENARIO_CHARA_ANIM.UNDER_SLIDE_OUT] = "UnderSlideOut",
    };
}
