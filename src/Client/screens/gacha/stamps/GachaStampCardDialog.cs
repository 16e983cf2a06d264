/*
 * Pages through the stamp cards of one gacha and shows the note that fits it. Initialize fills the
 * card and picks the note, and each arrow goes through Turn, which rebuilds the stamps and ends in
 * Show. Show keeps the current card in shown, from which the arrows count.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Gacha;

/// <summary>The cards of a gacha to look through.</summary>
public sealed class GachaStampCardDialog : DialogBase
{
    public void Initialize(GachaMasterVO gachaMaster, GachaStampCardVO? cardVO)
    {
        _gachaStampCard.Initialize(gachaMaster, cardVO, isGachaResult: false, null);
        // An item gacha with a ten_times_shot_ratio of 1 gets the plain item note, one with 2 the
        // note for ten draws.
        note =
            !gachaMaster.IsItemGacha ? _noteParent
            : gachaMaster.ten_times_shot_ratio > 1 ? _noteParentTenTimeITemGacha
            : _noteParentITemGacha;
        Show(_gachaStampCard.currentCardCount);
    }

    public void OnClickLeftArrow() => Turn(shown - 1);

    public void OnClickRightArrow() => Turn(shown + 1);

    /// <summary>Both arrows beckon from the beginning again, in step.</summary>
    public void ArrowAnimationRefresh()
    {
        foreach (var arrow in new[] { _leftArrow, _rightArrow })
        {
            arrow.Active = false;
            arrow.Active = true;
        }
    }

    public void OnClickNoteButton() => note.Active = true;

    public void OnClickNoteBackPanel() => note.Active = false;

    [Bound]
    private GachaStampCard _gachaStampCard = null!;

    [Bound]
    private Node _leftArrow = null!,
        _rightArrow = null!,
        _prevCardObject = null!,
        _nextCardObject = null!,
        _noteParent = null!,
        _noteParentITemGacha = null!,
        _noteParentTenTimeITemGacha = null!;

    private Node note = null!;
    private int shown;

    private void Turn(int card)
    {
        _gachaStampCard.createItemList(card);
        _gachaStampCard.setDisplay(card);
        // Switches both arrows on, so Show has to follow and hide the one that leads nowhere.
        ArrowAnimationRefresh();
        Show(card);
    }

    /// <summary>
    /// Of three cards the first has only the right arrow, the second both, the third only the left.
    /// </summary>
    private void Show(int card)
    {
        shown = card;
        _leftArrow.Active = _prevCardObject.Active = card > 1;
        _rightArrow.Active = _nextCardObject.Active = card < _gachaStampCard.maxCardCount;
    }
}
