using System.Numerics;
using Orvane.Core;
using Orvane.VO;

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
        var concerned = ExtractShowEffectUnits(abilityMaster, user, targets);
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
        if (record.IsDuel)
            uiManager.SetUIPvPActive(!fadeOut, rivals);
        else
            uiManager.SetUIActive(!fadeOut, enemies);

        List<T> Unrelated<T>(List<T> views)
            where T : BattleUnitBase => views.FindAll(view => view != user && !concerned.Contains(view));
    }

    /// <summary>Those of the targets for whom the skill is meant; it may do something to others, too.</summary>
    private static List<BattleUnitBase?> ExtractShowEffectUnits(
        ActiveAbilityMasterVO abilityMaster,
        BattleUnitBase user,
        List<BattleUnitBase?> targets
    ) => targets.FindAll(target => target != null && target is PlayerBattleUnit == user is PlayerBattleUnit == abilityMaster.isForFriends);

    /// <summary>The blow that ends the battle: time almost stops as it lands, the view closes in on both sides of it, then all goes on.</summary>
    /// <param name="landed">Shows what the blow does, in the brightest moment.</param>
    public void StartLastAttackEffect(Vector2 striker, Vector2 struck, Action landed)
    {
        if (isLastAttackEffect)
        {
            landed();
            return;
        }
        isLastAttackEffect = hasSeenLastBlow = true;
        StartRoutine(LastAttackEffect(striker, struck, landed));
    }

    private static BattleEffectManager Effects => App.core.currentBattle!.effectManager!;

    /// <summary>
    /// The picture closes in on the place, is torn outwards by the blow, and goes back. Steps are sixtieths of a second, whatever the game's time
    /// does: a slow machine takes several at once.
    /// </summary>
    private IEnumerator<Wait> LastAttackEffect(Vector2 striker, Vector2 struck, Action landed)
    {
        const int closingIn = 20;
        const int goingBack = 10;
        const int bursting = 20;
        const float strongest = 0.37f;
        const float holdSeconds = 0.05f;
        const double stepSeconds = 1.0 / 60;
        var brightest = new Colour(0.283f, 0.187f, 0.143f, 0);
        var pos = (striker + struck) / 2;
        float size = Math.Clamp((MathF.Abs(struck.X - striker.X) + roomForTwo) / Stage.DesignSize.X, closest, 1);
        var camera = _cameraController;
        var blur = camera.radialBlur;
        Stage.Clock.Scale = BattleSpeed.slow;
        camera.DisposeTween();
        Effects.AimLastBlow(struck);
        blur.Begin(0);
        double due = Stage.Clock.Real;
        for (int step = 1; step <= closingIn; step++)
        {
            CloseIn(step / (float)closingIn);
            blur.Strength = Math.Max(0, (step - closingIn / 2) * 2f / closingIn) * strongest / 2;
            for (due += stepSeconds; IsEarly(); )
                yield return Wait.Frame;
        }
        Effects.ShowLastBlow();
        landed();
        float before = blur.Strength;
        for (int step = 1; step <= bursting; step++)
        {
            Burst(step / (float)bursting);
            for (due += stepSeconds; IsEarly(); )
                yield return Wait.Frame;
        }
        yield return Wait.Seconds(holdSeconds);
        due = Stage.Clock.Real;
        for (int step = 1; step <= bursting; step++)
        {
            Burst(1 - step / (float)bursting);
            for (due += stepSeconds; IsEarly(); )
                yield return Wait.Frame;
        }
        for (int step = 1; step <= goingBack; step++)
        {
            float left = 1 - step / (float)goingBack;
            CloseIn(left);
            blur.Strength = before * left;
            if (step == goingBack / 2)
            {
                Stage.Clock.Scale = BattleSpeed.normal;
                isLastAttackEffect = false;
            }
            for (due += stepSeconds; IsEarly(); )
                yield return Wait.Frame;
        }
        blur.Enabled = false;

        // No frame is exactly as long as a step.
        bool IsEarly() => Stage.Clock.Real < due - stepSeconds / 2;

        void CloseIn(float share) => camera.UpdateCameraTransform(pos * share, 1 + (size - 1) * share);

        void Burst(float share)
        {
            blur.Strength = before + (strongest - before) * share;
            blur.Color = Colour.Mix(new(0, 0, 0, 0), brightest, share);
        }
    }

    /// <summary>How much of the field is seen at least when the last blow lands, and how much of it whoever strikes and is struck need beside them.</summary>
    private const float closest = 0.6f;
    private const float roomForTwo = 420;

    [Bound]
    private CameraController _cameraController = null!;
}
