/*
 * Moves an enemy through its entrance, its blows and its fall, with the sounds that belong to
 * them. Blows run the base motion first and then look for a sound named after the enemy's graphic.
 * The fall has two stages: DeadFadeOut starts the sound, effect and pose at once, and a timer
 * later lets FadeAway dissolve the figure and report the end.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core.AssetBundle;
using Orvane.Util;

namespace Orvane.Battle.Unit;

// How it strikes, stands still and falls.
public sealed partial class EnemyBattleUnit
{
    public override void StartStone()
    {
        SetMode(MODE.LOOP);
        PreventStance(null);
    }

    public override void Reraise(int real_hp)
    {
        base.Reraise(real_hp);
        // An enemy that ViewEnemy has not shown yet stays hidden; ViewEnemy will bring it out in
        // its turn.
        if (viewflg)
            SetObjectActive(enemyUnitVO.pos > 0);
        enemyUnitVO.real_hp = real_hp;
    }

    public override void Attack()
    {
        base.Attack();
        PlaySound("_attack");
    }

    public override void Ability()
    {
        base.Ability();
        PlaySound("_attack");
    }

    public override void Magic(ActionInfo? a_info)
    {
        base.Magic(a_info);
        if (!PlaySound("_magic"))
            BattleSounds.PlayEnemyMagic();
    }

    /// <summary>Lets the enemy walk onto the field.</summary>
    public void Enter()
    {
        const float way = 190;
        const float seconds = 0.9f;
        Body.Position = new(way, 0);
        Chip.Play(ChipController.AnimWalk, loop: true);
        Tween
            .Place(Body, System.Numerics.Vector2.Zero, seconds)
            .Then(() =>
            {
                // The mode may have changed during the walk; waiting now would cut off the motion
                // of a blow or a fall.
                if (mode is MODE.LOOP or MODE.NONE or MODE.BATTLE_IN or MODE.BATTLE_IN_WAIT or MODE.BATTLE_START)
                    Chip.Play(ChipController.AnimWait, loop: true);
            })
            .Start();
    }

    public override void DeadFadeOut(Action callback)
    {
        Utils.Log("[EnemyBattleUnit.DeadFadeOut]" + enemyUnitVO.name);
        base.DeadFadeOut(callback);
        StopCharging();
        enemyUnitVO.targeted = false;
        bool isLarge = enemyUnitVO.IsLarge;
        BattleSounds.PlayEnemyDeath(isLarge);
        Effects.PlayDefeat(Chip, isLarge);
        Chip.Play(ChipController.AnimDown);
        // A large one's wait shrinks with the clock's scale: 2 at normal speed, 1 at double, and
        // never more than 2 when slowed. The small one's stays the same.
        float until = isLarge ? largeFall / Math.Max(1, Stage.Clock.Scale) : smallFall;
        Stage.Timers.Delay(until, () => FadeAway(callback));
    }

    protected override float Daring => enemyUnitVO.IsLarge ? 0 : 1;

    private const float largeFall = 2;
    private const float smallFall = 0.35f;

    private void FadeAway(Action callback)
    {
        // It may have come back meanwhile, or the battle may be over.
        if (this == null || enemyUnitVO.alive)
            return;
        // The callback comes only after the fade, with the node already hidden; if the enemy lives
        // again by then, it is not called at all.
        _colorEffect.StartFadeOut(() =>
        {
            SetObjectActive(false);
            callback();
        });
    }

    private bool PlaySound(string ending) =>
        BattleSounds.Play($"{AssetBundlePaths.se_path}se_chip_{enemyUnitVO.master.replaced_graphic}{ending}");
}
