namespace Orvane.UI;

/// <summary>A wave that runs over everything, stays, and runs on the way it came.</summary>
public sealed class TransitionFade : Component
{
    /// <summary>Open at once.</summary>
    public void Initalize() => _fadeImnage.Range = 0;

    /// <summary>Covers everything.</summary>
    public IEnumerator<Wait> OutExec()
    {
        _fadeImnage.Node.Turn = 0;
        return Run(static share => share);
    }

    /// <summary>Uncovers it again.</summary>
    public IEnumerator<Wait> InExec()
    {
        // Turned round, the side that was covered first is free first.
        _fadeImnage.Node.Turn = 180;
        return Run(static share => 1 - share);
    }

    [Bound]
    private FadeImage _fadeImnage = null!;

    [Bound]
    private float _fadeTime = 0.5f;

    private IEnumerator<Wait> Run(Func<float, float> range)
    {
        for (float elapsed = 0; elapsed < _fadeTime; elapsed += Stage.Clock.Step)
        {
            _fadeImnage.Range = range(elapsed / _fadeTime);
            yield return Wait.EndOfFrame;
        }
        _fadeImnage.Range = range(1);
    }
}
