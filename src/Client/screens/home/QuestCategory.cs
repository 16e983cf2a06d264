using Orvane.Core;
using Orvane.Lib;

namespace Scenes.Home;

/// <summary>The card of one kind of quests: grey, and behind a lock, until the story has led there.</summary>
public sealed class QuestCategory : Component
{
    public Button Button => Get<Button>()!;

    public void Show(bool isBright, bool isLocked)
    {
        _icon.Colour = isBright ? Colour.White : grey;
        _lockIcon.Node.Active = isLocked;
        if (isLocked)
            _badge.Active = false;
    }

    /// <summary>The lock springs open and is gone.</summary>
    public IEnumerator<Wait> BreakLock()
    {
        _lockIcon.Node.Active = true;
        yield return Wait.Frame;
        SoundManager.Instance.LoadAndPlaySE("se_sy_unlock");
        _lockIcon.Play("LockBreak");
        yield return WaitForAnimation.Of(_lockIcon);
        _lockIcon.Node.Active = false;
    }

    private static readonly Colour grey = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Animator _lockIcon = null!;

    [Bound]
    private Node _badge = null!;
}
