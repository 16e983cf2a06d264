/*
 * Loads a fighter's figure and moves it over the steps of a floor. Load builds the ChipController
 * that all motions go through, then calls onLoaded, which is the moment to start MoveOn or Attack.
 * MoveOn either places the chip at once or chains BreakingMotionFor on the last cleared step with
 * WalkTo towards the current one.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.World;

/// <summary>The fighter who climbs: he walks from step to step, and strikes at walls.</summary>
public sealed class TowerUnitChip : Component
{
    public void Initialize(UnitVO unitVO, Action? onLoaded) => Initialize(unitVO.chip_path, onLoaded);

    /// <param name="chipPath">The package of his figure.</param>
    public void Initialize(string chipPath, Action? onLoaded)
    {
        (this.chipPath, this.onLoaded) = (chipPath, onLoaded);
        Load();
    }

    /// <summary>His figure comes anew.</summary>
    public void Load()
    {
        // Until the new figure is there, Play does nothing and Attack calls back at once.
        chipController = null;
        _figure.ClearChildren();
        this.WhenLoaded<FigureSheet>(chipPath, sheet =>
        {
            _figure.ClearChildren();
            chipController = ChipController.Create(sheet, _figure, direction: ChipController.Direction.RIGHT);
            chipController.SetScale(scale);
            // Idling starts before onLoaded, so that a motion begun in the callback is not
            // overwritten by it.
            Wait();
            onLoaded?.Invoke();
        });
    }

    public void CancelLoading() => this.ExpectNothing();

    /// <summary>Stands on the step that is to be taken; before a wall on the one below it.</summary>
    /// <param name="playAnimation">He has just won: he walks there from the last step that he has taken.</param>
    public void MoveOn(IReadOnlyList<TowerStep> towerSteps, bool playAnimation)
    {
        int current = towerSteps.ToList().FindIndex(static step => step.IsCurrent);
        // FindIndex gives -1 if no step is current; the chip then stays where it is.
        if (current < 0)
            return;
        // Takes the highest cleared step, which holds only if the list runs from the bottom up.
        int last = towerSteps.ToList().FindLastIndex(static step => step.IsCleared);
        int goal = Foothold(towerSteps, current);
        // Without a cleared step there is nowhere to walk from, so he is placed at the goal even
        // if a walk was asked for.
        if (last < 0 || !playAnimation)
        {
            Node.Position = PlaceOn(towerSteps[goal]);
            towerSteps[current].PlayAnimationForMoving();
            return;
        }
        int start = Foothold(towerSteps, last);
        Node.Position = PlaceOn(towerSteps[start]);
        BreakingMotionFor(towerSteps[last], () =>
        {
            // Both are equal when the step above the one just taken is a wall: with last = 2 and a
            // wall at 3, Foothold gives 2 for each. He then only idles, and the current step's
            // moving animation is not played.
            if (goal != start)
                StartRoutine(WalkTo(towerSteps[goal], towerSteps[current]));
            else
                Wait();
        });
    }

    /// <summary>Lets the fighter look on while what stood on the step goes.</summary>
    public void BreakingMotionFor(TowerStep towerStep, Action callback)
    {
        Play(ChipController.AnimWaitNormal_3);
        float seconds = breakingDuration;
        if (towerStep.IsWall)
        {
            SoundManager.Instance.PlaySE(breakSE);
            // The longer of the two counts, so the callback never cuts the wall's clip short: a
            // clip of 1.5 seconds still waits 2, one of 3 waits 3.
            seconds = Math.Max(wallSeconds, towerStep.PlayWallAnimation());
        }
        else
        {
            towerStep.PlayAnimationForOut();
        }
        StartRoutine(After(seconds, callback));
    }

    public void Attack(Action callback)
    {
        // Calling back even without a figure keeps whoever waits for the blow from waiting for
        // ever.
        if (chipController == null)
            callback();
        else
            chipController.Play(ChipController.AnimAttack + ChipController.Direction_R, playEndCallback: callback);
    }

    private const float scale = 0.85f;
    private const float movingDuration = 1;
    private const float breakingDuration = 1;
    private const float startTowerStepRatio = 0.5f;
    private const float wallSeconds = 2;
    private static readonly Vector2 offset = new(-20, 286);
    private static readonly SEData breakSE = new();

    [Bound]
    private Node _figure = null!;

    private ChipController? chipController;
    private string chipPath = "";
    private Action? onLoaded;

    /// <summary>
    /// Nobody stands on a wall: one at index 3 gives 2. A wall at index 0 has nothing below it and
    /// gives 0.
    /// </summary>
    private static int Foothold(IReadOnlyList<TowerStep> steps, int step) => steps[step].IsWall && step > 0 ? step - 1 : step;

    private static Vector2 PlaceOn(TowerStep step) => step.Node.Position + offset;

    private void Wait() => Play(ChipController.AnimWaitNormal_1);

    private void Play(string clip)
    {
        if (chipController != null)
            chipController.Play(clip + ChipController.Direction_R, loop: true);
    }

    private IEnumerator<Wait> WalkTo(TowerStep goal, TowerStep current)
    {
        Play(ChipController.AnimWalk);
        Tween.Place(Node, PlaceOn(goal), movingDuration).Start();
        // The tween runs on beside this routine. After half of its one second the step ahead
        // starts its animation, and the two waits together match the tween, so that he idles on
        // arrival.
        yield return Engine.Wait.Seconds(movingDuration * startTowerStepRatio);
        current.PlayAnimationForMoving();
        yield return Engine.Wait.Seconds(movingDuration * (1 - startTowerStepRatio));
        Wait();
    }

    private static IEnumerator<Wait> After(float seconds, Action callback)
    {
        yield return Engine.Wait.Seconds(seconds);
        callback();
    }
}
