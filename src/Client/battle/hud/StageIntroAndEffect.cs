namespace Orvane.Battle.UI;

/// <summary>The opening of a battle: the place as it comes into view.</summary>
public sealed class StageIntroAndEffect : Component
{
    /// <returns>The place; whoever keeps it moves it where it belongs.</returns>
    public Node CreateAndPlay(Template place, Action onEnd)
    {
        var shown = place.Create(Node);
        introAnim = shown.Get<Animator>();
        onEnd();
        return shown;
    }

    public IEnumerator<Wait> PlayIntroOperation()
    {
        if (introAnim == null)
            yield break;
        introAnim!.Play("battle_In");
        yield return Wait.Seconds(introAnim.Length + restSeconds);
    }

    public void Dispose()
    {
        StopRoutines();
        Node.ClearChildren();
    }

    private const double restSeconds = 0.1;

    private Animator? introAnim;
}
