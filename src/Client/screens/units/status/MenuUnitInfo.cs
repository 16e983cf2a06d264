/*
 * Shows one fighter's power, level, affection gauge and favourite mark, and lets the player turn
 * that mark on or off. Set stores the fighter that the later calls read, so it must run before a
 * click or a redraw of the mark. A click asks the proxy for the opposite state, and ShowMark
 * finishes the change once that request calls back.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit;

/// <summary>Who he is and how far he has come.</summary>
public sealed class MenuUnitInfo : Component
{
    public LoveLevelGauge loveLevelGauge => _loveLevelGauge;

    /// <param name="onUpdateUnitParameter">The player has marked him as a favourite, or no longer.</param>
    public void Initialize(Action onUpdateUnitParameter) => this.onUpdateUnitParameter = onUpdateUnitParameter;

    public void Set(UnitVO unit)
    {
        unitVO = unit;
        _unitInfo.Set(unit.unitMaster);
        _powerNum.Text = unit.power.NumberWithDelimiter();
        _levelNum.Text = unit.job_level.ToString(CultureInfo.InvariantCulture);
        _maxLevel.Text = $"/{unit.max_level}";
        // At 80 of 80 the number takes _levelAtTop; at 79 of 80 it keeps _levelColour.
        _levelNum.Colour = unit.job_level == unit.max_level ? _levelAtTop : _levelColour;
        _loveLevelGauge.Set(unit);
        UpdateBookMarkImage();
    }

    public void OnClickBookMarkButton()
    {
        var unit = unitVO;
        if (unit.favorited)
            App.proxy.unitProxy.SetUnFavorite(unit, () => ShowMark("お気に入りを解除しました"));
        else
            App.proxy.unitProxy.SetFavorite(unit, () => ShowMark("お気に入りを設定しました"));
    }

    public void UpdateBookMarkImage() => _bookmarkImage.Colour = unitVO.favorited ? Colour.White : unmarked;

    private static readonly Colour unmarked = new(100 / 255f, 100 / 255f, 100 / 255f);

    [Bound]
    private UnitInfo _unitInfo = null!;

    [Bound]
    private Label _levelNum = null!,
        _maxLevel = null!,
        _powerNum = null!;

    [Bound]
    private LoveLevelGauge _loveLevelGauge = null!;

    [Bound]
    private Image _bookmarkImage = null!;

    [Bound]
    private Colour _levelColour;

    [Bound]
    private Colour _levelAtTop;

    private UnitVO unitVO = null!;
    private Action? onUpdateUnitParameter;

    private void ShowMark(string message)
    {
        // The request may call back after this component is gone; then the owner and the image are
        // left alone and only the message appears.
        if (this != null)
        {
            onUpdateUnitParameter?.Invoke();
            // Reads favorited again, after the owner's callback has run, so the colour follows
            // whatever fighter is stored by then.
            UpdateBookMarkImage();
        }
        ShortMessage.Show(message);
    }
}
