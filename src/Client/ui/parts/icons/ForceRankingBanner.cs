/*
 * Shows the player's own place and power in the ranking of the forces. UpdateBy keeps the result,
 * sets the force's icon and the gold decoration, and calls SetTexts, which writes the numbers from
 * the kept result and can be called again alone.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>How the player stands in the ranking of the forces.</summary>
public sealed class ForceRankingBanner : Component
{
    public void UpdateBy(PlayerVO playerVO)
    {
        // Without a ranking result the banner stays as it was.
        if (playerVO.mage_ranking?.ranking is not { } result)
            return;
        // Must be kept before SetTexts runs, because that reads only this field.
        currentRankingResultVO = result;
        _forceIcon.SetIcon(playerVO.group);
        _goldDecoration.Active = result.self_ranking.rank == 1;
        SetTexts();
    }

    public void SetTexts()
    {
        // Does nothing until UpdateBy has kept a result.
        if (currentRankingResultVO is not { self_ranking: var own })
            return;
        _pointNumber.Value = own.ranker_power;
        _rankText.Write(own.rank);
        _rankPostfixText.Text = own.rank switch
        {
            1 => "st",
            2 => "nd",
            3 => "rd",
            _ => "th",
        };
    }

    [Bound]
    private NumberLabel _pointNumber = null!;

    [Bound]
    private Label _rankText = null!;

    [Bound]
    private Label _rankPostfixText = null!;

    [Bound]
    private ForceIcon _forceIcon = null!;

    [Bound]
    private Node _goldDecoration = null!;

    private MageBattleRankingResultVO? currentRankingResultVO;
}
