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

    /// <summary>With the window in which it lies.</summary>
    public void Show(bool isShown)
    {
        var window = Node.Parent!;
        window.Active = isShown;
        if (isShown)
            window.Get<Animator>()!.Restart();
    }

    [Bound]
    private Node _emptyNote = null!;
}
