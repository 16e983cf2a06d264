/*
 * Draws one place for a chest: empty, sealed with a running countdown, or ready to open.
 * Initialize picks the state, and a sealed chest becomes ready through ShowOpenable when its
 * countdown ends.
 */
using Orvane.UI;
using Orvane.VO;

namespace Scenes.World;

/// <summary>A place for a chest. Whoever has won one waits until its seal gives way.</summary>
public sealed class TowerChest : Component
{
    /// <param name="towerChestVO">None for an empty place.</param>
    /// <param name="newObtain">It was won just now.</param>
    public void Initialize(TowerChestVO? towerChestVO, Action onClick, bool newObtain)
    {
        (this.towerChestVO, this.onClick) = (towerChestVO, onClick);
        _chest.Active = towerChestVO is not null;
        _animator.Play(towerChestVO is not null && newObtain ? "treasure_box_get" : "treasure_default");
        _timerGO.Active = false;
        if (towerChestVO is null)
            return;
        if (towerChestVO.CanReceive)
        {
            ShowOpenable();
            return;
        }
        _timerGO.Active = true;
        // The seal counts from the drop: a chest dropped at 10:00 with 3600 sealed seconds opens
        // at 11:00.
        var opensAt = towerChestVO.droppedAt.AddSeconds(towerChestVO.sealed_seconds);
        _timerText.Run(opensAt, _ => towerChestVO.sealedTimeSpan.ToString(), ShowOpenable);
    }

    public void OnClick()
    {
        // An empty place swallows the tap, so the callback can count on a chest being there.
        if (towerChestVO is not null)
            onClick();
    }

    [Bound]
    private Node _chest = null!,
        _timerGO = null!;

    [Bound]
    private Countdown _timerText = null!;

    [Bound]
    private Animator _animator = null!;

    private TowerChestVO? towerChestVO;
    private Action onClick = null!;

    private void ShowOpenable()
    {
        // The countdown calls this too, perhaps after the place was destroyed.
        if (this == null)
            return;
        _timerGO.Active = false;
        _animator.Play("open_wait");
    }
}
