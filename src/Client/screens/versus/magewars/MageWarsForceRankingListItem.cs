/*
 * One row of the force ranking, with place, points and a toggle. SetData fills the row and keeps
 * the action that OnClick runs once the toggle is switched on.
 */
using Orvane.Extensions;

namespace Scenes.MageWars;

/// <summary>How one of the forces stands.</summary>
public sealed class MageWarsForceRankingListItem : Component
{
    public void SetData(int place, int points, Action onClick)
    {
        this.onClick = onClick;
        _firstGoldTagGO.Active = place == 1;
        _rankingText.Text = $"{place}";
        // Place 2 reads "2" and "nd" in two labels, place 4 "4" and "th".
        _afterRankingText.Text = place switch
        {
            1 => "st",
            2 => "nd",
            3 => "rd",
            _ => "th",
        };
        _magePoint.Text = points.NumberWithDelimiter();
    }

    public void OnClick(bool isOn)
    {
        // The toggle also reports being switched off, which must not run the action.
        if (isOn)
            onClick?.Invoke();
    }

    protected override void OnCreated() => Get<Toggle>()!.Change.Add(OnClick);

    [Bound]
    private Label _magePoint = null!,
        _rankingText = null!,
        _afterRankingText = null!;

    [Bound]
    private Node _firstGoldTagGO = null!;

    private Action? onClick;
}
