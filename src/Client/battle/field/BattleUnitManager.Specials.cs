using System.Numerics;
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.Unit;

// What concerns everybody at once: a special skill leaves only those in the light whom it concerns, and the last blow stops the time.
public sealed partial class BattleUnitManager
{
    /// <summary>Those whom a special skill does not concern fade, and come back when it is over.</summary>
    public void FadeUnrelatedSpecialSkillUnit(
        ActiveAbilityMasterVO abilityMaster,
        BattleUnitBase user,
        List<BattleUnitBase?> targets,
        bool fadeOut
    )
    {
        bool isForFriends =
            abilityMaster.effects is [var first, ..] && (TargetKinds)first.target_kind is > TargetKinds.Invalid and < TargetKinds.EnemyOne;
        var concerned = targets.FindAll(target => target != null && target is PlayerBattleUnit == user is PlayerBattleUnit == isForFriends);
        var players = Unrelated(playerBattleUnitList);
        var rivals = Unrelated(pvpEnemyBattleUnitList);
        var enemies = Unrelated(enemyBattleUnitList);
        foreach (var view in players.Concat<BattleUnitBase>(rivals).Concat(enemies.Where(static enemy => enemy.enemyUnitVO.pos > 0)))
            if (!view.unitVOBase.alive)
                continue;
            else if (fadeOut)
                view.FadeOut();
            else
                view.FadeIn();
        if (App.core.IsDuel)
            uiManager.SetUIPvPActive(!fadeOut, players, rivals);
        else
            uiManager.SetUIActive(!fadeOut, players, enemies);

        List<T> Unrelated<T>(List<T> views)
            where T : BattleUnitBase => views.FindAll(view => view != user && !concerned.Contains(view));
    }

    /// <summary>The blow that ends the battle: time almost stops, the view closes in on whoever strikes, then all goes on.</summary>
    public void StartLastAttackEffect(Vector2 pos)
    {
        if (isLastAttackEffect)
            return;
        isLastAttackEffect = true;
        StartRoutine(LastAttackEffect(pos));
    }

    private static BattleEffectManager Effects => App.core.currentBattle!.effectManager!;

    private IEnumerator<Wait> LastAttackEffect(Vector2 pos)
    {
        const int closingIn = 20;
        const int goingBack = 10;
        const float closest = 0.6f;
        var camera = _cameraController;
        Stage.Clock.Scale = BattleSpeed.slow;
        camera.DisposeTween();
        for (int step = 1; step <= closingIn; step++)
        {
            float share = Easing.QuadOut.At(step / (float)closingIn);
            camera.UpdateCameraTransform(pos * share, 1 + (closest - 1) * share);
            yield return Wait.Frame;
        }
        Effects.ShowLastBlow(pos);
        yield return Wait.RealSeconds(0.5);
        for (int step = 1; step <= goingBack; step++)
        {
            float share = step / (float)goingBack;
            camera.UpdateCameraTransform(pos * (1 - share), closest + (1 - closest) * share);
            if (step == goingBack / 2)
            {
                Stage.Clock.Scale = BattleSpeed.normal;
                isLastAttackEffect = false;
            }
            yield return Wait.Frame;
        }
    }

    [Bound]
    private CameraController _cameraController = null!;
}
