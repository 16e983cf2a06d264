/*
 * Leads the player from the shut books to the open album. FromRewardResult is the long way:
 * ShowRewardOp opens the books, ShowUnitMessageOp lets the new ones speak, then come presents and
 * stamp card, and OpenUnitIcon ends it. SkipAll is the short way through FromStampCard, with the
 * same end. OnClickSkip picks its answer from state, rewardOp and talkOp, and the running steps
 * notice a skip by reading _rewardEffectGroup.skip. From the album OnClickFooterGachaReward shows
 * one reward again, and OnClickGoResultButton leads back.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

// One after the other: what was drawn, what the new ones say, what lies among the presents, the stamp, and then all of it once more.
public sealed partial class GachaResultSceneController
{
    /// <summary>
    /// In WAITE it passes over all the books, in RESULT only over the step that runs. During the
    /// film, or with both rewardOp and talkOp null as while the stamp card shows, it does nothing.
    /// </summary>
    public void OnClickSkip()
    {
        if (state == GachaState.WAITE)
        {
            if (!MeansFilm)
                SkipAll();
        }
        else if (state == GachaState.RESULT && rewardOp is not null)
        {
            // Known ones not yet in showedReward may get no panel any more, so they learn here;
            // updateEnd keeps a second skip from raising them again.
            UpdateUnitAbility(isDecided: false);
            _rewardEffectGroup.OnClickSkipButton();
        }
        else if (state == GachaState.RESULT && talkOp is not null)
        {
            _unitMessage.IsSkip();
            _rewardEffectGroup.OnClickSkipButton();
        }
    }

    public void OnClickAllSkipButton() => OnClickSkip();

    /// <summary>Back to all of it.</summary>
    public void OnClickGoResultButton()
    {
        _buttonParent.Active = _footerResultGO.Active = true;
        _goResultButtonGO.Active = false;
        _daburiTextObject.Active = daburiFlg;
        _rewardEffectGroup.Hide();
        OpenUnitIcon();
        _rewardEffectGroup.OnClickBackResult();
        AnswerBackKey(OnClickCloseButton);
    }

    private static readonly SEData highRarityUnitEffectSE = new();

    /// <summary>Those that were presented one by one: their lessons are learnt.</summary>
    private readonly List<GachaResultRewardVO> showedReward = [];

    /// <summary>The step that runs; skipping asks which one it is.</summary>
    private Routine? rewardOp,
        talkOp;

    private bool firstOpen = true;

    private static bool IsGreat(GachaResultRewardVO reward) => reward is { isNewUnit: true, isRare: true };

    /// <summary>
    /// FromRewardResult never starts on this way, so nobody is announced or speaks. showedReward is
    /// still empty, and UpdateUnitAbility leaves nobody out as already presented.
    /// </summary>
    private void SkipAll()
    {
        _listTapScrren.Active = false;
        _rewardEffectGroup.Node.Active = true;
        _rewardEffectGroup.OnClickSkipButton();
        if (!isRedoingGacha)
            LevelUpUnit();
        state = GachaState.RESULT;
        _skipButtonGO.Active = _allSkipButton.Active = false;
        UpdateUnitAbility(isDecided: false);
        CheckShowButton();
        _daburiTextObject.Active = daburiFlg;
        Run(FromStampCard());
    }

    private IEnumerator<Wait> FromRewardResult()
    {
        // They are set before their first segment runs: it may ask for them.
        yield return rewardOp = Run(ShowRewardOp());
        // Null again as soon as the step ends, or OnClickSkip would still take it for the running
        // one and never reach talkOp.
        rewardOp = null;
        yield return talkOp = Run(ShowUnitMessageOp());
        talkOp = null;
        if (gachaResultVO.haveStopperItem)
            ShowStopperRewardOp();
        _skipButtonGO.Active = _allSkipButton.Active = false;
        _rewardEffectGroup.Hide();
        if (gachaVO?.existStampCard == true)
            yield return Run(ShowStampCardOp());
        if (gachaResultVO.stamp_card_items?.Exists(static reward => reward.unit is not null) != true)
            Utils.Log("reward.unit == null");
        _daburiTextObject.Active = daburiFlg;
        CheckShowButton();
        OpenUnitIcon();
    }

    private IEnumerator<Wait> ShowRewardOp()
    {
        _allSkipButton.Active = false;
        var rewards = gachaResultVO.items;
        _skipButtonGO.Active = rewards.Count != 1;
        for (int i = 0; i < rewards.Count; i++)
        {
            var reward = rewards[i];
            // Read once for this book: a skip that comes during Announce no longer changes how
            // Show is called, only the waits below.
            bool isSkip = _rewardEffectGroup.skip;
            _resultShelf.Present(i);
            if (!isSkip || IsGreat(reward))
            {
                _rewardEffectGroup.StopJingle();
                SoundManager.Instance.StopSE(highRarityUnitEffectSE.name);
                if (IsGreat(reward))
                    yield return Run(Announce(reward));
                // Noted before the panel is shown, so that a skip while it stands there doesn't
                // raise the same skills again in UpdateUnitAbility.
                showedReward.Add(reward);
                _rewardEffectGroup.Show(reward, isSkip, lookBack: false, isRedoingGacha);
            }
            else
            {
                OnShowGachaReward();
            }
            // Each book has two waits: isSeen lets it open on the shelf, toNext lets the loop go
            // on. With three books and a skip during the first wait of the second, that book opens
            // at once, its other wait is left out, and the third follows.
            if (!_rewardEffectGroup.skip)
                yield return Wait.Until(() => _rewardEffectGroup.isSeen || _rewardEffectGroup.skip);
            _resultShelf.Open(i);
            bool isLast = i == rewards.Count - 1;
            if (!_rewardEffectGroup.skip || isLast)
                yield return Wait.Until(() => _rewardEffectGroup.toNext || _rewardEffectGroup.skip);
        }
    }

    /// <summary>The great entrance of the rare, which nobody skips.</summary>
    private IEnumerator<Wait> Announce(GachaResultRewardVO reward)
    {
        // The panels make room first. This step doesn't ask for skip: it waits until EffectExec
        // has ended, and a skip pressed meanwhile counts only afterwards.
        _rewardEffectGroup.Hide();
        _gachaResultHighRarityUnitEffect.Node.Active = true;
        SoundManager.Instance.PlaySE(highRarityUnitEffectSE);
        yield return Run(_gachaResultHighRarityUnitEffect.EffectExec(reward));
        _gachaResultHighRarityUnitEffect.Node.Active = false;
        FadeFromWhite();
    }

    private IEnumerator<Wait> ShowUnitMessageOp()
    {
        _rewardEffectGroup.Node.Active = _footerResultGO.Active = false;
        foreach (var reward in gachaResultVO.items.Concat(gachaResultVO.stopper_items ?? []))
        {
            // Only new units that come without an item speak, and after a skip only the rare among
            // them. Of two new units, one of them rare, both get a turn, or the rare one alone if
            // the skip came before.
            if (reward is not { isNewUnit: true, unit: not null, item: null } || (_rewardEffectGroup.skip && !IsGreat(reward)))
                continue;
            _rewardEffectGroup.OnShowUnitMessage();
            _unitMessage.Node.Active = false;
            _unitMessage.Show(reward.unit.unitMaster, isGacha: true);
            yield return Wait.Until(() => _unitMessage.toNext || _rewardEffectGroup.skip);
        }
        _unitMessage.Node.Active = false;
        _rewardEffectGroup.Node.Active = true;
    }

    /// <summary>Shows what the draw's last stop brings. The window stays open over what follows, until the player closes it.</summary>
    private void ShowStopperRewardOp()
    {
        // Both callers ask haveStopperItem first, since stopper_items is read here without a test
        // for null. Rewards without an item are left out of the window.
        var items = gachaResultVO
            .stopper_items.Where(static reward => reward.item is not null)
            .Select(static reward => new ItemVO(reward.item.item_code, reward.quantity))
            .ToList();
        DialogManager.Open(GetItemDialog.Build(items, "以下のアイテムがプレゼントボックスに送られました"));
    }

    private void OnShowGachaReward() => createdFooterRewardItems.ForEach(static row => row.InActiveSelectedCursor());

    private void OnClickFooterGachaReward(GachaResultRewardVO reward)
    {
        // OpenUnitIcon turns _buttonParent on and this method turns it off, so while one reward is
        // looked at, a tap on another does nothing.
        if (state != GachaState.RESULT || !_buttonParent.Active)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.DECIDE);
        _rewardEffectGroup.Show(reward, isSkip: false, lookBack: true, isRedoingGacha);
        foreach (var row in createdFooterRewardItems)
            if (row.reward != reward)
                row.InActiveSelectedCursor();
        _footerResultGO.Active = _buttonParent.Active = _daburiTextObject.Active = false;
        _goResultButtonGO.Active = true;
        AnswerBackKey(OnClickGoResultButton);
    }

    /// <summary>All that was drawn lies open in the album.</summary>
    private void OpenUnitIcon()
    {
        _footerResultGO.Active = true;
        _resultShelf.OpenAlbum();
        SEPlayer();
        createdFooterRewardItems.ForEach(row => row.OpenUnitIcon(firstOpen));
        if (firstOpen)
            (lastTurn, lastTurnAt) = (Stage.Pointer.PressPosition, Stage.Clock.Real);
        // Cleared only after the rows and lastTurn have read it: a return from a single reward no
        // longer counts as the first opening.
        firstOpen = false;
        _buttonParent.Active = true;
        AnswerBackKey(OnClickCloseButton);
    }

    private static void SEPlayer() =>
        SceneLoader.Instance.LoadAssetBundleAsync<SEData>(AssetBundlePaths.se_path + "se_story_0001", SoundManager.Instance.PlaySE);

    private void StopUnitAnim() => createdFooterRewardItems.ForEach(static row => row.StopUnitAnim());
}
