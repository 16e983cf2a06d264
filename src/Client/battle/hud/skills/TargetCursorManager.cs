/*
 * Keeps one user and one skill from Show until Hide and turns the player's choice of target into
 * an order. Choose passes the unit under a solo cursor, OnClickCursor passes none; both end in
 * GiveOrder, which sends the order, calls onDecide and hides. Meanwhile OnDefeat and OnGush take
 * away or add single cursors, and a change of the user's reach-all buffs rebuilds them.
 */
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.UI;

/// <summary>Lays glasses over those whom a chosen skill may reach; a tap on one gives the order.</summary>
public sealed partial class TargetCursorManager : Component
{
    public void Init(Action onReturn, Action onDecide) => (this.onReturn, this.onDecide) = (onReturn, onDecide);

    /// <summary>The skill that waits for its target.</summary>
    public ActiveAbilityMasterVO? Chosen => skill;

    public void Show(PlayerBattleUnitInfo user, ActiveAbilityMasterVO skill)
    {
        (this.user, this.skill) = (user, skill);
        Node.Active = true;
        DisposeAllCursors();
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

    /// <summary>Chooses the unit, if it carries a glass.</summary>
    public bool Choose(int unitId)
    {
        // Searches the solo cursors only: an id without one gives false, and the choice stays
        // open.
        var cursor = soloCursors.Find(cursor => cursor.unit!.unitVOBase.id == unitId);
        if (cursor == null)
            return false;
        GiveOrder(cursor.unit!.unitVOBase);
        return true;
    }

    public TargetCursor? GetTutorialTargetCursor() => soloCursors.FirstOrDefault();

    /// <summary>Whom that cursor is over.</summary>
    public BattleUnitBase? GetTutorialTargetUnit() => soloCursors.Count > 0 ? soloCursors[0].unit : null;

    public void OnDefeat(BattleUnitBase view)
    {
        var cursor = soloCursors.Find(cursor => ReferenceEquals(cursor.unit, view));
        if (cursor == null)
            return;
        soloCursors.Remove(cursor);
        cursor.Dispose();
    }

    /// <summary>Somebody enters or rises again while targets are chosen.</summary>
    public void OnGush(BattleUnitBase view)
    {
        var reached = view is PlayerBattleUnit ? TargetKinds.AllyOne : TargetKinds.EnemyOne;
        // The null test comes first because Effect and ReachesAll both need a chosen skill. If the
        // skill aims at one enemy and a player's unit rises, AllyOne differs from EnemyOne and no
        // cursor is added.
        if (skill is not null && Effect.target_kind == (int)reached && !ReachesAll)
            CreateSoloCursor(view);
    }

    public void OnReraise(BattleUnitBase view) => OnGush(view);

    public void OnStartOrEndBuffHealAll(PlayerBattleUnitInfo unit) => ChooseAnew(unit, static effect => effect.isHealAllBuffTarget);

    public void OnStartOrEndBuffAttackAll(PlayerBattleUnitInfo unit) => ChooseAnew(unit, static effect => effect.isAttackAllBuffTarget);

    /// <summary>Sends the order.</summary>
    public void OnClickCursor() => GiveOrder(target: null);

    private void GiveOrder(UnitVOBase? target)
    {
        // Hide clears the user, so a tap that comes after the order is ignored.
        if (user is null)
            return;
        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.skillSelect);
        Utils.Log($"target_kind: {Effect.target_kind}");
        SkillOrders.Give(user, skill!, target);
        onDecide?.Invoke();
        // Comes last, since the order and the log still read user and skill. A Show called from
        // within onDecide would be undone here.
        Hide();
    }

    private Action? onReturn;
    private Action? onDecide;
    private PlayerBattleUnitInfo? user;
    private ActiveAbilityMasterVO? skill;

    /// <summary>
    /// The first effect alone decides the targets. Reading it without a chosen skill throws, so
    /// callers check beforehand.
    /// </summary>
    private ActiveAbilityEffectMasterVO Effect => skill!.effects[0];

    private bool ReachesAll => SkillOrders.ReachesAll(user!, Effect);

    private void ChooseAnew(PlayerBattleUnitInfo unit, Predicate<ActiveAbilityEffectMasterVO> concerns)
    {
        // Another unit's buff leaves the cursors alone. The match with user also precedes
        // concerns(Effect), as there is no effect to read once Hide has run.
        if (!Node.Active || !ReferenceEquals(unit, user) || !concerns(Effect))
            return;
        DisposeAllCursors();
        CreateCursors();
    }
}
