using Orvane.Battle.Unit;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>Who fights on one side of a duel, how strong they are, and one of them large.</summary>
public sealed class VersusSide : Component
{
    /// <param name="power">Of all together.</param>
    /// <param name="fighters">As they look on the field.</param>
    public void Show(string name, int rank, int power, UnitVO portrait, IReadOnlyList<FigureSheet?> fighters)
    {
        _nameText.Text = name;
        _strengthText.Text = $"ランク {rank}　戦闘力 {power}";
        _portrait.Show(portrait, FaceSceneAnimator.cACTION_WAIT);
        for (int i = 0; i < _chips.Length; i++)
        {
            _chips[i].Node.Active = i < fighters.Count;
            _chips[i].Sheet = i < fighters.Count ? fighters[i] : null;
            new UnitChip(_chips[i], facesRight: true).Play(ChipController.AnimWait, loop: true);
        }
    }

    [Bound]
    private WinnerPortrait _portrait = null!;

    [Bound]
    private Figure[] _chips = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _strengthText = null!;
}
