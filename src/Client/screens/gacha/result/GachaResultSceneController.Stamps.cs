/*
 * Shows the stamp card after a draw of ten, and then what the stamps have brought.
 * FromRewardResult comes to ShowStampCardOp after the presentation, FromStampCard when SkipAll has
 * passed it over, and both only if the gacha has a card. StampCard waits for stampCardTapped,
 * which OnClickStampCardNextButton sets.
 */
using Scenes.Gacha;

namespace Orvane.SceneController;

// Ten at once bring a stamp, and the stamp brings something.
public sealed partial class GachaResultSceneController
{
    public const float GACHA_STAMP_CARD_WAIT_TIME = 2;

    public void OnClickStampCardNextButton()
    {
        _stampCardNextButton.Active = false;
        stampCardTapped = true;
        AnswerBackKey(null);
    }

    [Bound]
    private Node _stampCardGroup = null!,
        _stampCardGuard = null!,
        _stampCardNextButton = null!;

    [Bound]
    private GachaStampCard _gachaStampCard = null!;

    private bool stampCardTapped;

    /// <summary>Without the presentation.</summary>
    private IEnumerator<Wait> FromStampCard()
    {
        if (gachaResultVO.haveStopperItem)
            ShowStopperRewardOp();
        if (gachaVO?.existStampCard == true)
            yield return Run(ShowStampCardOp());
        OpenUnitIcon();
    }

    /// <summary>Single draws fill a stamp unseen, but what it brings is shown.</summary>
    private IEnumerator<Wait> ShowStampCardOp()
    {
        // A draw of five goes straight to the rewards below; with none there, null or empty, the
        // step ends and the caller goes on.
        if (gachaResultVO.items.Count == ten)
            yield return Run(StampCard());
        if (gachaResultVO.stamp_card_items is not { Count: > 0 } rewards)
            yield break;
        bool isTaken = false;
        StampRewards.Show(rewards, () => isTaken = true, introducesAll: true);
        yield return Wait.Until(() => isTaken);
    }

    private IEnumerator<Wait> StampCard()
    {
        StopUnitAnim();
        _footerResultGO.Active = false;
        _stampCardGuard.Active = _stampCardNextButton.Active = _stampCardGroup.Active = true;
        // For the first two seconds the back key does nothing; after that it answers like the next
        // button.
        AnswerBackKey(null);
        _gachaStampCard.Initialize(gachaVO!, gachaResultVO.gacha_stamp_card, isGachaResult: true, gachaResultVO.stamp_card_items);
        yield return Wait.Seconds(GACHA_STAMP_CARD_WAIT_TIME);
        _stampCardGuard.Active = false;
        AnswerBackKey(OnClickStampCardNextButton);
        yield return Wait.Until(() => stampCardTapped);
        _stampCardGroup.Active = false;
    }
}
