/*
 * Binds the panels to the scene and answers when one of them reports a change. InitCallbacks hands
 * each panel its callbacks once; from then on the panels call back, and the scene redraws from
 * unitVO whatever shows the changed values. The panels for building weapons and skills cover the
 * room: OpenBuildPanel hides the rest and takes over the return button, and CloseBuildPanel undoes
 * both and refreshes what lay beneath.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Unit;
using Scenes.Unit.Enhancement;
using Scenes.Unit.Grade;
using Scenes.Unit.LevelUp;
using Scenes.Unit.List;
using Scenes.Unit.SkillSet;
using Scenes.Unit.WeaponSet;

namespace Orvane.SceneController;

// The panels, and what the scene does when one of them has changed something.
public sealed partial class UnitSceneController
{
    [Bound]
    private MenuUnitInfo _menuUnitInfo = null!;

    [Bound]
    private MenuUnitChip _menuUnitChip = null!;

    /// <summary>
    /// Takes the place of _menuUnitChip while a present is given; GradeUPSDSet and GradeUPSDRefresh
    /// keep just one of the two active.
    /// </summary>
    [Bound]
    private GiftUnitChip _giftUnitChip = null!;

    [Bound]
    private StatusGroup _statusGroup = null!;

    [Bound]
    private SkillSetGroup _skillSetGroup = null!;

    [Bound]
    private WeaponSetGroup _weaponSetGroup = null!;

    [Bound]
    private LevelUpGroup _levelUpGroup = null!;

    [Bound]
    private EnhancementGroup _enhancemenGroup = null!;

    [Bound]
    private GradeGroup _gradeGroup = null!;

    [Bound]
    private WeaponBuildGroup _weaponBuildGroup = null!;

    [Bound]
    private SkillBuildGroup _skillBuildGroup = null!;

    /// <summary>Holds the two panels that cover the room, for skills and for weapons.</summary>
    [Bound]
    private Node _skillOrWeaponBuildGO = null!;

    /// <summary>Everything that gives way to them.</summary>
    [Bound]
    private Node _unitBgGO = null!,
        _unitUIGO = null!;

    private void InitCallbacks()
    {
        ListenToMenus();
        _unitMessage.Initialize();
        // The method is bound to the list window at this moment, so _unitListWindow must be there
        // already; the lambdas below read their fields only when they run.
        _menuUnitInfo.Initialize(_unitListWindow.Show);
        _levelUpGroup.Initialize(OnLevelUp, () => LetPagesTurn(false), () => LetPagesTurn(true));
        _enhancemenGroup.Initialize(OnEnhance, ShowSpoils);
        _gradeGroup.Initialize(GradeUPSDSet, OnGradePointUp, OnGradeLevelUp, ShowSpoils);
        _weaponSetGroup.Initialize(OnClickSettingWeaponListItem);
        _weaponBuildGroup.Initialize(() => CloseBuildPanel(_weaponBuildGroup.Node));
        _skillSetGroup.Initialize(OnSkillPlaceOpened, OnSkillsRaised, MoveGradeUpPage);
        _skillBuildGroup.Initialize(() => CloseBuildPanel(_skillBuildGroup.Node));
    }

    private void OnSkillPlaceOpened()
    {
        _unitListWindow.Show();
        _badges.UpdateShow(unitVO);
    }

    /// <summary>
    /// Unlike ShowSkills, this passes levelUp as true and leaves the passive data alone. Until the
    /// skill lesson has been had, its next part follows one second later.
    /// </summary>
    private void OnSkillsRaised()
    {
        _skillSetGroup.SetData(unitVO, levelUp: true);
        if (TutorialDatas.HasHad(TutorialDatas.KIND.UNIT_SKILL))
            return;
        _lessons.KeepForLastWords();
        StartRoutine(After(1, _lessons.TutorialSkill3));
    }

    /// <summary>A ticket has brought materials without a battle.</summary>
    private void ShowSpoils()
    {
        _menuUnitInfo.Set(unitVO);
        _unitListWindow.Show();
    }

    /// <summary>A page that turned while it is poured into would pour into nothing.</summary>
    private void LetPagesTurn(bool can)
    {
        // Locks only the pages of growth. Tabs and books stay open to touch, and their handlers
        // cancel the level page themselves.
        foreach (var toggle in powerUpMenuToggles)
            toggle.Interactable = can;
    }

    private void OnPointerDownInjectionButton() => _levelUpGroup.OnPointerDownInjectionButton();

    private void OnPointerUpInjectionButton() => _levelUpGroup.OnPointerUpInjectionButton();

    private void OnClickMaxPointEffect() => _gradeGroup.OnClickMaxPointEffect();

    private void OnClickSettingWeaponListItem(WeaponVO? weapon, int position)
    {
        // The panel is made active before it is filled. The weapon may be null, and is passed on
        // as it comes.
        OpenBuildPanel(_weaponBuildGroup.Node, _weaponBuildGroup.OnClickReturnButton);
        _weaponBuildGroup.Show(unitVO, weapon, position);
    }

    private void OnClickLearnOrPowerUpSkillButton()
    {
        OpenBuildPanel(_skillBuildGroup.Node, _skillBuildGroup.OnClickReturnButton);
        _skillBuildGroup.ShowAsPowerUp(unitVO);
    }

    /// <summary>The header's return button then leads out of the panel, not out of the scene.</summary>
    private void OpenBuildPanel(Node panel, Action goBack)
    {
        SetMainUIActive(false);
        SceneLoader.Instance.SetOnClickReturnButtonAction(goBack);
        _skillOrWeaponBuildGO.Active = true;
        panel.Active = true;
    }

    private void CloseBuildPanel(Node panel)
    {
        panel.Active = false;
        _skillOrWeaponBuildGO.Active = false;
        // Takes back the action set by OpenBuildPanel; otherwise the header's button would still
        // call a panel that is closed.
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        SetMainUIActive(true);
        _menuUnitInfo.Set(unitVO);
        _unitListWindow.Show();
        _statusGroup.UpdateData(unitVO);
        _weaponSetGroup.SetData(unitVO);
        // Skills are redrawn only if their book is open, since OpenBook fills them whenever it is
        // entered.
        if (menu == MENU.SKILL)
            ShowSkills();
    }

    /// <summary>
    /// The list window is switched by its own node, along with the two that hold the room and its
    /// controls.
    /// </summary>
    private void SetMainUIActive(bool active)
    {
        _unitBgGO.Active = active;
        _unitUIGO.Active = active;
        _unitListWindow.Node.Active = active;
    }
}
