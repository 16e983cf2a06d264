/*
 * Plays one fighter's turn and what follows from it. Act chooses a special skill, healing or a
 * blow and waits for that routine, which goes through Swing to play a clip and land its effect.
 * Blows end in Hit, which takes health, feeds the gauge and starts Rise or EndWave without waiting
 * for them. The routines share the two sides, the gauge, the random source and the pools of
 * effects.
 */
using System.Numerics;
using Orvane.Battle.UI;
using Orvane.SceneController;

namespace Orvane.Tools;

// What somebody does whose turn it is, and what comes of it.
public sealed partial class SampleFight
{
    private const float recoverySeconds = 12;
    private const float specialPoints = 100;
    private const int skillCost = 12;
    private const float pauseSeconds = 0.1f;

    private IEnumerator<Wait> Act(SampleFighter actor)
    {
        actor.IsBusy = true;
        // One skill at random starts to recover, so a fighter needs at least one slot.
        actor.Recovery[chance.Next(actor.Recovery.Length)] = recoverySeconds;
        lean = actor.IsEnemy ? -0.5f : 0.6f;
        // The first fighter still standing with less than half of his health, or null.
        var wounded = fighters.Find(static fighter => !fighter.IsDown && fighter.Hp < fighter.MaxHp / 2);
        // The order is the priority: a full gauge comes before healing, and healing before a blow.
        // Enemies never use the gauge, and only the first fighter heals. If no target stands,
        // nothing is done, but the turn is still paid for below.
        if (!actor.IsEnemy && _specialGauge.Points >= specialPoints)
            yield return StartRoutine(Special(actor));
        else if (actor == fighters[0] && wounded is not null)
            yield return StartRoutine(Heal(actor, wounded));
        else if (Choose(actor.IsEnemy ? fighters : enemies) is { } target)
            yield return StartRoutine(actor.StrikesFromAfar ? Shoot(actor, target) : Rush(actor, target));
        actor.PayMp(skillCost);
        actor.Turn = 0;
        actor.IsBusy = false;
    }

    private SampleFighter? Choose(List<SampleFighter> side)
    {
        // With nobody standing there is no element to pick, hence the null.
        int alive = side.Count(static one => !one.IsDown);
        return alive == 0 ? null : side.Where(static one => !one.IsDown).ElementAt(chance.Next(alive));
    }

    /// <summary>Runs to the target, strikes and leaps back.</summary>
    private IEnumerator<Wait> Rush(SampleFighter actor, SampleFighter target)
    {
        const float runSeconds = 0.42f;
        const float leapSeconds = 0.46f;
        // The runner stops short of the target by his own reach and a fifth of the target's
        // height. At size 1 and a height of 100 that is 74 + 20 = 94. Fighters stop to the left,
        // enemies to the right.
        float way = reach * actor.Size + target.Body.Sheet!.Height * target.Size * 0.2f;
        if (!actor.IsEnemy)
        {
            var lines = actor.Node.Find("RunLines")!;
            lines.Opacity = 1;
            Tween.Opacity(lines, 0, 0.2f).After(runSeconds).Start();
        }
        actor.Play(actor.IsEnemy ? "walk" : "dash", loop: true);
        Tween
            .Place(actor.Node, target.Node.Position - new Vector2(actor.IsEnemy ? -way : way, 2), runSeconds)
            .Ease(Easing.QuadInOut)
            .Start();
        yield return Wait.Seconds(runSeconds);
        yield return StartRoutine(Swing(actor, "attack", () => Hit(actor, target, 1)));
        // The way home belongs to the turn: Act frees the actor only after the leap.
        actor.Play("move", ended: actor.Stand);
        Tween.Place(actor.Node, actor.Home, leapSeconds).Ease(Easing.QuadInOut).Start();
        yield return Wait.Seconds(leapSeconds);
    }

    private IEnumerator<Wait> Shoot(SampleFighter actor, SampleFighter target) =>
        Swing(actor, chance.Next(2) == 0 ? "magic" : "attack", () =>
        {
            // The missile is a clip of the actor's own sheet and flies for exactly as long as that
            // clip lasts. It hits on arrival. Swing waits only for the actor's clip, so the turn
            // may be over before that.
            var (missile, from) = (actor.Body.Sheet!, actor.Node.Position);
            float seconds = actor.Body.LengthOf("missile_R");
            var flying = Spare(missile.Name);
            flying.Play(missile, from, actor.Size, "missile_R");
            Tween
                .Place(flying.Node, new(target.Node.Position.X - reach * actor.Size, target.Middle.Y - actor.Middle.Y + from.Y), seconds)
                .Then(() => Hit(actor, target, 1))
                .Start();
        });

    private IEnumerator<Wait> Heal(SampleFighter actor, SampleFighter friend) => Swing(actor, "magic", () =>
        {
            // From 200 to 420, in steps of 20.
            int amount = 200 + chance.Next(12) * 20;
            Burst("heal", friend.Middle, 1.2f);
            healed.Take().Fly(amount, AboveHead(friend));
            friend.SetHp(friend.Hp + amount);
        });

    /// <summary>The name of the skill tears across the picture, then it strikes them all.</summary>
    private IEnumerator<Wait> Special(SampleFighter actor)
    {
        const float cutInSeconds = 1.5f;
        // Paid before the wait, so the gauge is already lowered while the cut-in is seen.
        _specialGauge.Points -= specialPoints;
        _cutIn.Strike(Stage.Assets.Picture(actor.CutInPicture), actor.Attribute, actor.Special);
        yield return Wait.Seconds(cutInSeconds);
        yield return StartRoutine(Swing(actor, "magic", () =>
            {
                // Who stands is decided when the blow lands, not when the skill begins.
                foreach (var enemy in enemies)
                    if (!enemy.IsDown)
                        Hit(actor, enemy, 2.4f);
            }));
    }

    /// <summary>Plays a clip to its end; the blow lands in its own moment.</summary>
    private static IEnumerator<Wait> Swing(SampleFighter actor, string clip, Action land)
    {
        // Set by the clip's end, which is what the routine waits for; the landing has no part in
        // it.
        bool isOver = false;
        actor.Play(clip, ended: () =>
        {
            isOver = true;
            actor.Stand();
        });
        actor.Body.OnEffect(land);
        yield return Wait.Until(() => isOver);
    }

    private void Hit(SampleFighter actor, SampleFighter target, float strength)
    {
        // Only fighters find a weakness: by chance in one of three blows, and always with a
        // strength above 2, as the special skill has.
        bool isWeak = !actor.IsEnemy && (strength > 2 || chance.Next(3) == 0);
        // A fighter's plain blow does about 490 to 910, or 882 to 1638 on a weakness; an enemy's
        // does about 91 to 169.
        int amount = (int)((actor.IsEnemy ? 130 : 700) * strength * (0.7 + chance.NextDouble() * 0.6) * (isWeak ? 1.8 : 1));
        Burst(actor.Attribute, target.Middle, target.Size * (target.Body.Sheet!.Height > 120 ? 1.6f : 1.1f));
        if (target.IsEnemy)
            (isWeak ? weak : damage).Take().Fly(amount, AboveHead(target), isWeak ? "弱点！" : "");
        else
            hurt.Take().Fly(amount, AboveHead(target));
        target.SetHp(target.Hp - amount);
        if (!actor.IsEnemy)
            _specialGauge.Points += 9;
        if (!target.IsDown)
        {
            target.Flinch();
            return;
        }
        target.Fall();
        // Whoever has a bar loses it and stays down; whoever has none gets up again later.
        if (target.Bar != null)
            target.Bar.Active = false;
        else
            StartRoutine(Rise(target));
        // Checked after the fall, so the last enemy counts himself.
        if (target.IsEnemy && enemies.TrueForAll(static enemy => enemy.IsDown))
            StartRoutine(EndWave(target));
    }

    /// <summary>Everything stops for a moment; then the last blow is seen.</summary>
    private IEnumerator<Wait> EndWave(SampleFighter last)
    {
        const double stopSeconds = 0.12;
        Stage.Clock.Scale = 0;
        // Real seconds, because the stage's clock stands still meanwhile.
        yield return Wait.RealSeconds(stopSeconds);
        Stage.Clock.Scale = 1;
        // The spot is moved to the fallen enemy before the effect becomes visible.
        _lastBlow.Find("Spot")!.Position = last.Middle;
        _lastBlow.Active = true;
    }

    private IEnumerator<Wait> Rise(SampleFighter fallen)
    {
        yield return Wait.Seconds(5);
        // He may have been revived during the five seconds.
        if (fallen.IsDown)
            Revive(fallen);
    }

    private void Revive(SampleFighter fallen)
    {
        Burst("revive", fallen.Middle, 1.3f);
        fallen.SetHp(fallen.MaxHp * 2 / 3);
        fallen.Stand();
    }

    private void Burst(string effect, Vector2 at, float size) => Spare(effect).Play(Stage.Assets.Figure(EffectPath(effect)), at, size);

    private PassingEffect Spare(string effect)
    {
        // One pool for each name, made when it is first needed. Shoot uses the name of the
        // missile's sheet as the key.
        if (!effects.TryGetValue(effect, out var spares))
            effects[effect] = spares = new(Stage.Assets.Template("templates/battle/BattleEffect"), _flying);
        return spares.Take();
    }

    /// <summary>How far before the feet blows land.</summary>
    private const float reach = 74;

    /// <summary>Numbers appear here: nothing may hide the point where a blow lands.</summary>
    private static Vector2 AboveHead(SampleFighter one) =>
        one.Node.Position + new Vector2(one.IsEnemy ? 30 : 0, Math.Min(one.Body.Sheet!.Height, 170) * one.Size + 14);
}
