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

    private protected override double Length => steps.Sum(static step => step.Duration);

    /// <summary>Backwards through what lies ahead first: of two steps that change the same thing the earlier one has the last word.</summary>
    private protected override void ShowAt(double time)
    {
        double begins = Length;
        for (int i = steps.Length - 1; i >= 0; i--)
        {
            begins -= steps[i].Duration;
            if (begins >= time)
                steps[i].Seek(0);
        }
        for (int i = 0; i < steps.Length && begins < time; begins += steps[i++].Duration)
            steps[i].Seek(time - begins);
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
