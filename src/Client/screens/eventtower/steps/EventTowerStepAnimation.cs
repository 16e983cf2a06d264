using System.Numerics;
using Orvane.Core;
using Orvane.Lib;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>The fighter who walks from step to step, and what is told in large letters meanwhile.</summary>
public sealed class EventTowerStepAnimation : Component
{
    /// <summary>The fighter comes, still out of sight.</summary>
    public IEnumerator<Wait> Appear()
    {
        bool isThere = false;
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
            App.core.playerVO.favoriteUnitChipPath,
            sheet =>
            {
                if (this == null)
                    return;
                _leftRoot.ClearChildren();
                chip = ChipController.Create(sheet, _leftRoot, defaultAnimName: ChipController.AnimWaitNormal_1);
                _leftRoot.Active = false;
                isThere = true;
            },
            () => isThere = true
        );
        while (!isThere)
            yield return Wait.Frame;
    }

    /// <param name="place">As seen from the map.</param>
    public void Place(Vector2 place, bool facesLeft)
    {
        suffix = facesLeft ? "" : ChipController.Direction_R;
        _leftRoot.Position = place;
        _leftRoot.Active = true;
        Play(ChipController.AnimWaitNormal_1);
    }

    /// <summary>The step that was won is stamped, and the climber goes on to the next one.</summary>
    public IEnumerator<Wait> StartRiseAnim(EventTowerStepButton won, EventTowerStepButton next)
    {
        Place(won.Foothold, won.facesLeft);
        yield return StartRoutine(won.StartCleardAnim());
        yield return StartRoutine(GoTo(next.Foothold));
    }

    /// <summary>He comes up the stairs, to the first step of a floor.</summary>
    public IEnumerator<Wait> StartRiseAnimToNext(EventTowerStepButton first)
    {
        yield return StartRoutine(first.StartRightDownAnim());
        Place(first.Foothold + fromBelow, facesLeft: true);
        yield return StartRoutine(GoTo(first.Foothold));
    }

    /// <summary>He goes to the step of which nobody knew.</summary>
    public IEnumerator<Wait> StartRiseAnimToEX(EventTowerStepButton won, EventTowerStepButton extra)
    {
        Place(won.Foothold, facesLeft: true);
        return GoTo(extra.Foothold);
    }

    /// <summary>Lets the climber walk to a step, and take the place of whoever stands there.</summary>
    public IEnumerator<Wait> GoTo(Vector2 place)
    {
        Play(ChipController.AnimWalk);
        Tween.Place(_leftRoot, place, secondsOfWalk).Start();
        yield return Wait.Seconds(secondsOfWalk);
        Play(ChipController.AnimWaitNormal_1);
        _leftRoot.Active = false;
    }

    public IEnumerator<Wait> StartCleardAnim(bool isTower)
    {
        _cleardText.Text = isTower ? "全階踏破" : "踏破";
        return Show(_cleardAnimator);
    }

    /// <summary>Somebody stands where nobody had looked.</summary>
    public IEnumerator<Wait> StartEXBossAnime(EnemyUnitMasterVO? boss)
    {
        _exBoss.Clear();
        if (boss is not null)
            this.WhenLoaded<FigureSheet>(boss.chip_path, sheet =>
                ChipController.Create(sheet, _exBoss.bossObj, Math.Min(bossScale, room / sheet.Height))
            );
        return Show(_exBossAnimator);
    }

    /// <summary>Looks up to the last step and back. Nothing starts it; players see the part of the floor on which they stand.</summary>
    public void StartScrollAnim(Node map) =>
        Tween.Chain(Tween.Place(map, scrollArea[1], secondsOfScroll), Tween.Place(map, scrollArea[0], secondsOfScroll)).Start();

    public void Clear()
    {
        _leftRoot.ClearChildren();
        chip = null;
        _cleardAnimator.Node.Active = _exBossAnimator.Node.Active = false;
    }

    private const float secondsOfWalk = 1;
    private const float secondsOfScroll = 1.5f;
    private const float bossScale = 2;

    /// <summary>Whoever is taller is made smaller, or he would lose his head.</summary>
    private const float room = 350;

    private static readonly Vector2 fromBelow = new(120, -50);

    /// <summary>Where the map lies when its foot is seen, and its top.</summary>
    private static readonly Vector2[] scrollArea = [new(0, 350), new(0, -355)];

    /// <summary>Lies on the map.</summary>
    [Bound]
    private Node _leftRoot = null!;

    [Bound]
    private Animator _cleardAnimator = null!,
        _exBossAnimator = null!;

    [Bound]
    private Label _cleardText = null!;

    [Bound]
    private EventTowerEXbossAnimation _exBoss = null!;

    private ChipController? chip;

    /// <summary>Ends the names of the clips that look where he goes.</summary>
    private string suffix = "";

    private void Play(string clip)
    {
        if (chip != null)
            chip.Play(clip + suffix, loop: true);
    }

    private static IEnumerator<Wait> Show(Animator animation)
    {
        animation.Node.Active = true;
        yield return WaitForAnimation.Of(animation);
        animation.Node.Active = false;
    }
}
