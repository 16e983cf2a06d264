using System.Globalization;

namespace Engine;

/// <summary>
/// Plays the named states of an object. A state that does not exist counts as finished, so that nobody waits for it for ever.
/// </summary>
public sealed class Animator : Component
{
    [Bound(Optional = true)]
    public List<Clip> Clips { get; set; } = [];

    /// <summary>The machine's own name, from which code forms names of states.</summary>
    [Bound(Optional = true)]
    public string Machine { get; set; } = "";

    /// <summary>The state with which the object begins each time it is shown; none leaves it as it is.</summary>
    [Bound(Optional = true)]
    public string? First { get; set; }

    /// <summary>Runs while game time is slowed or stopped.</summary>
    [Bound]
    public bool RealTime { get; set; }

    /// <summary>Goes on where it was when its object is shown again.</summary>
    [Bound]
    public bool KeepsState { get; set; }

    /// <summary>The name of the state that plays; empty when none does.</summary>
    public string State => clip is null ? "" : clip.Name;

    /// <summary>The length of the current state in seconds.</summary>
    public float Length => clip is null ? 0 : clip.Length;

    /// <summary>Time as a share of the state's length. It runs on past 1, and below 0 when the state plays backwards.</summary>
    public float NormalizedTime =>
        clip is null ? 1
        : clip.Length <= 0 ? 1
        : time / clip.Length;

    public bool IsFinished => clip is null || !clip.Loop && (Speed < 0 ? time <= 0 : time >= clip.Length);

    /// <summary>The parameter "Speed": −1 plays backwards.</summary>
    public float Speed
    {
        get => numbers.GetValueOrDefault(nameof(Speed), 1);
        set => numbers[nameof(Speed)] = value;
    }

    public bool Has(string state) => Clips.Exists(clip => clip.Name == state);

    /// <summary>Switches at once: what is read right after this call is the new state's.</summary>
    public void Play(string state, float normalizedTime = 0)
    {
        clip = Clips.Find(candidate => candidate.Name == state);
        exits.Clear();
        if (clip is null)
            return;
        time = normalizedTime * clip.Length;
        FindTargets();
        FindExits();
        Pose();
    }

    /// <summary>Begins again with the first state, as if the object had just been shown.</summary>
    public void Restart()
    {
        ForgetParameters();
        Begin();
    }

    /// <summary>Goes to the state that waits for this parameter to have this value.</summary>
    public void SetNumber(string name, float value)
    {
        if (numbers.TryGetValue(name, out float old) && old == value)
            return;
        numbers[name] = value;
        if (name != nameof(Speed))
            Follow(name + "=" + value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Goes to the state that waits for this parameter to become so.</summary>
    public void SetTruth(string name, bool value)
    {
        if (truths.GetValueOrDefault(name) == value)
            return;
        truths[name] = value;
        Follow(value ? name : "!" + name);
    }

    /// <summary>Goes to the state that waits for this trigger. One that leads nowhere from here waits for a state that it leads out of.</summary>
    public void SetTrigger(string name)
    {
        if (!Follow(name) && Clips.Exists(candidate => candidate.When == name))
            triggers.Add(name);
    }

    /// <summary>The machine starts afresh when its object is shown again, but goes on where it was after it was only switched off.</summary>
    protected internal override void OnEnabled()
    {
        if (!isFresh)
            return;
        isFresh = false;
        Begin();
    }

    /// <summary>Hidden, it forgets its parameters too: one that closed backwards opens forwards.</summary>
    protected internal override void OnDisabled()
    {
        if (KeepsState || Node.ActiveInTree)
            return;
        isFresh = true;
        ForgetParameters();
    }

    protected internal override void OnUpdate()
    {
        FollowWaiting();
        if (clip is null)
            return;
        float before = time;
        time += (RealTime ? Stage.Clock.RealStep : Stage.Clock.Step) * Speed;
        if (time == before)
            return;
        Pose();
        // The next state takes over at the end, so a call that lies exactly there is due now.
        bool isHandingOver = clip is { Loop: false, Next: not null } && time == clip.Length;
        CallBetween(clip, before, isHandingOver ? MathF.BitIncrement(time) : time);
        if (clip is { Next: { } next } && IsFinished)
            Play(next);
    }

    private readonly Dictionary<string, float> numbers = [];
    private readonly Dictionary<string, bool> truths = [];

    /// <summary>Set, but not yet followed.</summary>
    private readonly HashSet<string> triggers = [];

    /// <summary>States to which a parameter leads from the current one alone.</summary>
    private readonly List<Clip> exits = [];
    private bool isFresh = true;
    private readonly List<Node?> targets = [];
    private Clip? clip;
    private float time;

    private void Begin()
    {
        if (string.IsNullOrEmpty(First))
            clip = null;
        else
            Play(First);
    }

    private void ForgetParameters()
    {
        numbers.Clear();
        truths.Clear();
        triggers.Clear();
    }

    /// <summary>A way out of the current state comes before one that is open from everywhere.</summary>
    private bool Follow(string condition)
    {
        var next = exits.Find(exit => exit.When == condition) ?? Clips.Find(other => other.When == condition && other.From.Length == 0);
        if (next is not null)
            Play(next.Name);
        return next is not null;
    }

    /// <summary>A state may be entered while what leads out of it holds already.</summary>
    private void FollowWaiting()
    {
        foreach (var exit in exits)
            if (Holds(exit.When!))
            {
                triggers.Remove(exit.When!);
                Play(exit.Name);
                return;
            }
    }

    private bool Holds(string condition)
    {
        if (condition[0] == '!')
            return !truths.GetValueOrDefault(condition[1..]);
        int equals = condition.IndexOf('=');
        return equals < 0
            ? triggers.Contains(condition) || truths.GetValueOrDefault(condition)
            : float.TryParse(condition.AsSpan(equals + 1), CultureInfo.InvariantCulture, out float value)
                && numbers.GetValueOrDefault(condition[..equals]) == value;
    }

    private void FindExits()
    {
        foreach (var other in Clips)
            if (!string.IsNullOrEmpty(other.When) && other.From.Contains(clip!.Name))
                exits.Add(other);
    }

    private void FindTargets()
    {
        targets.Clear();
        foreach (var track in clip!.Tracks)
            targets.Add(track.Path == "." ? Node : Node.Find(track.Path));
    }

    private void Pose()
    {
        if (clip is null)
            return;
        float at = clip.Loop && clip.Length > 0 ? time - MathF.Floor(time / clip.Length) * clip.Length : Math.Clamp(time, 0, clip.Length);
        for (int i = 0; i < clip.Tracks.Count; i++)
            if (targets[i] is { IsGone: false } target)
                clip.Tracks[i].Apply(target, at);
    }

    /// <summary>Makes the calls that lie on the way; a looping state makes them in every round.</summary>
    private void CallBetween(Clip playing, float from, float to)
    {
        if (playing.Calls.Count == 0)
            return;
        (from, to) = from <= to ? (from, to) : (to, from);
        foreach (var call in playing.Calls)
        {
            float first = call.Time;
            if (playing.Loop && playing.Length > 0)
                first += MathF.Ceiling((from - first) / playing.Length) * playing.Length;
            if (first >= from && first < to)
                Stage.Guard(call.Wire, static wire => wire.Run());
        }
    }
}
