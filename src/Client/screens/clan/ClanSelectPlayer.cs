using Orvane.Core;
using Orvane.Lib;

namespace Scenes.Clan;

/// <summary>Leads a player to his alliance, step by step. There is no way back without one: each step must come to its end.</summary>
public abstract class ClanSelectPlayer : Component
{
    protected override void OnEnabled() => steps.Resume(this);

    protected Animator BaseAnimator => Get<Animator>()!;

    protected void Go(Func<IEnumerator<Wait>> next) => steps.Begin(this, next);

    protected Wait Play(string state)
    {
        BaseAnimator.Play(state);
        return WaitForAnimation.Of(BaseAnimator);
    }

    private readonly LastingSteps steps = new();
}
