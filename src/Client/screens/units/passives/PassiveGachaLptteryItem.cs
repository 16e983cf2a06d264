using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Unit.Passive;

/// <summary>An effect that a slot holds or may come to hold. Where one has just come, it appears with a sound.</summary>
public sealed class PassiveGachaLptteryItem : Component
{
    /// <summary>Empty for a slot that holds nothing.</summary>
    public string _passiveCode { get; private set; } = "";

    public int _rarity { get; private set; }

    public void Initialize(PassiveAbilityMasterVO? passive, int rarity)
    {
        (_passiveCode, _rarity) = (passive?.code ?? "", rarity);
        _rarityIcon.Picture = App.uiAssets.passiveRarityIcons[rarity];
        _descriptionText.Text = passive?.description ?? "";
        Appear();
    }

    public void ShowChosen(bool isChosen)
    {
        if (_selectFrame != null)
            _selectFrame.Active = isChosen;
    }

    protected override void OnEnabled() => Appear();

    private const int rarest = 4;

    private static readonly SEData usualSE = new("draw_soft", null);
    private static readonly SEData rareSE = new("draw_reveal", null);

    [Bound]
    private Image _rarityIcon = null!;

    [Bound]
    private Label _descriptionText = null!;

    [Bound(Optional = true)]
    private Node? _selectFrame;

    /// <summary>Only of a card that stands for something new.</summary>
    [Bound(Optional = true)]
    private Animator? _newAnimation;

    private void Appear()
    {
        if (_newAnimation == null || _rarity == 0 || !Node.ActiveInTree)
            return;
        _newAnimation.Play(_rarity == rarest ? "S_effect" : "N_effect");
        SoundManager.Instance.PlaySE(_rarity == rarest ? rareSE : usualSE);
    }
}
