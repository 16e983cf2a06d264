using Orvane.Core;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Gacha;

/// <summary>One gacha in the list of the scene: its banner, how long it lasts, and whether the player sees it for the first time.</summary>
public sealed class GachaToggle : Component
{
    public GachaMasterVO GachaMaster { get; private set; } = null!;

    /// <summary>The banner is there, or it is known that it will not come.</summary>
    public bool isLoadEnd { get; private set; }

    public void Set(GachaMasterVO gachaMaster)
    {
        GachaMaster = gachaMaster;
        isLoadEnd = false;
        _remainingObject.Active = gachaMaster.remaining_days != -1 && gachaMaster.IsInTimeLimit;
        if (_remainingObject.Active)
            _remainingText.Text = Utils.GetRemainingText(EndOf(gachaMaster));
        var known = ShownData.Instance.gacha_codes;
        string name = gachaMaster.NameInRound(gachaMaster.code);
        _newGO.Active = !known.Contains(name);
        if (_newGO.Active)
            known.Add(name);
        _name.Text = gachaMaster.name;
        StartRoutine(LoadBanner());
    }

    /// <param name="selected">Gets the gacha when the tab is switched on.</param>
    public void Initialize(Action<GachaMasterVO> selected)
    {
        _arrorImage.Active = false;
        _toggle.Group = Node.GetAbove<ToggleGroup>();
        _toggle.Change.Add(isOn =>
        {
            if (isOn)
                selected(GachaMaster);
            _arrorImage.Active = isOn;
            Slide(isOn);
        });
    }

    /// <summary>Whether the player may switch it.</summary>
    public void SetToggle(bool isUsable) => _toggle.Interactable = isUsable;

    public void Select() => _toggle.IsOn = true;

    private const float slideSeconds = 0.1f;
    private const float slideOut = 16;

    [Bound]
    private Toggle _toggle = null!;

    [Bound]
    private Node _card = null!,
        _remainingObject = null!,
        _newGO = null!,
        _arrorImage = null!;

    [Bound]
    private Label _remainingText = null!;

    /// <summary>Where there is no banner.</summary>
    [Bound]
    private Label _name = null!;

    [Bound]
    private WWWTexture _bannerImage = null!;

    private Tween? currentTween;

    /// <summary>A new player's own time may be over earlier.</summary>
    private static DateTime EndOf(GachaMasterVO gacha) =>
        gacha.isLimitedGacha && gacha.limitedEndAt < gacha.endAt ? gacha.limitedEndAt : gacha.endAt;

    private IEnumerator<Wait> LoadBanner()
    {
        yield return StartRoutine(_bannerImage.SetTexture(GachaMaster.bannerURL));
        isLoadEnd = true;
    }

    private void Slide(bool isOut)
    {
        currentTween?.Stop();
        currentTween = Tween.Place(_card, new(isOut ? slideOut : 0, _card.Position.Y), slideSeconds).Start();
    }
}
