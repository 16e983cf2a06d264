using System.Numerics;
using Orvane.Battle.Unit;

namespace Orvane.Battle;

// The large effects: a special skill and a change of shape. The camera follows them, and what comes after waits for them.
public sealed partial class BattleEffectManager
{
    public bool HasChainEffectController => chain != null;

    /// <inheritdoc cref="CameraController.InitDefaultCameraSize"/>
    public void InitCameraScale(float scale) => _cameraController.InitDefaultCameraSize(scale);

    /// <summary>How long the effect that plays takes.</summary>
    public float ChainEffectSecond { get; private set; }

    /// <summary>How much of that passes before whoever is struck feels it. The rest holds nobody up.</summary>
    public float SecondsUntilFelt { get; private set; }

    /// <summary>
    /// While the announcement still covers the field, night falls around whoever casts, and the picture closes in on him and on those whom he
    /// aims at. When he is seen again, what he calls gathers in his hands.
    /// </summary>
    /// <param name="caster">Perhaps still on the way back from his last blow.</param>
    public void ApproachCaster(FigureSheet? sheet, UnitChip caster, List<UnitChip> targets)
    {
        Tween.Opacity(_darkness, 1, darkens).Start();
        _cameraController.Approach(FrameAll, closingIn, Easing.SineInOut);
        StopRoutine(gathering);
        gathering = sheet is null ? null : StartRoutine(Gather(sheet, caster));

        (Vector2, float) FrameAll()
        {
            var lowest = _effects.FromStage(caster.Middle);
            var highest = lowest;
            foreach (var target in targets)
            {
                var place = _effects.FromStage(target.Middle);
                (lowest, highest) = (Vector2.Min(lowest, place), Vector2.Max(highest, place));
            }
            return ((lowest + highest) / 2, Math.Clamp((highest.X - lowest.X + roomBeside) / Stage.DesignSize.X, closeUp, 1));
        }
    }

    /// <param name="position">The point of the stage on which it falls.</param>
    /// <param name="pvpplayer">A rival's: it comes from the other side.</param>
    /// <param name="onComplete">Runs when it is over.</param>
    public void PlaySpecialSkillEffect(
        FigureSheet sheet,
        string effectSePath,
        Vector2 position,
        bool pvpplayer = false,
        Action? onComplete = null
    )
    {
        BattleSounds.Play(effectSePath);
        PlayChain(sheet, position, 1, pvpplayer, onComplete);
        _cameraController.Shake();
    }

    /// <summary>Whoever stands too far from the middle for the large effect gets one of his own, one after the other.</summary>
    public void PlayAround(FigureSheet sheet, Vector2 middle, List<Vector2> struck)
    {
        struck.RemoveAll(place => Vector2.Distance(_effects.FromStage(place), _effects.FromStage(middle)) < covered);
        StartRoutine(Follow(sheet, struck.ConvertAll(_effects.FromStage)));
    }

    public void PlayMetamorphosisEffect(FigureSheet sheet, Vector2 unitPosition) =>
        PlayChain(sheet, unitPosition, hurried, isReverse: false, null);

    /// <summary>Breaks off whatever plays or gathers.</summary>
    public void OnEndChainEffect()
    {
        StopRoutine(gathering);
        _cameraController.ReturnToDefault();
        BringLightBack();
        ClearPlayingChainEffect();
    }

    public void ClearPlayingChainEffect()
    {
        if (chain != null)
            chain.Node.Destroy();
        if (steering != null)
            _cameraController.ReturnToDefault();
        (chain, steering) = (null, null);
    }

    /// <summary>Before the picture closes in: afterwards the place lies elsewhere on the stage.</summary>
    /// <param name="position">The point of the stage where the blow lands.</param>
    public void AimLastBlow(Vector2 position) => _lastBlow.Find("Spot")!.Position = _lastBlow.FromStage(position);

    /// <summary>The blow that ends the battle: a cut through the picture, and pages that whirl away.</summary>
    public void ShowLastBlow() => _lastBlow.Active = true;

    protected override void OnLateUpdate()
    {
        if (steering != null)
            Steer(chain!, steering!);
    }

    [Bound]
    private Node _lastBlow = null!;

    /// <summary>Night over the place; those who fight stand out from it.</summary>
    [Bound]
    private Node _darkness = null!;

    private const string gatherClip = "gather";
    private const string burstClip = "anime_1";
    private const float darkens = 0.2f;

    /// <summary>How little of the field is seen at most while somebody draws back: he is 1.6 times as large.</summary>
    private const float closeUp = 1 / 1.6f;

    /// <summary>For the figures at both edges of that picture.</summary>
    private const float roomBeside = 240;

    /// <summary>So slowly that the picture still moves when the announcement is gone.</summary>
    private const float closingIn = 1.7f;

    /// <summary>The whole field is seen again before the first number comes: numbers stay where they are when the picture moves.</summary>
    private const float goingBack = 0.3f;

    /// <summary>How fast somebody changes his shape: the battle waits until he has.</summary>
    private const float hurried = 1.4f;

    /// <summary>Until the announcement leaves the field.</summary>
    private const double untilSeen = 1.15;

    private const float covered = 100;
    private const double betweenStrikes = 0.07;

    private Figure? chain;

    /// <summary>A part of the effect that says where the camera looks and how close; most have none.</summary>
    private Node? steering;
    private Routine? gathering;

    private IEnumerator<Wait> Gather(FigureSheet sheet, UnitChip caster)
    {
        yield return Wait.Seconds(untilSeen);
        Spare(sheet, _effects).Play(sheet, _effects.FromStage(caster.Middle), 1, gatherClip);
    }

    private IEnumerator<Wait> Follow(FigureSheet sheet, List<Vector2> places)
    {
        foreach (var place in places)
        {
            yield return Wait.Seconds(betweenStrikes);
            Spare(sheet, _effects).Play(sheet, place, usualSize);
        }
    }

    private void PlayChain(FigureSheet sheet, Vector2 position, float speed, bool isReverse, Action? onComplete)
    {
        ClearPlayingChainEffect();
        Tween.Opacity(_darkness, 1, darkens).Start();
        var node = new Node("chain", _effects) { Position = _effects.FromStage(position), Scale = new(isReverse ? -1 : 1, 1) };
        var figure = chain = node.Add<Figure>();
        figure.Sheet = sheet;
        figure.Speed = speed;
        (ChainEffectSecond, SecondsUntilFelt) = (figure.LengthOf(burstClip) / speed, figure.EffectOf(burstClip) / speed);
        steering = figure.Part("screen_control");
        if (steering == null)
            _cameraController.ReturnToDefault(goingBack);
        else
            _cameraController.DisposeTween();
        figure.OnEffect(BringLightBack);
        figure.Play(burstClip, ended: () =>
        {
            if (chain == figure)
                ClearPlayingChainEffect();
            onComplete?.Invoke();
        });
    }

    /// <summary>The picture moves and closes in; the effect itself goes on filling it.</summary>
    private void Steer(Figure effect, Node part)
    {
        _cameraController.UpdateCameraTransform(-part.Position, 1 / part.Scale.X);
        effect.Node.Position = _effects.FromStage(Vector2.Zero);
        effect.Node.Scale = new(MathF.CopySign(_cameraController.Size, effect.Node.Scale.X), _cameraController.Size);
    }

    private void BringLightBack() => Tween.Opacity(_darkness, 0, darkens).Start();
}
