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

    /// <summary>
    /// How far it is from one wave to the next, and how long the way takes. A place is drawn a little broader than the stage: there its mirror image
    /// joins it.
    /// </summary>
    public const float Width = 1184;
    public const float ScrollSeconds = 1.2f;

    /// <summary>The place goes by and leads on to its mirror image, which joins it without a seam. Its sky and what lies far away stay.</summary>
    public void BattleWaveOut()
    {
        if (targetObject == null)
            return;
        var layers = targetObject.Find("Layers")!;
        next = layers.Copy(targetObject);
        next.Position = new(Width, 0);
        next.Scale = new(-layers.Scale.X, 1);
        foreach (var seenAlready in next.Get<Scenery>()!.Distance)
            seenAlready.Active = false;
        int behind = 0;
        foreach (var far in layers.Get<Scenery>()!.Distance)
        {
            far.MoveTo(Node);
            far.Index = behind++;
        }
        Play("battle_WaveOut");
    }

    /// <summary>Here the next enemies wait.</summary>
    public void BattleWaveIn()
    {
        if (next == null)
            return;
        targetObject!.Find("Layers")!.Scale = next.Scale;
        next.Destroy();
        next = null;
        Play("battle_Loop");
    }

    public void Dispose()
    {
        Node.ClearChildren();
        next = null;
        targetObject = null;
        targetName = "";
    }

    private Node? next;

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
