using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.UI;

// In a duel nobody sits at the rival's side: his special skills are chosen here.
public sealed partial class FaceManager
{
    /// <summary>The rival has points enough: one of the skills that are ready is drawn by lot.</summary>
    public void OnPvPEnemyMaxSpecialPoint()
    {
        if (!App.core.IsDuel || App.core.currentBattle!.IsSpecialSkill)
            return;
        var ready = _pvpFaces
            .Where(static face => face.unitInfo is not null)
            .SelectMany(static face => face.PvPOnMaxSpecialPoint())
            .Where(static choice => choice.activeabilityVo.left_msec <= 0)
            .ToList();
        if (ready.Count > 0)
            AddPvPSkillKeepList(ready[App.Chance.Next(ready.Count)]);
    }

    /// <summary>Client points are a tenth of the engine's, in which this is counted.</summary>
    private const float leastPoints = 1000;

    /// <summary>Those that wait to be fired, oldest first.</summary>
    private readonly List<PvpSkilldata> pvpRequestSkillKeepList = [];

    /// <summary>One has been fired: the next waits until the rival's points have changed.</summary>
    private bool isSkillCheck;

    private float pvpEnemySpecialPoint;

    private void AddPvPSkillKeepList(PvpSkilldata choice)
    {
        if (!pvpRequestSkillKeepList.Contains(choice))
            pvpRequestSkillKeepList.Add(choice);
        float points = App.proxy.realtimeBattleProxy.GetPvpEnemySpecialPoint();
        if (points > leastPoints && points != pvpEnemySpecialPoint)
        {
            pvpEnemySpecialPoint = points;
            isSkillCheck = false;
        }
        if (isSkillCheck)
            return;
        isSkillCheck = true;
        PvpSkillExec();
    }

    private void PvpSkillExec()
    {
        var next = pvpRequestSkillKeepList[0];
        pvpRequestSkillKeepList.RemoveAt(0);
        next.face.GetActionIcon(next.activeabilityVo);
    }
}
