using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>The player's fighters: one gives him his face, or waits on his home screen.</summary>
public sealed class ProfileUnitScreen : ScreenBase
{
    public override bool IsPartOfAnother => true;

    /// <param name="onReturn">The screen was left without a decision.</param>
    /// <param name="onSelect">Somebody was tapped.</param>
    /// <param name="onDecide">The server knows the choice, and the screen has gone.</param>
    /// <param name="currentUnitVO">Who it is now.</param>
    /// <param name="faceChange">He lends his face; otherwise he comes home.</param>
    public void Initialize(Action onReturn, Action<UnitVO> onSelect, Action onDecide, UnitVO? currentUnitVO, bool faceChange)
    {
        (this.onReturn, this.onSelect, this.onDecide) = (onReturn, onSelect, onDecide);
        this.currentUnitVO = currentUnitVO;
        this.faceChange = faceChange;
        _modal.Active = !faceChange;
        _unitScrollView.Initialize(currentUnitVO, OnClickUnitItem);
        _unitScrollView.Show();
    }

    public override Action onReturnClick =>
        () =>
        {
            ScreenManager.Return();
            onReturn();
        };

    /// <summary>Whoever comes home is seen there at once.</summary>
    public void OnClickUnitItem(UnitVO unit)
    {
        currentUnitVO = unit;
        onSelect(unit);
        if (!faceChange)
            App.proxy.playerProxy.UpdateHomeUnit(unit.unit_code, ShowHomeCharacter);
    }

    public void OnClickSubmitButton()
    {
        if (currentUnitVO is not { unit_code: var code })
            return;
        if (faceChange)
            App.proxy.playerProxy.UpdateFavoriteUnit(code, Decide);
        else if (code == App.core.playerVO.home_unit_code)
            Decide();
        else
            App.proxy.playerProxy.UpdateHomeUnit(code, Decide);
    }

    public void OnClickReturnButton() => onReturnClick();

    /// <summary>The home screen, if it is there, shows who lives on it now.</summary>
    public static void ShowHomeCharacter()
    {
        var home = SceneLoader.Instance.mainContentGO.GetBelow<HomeFaceSceneGroup>(hiddenToo: true);
        if (home == null)
            return;
        home.ChangeShowFaceScene();
        home.SettingHomeNpcVoiceMaster();
    }

    [Bound]
    private ProfileUnitScrollView _unitScrollView = null!;

    /// <summary>Keeps taps off the home screen, which is in full view.</summary>
    [Bound]
    private Node _modal = null!;

    private Action onReturn = null!;
    private Action<UnitVO> onSelect = null!;
    private Action onDecide = null!;
    private UnitVO? currentUnitVO;
    private bool faceChange;

    private void Decide()
    {
        // The player may have left meanwhile.
        if (this == null || !IsOpen())
            return;
        ShowHomeCharacter();
        ScreenManager.Return();
        onDecide();
    }
}
