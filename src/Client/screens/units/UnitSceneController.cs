using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Unit;
using Scenes.Unit.UnitList;

namespace Orvane.SceneController;

/// <summary>The fighters' room: who there is, what each of them is and wears, and all ways to make him stronger.</summary>
/// <remarks>What is seen follows from three choices: the tab, on its left one the book that is pulled out, and the page of growth.</remarks>
public sealed partial class UnitSceneController : SceneControllerBase
{
    public enum TAB_MENU
    {
        POWER_UP = 0,
        DETAIL = 1,
    }

    public enum MENU
    {
        NONE = -1,
        VISUAL = 0,
        STATUS = 1,
        SKILL = 2,
        WEAPON = 3,
        POWER_UP = 4,
    }

    public enum POWER_UP_MEMU
    {
        LEVEL_UP = 0,
        ENHANCEMENT = 1,
        LOVE = 2,
    }

    /// <param name="enhanceUnitCode">Whom to show first; without one the first of the list.</param>
    /// <param name="openTab">The page of growth to open: 0 for none, 1 for levels, 2 for the soul rank, anything else for presents.</param>
    /// <param name="callback">Runs when the scene is about to enter.</param>
    public static void Load(string enhanceUnitCode = "", int openTab = 0, Action? callback = null) =>
        SceneLoader.Instance.LoadSceneAsync(SceneName.Unit, controller =>
        {
            var scene = (UnitSceneController)controller;
            (scene.enhanceUnitCode, scene.openTab) = (enhanceUnitCode, openTab);
            callback?.Invoke();
        });

    public override string sceneName => SceneName.Unit;

    public override string headerTitle => "闘士";

    public override string headerSubTitle => "Unit";

    public override bool ableToReturnButton => true;

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_world", musicPlace, 0, "", "", "");

    public override Action? returnThisScene => static () => Load();

    /// <summary>Whether the fighter is being made stronger, not only looked at.</summary>
    public bool isEnhance => tab != TAB_MENU.DETAIL;

    public bool isDetail => tab == TAB_MENU.DETAIL;

    internal UnitVO Shown => unitVO;

    /// <summary>What he wears has changed.</summary>
    public void RefreshInfoPresent()
    {
        _statusGroup.SetData(unitVO);
        _menuUnitInfo.Set(unitVO);
        _weaponSetGroup.SetData(unitVO);
    }

    public override void Dispose()
    {
        base.Dispose();
        _portrait.ExpectNothing();
    }

    /// <summary>While somebody is shown growing, the room is filled again afterwards.</summary>
    protected override void OnUncovered()
    {
        if (CanvasModal.Instance.IsTapGuard())
            return;
        _unitListWindow.Show();
        ShowValues();
        if (_weaponBuildGroup.Node.ActiveInTree)
            _weaponBuildGroup.Refresh();
        if (_skillBuildGroup.Node.ActiveInTree)
            _skillBuildGroup.Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Whatever was looked for on an earlier visit is looked for no more.
        App.core.returnUnitCodeFromBattle = "";
        InitCallbacks();
        ShowLocks();
        onBeforeEnter += ShowFirst;
        // A lesson may begin: until it is known, nothing else is to be touched.
        TutorialPlayer.instance.tapLock.Active = true;
        onEnterComplete += _lessons.TutorialCheckAndStart;
    }

    protected override void OnDestroyed()
    {
        HideMessage();
        if (gradeBonusInfoDialog != null)
            gradeBonusInfoDialog.Node.Destroy();
        foreach (var paths in (List<string>[])[cachedVoicePaths, cachedNameImagePaths, cachedFaceSceneImagePaths])
            AssetBundleManager.RemoveToAssetMap(paths, 0);
    }

    private const int musicPlace = 500;

    private TAB_MENU tab = TAB_MENU.DETAIL;
    private MENU menu = MENU.VISUAL;
    private POWER_UP_MEMU powerUpMenu = POWER_UP_MEMU.LEVEL_UP;

    private string enhanceUnitCode = "";
    private int openTab;

    /// <summary>Who is shown.</summary>
    private UnitVO unitVO = null!;

    [Bound]
    private UnitLessons _lessons = null!;

    [Bound]
    private MainUnitListWindow _unitListWindow = null!;

    [Bound]
    private Badges _badges = null!;

    /// <summary>The list begins with whom the scene was opened for; a lesson is about its own fighter.</summary>
    private void ShowFirst()
    {
        if (UnitLessons.PlayTutorial)
            ResetSortFilterStatus();
        _unitListWindow.Initialize(App.core.unitVOs, UnitListFirstSelect(), OnSelectedUnit);
        _unitListWindow.Show();
        if (Wanted is null && TutorialDatas.HasHad(TutorialDatas.KIND.UNIT))
            _unitListWindow.SelectFirstUnit();
        _badges.UpdateShow(unitVO);
        // The first lesson leads there by itself.
        if (openTab != 0 && !UnitLessons.IsFirstToCome)
            OpenGrowth(
                openTab switch
                {
                    1 => POWER_UP_MEMU.LEVEL_UP,
                    2 => POWER_UP_MEMU.ENHANCEMENT,
                    _ => POWER_UP_MEMU.LOVE,
                }
            );
    }

    /// <summary>The fighter for whom the scene was opened; null when it was opened for all.</summary>
    private UnitVO? Wanted => enhanceUnitCode.Length == 0 ? null : UnitVO.FindByCode(enhanceUnitCode);

    private UnitVO UnitListFirstSelect()
    {
        var pupil = TutorialDatas.HasHad(TutorialDatas.KIND.UNIT) ? null : UnitVO.FindByCode(TutorialDatas.TUTORIAL_UNIT_CODE);
        return pupil ?? Wanted ?? App.core.unitVOs[0];
    }

    private static void ResetSortFilterStatus()
    {
        FilterStatus.Instance.Reset();
        SortStatus.Instance.Reset();
    }

    private void OnSelectedUnit(UnitVO unit)
    {
        if (unitVO is not null && unit.id == unitVO.id)
            return;
        unitVO = unit;
        _menuUnitChip.Set(unit);
        _giftUnitChip.Set(unit);
        ShowNamePlate();
        UpdateSelectUnit();
        if (isDetail && menu == MENU.VISUAL)
            _bgAnimator.Play(bgAnimCharIn);
        ShowValues();
    }

    /// <summary>All that changes with what he and the player have.</summary>
    private void ShowValues()
    {
        _menuUnitInfo.Set(unitVO);
        _statusGroup.SetData(unitVO);
        _weaponSetGroup.SetData(unitVO);
        _badges.UpdateShow(unitVO);
        if (IsGrowing)
            ShowGrowth();
        if (menu == MENU.SKILL)
            ShowSkills();
    }
}
