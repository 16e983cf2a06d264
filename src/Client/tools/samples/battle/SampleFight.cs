/*
 * Runs a battle that goes round its waves without end, along two paths. OnUpdate moves time on
 * each frame: it fills the turns, lets skills recover and sets what the cards show. The Fight
 * routine, started once, reads those turns through NextReady, lets one fighter act at a time and
 * calls WalkOn when a wave has fallen. The two paths meet in the fighters' Turn, IsBusy and
 * IsDown. OnCreated fills both lists that they work on.
 */
using System.Numerics;
using Orvane.Battle.UI;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The script of the sample: who is ready acts, who falls is gone, and after each wave comes another.</summary>
public sealed partial class SampleFight : Component
{
    protected override void OnCreated()
    {
        damage = Numbers("DamageNumber");
        weak = Numbers("WeakNumber");
        hurt = Numbers("HurtNumber");
        healed = Numbers("HealNumber");
        for (int i = 0; i < people.Length; i++)
            fighters.Add(AddFighter(people[i], _cards[i]));
        for (int i = 0; i < _enemyBars.Length; i++)
            enemies.Add(new(_fighter.Create(_field), isEnemy: true) { Bar = _enemyBars[i], TurnSeconds = 5.2f + i });
        // LoadAll reads the fighters and BringEnemies dresses the enemies made above, so both have
        // to come after the loops.
        LoadAll();
        BringEnemies(0);
        _specialGauge.Begin(64);
        _waveSign.Show(1, waves.Length);
    }

    protected override void OnStarted() => StartRoutine(Fight());

    protected override void OnUpdate()
    {
        clock -= Stage.Clock.Step;
        // What the clock ran past zero is dropped. It begins at 84.37, so the first round is
        // shorter than the later ones.
        if (clock < 0)
            clock = waveSeconds;
        _candleClock.Show(clock, waveSeconds);
        foreach (var fighter in fighters)
            PassTime(fighter);
        // Enemies have no card to keep up to date, so only the turn is filled, up to 1.
        foreach (var enemy in enemies)
            if (!enemy.IsDown && !enemy.IsBusy)
                enemy.Turn = Math.Min(1, enemy.Turn + Stage.Clock.Step / enemy.TurnSeconds);
        // The view leans to where something happens.
        _place.Swing += (lean - _place.Swing) * Math.Min(1, 2 * Stage.Clock.Step);
    }

    [Bound]
    private Template _fighter = null!;

    /// <summary>
    /// Paired with people by index, so there must be at least as many cards as people.
    /// </summary>
    [Bound]
    private FaceCard[] _cards = null!;

    /// <summary>
    /// Their number decides how many enemies are made; the waves and enemyPlaces have room for
    /// three.
    /// </summary>
    [Bound]
    private Node[] _enemyBars = null!;

    [Bound]
    private Node _field = null!;

    [Bound]
    private Node _flying = null!;

    [Bound]
    private Scenery _place = null!;

    [Bound]
    private WaveSign _waveSign = null!;

    [Bound]
    private WaveScroll _scroll = null!;

    [Bound]
    private CandleClock _candleClock = null!;

    [Bound]
    private OilGauge _specialGauge = null!;

    [Bound]
    private CutIn _cutIn = null!;

    [Bound]
    private Node _lastBlow = null!;

    private const float waveSeconds = 90;

    private readonly List<SampleFighter> fighters = [];
    private readonly List<SampleFighter> enemies = [];
    private readonly Dictionary<string, Spares<PassingEffect>> effects = [];
    /// <summary>
    /// The fixed seed gives the same run of numbers each time.
    /// </summary>
    private readonly Random chance = new(5);
    private Spares<FlyingNumber> damage = null!;
    private Spares<FlyingNumber> weak = null!;
    private Spares<FlyingNumber> hurt = null!;
    private Spares<FlyingNumber> healed = null!;
    private float clock = 84.37f;
    /// <summary>
    /// Where the view is to lean. OnUpdate closes part of the gap each frame, a fifth of it at a
    /// step of 0.1 seconds, and its cap at 1 keeps a step of over half a second from overshooting.
    /// </summary>
    private float lean;

    private Spares<FlyingNumber> Numbers(string template) => new(Stage.Assets.Template("templates/battle/" + template), _flying);

    /// <summary>The fuse burns and the skills recover.</summary>
    private void PassTime(SampleFighter fighter)
    {
        var card = fighter.Card!;
        // The size follows the position, and a tween may be moving the node, so it is worked out
        // anew each frame.
        fighter.FitToDepth();
        if (!fighter.IsDown && !fighter.IsBusy)
            fighter.Turn = Math.Min(1, fighter.Turn + Stage.Clock.Step / fighter.TurnSeconds);
        card.Fuse.Burnt = fighter.Turn;
        // Skills recover even while the fighter is down or busy. Recovery has four places, so a
        // card may hold no more than four coins.
        for (int i = 0; i < card.Coins.Length; i++)
        {
            fighter.Recovery[i] = Math.Max(0, fighter.Recovery[i] - Stage.Clock.Step);
            card.Coins[i].Recover(fighter.Recovery[i], recoverySeconds);
        }
        // One who is down keeps the Fallen state that Fall has set.
        if (!fighter.IsDown)
            card.State =
                fighter.Turn < 1 ? FaceState.Waiting
                : _specialGauge.Points >= specialPoints && fighter == fighters[0] ? FaceState.Special
                : FaceState.Ready;
    }

    private IEnumerator<Wait> Fight()
    {
        for (int wave = 0; ; wave = (wave + 1) % waves.Length)
        {
            // On the first pass wave 0 already stands there from OnCreated, so nobody walks on.
            // When the count comes back from the last wave to 0, the enemies are all down, and the
            // second half of the condition lets the walk happen.
            if (wave > 0 || enemies.TrueForAll(static enemy => enemy.IsDown))
                yield return StartRoutine(WalkOn(wave));
            while (!enemies.TrueForAll(static enemy => enemy.IsDown))
            {
                // This wait also lets frames pass while nobody is ready; without it the loop would
                // spin and no turn could fill.
                yield return Wait.Seconds(pauseSeconds);
                if (NextReady() is { } actor)
                    yield return StartRoutine(Act(actor));
            }
            foreach (var fighter in fighters)
                if (!fighter.IsDown && !fighter.IsBusy)
                    fighter.Play("win", loop: true);
            yield return Wait.Seconds(1.6);
        }
    }

    private SampleFighter? NextReady()
    {
        SampleFighter? next = null;
        // Filling stops at 1, so those who are ready are often level. The strict comparison then
        // keeps the first one found: the party before the enemies, each in the order of its list.
        foreach (var one in fighters.Concat(enemies))
            if (one is { Turn: >= 1, IsBusy: false, IsDown: false } && (next is null || one.Turn > next.Turn))
                next = one;
        return next;
    }

    /// <summary>The party goes on, and those of the next wave come to meet it.</summary>
    private IEnumerator<Wait> WalkOn(int wave)
    {
        const float seconds = 1.3f;
        _scroll.Unroll(wave + 1, waves.Length);
        Stage.Timers.Delay(_scroll.OpenSeconds, _scroll.RollUp);
        _waveSign.Show(wave + 1, waves.Length);
        lean = 0;
        // Has to come before the enemies are moved aside below, since that shift starts from the
        // Home set here.
        BringEnemies(wave);
        foreach (var fighter in fighters)
        {
            if (fighter.IsDown)
                Revive(fighter);
            fighter.PutAt(fighter.Home - new Vector2(130, 0));
            fighter.Play("walk", loop: true);
            Tween.Place(fighter.Node, fighter.Home, seconds).Start();
        }
        foreach (var enemy in enemies)
        {
            enemy.PutAt(enemy.Home + new Vector2(190, 0));
            // The bar is placed at the enemy's home and does not walk along, so it stays hidden
            // until the enemy gets there.
            enemy.Bar!.Active = false;
            enemy.Play("walk", loop: true);
            Tween.Place(enemy.Node, enemy.Home, seconds).Start();
        }
        // As long as the tweens run, so that all are home before they stand.
        yield return Wait.Seconds(seconds);
        foreach (var one in fighters.Concat(enemies))
            one.Stand();
        foreach (var enemy in enemies)
            enemy.Bar!.Active = true;
    }
}
