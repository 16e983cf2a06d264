using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Gacha;

/// <summary>After ten draws the stamp falls. The player takes what it brings, and the scene is his again.</summary>
public sealed class StampCardManager : Component
{
    public void Initialize(GachaMasterVO gachaMaster, GachaResultVO gachaResult)
    {
        _gachaStampCard.Initialize(gachaMaster, gachaResult.gacha_stamp_card, isGachaResult: true, gachaResult.stamp_card_items);
        stampCardTapped = false;
        _stampCardGuard.Active = _stampCardNextButton.Active = true;
        StartRoutine(Stamp(gachaResult.stamp_card_items ?? []));
    }

    public void OnClickStampCardNextButton()
    {
        _stampCardNextButton.Active = false;
        stampCardTapped = true;
    }

    /// <summary>Takes the card's stamps away.</summary>
    public void DeleteItemObject() => _gachaStampCard.DestroyItemList();

    private const float untilGuardFalls = 1.5f;

    [Bound]
    private GachaStampCard _gachaStampCard = null!;

    /// <summary>Keeps taps off while the card comes in.</summary>
    [Bound]
    private Node _stampCardGuard = null!,
        _stampCardNextButton = null!;

    private bool stampCardTapped;

    private IEnumerator<Wait> Stamp(List<GachaResultRewardVO> rewards)
    {
        yield return Wait.Seconds(untilGuardFalls);
        _stampCardGuard.Active = false;
        yield return Wait.Until(() => stampCardTapped);
        StampRewards.Show(rewards);
        DeleteItemObject();
        CanvasModal._backKeyGard = false;
        CanvasModal.Instance.HideHeaderGuard();
        // Last, since hiding the object ends this routine.
        Node.Active = false;
    }
}
