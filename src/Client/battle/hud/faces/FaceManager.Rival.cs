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
        if (ready.Count > 0)
            PvpSkillExec(SelectPvPSpecialSkill(ready), points);
    }

    /// <summary>The special skill that waits is over for this battle, and the next may follow at once. Nothing calls it.</summary>
    /// <param name="isPlayer">Whose uses it counts among.</param>
    public void PvpSkillEnd(bool isPlayer)
    {
        firedAt = 0;
        if (waiting is null || !waiting.face.IsFCAttempted)
            return;
        var battle = App.core.currentBattle!;
        var used = isPlayer ? battle.pvpPlayerLimitAbilityCode : battle.pvpEnemyLimitAbilityCode;
        used.Add(waiting.activeabilityVo.active_ability_code);
        waiting.face.ForceChangeFcState();
        waiting = null;
    }

    /// <summary>The points that the rival had when he last asked for a skill; 0 before the first.</summary>
    private float firedAt;

    /// <summary>The skill that he last asked for.</summary>
    private PvpSkilldata? waiting;

    private static PvpSkilldata SelectPvPSpecialSkill(List<PvpSkilldata> ready) => ready[App.Chance.Next(ready.Count)];

    /// <summary>Asks for it as a player would.</summary>
    private void PvpSkillExec(PvpSkilldata choice, float points)
    {
        choice.face.GetActionIcon(choice.activeabilityVo);
        (firedAt, waiting) = (points, choice);
    }
}
