using Orvane.VO;

namespace Scenes.Unit.Enhancement;

public sealed class EnhancementGroup : Component
{
    public void Initialize(Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?, bool> onEnhance, Action onBattleSkip) { }

    public void SetData(UnitVO unit, bool isSoulRankUp) { }

    public void SetSoulRankStartData() { }
}
