/*
 * Switches between the panels behind the tabs. A click goes through Turn, which marks the tab and
 * starts ChangePanel to play the old panel out and the new one in. OpenFirstPanel does the first
 * entrance and then brings forward the sign of the open counter. Either routine is held in
 * currentCoroutine, and tabs do not turn until it is done.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.Lib;
using Orvane.SceneController;

namespace Scenes.Shop;

// The tabs above the signs: all counters, those of events, and the market.
public sealed partial class ShopEntranceManager
{
    public void OnClickNormalShopButton()
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        Turn(_normalTab, _normalAnimator);
    }

    public void OnClickEventShopButton()
    {
        if (_eventContent.ChildCount == 0)
        {
            ShortMessage.Show("イベント商店が存在しません");
            return;
        }
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        Turn(_eventTab, _eventAnimator);
    }

    public void OnClickBazaarButton()
    {
        // The check shows its own message when it returns true.
        if (!TellsBazaarIsClosed())
            Turn(_bazaarTab, _bazaarAnimator);
    }

    [Bound]
    private Animator _normalAnimator = null!,
        _eventAnimator = null!,
        _bazaarAnimator = null!;

    [Bound]
    private ShopTabButton _normalTab = null!,
        _eventTab = null!,
        _bazaarTab = null!;

    /// <summary>The panel that is shown.</summary>
    private Animator currentAnimator = null!;

    /// <summary>A panel is coming or going: until it has, the tabs rest.</summary>
    private Routine? currentCoroutine;

    private void Turn(ShopTabButton tab, Animator panel)
    {
        // Two routines at once would both replace currentAnimator.
        if (currentCoroutine is { IsDone: false } || tab.isOn)
            return;
        foreach (var other in (ShopTabButton[])[_normalTab, _eventTab, _bazaarTab])
            if (other.isOn != (other == tab))
                other.SetIsOn(other == tab);
        currentCoroutine = StartRoutine(ChangePanel(panel));
    }

    private IEnumerator<Wait> OpenFirstPanel()
    {
        ReturnToTop();
        currentAnimator.PlayInAnimation();
        yield return WaitForAnimation.Of(currentAnimator);
        // With no counter open, the index below would be out of range.
        if (rows.Count == 0)
            yield break;
        // Only moves the sign forward; its click callback does not run, so the counter is not
        // opened a second time.
        rows[lastSelectTabNumber].SelectEntranceListItem();
        ShowWholeSign(rows[lastSelectTabNumber].Node);
        InitExchangeTab(rows[lastSelectTabNumber].GetCode, firstShop);
    }

    private IEnumerator<Wait> ChangePanel(Animator next)
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        currentAnimator.PlayOutAnimation();
        yield return WaitForAnimation.Of(currentAnimator);
        currentAnimator.Node.Active = false;
        next.Node.Active = true;
        currentAnimator = next;
        ReturnToTop();
        next.PlayInAnimation();
        yield return WaitForAnimation.Of(next);
    }

    /// <summary>The player may have come for a counter whose sign hangs further down.</summary>
    private void ShowWholeSign(Node sign)
    {
        // The sign's lower edge less the visible height. Place 5, counted from 0, with signs 100
        // high in a parent of 400 gives 600 - 400 = 200 to scroll; zero or less means it is in
        // sight already.
        float below = lastSelectTabNumber * sign.Height + sign.Height - _normalContent.Parent!.Height;
        if (below > 0)
            _normalContent.Position = _normalContent.Position with { Y = below };
    }

    private void ReturnToTop()
    {
        _normalContent.Position = _normalContent.Position with { Y = 0 };
        _eventContent.Position = _eventContent.Position with { Y = 0 };
    }
}
