namespace Orvane.Extensions;

/// <summary>Pieces of the interface come and go by states that are named after their machine: "menu_in", "menu_out".</summary>
public static class AnimatorExtensions
{
    public const string ANIMATION_IN_STATE = "_in";
    public const string ANIMATION_OUT_STATE = "_out";

    public static string controllerName(this Animator animator) => animator.Machine;

    /// <summary>Plays the state that is named after the machine and ends like that.</summary>
    public static void Play(this Animator animator, float normalizedTime, string postfix) =>
        animator.Play(animator.Machine + postfix, normalizedTime);

    public static void PlayInAnimation(this Animator animator, float normalizedTime = 0) =>
        animator.Play(normalizedTime, ANIMATION_IN_STATE);

    public static void PlayOutAnimation(this Animator animator, float normalizedTime = 0) =>
        animator.Play(normalizedTime, ANIMATION_OUT_STATE);

    /// <summary>A routine for the caller to run: it plays the state in the next frame and calls back once when it has ended.</summary>
    public static IEnumerator<Wait> PlayAndCallback(this Animator animator, string stateName, float normalizedTime, Action callback)
    {
        yield return Wait.Frame;
        animator.Play(stateName, normalizedTime);
        yield return Wait.Frame;
        while (animator.NormalizedTime < 1)
            yield return Wait.Frame;
        callback();
    }
}
