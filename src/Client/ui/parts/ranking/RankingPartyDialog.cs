/*
 * Shows the quest, clear time, power and parties of one ranking record. Initialize stores the
 * record and then fills the dialog through SetText and SetParty.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>All parties with which somebody has won his place.</summary>
public sealed class RankingPartyDialog : DialogBase
{
    public void Initialize(RankingVO rankingVO)
    {
        // Has to come first, since both methods below read the field and it is null until then.
        this.rankingVO = rankingVO;
        SetText();
        SetParty();
    }

    public void SetText()
    {
        _titleText.Text = rankingVO.quest_name + " 編成";
        _timeText.Text = "クリアタイム " + rankingVO.clear_time_str;
        _totalPowerText.Text = $"{rankingVO.ranker_power}";
    }

    /// <summary>Blocks for which there was no party stay empty.</summary>
    public void SetParty()
    {
        // Blocks go by sorted order, not by the index itself: parties 0 and 2 fill the first two
        // blocks, and a third block gets a blank party.
        var parties = rankingVO.parties.OrderBy(static party => party.index).ToList();
        foreach (var (place, block) in _rankingParties.Index())
            block.Set(place < parties.Count ? parties[place] : new() { index = place });
    }

    [Bound]
    private Label _titleText = null!,
        _timeText = null!,
        _totalPowerText = null!;

    [Bound]
    private List<RankingParty> _rankingParties = [];

    private RankingVO rankingVO = null!;
}
