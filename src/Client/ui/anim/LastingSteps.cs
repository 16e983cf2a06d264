namespace Orvane.Lib;

/// <summary>
/// Steps that must come to their end, since nothing else leads on. Whatever hides their owner ends his routines: they begin anew when he is seen again.
/// <code>protected override void OnEnabled() => steps.Resume(this);</code>
/// </summary>
public sealed class LastingSteps
{
    /// <summary>Takes the place of what was going on.</summary>
    public void Begin(Component owner, Func<IEnumerator<Wait>> steps)
    {
        this.steps = steps;
        Resume(owner);
    }

    public void Resume(Component owner)
    {
        if (steps is not null && owner.Node.ActiveInTree)
            owner.StartRoutine(Take(owner, steps));
    }

    private Func<IEnumerator<Wait>>? steps;

    private IEnumerator<Wait> Take(Component owner, Func<IEnumerator<Wait>> begun)
    {
        yield return owner.StartRoutine(begun());
        if (steps == begun)
            steps = null;
    }
}
