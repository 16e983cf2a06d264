/*
 * Plays tweens, timed routines and custom drawing on one template. Show creates it, and Enter then
 * finds the MotionSheet on the stage and presses one of its buttons. The sheet builds its timeline
 * once and starts two endless routines, while RadarDrawing paints itself from shapes made with the
 * object.
 */
using System.Numerics;

namespace Orvane.Tools;

/// <summary>What moves and what draws itself, to look at and to play with.</summary>
public sealed class MotionSample : ISample
{
    public IReadOnlyList<string> States => ["gone", "next"];

    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Motion").Create();

    /// <summary>
    /// A state other than "gone" presses Next. Show must have run first, or there is no sheet to
    /// find.
    /// </summary>
    public void Enter(Stage stage, string state) =>
        stage.Root.GetBelow<MotionSheet>()!.Node.Find(state == "gone" ? "Forwards" : "Next")!.Get<Button>()!.Press();
}

public sealed class MotionSheet : Component
{
    protected override void OnCreated()
    {
        // Kept in a field so that playing forwards and backwards runs the same timeline: 0.5 s of
        // moving, then 0.4 s of turning and scaling at once.
        way = new Timeline(
            Tween.Chain(
                Tween.Move(_rice, new(300, 0), 0.5f).Ease(Easing.CubicInOut),
                Tween.Together(Tween.Turn(_rice, 360, 0.4f), Tween.Scale(_rice, 1.4f, 0.4f))
            )
        );
        StartRoutine(TypeOut());
        StartRoutine(LookAround());
    }

    private void Enter() => way.PlayForwards();

    private void Leave() => way.PlayBackwards();

    private void Tap() => _machine.SetTrigger("tap");

    [Bound]
    private Node _rice = null!;

    [Bound]
    private Label _typed = null!;

    [Bound]
    private Animator _machine = null!;

    [Bound]
    private Camera _window = null!;

    private Timeline way = null!;

    private IEnumerator<Wait> TypeOut()
    {
        while (true)
        {
            // Counts from 0 up to and including the length, so the text starts blank and ends
            // whole: 10 characters take 11 steps.
            for (int shown = 0; shown <= _typed.CharacterCount; shown++)
            {
                _typed.ShownCharacters = shown;
                yield return Wait.Seconds(0.04);
            }
            yield return Wait.Seconds(3);
        }
    }

    private IEnumerator<Wait> LookAround()
    {
        var places = new[] { (new Vector2(-2, 1), 3f), (new Vector2(2, -1), 4f), (Vector2.Zero, Camera.NaturalSize) };
        // Has no end condition; the remainder wraps the index 0, 1, 2, 0.
        for (int i = 0; ; i = (i + 1) % places.Length)
        {
            _window.Look(places[i].Item1, places[i].Item2, 1).Ease(Easing.CubicInOut).Start();
            yield return Wait.Seconds(2);
        }
    }
}

/// <summary>Five values round a middle.</summary>
public sealed class RadarDrawing : Graphic
{
    /// <summary>
    /// The rings come first so that the values lie over them, and the outline last so that the fill
    /// doesn't cover it.
    /// </summary>
    protected override void Draw(Painter painter)
    {
        foreach (var ring in rings)
            painter.Stroke(ring, 1, new(0.48f, 0.34f, 0.21f));
        painter.Fill(values, new(1, 0.7f, 0.28f, 0.85f), new(0.72f, 0.23f, 0.16f, 0.85f), new(0, 80), new(0, -80));
        painter.Stroke(values, 2.5f, new(0.72f, 0.23f, 0.16f));
    }

    private readonly Shape[] rings =
    [
        Polygon(1, 1, 1, 1, 1),
        Polygon(0.66f, 0.66f, 0.66f, 0.66f, 0.66f),
        Polygon(0.33f, 0.33f, 0.33f, 0.33f, 0.33f),
    ];
    private readonly Shape values = Polygon(0.9f, 0.5f, 0.8f, 0.65f, 0.4f);

    /// <summary>
    /// Corner i lies at i × 72 degrees, with sine for x and cosine for y, so the first is straight
    /// along y. A share of 0.5 at i = 1 gives about (39.9, 13.0). The angle is fixed for five
    /// corners, so pass five shares.
    /// </summary>
    private static Shape Polygon(params float[] shares)
    {
        const float radius = 84;
        return new([
            .. shares.Select((share, i) => radius * share * new Vector2(MathF.Sin(i * MathF.Tau / 5), MathF.Cos(i * MathF.Tau / 5))),
        ]);
    }
}
