using Orvane.Core;
using Orvane.Lib;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Shared;

// The way to the player's own room, and the lock that it can wear.
public sealed partial class MainMenu
{
    /// <summary>The lock springs open before the player's eyes, and the button answers from then on.</summary>
    public void PlayUnLockRoomAnim()
    {
        SoundManager.Instance.PlaySE(lockBreakSE);
        StartRoutine(WaitForAnimation.AnimationClose(_roomButtonLockIconAnimator, "LockBreak", () => LockRoom(false)));
    }

    public void LockRoom(bool isLocked)
    {
        _roomButtonLockIconAnimator.Node.Active = isLocked;
        _roomButton.Interactable = !isLocked;
    }

    [Bound]
    private Button _roomButton = null!;

    [Bound]
    private Animator _roomButtonLockIconAnimator = null!;

    /// <summary>The room has furniture to buy for a limited time.</summary>
    [Bound]
    private Node _eventRoomGO = null!;

    private readonly SEData lockBreakSE = new();

    private void ShowRoom()
    {
        LockRoom(false);
        _eventRoomGO.Active = _roomButton.Interactable && GardenObjectMasterVO.HasEventGardenShop;
    }
}
