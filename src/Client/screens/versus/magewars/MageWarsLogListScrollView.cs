using Orvane.UI;
using Orvane.VO;

namespace Scenes.MageWars;

/// <summary>Attacks of the past: the player's own, or those that he has withstood.</summary>
public sealed class MageWarsLogListScrollView : TableViewController<GuardianBattleLogVO>
{
    public void Init(List<GuardianBattleLogVO> logs, bool keepPosition)
    {
        _emptyNote.Active = logs.Count == 0;
        Initialize(logs, fixedPosition: !keepPosition);
    }

    /// <summary>That of the window in which it lies.</summary>
    public Animator animator => Node.Parent!.Get<Animator>()!;

    public void Show(bool isShown)
    {
        animator.Node.Active = isShown;
        if (isShown)
            animator.Restart();
    }

    [Bound]
    private Node _emptyNote = null!;
}
