using Orvane.Core;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>A card as large as the window allows.</summary>
public sealed class MemorialCardCloseUP : Component
{
    /// <param name="isBB">Begin with its second picture.</param>
    public void SetMemorialCardImage(MemorialCardVO card, bool isBB)
    {
        this.card = card.memoryMasterVO!;
        isVertical = true;
        Node.Active = true;
        _burstBreakToggle.Change.Clear();
        _burstBreakToggle.IsOn = isBB;
        _burstBreakToggle.Change.Add(BurstBreakToggleAction);
        _burstBreakToggle.Interactable = card.IsBurstBreak;
        _lockImage.Active = !card.IsBurstBreak;
        BurstBreakToggleAction(isBB);
        App.SetAndroidBackAction(Hide);
    }

    /// <summary>Wired to everything beside the controls.</summary>
    public void Hide() => Node.Active = false;

    /// <summary>Turns the photograph on its side, as high as the window, or upright again.</summary>
    public void OnClickDisplayRotationButton()
    {
        Get<Animator>()!.Play(isVertical ? "Zoom_in" : "Zoom_out");
        isVertical = !isVertical;
    }

    protected override void OnDisabled() => App.DropAndroidBackAction(Hide);

    [Bound]
    private Image _memorialCardImage = null!;

    [Bound]
    private Toggle _burstBreakToggle = null!;

    [Bound]
    private Node _lockImage = null!;

    private MemoryMasterVO card = null!;
    private bool isVertical = true;

    private void BurstBreakToggleAction(bool isBB) =>
        _memorialCardImage.AwaitBehindVeil<Picture>(isBB ? card.burst_break_image_path : card.main_image_path, picture =>
            _memorialCardImage.Picture = picture
        );
}
