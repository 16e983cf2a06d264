using Orvane.Battle.UI;

/// <summary>What is shown between waves: a scroll with the wave's number, or a band that announces a boss; before a duel, the two sides.</summary>
public sealed class WaveFade : Component
{
    /// <summary>The duel's opening: both parties face each other.</summary>
    [Bound]
    public Versus _pvpAnimParent = null!;

    /// <param name="now">The wave that is over.</param>
    public void SetNumImage(int now, int max) => (next, last) = (now + 1, max);

    public IEnumerator<Wait> FadeIn()
    {
        _bossBand.Node.Active = false;
        _scroll.Unroll(next, last);
        yield return Wait.Seconds(_scroll.OpenSeconds);
    }

    public IEnumerator<Wait> FadeOut()
    {
        _scroll.RollUp();
        yield return Wait.Seconds(_scroll.CloseSeconds);
    }

    /// <summary>Does not wait for the band: the boss appears behind it.</summary>
    public IEnumerator<Wait> BossIn(string name)
    {
        _scroll.Node.Active = false;
        _bossName.Text = name;
        _bossBand.Node.Active = true;
        _bossBand.Play("wave_bossin");
        yield return Wait.Frame;
    }

    [Bound]
    private WaveScroll _scroll = null!;

    [Bound]
    private Animator _bossBand = null!;

    [Bound]
    private Label _bossName = null!;

    private int next = 1;
    private int last = 1;
}
