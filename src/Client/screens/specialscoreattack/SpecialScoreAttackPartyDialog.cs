/*
 * Fills a dialog with one ranking entry: the quest, clear time and score multiplier as text, and
 * the party that was used. Initialize stores the entry and the cost first, because SetText and
 * SetParty read them from the fields.
 */
using System.Globalization;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.ScoreAttack;

/// <summary>With whom a place under one limit of cost was won, and what the options have multiplied it by.</summary>
public sealed class SpecialScoreAttackPartyDialog : DialogBase
{
    public void Initialize(RankingVO rankingVO, int cost)
    {
        (this.rankingVO, this.cost) = (rankingVO, cost);
        SetText();
        SetParty();
    }

    public void SetText()
    {
        _titleText.Text = $"コスト{cost} 編成";
        _questNameText.Text = rankingVO.quest_name;
        _clearTimeText.Text = "クリアタイム " + rankingVO.clear_time_str;
        // Three decimals and a point under any language setting: 1.5 reads 1.500.
        _totalScoreRateText.Text = "オプション倍率 x " + rankingVO.total_score_rate.ToString("F3", CultureInfo.InvariantCulture);
    }

    public void SetParty()
    {
        // Only the first party is shown; without one the display stays as it is.
        if (rankingVO.parties.FirstOrDefault() is { } party)
            _rankingParty.Set(party);
    }

    [Bound]
    private Label _titleText = null!,
        _questNameText = null!,
        _clearTimeText = null!,
        _totalScoreRateText = null!;

    [Bound]
    private RankingParty _rankingParty = null!;

    private RankingVO rankingVO = null!;
    private int cost;
}
