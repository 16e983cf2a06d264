namespace Orvane.Battle;

/// <summary>Holds the place where the battle is fought.</summary>
public sealed class BackgroundField : Component
{
    public string targetName { get; private set; } = "";

    public Node? targetObject { get; private set; }

    /// <summary>Takes over a place that stands already.</summary>
    public void Init(Node place)
    {
        place.MoveTo(Node);
        Take(place);
    }

    /// <summary>Another place. The one before is not removed: dispose first.</summary>
    public void Change(Template place)
    {
        Take(place.Create(Node));
        Play("battle_Loop");
    }

    /// <summary>Whether that is another place than this one.</summary>
    public bool IsCheck(Template? place) => place is not null && place.Original.Name != targetName;

    public void BattleWaveOut() => Play("battle_WaveOut");

    public void BattleWaveIn() => Play("battle_WaveIn");

    public void Dispose()
    {
        Node.ClearChildren();
        targetObject = null;
        targetName = "";
    }

    private const string copyMark = "(Clone)";

    private void Take(Node place)
    {
        targetObject = place;
        targetName = place.Name.Replace(copyMark, "");
    }

    private void Play(string state)
    {
        if (targetObject != null && targetObject.Has<Animator>(out var animator))
            animator.Play(state);
    }
}
