using Orvane.VO;

namespace Scenes.Shared;

/// <summary>Which time a ranking was held, with the way to the times before and after. Whoever takes it in fetches what its arrows ask for.</summary>
public sealed class RankingTerms : Component
{
    /// <summary>Which time is shown, from 1.</summary>
    public int Count { get; private set; }

    /// <summary>The time before; before the first one comes the latest.</summary>
    public int Before => Count > 1 ? Count - 1 : latest;

    /// <summary>The time after; after the latest one comes the first.</summary>
    public int After => Count < latest ? Count + 1 : 1;

    /// <summary>Takes the term as the latest there is.</summary>
    public void Begin(RankingResultVO latest) => this.latest = latest.count;

    public void Show(int count, string label)
    {
        Count = count;
        _termText.Text = label;
        _prevTermButton.Active = _offersAll ? Count > 1 : Count >= latest;
        _nextTermButton.Active = Count < latest;
    }

    /// <summary>Otherwise only the latest term and the one before are offered.</summary>
    [Bound]
    private bool _offersAll;

    [Bound]
    private Node _prevTermButton = null!,
        _nextTermButton = null!;

    [Bound]
    private Label _termText = null!;

    private int latest;
}
