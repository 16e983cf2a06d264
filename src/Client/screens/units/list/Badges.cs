using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit;

/// <summary>Marks what can make the chosen fighter stronger right now.</summary>
public sealed class Badges : Component
{
    public void UpdateShow(UnitVO unit)
    {
        bool isOpen = App.core.playerVO.unlockGrowth;
        bool canEnhance = isOpen && unit.ableToEnhance;
        bool canGradeUp = isOpen && unit.ableToGradeUp;
        _enhancementBadge.Active = canEnhance;
        _gradeBadge.Active = canGradeUp;
        _skillBadge.Show(unit.able_unlock_pos.Count > 0);
        _powerUpBadge.Active = canEnhance || canGradeUp;
        _bookBadge.Show(canEnhance || canGradeUp);
    }

    [Bound]
    private Node _powerUpBadge = null!,
        _enhancementBadge = null!,
        _gradeBadge = null!;

    [Bound(Optional = true)]
    private Node? _skillBadge;

    /// <summary>On the book that holds the same pages as the tab.</summary>
    [Bound(Optional = true)]
    private Node? _bookBadge;
}
