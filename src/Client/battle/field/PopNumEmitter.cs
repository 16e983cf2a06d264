using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Orvane.SceneController;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.Unit;

/// <summary>The numbers that jump out of blows and healing, one for each hit, with a word for what was special about it.</summary>
public sealed class PopNumEmitter : Component
{
    /// <summary>All hits of a result one after the other, then the sum of a special skill that strikes several times.</summary>
    /// <param name="isSelf">Somebody of the player's side struck.</param>
    public void SetDamageNums(ActionResultVO result, BattleUnitBase target, bool isSelf)
    {
        StartRoutine(PopDamage(result, target, isSelf));
        if (result.critical || result.counter_flag || result.double_flag || result.triple_flag || result.cover_flg)
            BattleSounds.PlayCritical();
    }

    /// <summary>A tick of poison or blood, or a late blow.</summary>
    public void SetDamageNum(HotDotInfo tick, BattleUnitBase target, bool isDot, bool isBleeding)
    {
        Pop(
            isDot || isBleeding ? withered : Usual(target),
            Math.Abs(tick.value),
            target,
            isBleeding ? "出血"
                : isDot ? "毒"
                : ""
        );
        int place = 1;
        foreach (var mine in tick.actor.effect_infos?.SelectMany(static effect => effect.mine_effects) ?? [])
        foreach (int value in mine.hp_value)
            Pop(Usual(target), Math.Abs(value), target, "", place++);
    }

    public void PopRecoveryHP(int value, BattleUnitBase target, bool isEcho) => Pop(healed, value, target, "", isEcho ? 1 : 0);

    public void PopRecoveryMP(int value, BattleUnitBase target, bool isEcho) => Pop(charged, value, target, "", isEcho ? 2 : 1);

    public void PopDamageMP(int value, BattleUnitBase target, bool isEcho) => Pop(drained, Math.Abs(value), target, "", isEcho ? 2 : 1);

    public void CreateMissAttackAttackEffect(BattleUnitBase target)
    {
        var label = missed.Take();
        label.Fly(PlaceOver(target, 0));
    }

    public void Dispose()
    {
        StopRoutines();
        Node.ClearChildren();
        Prepare();
    }

    protected override void OnCreated() => Prepare();

    [Bound]
    private Template _damage = null!;

    [Bound]
    private Template _weak = null!;

    [Bound]
    private Template _hurt = null!;

    [Bound]
    private Template _healed = null!;

    [Bound]
    private Template _charged = null!;

    [Bound]
    private Template _drained = null!;

    [Bound]
    private Template _withered = null!;

    [Bound]
    private Template _missed = null!;

    private const double betweenHits = 0.2;

    /// <summary>Hits of one blow stand over each other, six at most.</summary>
    private const int rows = 6;
    private const float rowHeight = 30;

    private Spares<FlyingNumber> damage = null!;
    private Spares<FlyingNumber> weak = null!;
    private Spares<FlyingNumber> hurt = null!;
    private Spares<FlyingNumber> healed = null!;
    private Spares<FlyingNumber> charged = null!;
    private Spares<FlyingNumber> drained = null!;
    private Spares<FlyingNumber> withered = null!;
    private Spares<FlyingWord> missed = null!;

    private void Prepare()
    {
        damage = new(_damage, Node);
        weak = new(_weak, Node);
        hurt = new(_hurt, Node);
        healed = new(_healed, Node);
        charged = new(_charged, Node);
        drained = new(_drained, Node);
        withered = new(_withered, Node);
        missed = new(_missed, Node);
    }

    private IEnumerator<Wait> PopDamage(ActionResultVO result, BattleUnitBase target, bool isSelf)
    {
        var ability = MasterVO.Instance.ActiveAbilityMasterDic.GetValueOrDefault(result.ability_code ?? "");
        bool isSpecial = ability?.special ?? false;
        int place = 0;
        foreach (int value in result.hp_value)
        {
            if (value == 0 && result.miss)
                continue;
            PopHit(result, target, value, place++, isSpecial);
            yield return Wait.Seconds(betweenHits);
        }
        if (isSpecial && result.hp_value.Count > 1)
        {
            Pop(Strong(target), Math.Abs(result.hp_value.Sum()), target, "合計", place++, LargestSize);
            yield return Wait.Seconds(betweenHits);
        }
        foreach (var mine in result.mine_effects)
        foreach (int value in mine.hp_value)
        {
            Pop(Usual(target), Math.Abs(value), target, "", place++);
            yield return Wait.Seconds(betweenHits);
        }
    }

    private void PopHit(ActionResultVO result, BattleUnitBase target, int value, int place, bool isSpecial)
    {
        float strength = result.special_attack_raito * result.attr_raito * result.weapon_weaknes_raito * (result.critical ? 1.5f : 1);
        bool isAside = target is PlayerBattleUnit { party_index: > 0 };
        float size = isSpecial
            ? strength >= 1
                ? LargestSize
                : LargeSize
            : isAside
                ? strength > 1
                    ? 1
                    : SmallSize
                : strength > 1
                    ? LargeSize
                    : strength < 1
                        ? SmallSize
                        : 1;
        Pop(strength > 1 ? Strong(target) : Usual(target), Math.Abs(value), target, WordFor(result), place, size);
    }

    private const float SmallSize = 0.8f;
    private const float LargeSize = 1.1f;
    private const float LargestSize = 1.3f;

    /// <summary>The one thing that the player should learn from the hit.</summary>
    private static string WordFor(ActionResultVO result) =>
        result.over_critical ? $"会心 x{(MathF.Floor(result.over_critical_ratio * 100) / 100).ToString("0.00")}"
        : result.critical ? "会心！"
        : result.counter_flag ? "反撃"
        : result.attr_raito > 1 ? "弱点！"
        : result.special_attack_raito > 1 ? "特効！"
        : result.weapon_weaknes_raito > 1 ? "武器弱点！"
        : result.triple_flag && result.double_flag ? "三連撃"
        : result.double_flag ? "二連撃"
        : result.attr_raito < 1 ? "耐性"
        : "";

    private Spares<FlyingNumber> Usual(BattleUnitBase target) => target is PlayerBattleUnit ? hurt : damage;

    private Spares<FlyingNumber> Strong(BattleUnitBase target) => target is PlayerBattleUnit ? hurt : weak;

    private void Pop(Spares<FlyingNumber> kind, int value, BattleUnitBase target, string word, int place = 0, float size = 1) =>
        kind.Take().Fly(value, PlaceOver(target, place), word, size);

    private Vector2 PlaceOver(BattleUnitBase target, int place) =>
        Node.FromStage(target.Chip.Above(1, 14)) + new Vector2(0, place % rows * rowHeight);
}
