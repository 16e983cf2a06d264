namespace Engine;

internal sealed class TweenChain(Tween[] steps) : Tween
{
    private int step;

    private protected override bool PlayRound(ref double time)
    {
        while (step < steps.Length)
        {
            if (!steps[step].Advance(ref time))
            {
                // A step that was stopped or whose object is gone will never hand over.
                if (steps[step].IsDone)
                    Lose();
                return false;
            }
            step++;
            if (IsDone)
                return false;
        }
        return true;
    }

    private protected override void Rewind()
    {
        step = 0;
        foreach (var part in steps)
            part.Reset();
    }

    private protected override void Complete()
    {
        for (; step < steps.Length; step++)
            steps[step].Finish();
    }
}
