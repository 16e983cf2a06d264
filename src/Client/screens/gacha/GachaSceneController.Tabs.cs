/*
 * Builds the list of gacha tabs and switches the scene to the one selected. CreateGachaTabs adds
 * the tabs, then LoadWait holds them locked until they and the stamp cards are loaded, and selects
 * the first. Each selection goes through OnSelectedGachaToggle, which sets currentGachaMaster and
 * refreshes introduction, pictures, cost and buttons from it. The toggles list keeps the order of
 * gacha_masters, and both AddTabs and the scrolling count on that.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Util;
using Orvane.VO;
using Scenes.Gacha;
using KIND = Orvane.VO.GachaMasterVO.KIND;

namespace Orvane.SceneController;

// The list of gachas, and what is shown of the chosen one.
public sealed partial class GachaSceneController
{
    [Bound]
    private Node _tabs = null!,
        _endLine = null!,
        _nothingOpen = null!,
        _itemGachaImageObj = null!;

    [Bound]
    private Scenery _itemGachaPlace = null!;

    [Bound]
    private Image _itemGachaFront = null!;

    private readonly List<GachaToggle> toggles = [];

    private List<GachaStampCardVO> gachaStampCardVOList = [];

    /// <summary>Whether the player may draw from it at all.</summary>
    private static bool IsOffered(GachaMasterVO gacha)
    {
        // A gacha without a Drawn record passes; only a record that is itself closed rules it out.
        if (gacha.kind == (int)KIND.PACK || !gacha.isOpen || gacha.Drawn is { isOpen: false })
            return false;
        // Must come before the lookup below, which needs a known code.
        if (!MasterVO.Instance.ItemMasterDic.Knows(gacha.currency_item_code))
            return false;
        var currency = MasterVO.Instance.ItemMasterDic[gacha.currency_item_code];
        // Having none of the currency hides a gacha only if it is paid with something like
        // tickets. With 0 tickets there is no tab, but with 0 of a POWER or PAID_POWER currency
        // the tab stays.
        return gacha.IsItemGacha
            || currency.have_num > 0
            || (ItemMasterVO.ITEM_KIND)currency.kind is ItemMasterVO.ITEM_KIND.POWER or ItemMasterVO.ITEM_KIND.PAID_POWER;
    }

    private void CreateGachaTabs()
    {
        AddTabs();
        ShownData.Instance.Save();
        // Where the first draw is not offered any more, there is nothing to teach.
        if (!HasLearntToDraw && !toggles.Exists(IsFirstDraw))
            App.proxy.tutorialProxy.Show((int)TutorialDatas.KIND.GACHA);
        StartRoutine(LoadWait());
    }

    /// <summary>What can be drawn from only now, since its tickets have come, takes its place among the others.</summary>
    private void AddTabs()
    {
        // Walks masters and tabs side by side, place being the next tab to compare. With masters
        // A, B, C and tabs A, C, a newly offered B differs from C, goes in at 1, and C is then met
        // at 2. Tabs already there stay, even if their gacha is no longer offered.
        int place = 0;
        foreach (var gacha in MasterVO.Instance.gacha_masters)
        {
            bool isThere = place < toggles.Count && toggles[place].GachaMaster == gacha;
            if (!isThere && !IsOffered(gacha))
                continue;
            if (!isThere)
                toggles.Insert(place, MakeTab(gacha, place));
            place++;
        }
    }

    private GachaToggle MakeTab(GachaMasterVO gacha, int place)
    {
        var tab = Dialogs.New<GachaToggle>(_tabs);
        tab.Set(gacha);
        tab.Initialize(OnSelectedGachaToggle);
        tab.Node.Index = place;
        return tab;
    }

    private IEnumerator<Wait> LoadWait()
    {
        var loader = SceneLoader.Instance;
        toggles.ForEach(static tab => tab.SetToggle(false));
        // With no tabs at all this holds at once, and the empty case is dealt with below.
        yield return Wait.Until(() => toggles.TrueForAll(static tab => tab.isLoadEnd));
        // The cards come before the first selection, because selecting hands their list to the
        // introduction.
        yield return StartRoutine(LoadGachaStampCards());
        Utils.Log("読み込み完了");
        toggles.ForEach(static tab => tab.SetToggle(true));
        loader.blackOutInLayer.BlackIn();
        _endLine.Index = _tabs.ChildCount;
        // FindIndex gives -1 when the wanted gacha has no tab; the first tab is taken then.
        int chosen = Math.Max(0, toggles.FindIndex(tab => tab.GachaMaster.code == firstSelectedCode));
        if (toggles.Count == 0)
            ShowNothing();
        else
        {
            ScrollTo(chosen);
            toggles[chosen].Select();
        }
        loader.HideHTTPConnectionModal();
        TeachFirstDraw();
    }

    /// <summary>All have ended, or the player has drawn everything.</summary>
    private void ShowNothing()
    {
        _nothingOpen.Active = true;
        _unitIntroduction.Hide();
        _itemIntroduction.Hide();
        HideButtons();
    }

    /// <summary>
    /// Takes back what ShowNothing has hidden. There must be at least one tab.
    /// </summary>
    private void ShowFirst()
    {
        _nothingOpen.Active = false;
        _historyButtonObj.Active = _detailButton.Active = true;
        toggles[0].Select();
    }

    private void ScrollTo(int tab)
    {
        var scroll = _tabs.GetAbove<ScrollView>()!;
        float hidden = _tabs.Height - scroll.Node.Height;
        // Position 1 is the top and 0 the bottom. With 10 children in a height of 1000 and 400
        // visible, 600 are hidden: tab 3 gives 1 - 300/600 = 0.5, and tab 8 is capped at 0. If
        // nothing is hidden, the check above also avoids dividing by zero.
        if (hidden > 0)
            scroll.NormalizedPosition = new(0, 1 - Math.Min(1, tab * (_tabs.Height / _tabs.ChildCount) / hidden));
    }

    /// <summary>Until they are there, or refused.</summary>
    private bool awaitsCards;

    private IEnumerator<Wait> LoadGachaStampCards()
    {
        // Set before the request, because an answer that came at once would otherwise be
        // overwritten and the loop would go on waiting.
        awaitsCards = true;
        App.proxy.gachaProxy.LoadGachaStampCards(known => (gachaStampCardVOList, awaitsCards) = (known, false));
        while (awaitsCards)
            yield return Wait.Frame;
        // When a gacha is shown already, its stamp card is redrawn from the new list.
        if (currentGachaMaster is { } gacha)
            _unitIntroduction.RefleshStampCard(gacha, gachaStampCardVOList);
    }

    private void OnSelectedGachaToggle(GachaMasterVO gacha)
    {
        // A second change during a running one is refused, and currentGachaMaster stays as it was.
        if (_unitIntroduction.IsChange)
        {
            Utils.Log("現在切り替え中");
            return;
        }
        if (currentGachaMaster == gacha)
            return;
        // The first one is chosen by the scene itself.
        if (currentGachaMaster is not null)
            SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        // Set before the refreshing below, since RefleshPossessCost and RefleshGachaButton read
        // this field and not the parameter.
        currentGachaMaster = gacha;
        ToggleCheck();
        _itemGachaImageObj.Active = gacha.IsItemGacha;
        // Of things there are pictures, and nobody of whom there were more to tell.
        _probabilityButtonObj.Active = _detailButton.Active = !gacha.IsItemGacha;
        switch ((KIND)gacha.kind)
        {
            case KIND.WEAPON_NOMAL or KIND.WEAPON_SELECT or KIND.SKILL_NOMAL or KIND.SKILL_STEP or KIND.SKILL_SELECT:
                _unitIntroduction.Hide();
                _itemIntroduction.Show(gacha);
                break;
            case KIND.ITEM_NORMAL:
                _itemIntroduction.Hide();
                _unitIntroduction.ShowItemGacha(gacha, ToggleCheck, gachaStampCardVOList);
                ShowItemGachaPictures(gacha);
                break;
            // A kind number outside the enum is only logged, and both introductions stay as they
            // were.
            case var kind when !Enum.IsDefined(kind):
                Utils.Log($"設定されていないmaster.recommended_kindです:{gacha.recommended_kind}");
                break;
            default:
                _itemIntroduction.Hide();
                _unitIntroduction.Show(gacha, ToggleCheck, gachaStampCardVOList);
                break;
        }
        _detailWord.Text = (KIND)gacha.kind switch
        {
            KIND.WEAPON_NOMAL or KIND.WEAPON_SELECT => "武器詳細",
            KIND.SKILL_NOMAL or KIND.SKILL_STEP or KIND.SKILL_SELECT => "スキル詳細",
            _ => "詳細",
        };
        RefleshPossessCost();
        // Comes after the introductions, because it also decides whether the unit introduction
        // shows its description.
        ActiveGachaButton(gacha);
    }

    private void ShowItemGachaPictures(GachaMasterVO gacha)
    {
        // Both pictures of the previous gacha go first. The front is switched on again at once,
        // the back only when its plan has loaded and been put in place.
        _itemGachaFront.Node.Active = _itemGachaPlace.Node.Active = false;
        _itemGachaFront.ShowWhenLoaded(gacha.ItemGachaFrontImagePath(gacha.front_image_name));
        _itemGachaFront.Node.Active = true;
        _itemGachaPlace.WhenLoaded<SceneryPlan>(gacha.ItemGachaBackImagePath(gacha.back_image_name), place =>
        {
            _itemGachaPlace.Place = place;
            _itemGachaPlace.Node.Active = true;
        });
    }

    /// <summary>Nobody changes the gacha while its showcase changes.</summary>
    private void ToggleCheck() => StartRoutine(ToggleCheckExec());

    private IEnumerator<Wait> ToggleCheckExec()
    {
        toggles.ForEach(static tab => tab.SetToggle(false));
        // Waits at least one frame before asking, so the tabs stay locked that long even if no
        // change is running.
        do yield return Wait.Frame;
        while (_unitIntroduction.IsChange);
        toggles.ForEach(static tab => tab.SetToggle(true));
    }
}
