using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.Unit;

// How it looks: whoever strikes runs up, draws back and hits; whoever is hit staggers; then both are where they were.
public abstract partial class BattleUnitBase
{
    public UnitChip Chip { get; private set; } = null!;

    /// <summary>The moving part of the object: it leaves its place for a blow and comes back.</summary>
    public Node Body { get; private set; } = null!;

    /// <summary>Gives the object its figure.</summary>
    public void InitializeUnitChip(FigureSheet? sheet, SORTINGPRIORITY priority, bool ispvpunit, bool facesRight)
    {
        (partyVOBattleKind, isPvPUnit) = (Record.partyKind, ispvpunit);
        sortPriority = (int)priority;
        Body = Node.Find("Body")!;
        var figure = Node.Find("Chip")!.Get<Figure>()!;
        figure.Sheet = sheet;
        Chip = new UnitChip(figure, facesRight);
        longShadow = Node.Find("LongShadow")!;
        CastShadow();
        Chip.Play(ChipController.AnimWait, loop: true);
        _colorEffect = figure.Node.GetOrAdd<ColorEffect>();
        _colorEffect.Init(figure);
    }

    /// <summary>Gives it another shape, which stands there: whatever the old one was doing is over.</summary>
    public void ReCreateUnitChip(FigureSheet? sheet)
    {
        striking?.Stop();
        striking = null;
        longShadow.MoveTo(Body);
        Chip.Sheet = sheet;
        CastShadow();
        Chip.Play(ChipController.AnimWait, loop: true);
        OnMotionFinish();
    }

    private Node longShadow = null!;

    /// <summary>The moon stands over the middle of the field: the shadows of both sides fall away from it. This one goes with the figure's own.</summary>
    private void CastShadow()
    {
        var under = Chip.Figure.Part("shadow");
        if (under == null)
            return;
        longShadow.MoveTo(under);
        longShadow.Position = Vector2.Zero;
        float size = under.Width / usualShadow;
        longShadow.Scale = new(Chip.FacesRight ? size : -size, size);
    }

    /// <summary>How wide a fighter's own shadow is.</summary>
    private const float usualShadow = 100;

    public virtual void Attack() => PlayAction(ChipController.AnimAttack);

    public virtual void Ability() => PlayAction(ChipController.AnimAttack);

    public virtual void Magic(ActionInfo? a_info)
    {
        if (
            a_info is not null
            && MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(a_info.action.code, out var ability)
            && !string.IsNullOrEmpty(ability.motion_name)
            && Chip.Has(ability.motion_name)
        )
            _motionName = ability.motion_name;
        // Some are told a motion that their figure doesn't have.
        else if (!string.IsNullOrEmpty(_motionName) && !Chip.Has(_motionName))
            _motionName = "";
        PlayAction(ChipController.AnimMagic);
    }

    public virtual void Metamorphosis(string metamorphosisMotionName) =>
        Chip.Play(metamorphosisMotionName, ended: OnMotionFinish, landed: Land);

    /// <summary>The end of whatever the unit did: it stands in its place again.</summary>
    public virtual void OnMotionFinish()
    {
        if (mode is MODE.ATTACK_LOOP or MODE.ABILITY_LOOP or MODE.MAGIC_LOOP or MODE.DAMAGE_LOOP or MODE.LOOP)
            mode = MODE.LOOP;
        if (mode == MODE.LOOP)
            Chip.Play(ChipController.AnimWait, loop: true);
    }

    /// <summary>Whether the unit strikes, staggers or falls.</summary>
    public bool IsMoving =>
        mode is not (MODE.NONE or MODE.LOOP or MODE.STONE_LOOP or MODE.JUMP_LOOP or MODE.BATTLE_DEAD_END or MODE.FINISH)
        && Node.ActiveInTree;

    /// <summary>A hop on the spot, while it has nothing else to do. False when it can't.</summary>
    public bool ShiftWeight()
    {
        if (
            mode != MODE.LOOP
            || !unitVOBase.alive
            || HasBuff(BuffKinds.Stun)
            || !Chip.IsIdle
            || Body.Position != default
            || !Node.ActiveInTree
        )
            return false;
        Chip.Play(Chip.Has(ChipController.AnimMove) ? ChipController.AnimMove : ChipController.AnimWalk, ended: () =>
        {
            if (mode == MODE.LOOP)
                Chip.Play(ChipController.AnimWait, loop: true);
        });
        return true;
    }

    /// <summary>Hit: it staggers, and whoever stood idle shows the pain.</summary>
    public virtual void MinusHPEffect()
    {
        StartShake();
        if (mode == MODE.LOOP)
            mode = MODE.DAMAGE;
    }

    /// <summary>Plays an effect over the unit.</summary>
    /// <param name="a_name">The effect's name.</param>
    /// <param name="showAll">In the middle of the field instead: it concerns everybody there.</param>
    /// <param name="isSilent">Others beside it are heard already.</param>
    /// <param name="isHelp">Does it good, whatever the ability does to others.</param>
    public void ShowEffect(
        string a_name,
        bool showAll,
        bool isReverse,
        ActiveAbilityMasterVO? activeAbility,
        string effectFlipPath,
        bool isDelayDamage = false,
        bool isInstantDeath = false,
        bool isSilent = false,
        bool isHelp = false
    )
    {
        bool isBlow = !isHelp && (activeAbility is null || activeAbility.effects.Exists(PlayerBattleUnit.HasAttack));
        Effects.PlayEffect(
            a_name,
            showAll ? Vector2.Zero
                : isBlow ? Chip.Contact
                : Chip.Middle,
            EffectSize,
            isReverse,
            effectFlipPath,
            activeAbility,
            isDelayDamage,
            isInstantDeath,
            isSilent,
            ground: showAll ? null : Chip.Node.StagePosition,
            bearer: showAll ? null : Body
        );
    }

    /// <summary>The same somewhere else.</summary>
    /// <param name="position">The point of the stage.</param>
    public void ShowEffect(string a_name, Vector2 position, bool isReverse, ActiveAbilityMasterVO? activeAbility, string effectFlipPath) =>
        Effects.PlayEffect(a_name, position, EffectSize, isReverse, effectFlipPath, activeAbility);

    public void ShowPassiveEffect(PassiveAbilityMasterVO passiveAbilityMaster) =>
        Effects.PlayPassiveEffect(passiveAbilityMaster, Chip.Middle);

    public void PlayDelayDamageEffect(string? abilityCode) =>
        PlayStatusEffect(abilityCode, AssetBundlePaths.effect_delay_damage_path, isDelayDamage: true);

    public void PlayInstantDeathEffect(string? abilityCode) =>
        PlayStatusEffect(abilityCode, AssetBundlePaths.effect_instant_death_path, isInstantDeath: true);

    public void PlayBleedingEffect(string? abilityCode) => PlayStatusEffect(abilityCode, "");

    /// <summary>How large effects are on it: they leave most of it to be seen.</summary>
    public float EffectSize => Math.Max(smallestEffect, Chip.ShownHeight * effectShare / effectHeight);

    protected ColorEffect _colorEffect = null!;

    /// <summary>What it strikes with cuts the air.</summary>
    protected virtual void Swing() { }

    /// <summary>How far it goes to meet whom it strikes: giants stay where they are.</summary>
    protected virtual float Daring => 1;

    /// <summary>Whoever strikes out of the air goes back to his place on the ground.</summary>
    protected virtual void ComeToGround() { }

    /// <summary>Cuts off whatever it does, at once and in its place. What was to land has landed.</summary>
    protected void StopActing()
    {
        ForceInvolkeActionEffect();
        striking?.Stop();
        striking = null;
        approach?.Stop();
        approach = null;
        meeting = null;
        Chip.IsTurned = false;
        Chip.Node.Turn = 0;
        Body.Position = Vector2.Zero;
    }

    /// <summary>Who stands nearer covers who stands farther away.</summary>
    protected override void OnLateUpdate() => Root.Order = farthest - (int)(Root.Position.Y + Body.Position.Y * Root.Scale.Y) / 4;

    protected override void OnDisabled()
    {
        // Whoever vanishes in the middle of a blow must not leave the others waiting for it, nor the end of the battle for him. When the battle is left
        // nobody waits any more.
        if (striking is not { IsDone: false } || Units == null)
            return;
        StopActing();
        OnMotionFinish();
    }

    private const int farthest = 200;
    private const float runSeconds = 0.34f;
    private const float backSeconds = 0.36f;
    private const float longestWait = 0.7f;

    /// <summary>Where on the stage the feet are of whoever shoots out of the air.</summary>
    private const float highestShot = 60;
    private const float diveSeconds = 0.2f;

    /// <summary>The share of its distance that it makes good in a second, if it made it evenly.</summary>
    private const float pursuit = 20;

    /// <summary>How far before the feet a blow lands.</summary>
    private const float reach = 74;
    private const float shakeWay = 24;

    /// <summary>Degrees into the blow, and how long it is held.</summary>
    private const float lean = 12;
    private const float holdSeconds = 0.12f;

    /// <summary>The air is heard before the blow is.</summary>
    private const float swingBefore = 0.07f;
    private const float damageSeconds = 0.5f;

    /// <summary>Whoever has farther to go than this leaps.</summary>
    private const float farWay = 400;
    private const float leapHeight = 64;

    /// <summary>Effects as they are drawn, and how much of their target they may cover.</summary>
    private const float effectHeight = 68;
    private const float effectShare = 0.6f;
    private const float smallestEffect = 0.62f;

    /// <summary>How far figures stay from each other, and where there is room for that: forwards, and into the depth.</summary>
    private const float apart = 130;
    private const float nearer = 16;
    private static readonly Vector2[] stepsAside = [new(30, 127), new(-130, 0), new(-100, 127)];

    /// <summary>Where on the stage it strikes, while it is away from its place.</summary>
    private Vector2? meeting;

    /// <summary>Where the unit stands when it strikes, measured from the feet of its target.</summary>
    private Vector2 beside;

    /// <summary>Where on the stage it stands, or will in a moment.</summary>
    private Vector2 Stand => meeting ?? Body.Parent!.StagePosition;
    private Routine? striking;
    private Tween? approach;
    private Tween? shakeTween;
    private float damageSec;

    private void PlayAction(string usual)
    {
        string motion = string.IsNullOrEmpty(_motionName) ? usual : _motionName;
        striking?.Stop();
        Chip.IsTurned = false;
        ComeToGround();
        if (Node.ActiveInTree)
        {
            striking = StartRoutine(Strike(motion));
            return;
        }
        // Nobody sees it, but it has happened.
        Land();
        OnMotionFinish();
    }

    /// <summary>Run up, draw back, hit, return. Spells and shots come from where the unit stands.</summary>
    private IEnumerator<Wait> Strike(string motion)
    {
        // Whoever was hit a moment ago staggers first.
        while (shakeTween is { IsDone: false })
            yield return Wait.Frame;
        var aim = FirstFoe();
        bool staysPut = aim == null || motion == ChipController.AnimMagic || Chip.StrikesFromAfar || Daring == 0;
        if (!staysPut)
        {
            // No routine of its own: whoever is cut off on his way must not go on running.
            var run = RunTo(aim!);
            while (run.MoveNext())
                yield return run.Current;
        }
        else if (Body.Parent!.FromStage(new(0, highestShot)) is var air && Body.Position.Y > air.Y)
        {
            // Whoever has leapt out of the picture shoots where he is seen.
            Tween.Place(Body, Body.Position with { Y = air.Y }, diveSeconds).Ease(Easing.QuadOut).Start();
            yield return Wait.Seconds(diveSeconds);
        }
        var (isOver, follows) = (false, !staysPut);
        Chip.Play(
            motion,
            ended: () => isOver = true,
            landed: () =>
            {
                follows = false;
                Deliver(aim);
                if (!staysPut)
                    StartRoutine(LeanInto(aim!));
            }
        );
        Stage.Timers.Delay(Math.Max(0, Chip.SecondsToBlow(motion) - swingBefore), () =>
        {
            if (this != null && Node.ActiveInTree)
                Swing();
        });
        while (!isOver)
        {
            if (follows && aim != null)
                Follow(aim);
            yield return Wait.Frame;
        }
        // The battle may have been left in the middle of the blow.
        if (uiManager != null)
            Hud.upperUnitInfoManager.FadeSkillWord(this);
        if (Body.Position != Vector2.Zero)
        {
            Chip.Play(Chip.IsTurned ? Run : ChipController.AnimMove, loop: Chip.IsTurned);
            meeting = null;
            approach = Tween.Place(Body, Vector2.Zero, backSeconds).Ease(Easing.QuadInOut).Start();
            yield return Wait.Seconds(backSeconds);
            Chip.IsTurned = false;
        }
        striking = null;
        OnMotionFinish();
    }

    /// <summary>A blow that meets something stops for a moment, with all the weight behind it.</summary>
    private IEnumerator<Wait> LeanInto(BattleUnitBase aim)
    {
        Chip.Node.Turn = lean * MathF.Sign(Chip.Node.StagePosition.X - aim.Chip.Node.StagePosition.X);
        Chip.Stop();
        yield return Wait.Seconds(holdSeconds);
        Chip.GoOn();
        Chip.Node.Turn = 0;
    }

    private string Run => Chip.Has(ChipController.AnimDash) ? ChipController.AnimDash : ChipController.AnimWalk;

    private IEnumerator<Wait> RunTo(BattleUnitBase aim)
    {
        // A third one waits until one of the two places beside the target is free.
        var place = aim.Stand;
        yield return Wait.Until(new Patience(isOrdered ? 0 : longestWait, Stage.Clock).Until(() => FindPlaceBeside(aim, out place)));
        Chip.Play(Run, loop: true);
        meeting = place;
        beside = place - aim.Stand;
        var way = Body.Parent!.FromStage(place) * Daring;
        approach = Tween.Place(Body, way, runSeconds).Ease(Easing.QuadInOut).Start();
        bool isBehind = aim.Daring > 0 && beside.X > 0 == Chip.FacesRight;
        if (isBehind || MathF.Abs(way.X) > farWay)
            Leap();
        yield return Wait.Seconds(runSeconds);
        Chip.IsTurned = isBehind;
    }

    /// <summary>Whoever is to be struck may go home or run up to somebody meanwhile.</summary>
    private void Follow(BattleUnitBase aim)
    {
        var way = Body.Parent!.FromStage(aim.Body.StagePosition + beside) - Body.Position;
        Body.Position += way * Math.Min(1, Stage.Clock.Step * pursuit);
    }

    /// <summary>Straight before it; when another of its side strikes there already, behind it, or at a giant's feet; else where the ground has room.</summary>
    /// <returns>Whether a blow reaches it from there.</returns>
    private bool FindPlaceBeside(BattleUnitBase aim, out Vector2 place)
    {
        var forwards = new Vector2(Chip.FacesRight ? 1 : -1, aim.Stand.Y < Ground.Middle ? 1 : -1);
        float before = (reach * Chip.Node.Scale.X + aim.Chip.Height * 0.2f) * Body.Parent!.StageScale.X;
        // One step nearer to the eye than the other: so nothing hides the blow.
        var straight = aim.Stand - new Vector2(forwards.X * before, 2);
        bool isGiant = aim.Daring == 0;
        var second = isGiant ? straight + new Vector2(forwards.X * apart, -nearer) : aim.Stand + new Vector2(forwards.X * before, -2);
        if (!isGiant && !(Chip.CanTurn && MathF.Abs(second.X) < Ground.Edge))
            second = straight;
        var taken = Units.SideOf(this).Where(mate => mate != this).Select(static mate => mate.meeting).OfType<Vector2>().ToList();
        // The first step aside from a giant would lead behind its bar.
        place = stepsAside.Skip(isGiant ? 1 : 0).Select(step => straight + step * forwards).Prepend(second).Prepend(straight).MaxBy(Room);
        return place == straight || place == second;

        float Room(Vector2 place) => taken.Aggregate(apart, (room, mate) => Math.Min(room, Vector2.Distance(place, mate)));
    }

    private void Leap()
    {
        DisposeShakeTween();
        shakeTween = Tween
            .Chain(
                Tween.Place(Chip.Node, new(0, leapHeight), runSeconds / 2).Ease(Easing.QuadOut),
                Tween.Place(Chip.Node, Vector2.Zero, runSeconds / 2).Ease(Easing.QuadIn)
            )
            .Start();
    }

    private void Deliver(BattleUnitBase? aim)
    {
        if (Chip.StrikesFromAfar && aim != null)
            Shoot(aim);
        else
            LandOn(aim);
    }

    /// <summary>What flies takes its time; the blow lands with it, unless the battle has been left meanwhile.</summary>
    private void Shoot(BattleUnitBase aim) => Effects.Shoot(Chip, aim.Chip, () =>
        {
            if (Units != null)
                LandOn(aim);
        });

    private void LandOn(BattleUnitBase? aim)
    {
        if (aim != null)
            aim.Chip.StruckSide = MathF.Sign(Chip.Node.StagePosition.X - aim.Chip.Node.StagePosition.X);
        if (isLastBlow && aim != null)
            Units.StartLastAttackEffect(Chip.Middle, aim.Chip.Middle, Land);
        else
            Land();
        isLastBlow = false;
    }

    /// <summary>The first on the other side whom the action reaches.</summary>
    private BattleUnitBase? FirstFoe()
    {
        foreach (var target in targets)
        {
            if (target.unit_type == BattleVO.UNIT_TYPE_PLAYER == this is PlayerBattleUnit)
                continue;
            var view = Units.GetBattleUnit(target.unit_type, target.battle_index);
            if (view != null && view.Node.ActiveInTree)
                return view;
        }
        return null;
    }

    private void StartShake()
    {
        DisposeShakeTween();
        float back = -Chip.StruckSide * shakeWay;
        shakeTween = Tween
            .Chain(
                Tween.Place(Chip.Node, new(back, 0), 0.05f),
                Tween.Place(Chip.Node, new(-back / 8, 0), 0.12f).Ease(Easing.QuadInOut),
                Tween.Place(Chip.Node, Vector2.Zero, 0.08f).Ease(Easing.QuadOut)
            )
            .Start();
    }

    private void DisposeShakeTween()
    {
        shakeTween?.Stop();
        shakeTween = null;
        Chip.Node.Position = Vector2.Zero;
    }

    private void StartDamageMotion()
    {
        damageSec = 0;
        Chip.Play(ChipController.AnimDamage);
        mode = MODE.DAMAGE_LOOP;
    }

    private void DamageLoop()
    {
        damageSec += Stage.Clock.Step;
        if (!unitVOBase.alive)
            CheckDead();
        else if (damageSec > damageSeconds)
            OnMotionFinish();
    }

    private void PlayStatusEffect(string? abilityCode, string path, bool isDelayDamage = false, bool isInstantDeath = false)
    {
        if (MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(abilityCode ?? "", out var ability))
            ShowEffect(ability.effect, showAll: false, isReverse: false, ability, path, isDelayDamage, isInstantDeath);
    }
}
