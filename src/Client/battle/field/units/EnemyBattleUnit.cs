/*
 * Keeps an enemy's record and figure in step with what the engine tells. Initialize has to come
 * first, since everything else reads the record it sets. Hit points are held three times:
 * battle_real_hp follows the engine at once, real_hp does not fall in SyncUnit, and SeenHp drops
 * with each blow through SeeBlow until SyncRealHpWithBattleRealHp levels all three. A stance runs
 * from PrepareStance over ShowStanceEffect to DeleteStanceEffect, which clears its break points
 * and its glow.
 */
using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>A monster of one of the waves.</summary>
public sealed partial class EnemyBattleUnit : BattleUnitBase
{
    /// <summary>Has been shown once.</summary>
    public bool viewflg { get; private set; }

    public EnemyUnitVO enemyUnitVO { get; private set; } = null!;

    /// <summary>
    /// Made at the first read and then kept, so that those who listen to OnBuffNotify stay attached
    /// until Destructor disposes of it.
    /// </summary>
    public BattleUnitInfo info => keptInfo ??= new(this);

    public int dropItemNum;
    public int dropMoneyNum;

    public void Initialize(EnemyUnitVO enemyUnitVO)
    {
        viewflg = false;
        this.enemyUnitVO = enemyUnitVO;
        // Both names point to the same record, so what is written through one is seen through the
        // other.
        unitVOBase = enemyUnitVO;
        SeenHp = enemyUnitVO.real_hp;
        InitializeUnitChip(
            BattleAssets.Instance.GetAsset<FigureSheet>(enemyUnitVO.chip_path),
            SORTINGPRIORITY.NONE,
            ispvpunit: false,
            facesRight: false
        );
        if (enemyUnitVO.pos == -1)
            SetMode(MODE.BATTLE_DEAD_END);
        _barrier.Active = enemyUnitVO.hasBarrier;
    }

    public override void SyncUnit(BattleInfo.Unit a_unit, Buff? buffInfo)
    {
        if (IsOldNews(a_unit, buffInfo))
            return;
        var enemy = enemyUnitVO;
        // A place of 0 means that none was told, and the old one stays; hate_unit_id below is
        // handled likewise.
        if (a_unit.pos != 0)
            enemy.pos = a_unit.pos;
        // Must come before battle_real_hp is overwritten: a rise from 0 is the only sign of a
        // revival here.
        if (a_unit.real_hp > 0 && enemy.battle_real_hp == 0)
        {
            Utils.Log($"リレイズ処理 enemyUnitVO.battle_real_hp = {enemy.battle_real_hp} a_unit.real_hp = {a_unit.real_hp}");
            Reraise(a_unit.real_hp);
        }
        enemy.battle_real_hp = a_unit.real_hp;
        enemy.real_barrier_hp = a_unit.real_barrier_hp;
        enemy.max_barrier_hp = a_unit.max_barrier_hp;
        enemy.total_be_damage.Value = a_unit.total_be_damage;
        enemy.accumulation_damage.Value = a_unit.accumulation_damage;
        // Here real_hp can only rise. With 300 held, a record of 200 leaves it at 300 until the
        // blows have landed, while a healing to 400 lifts it at once.
        if (!IsAwaitingBlow)
            enemy.real_hp = Math.Max(enemy.real_hp, enemy.battle_real_hp);
        enemy.real_mp = a_unit.real_mp;
        enemy.max_hp = a_unit.max_hp;
        enemy.max_mp = a_unit.max_mp;
        enemy.break_hp = a_unit.break_hp;
        enemy.max_break_hp = a_unit.max_break_hp;
        if (a_unit.hate_unit_id != 0)
            enemy.hate_unit_id = a_unit.hate_unit_id;
        base.SyncUnit(a_unit, buffInfo);
    }

    public override void SyncRealHpWithBattleRealHp() => SeenHp = enemyUnitVO.real_hp = enemyUnitVO.battle_real_hp;

    /// <summary>What its bar shows: it falls with each blow that lands, while the record waits until all have.</summary>
    public int SeenHp { get; private set; }

    /// <summary>
    /// Blows may be seen out of order: after one that left 50, one that left 70 does not raise the
    /// bar again.
    /// </summary>
    public override void SeeBlow(int hpLeft) => SeenHp = Math.Min(SeenHp, hpLeft);

    public override void BuffNotify(Buff a_info)
    {
        base.BuffNotify(a_info);
        info.OnBuffNotify?.Invoke(a_info);
    }

    public override void PrepareStance(StancePrepareInfo a_info)
    {
        // Both get the same number, so the stance begins with its break points whole.
        enemyUnitVO.break_hp = enemyUnitVO.max_break_hp = a_info.break_hp;
        base.PrepareStance(a_info);
    }

    /// <summary>Lets the enemy glow and draw breath until it strikes.</summary>
    public override void ShowStanceEffect()
    {
        // Ends an earlier breath first; otherwise two tweens would pull at the same scale.
        StopCharging();
        _colorEffect.StartGlow();
        charging = Tween.Scale(Chip.Node, new Vector2(0.97f, 1.05f), breathSeconds).Ease(Easing.SineInOut).Repeat(yoyo: true).Start();
    }

    public override void DeleteStanceEffect(bool isBreak)
    {
        StopCharging();
        enemyUnitVO.break_hp = enemyUnitVO.max_break_hp = 0;
        base.DeleteStanceEffect(isBreak);
    }

    public void SyncDelayDamageTime(int time) => Hud.upperUnitInfoManager.SyncDelayDamageTime(this, time);

    public void BreakAbilityBarrier()
    {
        barrierBreaked = true;
        _barrier.Active = false;
    }

    /// <summary>The wave is over, whatever it had left.</summary>
    public void WaveEnd()
    {
        // An enemy already hidden keeps its record and mode as they are.
        if (!Node.ActiveInTree)
            return;
        enemyUnitVO.real_hp = enemyUnitVO.real_barrier_hp = 0;
        enemyUnitVO.alive = false;
        SetMode(MODE.BATTLE_DEAD);
    }

    public override void Destructor()
    {
        keptInfo?.Dispose();
        keptInfo = null;
    }

    /// <summary>
    /// The barrier breaks below 0, not at 0, or when its maximum is 0: with 0 left of 100 it still
    /// stands. The flag makes this happen once.
    /// </summary>
    protected override void OnUpdate()
    {
        // Others may have broken it before.
        if (!barrierBreaked && enemyUnitVO is { hasBarrier: true } and ({ real_barrier_hp: < 0 } or { max_barrier_hp: 0 }))
            BreakAbilityBarrier();
    }

    [Bound]
    private Node _barrier = null!;

    private const float breathSeconds = 0.4f;
    private Tween? charging;
    private bool barrierBreaked;
    private BattleUnitInfo? keptInfo;

    private void StopCharging()
    {
        charging?.Stop();
        charging = null;
        _colorEffect.StopGlow();
        // The tween may have been stopped in mid-breath, so the size is set back by hand.
        Chip.Node.Scale = Vector2.One;
    }
}
