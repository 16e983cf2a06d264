using Orvane.Core;

namespace Orvane.Battle.UI;

// In a duel nobody sits at the rival's side: his special skills are chosen here.
public sealed partial class FaceManager
{
    /// <summary>The rival has points enough: one of the skills that are ready is drawn by lot, and then he rests.</summary>
    public void OnPvPEnemyMaxSpecialPoint()
    {
        var battle = App.core.currentBattle!;
        if (!battle.record.IsDuel || battle.IsSpecialSkill || Stage.Clock.Game < rivalRestsUntil)
            return;
        var ready = _pvpFaces
            .Where(static face => face.unitInfo is not null)
            .SelectMany(static face => face.PvPOnMaxSpecialPoint())
            .Where(static choice => choice.activeabilityVo.left_msec <= 0)
            .ToList();
        if (ready.Count == 0)
            return;
        var choice = ready[App.Chance.Next(ready.Count)];
        choice.face.GetActionIcon(choice.activeabilityVo);
        LetRivalRest();
    }

    /// <summary>Seconds between two special skills of the rival, who begins with points for three: the player has time to answer.</summary>
    private const double secondsOfRest = 25;

    private double rivalRestsUntil;

    private void LetRivalRest() => rivalRestsUntil = Stage.Clock.Game + secondsOfRest;
}
