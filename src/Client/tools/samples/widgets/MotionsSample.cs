/*
 * Plays a set of small interface movements over and over. OnStarted sets the blinking and the
 * twitching going once, and the routine Repeat starts the others in rounds of 2.3 seconds.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.Tools;

/// <summary>The small movements, each again and again.</summary>
public sealed class MotionsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/widgets/Motions").Create();
}

public sealed class MotionsSheet : Component
{
    protected override void OnStarted()
    {
        _turns.CreateBlinkSubscription();
        _twitch.Initialize(Vector2.One);
        StartRoutine(Repeat());
    }

    [Bound]
    private ChildBlinker _turns = null!;

    [Bound]
    private ConvulsionsMove _twitch = null!;

    [Bound]
    private BalloonMove _balloon = null!;

    [Bound]
    private PunipuniMove _soft = null!;

    [Bound]
    private PopGraphic _pop = null!;

    [Bound]
    private CutInOut _slide = null!;

    [Bound]
    private Node _fader = null!;

    [Bound]
    private AlphaFadeOut _vanishing = null!;

    private IEnumerator<Wait> Repeat()
    {
        while (true)
        {
            // Brought to nothing before each opening, so the balloon grows from zero in every
            // round.
            _balloon.SetLocalScaleZero();
            _balloon.Open(0.15f);
            _soft.Play(0.6f);
            _pop.PopUp();
            _vanishing.PlayFadeOut();
            _slide.StartFadeIn(0.5f, new(0, 8), createAfterImage: true);
            CanvasFader.Begin(_fader, isFadeOut: false, 0.8f);
            // Longer than the longest duration given above, 0.8 seconds, so what came in stands
            // still for a while before it leaves.
            yield return Wait.Seconds(1.6);
            _balloon.Close(0.2f);
            _slide.StartFadeOut(0.3f, new(110, 8));
            CanvasFader.Begin(_fader, isFadeOut: true, 0.5f);
            yield return Wait.Seconds(0.7);
            // The slide left towards 110; it is put at -110 at once, so that the next round brings
            // it in from the other side again.
            _slide.FadeOutNoTime(new(-110, 8));
        }
    }
}
