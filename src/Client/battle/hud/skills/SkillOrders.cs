using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.UI;

/// <summary>Orders a unit to use a skill. The order tells how far the skill reaches; the engine finds whom, unless the player has.</summary>
public static class SkillOrders
{
    /// <param name="target">The one whom the player has chosen.</param>
    public static void Give(PlayerBattleUnitInfo user, ActiveAbilityMasterVO skill, UnitVOBase? target = null)
    {
        var (orders, unit, code, isPlayer) = (App.proxy.realtimeBattleProxy, user.unit_vo, skill.code, user.isPlayer);
        var effect = skill.effects[0];
        switch ((TargetKinds)effect.target_kind)
        {
            case TargetKinds.AllyOne when ReachesAll(user, effect):
            case TargetKinds.AllyParty or TargetKinds.AllyPartyDead:
                orders.BattleAbilityPartyAllCommandCmd(unit, code, isPlayer);
                break;
            case TargetKinds.AllyOne or TargetKinds.AllySelf or TargetKinds.AllyDead:
                orders.BattleAbilityOneCommandCmd(unit, code, isPlayer, target);
                break;
            case TargetKinds.AllyAll or TargetKinds.AllyAllDead:
                orders.BattleAbilityPlayerAllCommandCmd(unit, code, isPlayer);
                break;
            case TargetKinds.EnemyOne when !ReachesAll(user, effect):
                orders.BattleAbilityEnemyOneCommandCmd(unit, code, isPlayer, target);
                break;
            case TargetKinds.EnemyOne or TargetKinds.EnemyParty or TargetKinds.EnemyAll or TargetKinds.EnemyRandom:
                orders.BattleAbilityEnemyAllCommandCmd(unit, code, isPlayer);
                break;
            default:
                // Nothing was sent: the unit must not wait for an answer.
                return;
        }
        unit.action_inquiry = true;
    }

    /// <summary>The unit's heals or blows reach all for a while, whatever the skill says.</summary>
    public static bool ReachesAll(PlayerBattleUnitInfo user, ActiveAbilityEffectMasterVO effect) =>
        (effect.isHealAllBuffTarget && user.hasHealAll) || (effect.isAttackAllBuffTarget && user.hasAttackAll);
}
