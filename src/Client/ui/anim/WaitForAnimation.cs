namespace Orvane.Lib;

/// <summary>Waits for the end of an animation state, or until another one plays.</summary>
public static class WaitForAnimation
{
    /// <summary><c>yield return WaitForAnimation.Of(animator);</c> What somebody hides in the middle has ended: it would never go on.</summary>
    /// <param name="isSkipped">Asked in each frame: whoever is in a hurry need not see the end.</param>
    public static Wait Of(Animator animator, Func<bool>? isSkipped = null)
    {
        string state = animator.State;
        return Wait.Until(() =>
            animator == null
            || !animator.Node.ActiveInTree
            || animator.State != state
            || animator.NormalizedTime >= 1
            || isSkipped?.Invoke() == true
        );
    }

    /// <summary>A routine that plays a state and calls back after it.</summary>
    public static IEnumerator<Wait> AnimationClose(Animator animator, string animeName, Action? callback)
    {
        animator.Play(animeName);
        yield return Wait.Frame;
        yield return Of(animator);
        callback?.Invoke();
    }
}
