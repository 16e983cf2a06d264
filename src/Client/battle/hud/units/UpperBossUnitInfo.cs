using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Orvane.SceneController;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.UI;

/// <summary>The bar of a boss: its strength in per cent, its barrier, and the damage that it has taken or that still waits for it.</summary>
public sealed class UpperBossUnitInfo : UpperEnemyUnitInfo
{
    public override void Init(EnemyBattleUnit view)
    {
        base.Init(view);
        var (enemy, battle) = (view.enemyUnitVO, record);
        _nameText.Text = battle.IsRaidBattle && battle.GetQuestMasterVO is { } quest ? quest.name : enemy.name;
        bool isRace = battle.questKind == (int)QuestMasterVO.KIND.DAMAGERACE;
        _share.Node.Active = !isRace;
        _upperBossTotalDamage.Node.Active = isRace;
        if (isRace)
            _upperBossTotalDamage.Watch(enemy.total_be_damage);
        ShowBarrier(enemy.hasBarrier);
        _upperBossDelayDamage.initialize(enemy.accumulation_damage);
        view.info.OnBuffNotify += OnBuffNotify;
        HPGaugeInit();
    }

    /// <summary>The figure begins at the whole again.</summary>
    public void HPGaugeInit()
    {
        (nowHPPer, decreaseHPAmount) = (100, firstStep);
        PercentTextSet(nowHPPer);
    }

    /// <param name="msec">How long the damage has been held back already.</param>
    public void SyncDelayDamageTime(int msec) => _upperBossDelayDamage.SyncDelayDamageTime(msec);

    /// <summary>A boss stands over its bar, which has a place of its own. The bars of two share it, that of the farther one above.</summary>
    protected override Vector2 PlaceAt(BattleUnitBase view) =>
        !enemyBattleUnit.IsOneOfTwoBosses ? restingPlace with { Y = restingPlace.Y - Node.Height / 2 }
        : view.sortPriority == (int)BattleUnitBase.SORTINGPRIORITY.BOSS_02 ? upperPlace
        : lowerPlace;

    /// <summary>The figure runs after the bar.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        RunDown(realHPPer);
        if (enemyBattleUnit != null && !enemyBattleUnit.IsOneOfTwoBosses)
            Fold();
    }

    /// <summary>The names of a giant's skills stand beside its face, over the numbers; those of two over the side where their faces are.</summary>
    protected override void PlaceName()
    {
        var crown = enemyBattleUnit.Chip.Crown;
        var place = crown + overFace;
        if (enemyBattleUnit.IsGiant)
            place = new(enemyBattleUnit.Side, underButtons);
        SkillWord.Node.Position = Node.FromStage(place with { Y = Math.Min(place.Y, underSigns) });
    }

    protected override void UpdateInfo(EnemyUnitVO enemy)
    {
        base.UpdateInfo(enemy);
        realHPPer = (float)enemyBattleUnit.SeenHp / enemy.max_hp * 100;
        if (!_shield.Active)
            return;
        _barrier.ChangeGauge(enemy.real_barrier_hp, enemy.max_barrier_hp);
        // Others may have broken it before.
        ShowBarrier(enemy.max_barrier_hp > 0);
    }

    [Bound]
    private NumberLabel _share = null!;

    [Bound]
    private UnitGaugeManager _barrier = null!;

    [Bound]
    private Node _shield = null!;

    [Bound]
    private UpperBossTotalDamage _upperBossTotalDamage = null!;

    [Bound]
    private UpperBossDelayDamage _upperBossDelayDamage = null!;

    private const float underSigns = 250;
    private const float underButtons = 185;
    private const float firstStep = 0.2f;
    private const float lowestHeight = 54;
    private const float heightWithBarrier = 68;
    private const float heightWithStatuses = 88;
    private const float rowOfBarrier = 14;

    /// <summary>Units in a second.</summary>
    private const float foldSpeed = 200;
    private static readonly Vector2 overFace = new(-65, 24);

    /// <summary>The middle of its upper edge.</summary>
    private static readonly Vector2 restingPlace = new(376, -76);
    private static readonly Vector2 upperPlace = new(376, -94);
    private static readonly Vector2 lowerPlace = new(376, -147);

    private float realHPPer = 100;
    private float nowHPPer = 100;
    private float decreaseHPAmount = firstStep;

    /// <summary>What lies under the strength moves into the row of a barrier that isn't there.</summary>
    private void ShowBarrier(bool isThere)
    {
        _barrier.Node.Active = _shield.Active = isThere;
        if (!enemyBattleUnit.IsOneOfTwoBosses)
            _statuses.Node.Shift = _upperBossDelayDamage.Node.Shift = new(0, isThere ? 0 : rowOfBarrier);
    }

    /// <summary>The plate is as high as what it holds: statuses, stored damage and a barrier lie under the strength.</summary>
    private void Fold()
    {
        float needed =
            !_statuses.IsEmpty || _upperBossDelayDamage.Node.Active ? heightWithStatuses - (_shield.Active ? 0 : rowOfBarrier)
            : _shield.Active ? heightWithBarrier
            : lowestHeight;
        float way = needed - Node.Height;
        if (way != 0)
            Node.Extent = new(Node.Width, Node.Height + Math.Clamp(way, -1, 1) * Math.Min(Math.Abs(way), Stage.Clock.Step * foldSpeed));
    }

    /// <summary>The figure falls faster and faster, until it has caught up.</summary>
    private void RunDown(float real)
    {
        if (nowHPPer > real)
        {
            nowHPPer -= decreaseHPAmount;
            decreaseHPAmount *= 2;
        }
        if (real > nowHPPer)
            (nowHPPer, decreaseHPAmount) = (real, firstStep);
        PercentTextSet(nowHPPer is > 0 and < 1 ? 1 : Math.Round(nowHPPer, MidpointRounding.ToEven));
    }

    private void PercentTextSet(double share) => _share.Value = share;

    private void OnBuffNotify(Buff buff)
    {
        if (buff.kind != (int)BuffKinds.DelayDamage)
            return;
        if (buff.is_begin)
            _upperBossDelayDamage.SetBuff(buff);
        else if (!buff.start)
            _upperBossDelayDamage.Node.Active = false;
    }

    private BattleVO record => field ??= Node.GetAbove<BattleUIManager>()!.record;
}
