using Orvane.Core;
using Orvane.VO;

namespace Scenes.Unit.List;

/// <summary>Teaches a fighter new skills, and strengthens one that he has.</summary>
public sealed class SkillBuildGroup : Component
{
    /// <param name="onHide">The player leaves.</param>
    public void Initialize(Action onHide) => _onHide = onHide;

    public void ShowAsPowerUp(UnitVO unitVO)
    {
        NotYet.Tell("スキルの習得");
        _onHide();
    }

    public void OnClickReturnButton() => _onHide();

    private Action _onHide = null!;
}
