/*
 * Opens the lists for changing icon, title and home character from the profile window, one tab for
 * each. Switching a tab on slides the window aside and opens its list; switching it off asks the
 * list to close. Each list gets ReturnFromScreen as its way back, which undoes all that the
 * opening changed. For the home character the window is hidden altogether, and whoever was only
 * tried on is replaced by the one before.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

// Each change has a list of its own that comes up from below; the window makes room for it.
public sealed partial class ProfileDialog
{
    public void OnChangeIconChangeToggle(bool isOn) => Switch(_iconChangeToggle, isOn, OpenIconChange);

    public void OnChangeTitleChangeToggle(bool isOn) => Switch(_titleSelectToggle, isOn, OpenTitleChange);

    public void OnChangeHomeCharaChangeToggle(bool isOn) => Switch(_homeCharaChangeToggle, isOn, OpenHomeCharaChange);

    private const float slideSeconds = 0.25f;
    private static readonly Vector2 aside = new(0, 142);

    [Bound]
    private Node _window = null!;

    [Bound]
    private Toggle _iconChangeToggle = null!,
        _titleSelectToggle = null!,
        _homeCharaChangeToggle = null!;

    private ScreenBase? currentScreen;

    /// <summary>The tab that has opened it.</summary>
    private Toggle? currentTab;

    private Tween? currentTween;

    /// <summary>Whom the player tries on his home screen is sent back unless he decides for him.</summary>
    private string? keepHomeUnitCode;

    /// <summary>
    /// Searches hidden nodes too, because ReturnHome has to find the menu again after it was hidden
    /// for the trial.
    /// </summary>
    private static HideUIButton? HomesMenu => SceneLoader.Instance.mainContentGO.GetBelow<HideUIButton>(hiddenToo: true);

    private void Switch(Toggle tab, bool isOn, Func<ScreenBase> create)
    {
        if (!isOn)
        {
            CloseScreen();
            return;
        }
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        Slide(aside);
        currentTab = tab;
        currentScreen = create();
        ScreenManager.Open(currentScreen, behindHeader: false);
        // The device's back button now closes the list; ReturnFromScreen takes the action off
        // again.
        App.SetAndroidBackAction(CloseScreen);
    }

    private ScreenBase OpenIconChange()
    {
        var screen = Dialogs.New<ProfileUnitScreen>();
        screen.Initialize(
            ReturnFromScreen,
            unit => _faceIcon.LoadAndSetFaceIcon(unit.unitMaster.face_icon_path),
            DecideIcon,
            UnitVO.FindByCode(App.core.playerVO.favorite_unit_code),
            faceChange: true
        );
        return screen;
    }

    private ScreenBase OpenTitleChange()
    {
        var screen = Dialogs.New<TitleSelectScreen>();
        screen.Initialize(ReturnFromScreen, title => _faceIcon.LoadAndSetFrame(title?.imagePath ?? ""), DecideIcon);
        return screen;
    }

    /// <summary>Nothing may stand before whoever is tried.</summary>
    private ScreenBase OpenHomeCharaChange()
    {
        // Remembered before the list opens, as trying someone on may change the code in playerVO.
        keepHomeUnitCode = App.core.playerVO.home_unit_code;
        // An inactive window is also the sign by which ReturnHome knows that a home character was
        // being chosen.
        _window.Active = false;
        // Still there, so that it goes on covering what it covers.
        modalObject!.Opacity = 0;
        SceneLoader.Instance.globalMenu.CloseHeader();
        if (HomesMenu is var menu && menu != null)
            menu.Switch(visible: false);
        var screen = Dialogs.New<ProfileUnitScreen>();
        screen.Initialize(
            ReturnFromScreen,
            static _ => { },
            () =>
            {
                // Forgotten before the return, so that ReturnHome finds nobody to send back and
                // the choice stands.
                keepHomeUnitCode = null;
                ReturnFromScreen();
            },
            UnitVO.FindByCode(keepHomeUnitCode),
            faceChange: false
        );
        return screen;
    }

    private void DecideIcon()
    {
        // The list is put away first; only then is the change passed on.
        ReturnFromScreen();
        onChangeIcon();
    }

    private void CloseScreen()
    {
        if (currentScreen != null)
            currentScreen.onReturnClick();
    }

    /// <summary>The list has gone.</summary>
    private void ReturnFromScreen()
    {
        // Cleared before the tab is switched off below. Should that call Switch once more,
        // CloseScreen finds no list and does nothing, so the return cannot run twice.
        currentScreen = null;
        App.DropAndroidBackAction(CloseScreen);
        Slide(Vector2.Zero);
        ReturnHome();
        ShowFace();
        updatetitleBadge();
        // Another one may just have been chosen instead.
        currentTab!.IsOn = false;
    }

    private void ReturnHome()
    {
        // The icon and title lists leave the window active, so for them there is nothing to
        // restore.
        if (_window.Active)
            return;
        _window.Active = true;
        if (modalObject != null)
            modalObject.Opacity = 1;
        if (HomesMenu is var menu && menu != null)
            menu.Show();
        // The server is only asked if somebody else is on the home screen now. After a decision
        // the code is null and this is passed over.
        if (keepHomeUnitCode is { } before && before != App.core.playerVO.home_unit_code)
            App.proxy.playerProxy.UpdateHomeUnit(before, ProfileUnitScreen.ShowHomeCharacter);
        keepHomeUnitCode = null;
    }

    private void Slide(Vector2 place)
    {
        // A slide still under way is stopped, or two of them would pull the window to different
        // places when tabs change quickly.
        currentTween?.Stop();
        currentTween = Tween.Place(_window, place, slideSeconds).Ease(Easing.CubicOut).InRealTime().Start();
    }
}
