/*
 * Turns taps on the tabs, the books and the pages of growth into what is seen, and keeps tab, menu
 * and powerUpMenu in step with them. A toggle that goes on leads through ListenToMenus to one of
 * the ShowSelected methods, which refuses the choice or records it, plays the animators and fills
 * the panels. ShowMenus then works out from those three values which nodes are active, so they
 * have to be set before it runs. Code that wants a certain page turns its toggle on, as OpenGrowth
 * does, and lets the listeners do the rest.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Unit;

namespace Orvane.SceneController;

// Two tabs. On the one lie the three pages of growth, on the other books of which one is pulled out; the last of these holds the same pages.
public sealed partial class UnitSceneController
{
    /// <summary>
    /// Played by name, so each must match what _bgAnimator knows. The two that end in 2 serve when
    /// a book other than VISUAL is open, where the portrait is already gone.
    /// </summary>
    private const string bgAnimCharIn = "Character_in";
    private const string bgAnimCharOut = "Character_out";
    private const string bgAnimZoomIn = "bg_zoom_in";
    private const string bgAnimZoomOut = "bg_zoom_out";
    private const string bgAnimZoomInCharAlpha0 = "bg_zoom_in2";
    private const string bgAnimZoomOutCharAlpha0 = "bg_zoom_out2";

    /// <summary>How the pages of growth lie: beside the values, or beside the books.</summary>
    private const string growthBesideValues = "beside_values";
    private const string growthBesideBooks = "beside_books";

    /// <summary>The portrait and the small figure: which of them is seen, and how near.</summary>
    [Bound]
    private Animator _bgAnimator = null!;

    /// <summary>The panels that lie over them.</summary>
    [Bound]
    private Animator _leftGroupAnimator = null!;

    /// <summary>
    /// Stands beside the books only while the book POWER_UP is open on the DETAIL tab; CloseBook
    /// and the POWER_UP tab put it back beside the values.
    /// </summary>
    [Bound]
    private Animator _growthPlaces = null!;

    [Bound]
    private Node _tabMenuParent = null!,
        _mainMenuParent = null!,
        _powerUpMenuParent = null!;

    /// <summary>What is offered beside the portrait alone: his other clothes, stories and memories.</summary>
    [Bound]
    private Node _defObjectGroup = null!;

    /// <summary>What each step of affection brings.</summary>
    [Bound]
    private Node _gradeLevelUpDetail = null!;

    [Bound]
    private PowerUpTips _tips = null!;

    /// <summary>The figure, where it can be held to pour.</summary>
    [Bound]
    private Node _injectionButtonImage = null!;

    /// <summary>
    /// Gathered at the first read and kept. Hidden toggles count too, because ShowMenus hides whole
    /// parents and a toggle's place in the list must still equal its enum value.
    /// </summary>
    private List<Toggle> tabMenuToggles => field ??= _tabMenuParent.GetAllBelow<Toggle>(hiddenToo: true);

    private List<Toggle> mainMenuToggles => field ??= _mainMenuParent.GetAllBelow<Toggle>(hiddenToo: true);

    private List<Toggle> powerUpMenuToggles => field ??= _powerUpMenuParent.GetAllBelow<Toggle>(hiddenToo: true);

    /// <summary>
    /// The pages can be reached in two ways: tab POWER_UP with any book behind it, or tab DETAIL
    /// with the book POWER_UP.
    /// </summary>
    private bool IsGrowing => tab == TAB_MENU.POWER_UP || menu == MENU.POWER_UP;

    internal Toggle ToggleOf(TAB_MENU tab) => tabMenuToggles[(int)tab];

    internal Toggle ToggleOf(MENU book) => mainMenuToggles[(int)book];

    internal Toggle ToggleOf(POWER_UP_MEMU page) => powerUpMenuToggles[(int)page];

    /// <summary>
    /// Closed only if the quest is found and not cleared. A lookup that gives null fails the
    /// pattern, so an unknown code counts as open.
    /// </summary>
    internal static bool IsClosedBy(string quest) => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is { isCleared: false };

    /// <summary>Before his first lesson here a player would not know what he does.</summary>
    private static bool IsBeforeLesson =>
        !TutorialDatas.HasHad(TutorialDatas.KIND.UNIT) && TutorialPlayer.instance.playingKind == TutorialDatas.KIND.NONE;

    private static bool IsGrowthClosed => IsClosedBy(TutorialDatas.TUTORIAL_UNIT_RELEASE_QUEST_CODE) || IsBeforeLesson;

    /// <summary>
    /// Adds listeners without taking any away, so it belongs in the one-time set-up; a second call
    /// would answer each tap twice.
    /// </summary>
    private void ListenToMenus()
    {
        Listen(tabMenuToggles, tab => ShowSelectedTabMenu((TAB_MENU)tab));
        Listen(mainMenuToggles, menu => ShowSelectedMainMenu((MENU)menu));
        Listen(powerUpMenuToggles, page =>
        {
            // While growth is not shown, the toggle merely keeps the choice, and FirstPage reads
            // it when the pages open next.
            if (IsGrowing)
                ShowSelectedPowerMenu((POWER_UP_MEMU)page);
        });

        static void Listen(List<Toggle> toggles, Action<int> chosen)
        {
            for (int i = 0; i < toggles.Count; i++)
            {
                // Each listener needs a copy of its own. The loop variable is shared, so with
                // three toggles all of them would report 3.
                int place = i;
                toggles[i]
                    .Change.Add(isOn =>
                    {
                        // The toggle that goes off reports a change as well; only the one that
                        // goes on may act.
                        if (!isOn)
                            return;
                        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
                        chosen(place);
                    });
            }
        }
    }

    /// <summary>A tab that is closed still looks so, and answers with what opens it.</summary>
    private void ShowLocks()
    {
        var tab = tabMenuToggles[(int)TAB_MENU.POWER_UP];
        bool isClosed = IsClosedBy(TutorialDatas.TUTORIAL_UNIT_RELEASE_QUEST_CODE);
        tab.Node.Find("LockIcon")!.Active = isClosed;
        if (isClosed)
            tab.Get<Image>()!.Colour = closedColour;
    }

    private static readonly Colour closedColour = new(0.5f, 0.5f, 0.5f, 1);

    private void ShowSelectedTabMenu(TAB_MENU tab)
    {
        // Comes before the comparison, so that a tap on the tab already open also cancels.
        _levelUpGroup.Cancel();
        if (tab == this.tab)
            return;
        if (tab == TAB_MENU.POWER_UP && IsGrowthClosed)
        {
            ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_UNIT);
            // this.tab has not changed yet, so the listener this sets off finds DETAIL already
            // open and returns at once.
            tabMenuToggles[(int)TAB_MENU.DETAIL].IsOn = true;
            return;
        }
        // Must be set before a page or book opens, since ShowSelectedPowerMenu ends in ShowMenus,
        // which reads it.
        this.tab = tab;
        if (tab == TAB_MENU.POWER_UP)
        {
            HideMessage();
            _growthPlaces.Play(growthBesideValues);
            // With WEAPON or POWER_UP open behind the tab the small figure is there already, and a
            // second zoom would be wrong.
            if (!IsSmallIn(menu))
                _bgAnimator.Play(menu is MENU.VISUAL ? bgAnimZoomIn : bgAnimZoomInCharAlpha0);
            ShowSelectedPowerMenu(FirstPage);
        }
        else
        {
            // Sends the open page out before OpenBook brings the book's panel in. For VISUAL
            // nothing comes in, and this is the only panel movement.
            PowerUpMenuNonSelected();
            _tips.Clear();
            UpdateSelectUnit();
            if (!IsSmallIn(menu))
                _bgAnimator.Play(menu is MENU.VISUAL ? bgAnimZoomOut : bgAnimZoomOutCharAlpha0);
            OpenBook(menu);
        }
        ShowMenus();
    }

    private void ShowSelectedMainMenu(MENU menu)
    {
        _levelUpGroup.Cancel();
        // The pattern takes in both books before && applies, so WEAPON is refused under the same
        // condition as POWER_UP.
        if (menu is MENU.WEAPON or MENU.POWER_UP && IsGrowthClosed)
        {
            ShortMessage.Show("1部1章5節クリアで解放されます。");
            // Puts the toggle back on the book still open. A value below zero, with no book chosen
            // yet, falls back to the first toggle.
            mainMenuToggles[Math.Max(0, (int)this.menu)].IsOn = true;
            return;
        }
        if (menu == this.menu)
            return;
        var old = this.menu;
        CloseBook(old, menu);
        // Stands between the two calls on purpose: CloseBook is done with the old book, and
        // OpenBook may reach ShowMenus, which needs the new one.
        this.menu = menu;
        OpenBook(menu);
        bool wasNear = IsSmallIn(old);
        bool isNear = IsSmallIn(menu);
        // VISUAL to WEAPON plays bg_zoom_in, STATUS to WEAPON bg_zoom_in2, WEAPON to VISUAL
        // bg_zoom_out, STATUS to VISUAL Character_in, WEAPON to STATUS bg_zoom_out2 and VISUAL to
        // SKILL Character_out. STATUS to SKILL, or WEAPON to POWER_UP, plays nothing, because the
        // figure stays as it is.
        if (isNear && !wasNear)
            _bgAnimator.Play(old is MENU.VISUAL or MENU.NONE ? bgAnimZoomIn : bgAnimZoomInCharAlpha0);
        else if (menu == MENU.VISUAL)
            _bgAnimator.Play(wasNear ? bgAnimZoomOut : bgAnimCharIn);
        else if (!isNear && wasNear)
            _bgAnimator.Play(bgAnimZoomOutCharAlpha0);
        else if (old is MENU.VISUAL or MENU.NONE)
            _bgAnimator.Play(bgAnimCharOut);
        ShowMenus();
    }

    /// <summary>Whether the small figure stands there in place of the portrait.</summary>
    private static bool IsSmallIn(MENU menu) => menu is MENU.WEAPON or MENU.POWER_UP;

    /// <summary>What lies in a book comes in. The portrait alone has nothing beside it.</summary>
    private void OpenBook(MENU menu)
    {
        if (menu != MENU.POWER_UP)
            UpdateSelectUnit();
        switch (menu)
        {
            case MENU.STATUS:
                _statusGroup.SetData(unitVO);
                _weaponSetGroup.SetData(unitVO);
                _leftGroupAnimator.Play("StatusGroup_in");
                break;
            case MENU.SKILL:
                ShowSkills();
                _leftGroupAnimator.Play("SkillGroup_in");
                _lessons.TutorialSkill();
                break;
            case MENU.WEAPON:
                _statusGroup.SetData(unitVO);
                _weaponSetGroup.SetData(unitVO);
                _leftGroupAnimator.Play("WeaponGroup_in");
                _lessons.TutorialWeapon1();
                break;
            case MENU.POWER_UP:
                _growthPlaces.Play(growthBesideBooks);
                ShowSelectedPowerMenu(FirstPage);
                break;
        }
    }

    /// <summary>What lay in a book goes, unless the next one takes its place.</summary>
    private void CloseBook(MENU old, MENU next)
    {
        HideMessage();
        if (old == MENU.POWER_UP)
        {
            _tips.Clear();
            // His name lies where the pages of growth were.
            _growthPlaces.Play(growthBesideValues);
        }
        // OpenBook plays no panel in for VISUAL, so nothing would replace the old one; it has to
        // be sent out here.
        if (next != MENU.VISUAL)
            return;
        if (old == MENU.POWER_UP)
            PowerUpMenuNonSelected();
        else if (old is MENU.STATUS or MENU.SKILL or MENU.WEAPON)
            _leftGroupAnimator.Play(
                old switch
                {
                    MENU.STATUS => "StatusGroup_out",
                    MENU.SKILL => "SkillGroup_out",
                    _ => "WeaponGroup_out",
                }
            );
    }

    /// <summary>
    /// Goes by powerUpMenu, the page last shown, so it must run before another page is recorded
    /// there.
    /// </summary>
    private void PowerUpMenuNonSelected() =>
        _leftGroupAnimator.Play(
            powerUpMenu switch
            {
                POWER_UP_MEMU.LEVEL_UP => "LvUPGroup_out",
                POWER_UP_MEMU.ENHANCEMENT => "SoulGroup_out",
                _ => "GiftGroup_out",
            }
        );

    internal void ShowSkills()
    {
        _skillSetGroup.SetData(unitVO, levelUp: false);
        _skillSetGroup.SetPassiveData();
    }

    /// <summary>The page that was open last. The first lesson begins with the first.</summary>
    private POWER_UP_MEMU FirstPage
    {
        get
        {
            // Reading this property can turn a toggle on. As the callers have set tab or menu by
            // then, its listener may show the page before they do.
            var first = powerUpMenuToggles[0];
            if (TutorialPlayer.instance.playingKind == TutorialDatas.KIND.UNIT_POWER_UP && !first.IsOn)
                first.IsOn = true;
            // FindIndex gives -1 when no toggle is on, which becomes 0, the first page.
            return (POWER_UP_MEMU)Math.Max(0, powerUpMenuToggles.FindIndex(static toggle => toggle.IsOn));
        }
    }

    private void ShowSelectedPowerMenu(POWER_UP_MEMU page)
    {
        // Set first, because ShowGrowth and ShowMenus both choose by it.
        powerUpMenu = page;
        _statusGroup.SetData(unitVO);
        ShowGrowth();
        switch (page)
        {
            case POWER_UP_MEMU.LEVEL_UP:
                _leftGroupAnimator.Play("LvUPGroup_in");
                break;
            case POWER_UP_MEMU.ENHANCEMENT:
                _leftGroupAnimator.Play("SoulGroup_in");
                // Must follow Play, since AfterPanels waits for the length of what the animator is
                // playing.
                AfterPanels(_enhancemenGroup.SetSoulRankStartData);
                break;
            case POWER_UP_MEMU.LOVE:
                _leftGroupAnimator.Play("GiftGroup_in");
                break;
        }
        _tips.SetTips((int)page);
        ShowMenus();
    }

    /// <summary>Fills the open page with whoever is shown.</summary>
    private void ShowGrowth()
    {
        // Only the open page is filled; the others wait until they are turned to. Results and
        // failed requests come here too, so the level page is cancelled before it gets new data.
        _levelUpGroup.Cancel();
        switch (powerUpMenu)
        {
            case POWER_UP_MEMU.LEVEL_UP:
                _levelUpGroup.SetData(unitVO);
                break;
            case POWER_UP_MEMU.ENHANCEMENT:
                _enhancemenGroup.SetData(unitVO, isSoulRankUp: false);
                break;
            case POWER_UP_MEMU.LOVE:
                _gradeGroup.SetData(unitVO);
                break;
        }
    }

    /// <summary>As soon as the panels that come in now are there.</summary>
    private void AfterPanels(Action action) => StartRoutine(After(_leftGroupAnimator.Length, action));

    private static IEnumerator<Wait> After(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    /// <summary>
    /// Derives everything afresh from the three values, so it can be called at any time and more
    /// than once. With DETAIL and the book POWER_UP, the books and the pages of growth are both
    /// active.
    /// </summary>
    private void ShowMenus()
    {
        _mainMenuParent.Active = tab == TAB_MENU.DETAIL;
        _powerUpMenuParent.Active = IsGrowing;
        _defObjectGroup.Active = tab == TAB_MENU.DETAIL && menu == MENU.VISUAL;
        _injectionButtonImage.Active = IsGrowing && powerUpMenu == POWER_UP_MEMU.LEVEL_UP;
        _gradeLevelUpDetail.Active = IsGrowing && powerUpMenu == POWER_UP_MEMU.LOVE;
    }

    /// <summary>
    /// The tab goes first, so that IsGrowing holds when the page's toggle reports. If LEVEL_UP was
    /// open last and LOVE is asked for, LEVEL_UP is shown briefly and LOVE follows. If the tab is
    /// refused, the page is only remembered, unless the book POWER_UP is open.
    /// </summary>
    private void OpenGrowth(POWER_UP_MEMU page)
    {
        tabMenuToggles[(int)TAB_MENU.POWER_UP].IsOn = true;
        powerUpMenuToggles[(int)page].IsOn = true;
    }

    /// <summary>From the passive ability, which rises with the affection.</summary>
    private void MoveGradeUpPage() => OpenGrowth(POWER_UP_MEMU.LOVE);
}
