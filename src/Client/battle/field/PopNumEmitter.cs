using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.Unit;

/// <summary>The numbers that jump out of blows and healing, one for each hit, with a word for what was special about it.</summary>
public sealed class PopNumEmitter : Component
{
    /// <summary>All hits of a result one after the other, then the sum of a special skill that strikes several times.</summary>
    public void SetDamageNums(ActionResultVO result, BattleUnitBase target)
    {
        // While the battle makes way for something larger nobody sees them.
        if (Node.ActiveInTree)
            StartRoutine(PopDamage(result, target));
        if (result.critical || result.counter_flag || result.double_flag || result.triple_flag || result.cover_flg)
            BattleSounds.PlayCritical();
    }

    /// <summary>A tick of poison or blood, or a late blow.</summary>
    public void SetDamageNum(
        HotDotInfo tick,
        BattleUnitBase target,
        bool isDot,
        bool isBleeding,
        bool isCritical = false,
        bool isDouble = false,
        bool isTriple = false,
        bool isCounter = false
    )
    {
        Pop(
            isDot || isBleeding ? withered : Usual(target),
            Math.Abs(tick.value),
            target,
            tick is { value: 0, actor.real_barrier_hp: > 0 } ? BarrierOf(target)
                : isBleeding ? "出血"
                : isDot ? "毒"
                : "",
            !isBleeding && IsAside(target) ? smallSize : 1
        );
        if (isBleeding && Node.ActiveInTree && tick.actor.effect_infos is { Count: > 0 } effects)
            StartRoutine(PopAfterBleeding(effects, target));
        if (isCritical || isDouble || isTriple || isCounter)
            BattleSounds.PlayCritical();
    }

    public void PopRecoveryHP(int value, BattleUnitBase target, bool isEcho = false) => Pop(healed, value, target, isEcho: isEcho);

    public void PopRecoveryMP(int value, BattleUnitBase target, bool isEcho = false) => Pop(charged, value, target, isEcho: isEcho);

    public void PopDamageMP(int value, BattleUnitBase target, bool isEcho = false) => Pop(drained, Math.Abs(value), target, isEcho: isEcho);

    public void CreateMissAttackAttackEffect(BattleUnitBase target)
    {
        var word = missed.Take();
        word.Fly(PlaceOver(target));
        Settle(word);
    }

    public void Dispose()
    {
        StopRoutines();
        Node.ClearChildren();
        Prepare();
    }

    protected override void OnCreated() => Prepare();

    /// <summary>Whoever was hit may begin to act: the name of what he does is read as well.</summary>
    protected override void OnLateUpdate()
    {
        var hud = BattleUnitBase.uiManager;
        if (hud == null)
            return;
        foreach (var node in Node.Children)
            if (node.Active && node.Has<FlyingSign>(out var sign) && !sign.IsLeaving)
                KeepOffNames(sign, hud.upperUnitInfoManager);
    }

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
    private const float above = 42;

    /// <summary>From the crown of whoever carries his bar over it.</summary>
    private const float underBar = -8;
    private const float behind = 30;

    /// <summary>Over the feet of a giant: a pile of numbers ends below the buttons.</summary>
    private const float highest = 95;
    private const float besideFeet = 62;

    /// <summary>Numbers so close beside each other would cover one another.</summary>
    private const float columnWidth = 70;
    private const float halfRow = 15;

    /// <summary>Between a name and the number over it.</summary>
    private const float air = 1;

    /// <summary>From the middle of the stage: the largest number is seen whole, and another one has room below the buttons.</summary>
    private static readonly Vector2 farthest = Stage.DesignSize / 2 - new Vector2(105, 165);

    /// <summary>Between what a skill does and what its echo does.</summary>
    private static readonly Vector2 aside = new Vector2(0.2f) * Camera.UnitsInWorld;

    /// <summary>Nobody reads more over one target.</summary>
    private const int mostInPile = 3;

    private readonly List<FlyingSign> flying = [];
    private Spares<PopNum> damage = null!;
    private Spares<PopNum> weak = null!;
    private Spares<PopNum> hurt = null!;
    private Spares<PopNum> healed = null!;
    private Spares<PopNum> charged = null!;
    private Spares<PopNum> drained = null!;
    private Spares<PopNum> withered = null!;
    private Spares<FlyingSign> missed = null!;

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

    private IEnumerator<Wait> PopDamage(ActionResultVO result, BattleUnitBase target)
    {
        var ability = MasterVO.Instance.ActiveAbilityMasterDic.Find(result.ability_code);
        bool isSpecial = ability?.special ?? false;
        if (result.isBlocked)
        {
            Pop(Usual(target), 0, target, BarrierOf(target), smallSize);
            yield break;
        }
        var (hits, total) = (0, 0);
        // The word stands over the whole column.
        foreach (int taken in result.TakenOffBarrier())
        {
            PopHit(result, target, taken, hits++ == 0 ? $"{BarrierOf(target)} {WordFor(result)}".TrimEnd() : "", isSpecial);
            total += taken;
            yield return Wait.Seconds(betweenHits);
        }
        bool isTakenByBarrier = hits > 0;
        for (int i = 0; i < result.hp_value.Count; i++)
        {
            if (result.hp_value[i] == 0 && (result.miss || isTakenByBarrier))
                continue;
            PopHit(result, target, result.hp_value[i], i == 0 ? WordFor(result) : "", isSpecial);
            (hits, total) = (hits + 1, total + Math.Abs(result.hp_value[i]));
            yield return Wait.Seconds(betweenHits);
        }
        if (isSpecial && hits > 1)
        {
            Pop(Strong(target), total, target, "合計", SizeOfSpecial(StrengthOf(result)), ColourOf(result));
            yield return Wait.Seconds(betweenHits);
        }
        yield return StartRoutine(PopMines(result.mine_effects, target));
    }

    private IEnumerator<Wait> PopAfterBleeding(List<Effect> effects, BattleUnitBase target)
    {
        yield return Wait.Seconds(betweenHits);
        foreach (var effect in effects)
            yield return StartRoutine(PopMines(effect.mine_effects, target));
    }

    /// <summary>What the hit has set off besides, each in the colour of its element.</summary>
    private IEnumerator<Wait> PopMines(List<Effect.MineEffect> mines, BattleUnitBase target)
    {
        foreach (var mine in mines)
        foreach (int value in mine.hp_value)
        {
            Pop(Usual(target), Math.Abs(value), target, colour: ColourOf(mine.main_bonus_attr));
            yield return Wait.Seconds(betweenHits);
        }
    }

    private void PopHit(ActionResultVO result, BattleUnitBase target, int value, string word, bool isSpecial)
    {
        float strength = StrengthOf(result) * (result.critical ? 1.5f : 1);
        // Of several hits the sum is the largest.
        float size =
            isSpecial && result.hp_value.Count < 2 ? SizeOfSpecial(strength)
            : IsAside(target)
                ? strength > 1 ? 1
                    : smallSize
            : strength > 1 ? largeSize
            : strength < 1 ? smallSize
            : 1;
        bool isFromBehind = !isSpecial && result.actor is { unit_type: BattleVO.UNIT_TYPE_PLAYER, party_index: > 0 };
        Pop(
            strength > 1 ? Strong(target) : Usual(target),
            Math.Abs(value),
            target,
            word,
            size,
            ColourOf(result),
            isFromBehind ? translucent : 1,
            word.Length > 0 && result is { weapon_weaknes_raito: > 1, weapon_attr: >= 1 }
                ? UnitKindIcon.GetKindTexture(result.weapon_attr)
                : null,
            result.isEcho
        );
    }

    /// <summary>The parties behind the first have smaller numbers, as they are smaller themselves.</summary>
    private static bool IsAside(BattleUnitBase target) => target is PlayerBattleUnit { party_index: > 0 };

    /// <summary>How far the target suits whoever strikes.</summary>
    private static float StrengthOf(ActionResultVO result) => result.special_attack_raito * result.attr_raito * result.weapon_weaknes_raito;

    private static float SizeOfSpecial(float strength) => strength >= 1 ? largestSize : largeSize;

    /// <summary>What the parties behind the first deal does not cover what that one does.</summary>
    private const float translucent = 180 / 255f;

    private const float smallSize = 0.8f;
    private const float largeSize = 1.1f;
    private const float largestSize = 1.3f;

    /// <summary>It names the element that alone wears it down.</summary>
    private static string BarrierOf(BattleUnitBase target) =>
        target is EnemyBattleUnit { enemyUnitVO: var enemy }
            ? UnitMasterVO.attributeLabelDic.GetValueOrDefault((int)enemy.barrirAttr, "") + "の障壁"
            : "";

    /// <summary>What there is to learn from the hit, side by side.</summary>
    private static string WordFor(ActionResultVO result)
    {
        var words = new List<string>();
        Add(result.attr_raito > 1, "弱点！");
        Add(result.attr_raito < 1, "耐性");
        Add(result.over_critical, $"会心 x{(MathF.Floor(result.over_critical_ratio * 100) / 100).ToString("0.00")}");
        Add(result is { critical: true, over_critical: false }, "会心！");
        Add(result.special_attack_raito > 1, "特効！");
        Add(result.weapon_weaknes_raito > 1, "武器弱点！");
        Add(result.counter_flag, "反撃");
        Add(result is { double_flag: true, triple_flag: true }, "三連撃");
        Add(result is { double_flag: true, triple_flag: false }, "二連撃");
        return string.Join(' ', words);

        void Add(bool isSo, string word)
        {
            if (isSo)
                words.Add(word);
        }
    }

    /// <summary>In the colour of whoever struck; blows that take a share of the HP have none.</summary>
    private static Colour? ColourOf(ActionResultVO result)
    {
        var effects = MasterVO.Instance.ActiveAbilityMasterDic.Find(result.ability_code)?.effects ?? [];
        int attribute = effects.Exists(static effect =>
            (NoneAttrKinds)effect.kind is NoneAttrKinds.PercentDamageToRemainHp or NoneAttrKinds.PercentDamageToMaxHp
        )
            ? 0
            : result.actor?.attribute_kind ?? result.ability_attributes?.FirstOrDefault() ?? 0;
        return ColourOf(attribute);
    }

    private static Colour? ColourOf(int attribute) => colours.TryGetValue(attribute, out var colour) ? colour : null;

    /// <summary>Fire, water, wind, light, dark, heaven and hell.</summary>
    private static readonly Dictionary<int, Colour> colours = new()
    {
        [10] = new(1, 0.70f, 0.55f),
        [11] = new(0.65f, 0.85f, 1),
        [12] = new(0.71f, 0.94f, 0.80f),
        [20] = new(1, 0.95f, 0.69f),
        [21] = new(0.85f, 0.71f, 0.96f),
        [30] = new(1, 0.85f, 0.93f),
        [31] = new(0.95f, 0.63f, 0.66f),
    };

    private Spares<PopNum> Usual(BattleUnitBase target) => target is PlayerBattleUnit ? hurt : damage;

    private Spares<PopNum> Strong(BattleUnitBase target) => target is PlayerBattleUnit ? hurt : weak;

    private void Pop(
        Spares<PopNum> kind,
        int value,
        BattleUnitBase target,
        string word = "",
        float size = 1,
        Colour? colour = null,
        float opacity = 1,
        Picture? weapon = null,
        bool isEcho = false
    )
    {
        var number = kind.Take();
        number.Fly(value, PlaceOver(target) + (isEcho ? aside : default), word, size, colour, opacity, weapon);
        Settle(number);
    }

    private void Settle(FlyingSign sign)
    {
        sign.StayBelow(HighestStartOf(sign));
        MakeRoomOver(sign);
    }

    /// <summary>
    /// Above the head and behind the back, so that the contact is seen. While the picture is close, whoever stands at its edge is half out of it:
    /// his numbers are not. A giant's rise in one column beside him.
    /// </summary>
    private Vector2 PlaceOver(BattleUnitBase target)
    {
        if (target is EnemyBattleUnit { IsGiant: true } giant)
            return Node.FromStage(new(giant.Side, giant.Node.StagePosition.Y + besideFeet));
        float back = target is PlayerBattleUnit ? -behind : behind;
        float over = Math.Min(target.Chip.ShownHeight, highest) + (target is EnemyBattleUnit { IsInRear: true } ? underBar : above);
        return Node.FromStage(Vector2.Clamp(target.Chip.Above(0, over) + new Vector2(back, 0), -farthest, farthest));
    }

    private void KeepOffNames(FlyingSign sign, UpperUnitInfoManager names)
    {
        var place = Node.ToStage(sign.Start);
        float lowest = place.Y;
        while (names.NameIn(new(place.X - sign.Width / 2, lowest - halfRow, sign.Width, sign.Height + FlyingSign.Rise)) is { } name)
            lowest = name.Top + halfRow + air;
        if (lowest == place.Y || lowest > Node.ToStage(new(0, HighestStartOf(sign))).Y)
            return;
        sign.PushUpTo(Node.FromStage(place with { Y = lowest }).Y);
        MakeRoomOver(sign);
    }

    /// <summary>The latest is the lowest, next to whoever was hit: the hits before it, and those of others, move up, and the oldest go.</summary>
    private void MakeRoomOver(FlyingSign latest)
    {
        flying.Clear();
        foreach (var node in Node.Children)
            if (node.Active && node.Has<FlyingSign>(out var other) && other != latest && !other.IsLeaving && IsAbove(other, latest))
                flying.Add(other);
        flying.Sort(static (one, other) => one.Start.Y.CompareTo(other.Start.Y));
        var below = latest;
        for (int i = 0; i < flying.Count; i++)
        {
            bool isFull = i + 1 >= mostInPile;
            ShareWord(below, isFull ? null : flying[i]);
            float least = below.Start.Y + below.Height;
            if (flying[i].Start.Y >= least)
                return;
            if (isFull || least > HighestStartOf(flying[i]))
            {
                ShareWord(below, null);
                flying[i].Leave();
                continue;
            }
            flying[i].PushUpTo(least);
            below = flying[i];
        }
    }

    /// <summary>Whatever sets out higher would rise behind the buttons.</summary>
    private float HighestStartOf(FlyingSign sign) => Node.FromStage(new(0, BattleHeader.LowerEdge)).Y - FlyingSign.Rise - sign.Top;

    /// <summary>A blow of many hits says once what is special about them, over the whole column.</summary>
    private static void ShareWord(FlyingSign below, FlyingSign? above)
    {
        if (below is PopNum number)
            number.IsWordAbove = above is PopNum other && other.Word.Length > 0 && other.Word == number.Word;
    }

    private static bool IsAbove(FlyingSign other, FlyingSign latest) =>
        MathF.Abs(other.Start.X - latest.Start.X) < columnWidth && other.Start.Y + other.Height > latest.Start.Y;
}
