using System.Numerics;

namespace Orvane.Battle.UI;

/// <summary>The opening of a battle: the place as it comes into view.</summary>
public sealed class StageIntroAndEffect : Component
{
    /// <returns>The place; whoever keeps it moves it where it belongs.</returns>
    public Node CreateAndPlay(Template place, Action onEnd)
    {
        ClearIntro();
        var shown = place.Create(Node);
        introAnim = shown.Get<Animator>();
        // What a place shows only later, and what comes over the fighters while it opens.
        foreach (var part in shown.Children)
            if (part.Name == "Front")
                part.Active = false;
        var effect = shown.Find("BgEffect");
        if (effect != null)
            Raise(effect);
        onEnd();
        return shown;
    }

    /// <param name="onEnd">The place has come into view.</param>
    public Routine PlayIntroOperation(Action? onEnd = null) => playOperation = StartRoutine(PlayIntro(onEnd));

    /// <summary>The place stays as it is, and nobody hears of its end.</summary>
    public void ClearIntro()
    {
        StopRoutine(playOperation);
        playOperation = null;
    }

    public void OnEndIntro(Action? onEnd)
    {
        ClearIntro();
        onEnd?.Invoke();
    }

    public void Dispose()
    {
        ClearIntro();
        Node.ClearChildren();
    }

    private const double restSeconds = 0.1;
    private const float bgEffFixPosY = 50;

    private Animator? introAnim;
    private Routine? playOperation;

    private IEnumerator<Wait> PlayIntro(Action? onEnd)
    {
        if (introAnim != null)
        {
            introAnim!.Play("battle_In");
            yield return Wait.Seconds(introAnim.Length + restSeconds);
        }
        OnEndIntro(onEnd);
    }

    private void Raise(Node effect)
    {
        effect.MoveTo(Node, keepPlace: true);
        effect.Position += new Vector2(0, bgEffFixPosY);
        effect.Active = true;
    }
}
