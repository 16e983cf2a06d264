using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The first three of a ranking stand on what they have read.</summary>
public sealed class RankingWinners : Component
{
    /// <param name="places">The first ahead; those who are missing leave their pile alone.</param>
    public void Show(IReadOnlyList<RankingPlaceData> places)
    {
        Node.Active = places.Count > 0;
        foreach (var (index, winner) in _winners.Index())
            winner.Show(index < places.Count ? places[index] : null);
    }

    /// <summary>The first first.</summary>
    [Bound]
    private List<RankingWinner> _winners = [];
}

public sealed class RankingWinner : Component
{
    /// <param name="place">None leaves the pile empty.</param>
    public void Show(RankingPlaceData? place)
    {
        _plate.Active = _figure.Node.Active = place is not null;
        if (place?.rankingVO is not { } winner)
            return;
        _figure.Show(UnitMasterVO.ChipPath(winner.ranker_appearance_code, false), 0, _scale);
        _nameText.Text = winner.ranker_name;
        _valueText.Text = place.Value;
    }

    [Bound]
    private Node _plate = null!;

    [Bound]
    private ClanImage _figure = null!;

    [Bound]
    private Label _nameText = null!,
        _valueText = null!;

    [Bound]
    private float _scale = 1.3f;
}
