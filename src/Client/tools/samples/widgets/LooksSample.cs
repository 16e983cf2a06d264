/*
 * Runs a shine, a rolling picture and three kinds of fade without end. The sample creates the
 * template, and LooksSheet starts the rolling once and leaves the rest to the routine Run.
 */
using Orvane.UI;

namespace Orvane.Tools;

/// <summary>What can be done to a picture. Covers and shines run again and again.</summary>
public sealed class LooksSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/widgets/Looks").Create();
}

public sealed class LooksSheet : Component
{
    protected override void OnCreated()
    {
        _rolling.StartMove();
        StartRoutine(Run());
    }

    [Bound]
    private PartialBright _shiny = null!;

    [Bound]
    private UVLinearMove _rolling = null!;

    [Bound]
    private Fade _coming = null!;

    [Bound]
    private Fade _curtain = null!;

    [Bound]
    private Fade _wave = null!;

    private IEnumerator<Wait> Run()
    {
        const float seconds = 2;
        // Has no end condition: closes flips after each round, so the three covers fade in on the
        // first round, out on the second, and so on.
        for (bool closes = true; ; closes = !closes)
        {
            _shiny.GetBrightTween(seconds).Start();
            foreach (var fade in new[] { _coming, _curtain, _wave })
                if (closes)
                    fade.FadeIn(seconds);
                else
                    fade.FadeOut(seconds);
            // The wait is 2.5 seconds for fades of 2, so each rests for half a second before it is
            // sent back.
            yield return Wait.Seconds(seconds + 0.5);
        }
    }
}
