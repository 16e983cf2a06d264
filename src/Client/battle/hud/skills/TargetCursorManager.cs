using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.UI;

/// <summary>
/// Turns a chosen skill into an order: it lays glasses over those whom the skill may reach, and the tap on one sends it. No order names a
/// target: the engine finds them.
/// </summary>
public sealed partial class TargetCursorManager : Component
{
    public void Init(Action onReturn, Action onDecide) => (this.onReturn, this.onDecide) = (onReturn, onDecide);

    /// <param name="view">Whether the player chooses a target; otherwise the order follows at once.</param>
    public void Show(PlayerBattleUnitInfo user, ActiveAbilityMasterVO skill, bool view)
    {
        (this.user, this.skill) = (user, skill);
        Node.Active = view;
        DisposeAllCursors();
        if (view)
            CreateCursors();
    }

    public void Hide()
    {
        (user, skill) = (null, null);
        DisposeAllCursors();
        Node.Active = false;
    }

    /// <summary>No target after all.</summary>
    public void Return()
    {
        onReturn?.Invoke();
        Hide();
    }

    public bool HasSoloCursorOf(int unitId) => soloCursors.Exists(cursor => cursor.unit!.unitVOBase.id == unitId);

    public TargetCursor? GetTutorialTargetCursor() => soloCursors.FirstOrDefault();

    public void OnDefeat(BattleUnitBase view)
    {
        var cursor = soloCursors.Find(cursor => ReferenceEquals(cursor.unit, view));
        if (cursor == null)
            return;
        soloCursors.Remove(cursor);
        cursor.Node.Destroy();
    }

    /// <summary>Somebody enters while targets are chosen.</summary>
    public void OnGush(BattleUnitBase view)
    {
        if (soloCursors.Count > 0)
            CreateSoloCursor(view);
    }

    public void OnReraise(BattleUnitBase view) => OnGush(view);

    public void OnStartOrEndBuffHealAll(PlayerBattleUnitInfo unit) => ChooseAnew(unit, static effect => effect.isHealAllBuffTarget);

    public void OnStartOrEndBuffAttackAll(PlayerBattleUnitInfo unit) => ChooseAnew(unit, static effect => effect.isAttackAllBuffTarget);

    /// <summary>Sends the order.</summary>
    public void OnClickCursor()
    {
        if (user is null)
            return;
        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.skillSelect);
        // Whoever sends nothing must not wait for an answer.
        if (Send(user, skill!))
            user.unit_vo.action_inquiry = true;
        onDecide?.Invoke();
        Hide();
    }

    private Action? onReturn;
    private Action? onDecide;
    private PlayerBattleUnitInfo? user;
    private ActiveAbilityMasterVO? skill;

    private ActiveAbilityEffectMasterVO Effect => skill!.effects[0];

    /// <summary>The unit's heals or blows reach all, whatever the skill says.</summary>
    private bool ReachesAll => (Effect.isHealAllBuffTarget && user!.hasHealAll) || (Effect.isAttackAllBuffTarget && user!.hasAttackAll);

    private void ChooseAnew(PlayerBattleUnitInfo unit, Predicate<ActiveAbilityEffectMasterVO> concerns)
    {
        if (!Node.Active || !ReferenceEquals(unit, user) || !concerns(Effect))
            return;
        DisposeAllCursors();
        CreateCursors();
    }

    private bool Send(PlayerBattleUnitInfo user, ActiveAbilityMasterVO skill)
    {
        var (orders, unit, code, isPlayer) = (App.proxy.realtimeBattleProxy, user.unit_vo, skill.code, user.isPlayer);
        switch ((TargetKinds)Effect.target_kind)
        {
            case TargetKinds.AllyOne when ReachesAll:
            case TargetKinds.AllyParty or TargetKinds.AllyPartyDead:
                orders.BattleAbilityPartyAllCommandCmd(unit, code, isPlayer);
                return true;
            case TargetKinds.AllyOne or TargetKinds.AllySelf or TargetKinds.AllyDead:
                orders.BattleAbilityOneCommandCmd(unit, code, isPlayer);
                return true;
            case TargetKinds.AllyAll or TargetKinds.AllyAllDead:
                orders.BattleAbilityPlayerAllCommandCmd(unit, code, isPlayer);
                return true;
            case TargetKinds.EnemyOne when !ReachesAll:
                orders.BattleAbilityEnemyOneCommandCmd(unit, code, isPlayer);
                return true;
            case TargetKinds.EnemyOne or TargetKinds.EnemyParty or TargetKinds.EnemyAll or TargetKinds.EnemyRandom:
                orders.BattleAbilityEnemyAllCommandCmd(unit, code, isPlayer);
                return true;
            default:
                return false;
        }
    }
}
