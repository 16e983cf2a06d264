using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.UI;

// In a duel nobody sits at the rival's side: his special skills are chosen here.
public sealed partial class FaceManager
{
    /// <summary>
    /// The rival has points enough: one of the skills that are ready is drawn by lot. The next one follows when it has cost him some, and more than
    /// one use is left.
    /// </summary>
    public void OnPvPEnemyMaxSpecialPoint()
    {
        var battle = App.core.currentBattle!;
        float points = battle.uiManager!.pvpSpecialGauge.targetPoint;
        bool hasUsedOne = firedAt > 0 && points != firedAt;
        if (
            !battle.record.IsDuel
            || battle.IsSpecialSkill
            || (hasUsedOne && points <= UnitVO.FullGauge)
            || _pvpFaces.Any(static face => face.IsFCAttempted)
        )
            return;
        var ready = _pvpFaces
            .Where(static face => face.unitInfo is not null)
            .SelectMany(static face => face.PvPOnMaxSpecialPoint())
            .ToList();
        if (ready.Count == 0)
            return;
        var choice = ready[App.Chance.Next(ready.Count)];
        choice.face.GetActionIcon(choice.activeabilityVo);
        firedAt = points;
    }

    /// <summary>The points that the rival had when he last asked for a skill; 0 before the first.</summary>
    private float firedAt;
}
