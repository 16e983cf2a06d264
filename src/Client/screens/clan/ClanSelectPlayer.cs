using Orvane.Core;
using Orvane.Lib;

namespace Scenes.Clan;

/// <summary>Leads a player to his alliance, step by step. There is no way back without one: each step must come to its end.</summary>
public abstract class ClanSelectPlayer : Component
{
    /// <summary>What has lain over it has ended what it was doing.</summary>
    protected override void OnEnabled()
    {
        if (step is not null)
            Go(step);
    }

    protected Animator BaseAnimator => Get<Animator>()!;

    protected void Go(Func<IEnumerator<Wait>> next)
    {
        step = next;
        StartRoutine(Take());
    }

    protected Wait Play(string state)
    {
        BaseAnimator.Play(state);
        return WaitForAnimation.Of(BaseAnimator);
    }

    private Func<IEnumerator<Wait>>? step;

    private IEnumerator<Wait> Take()
    {
        yield return StartRoutine(step!());
        step = null;
    }
}
