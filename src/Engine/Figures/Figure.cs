using System.Numerics;

namespace Engine;

/// <summary>
/// A figure that moves: its parts are pictures on objects below this one, so that a screen can hide, colour or take them away.
/// </summary>
public sealed class Figure : Component
{
    [Bound(Optional = true)]
    public FigureSheet? Sheet
    {
        get => sheet;
        set
        {
            if (ReferenceEquals(sheet, value))
                return;
            sheet = value;
            KeepImage(KeepsImage);
            isBuilt = false;
            playing = null;
            if (Node is not null && Node.ActiveInTree)
                Build();
        }
    }

    /// <summary>The clip that plays; one that is set here plays from the start, in a loop.</summary>
    [Bound(Optional = true)]
    public string Clip { get; set; } = "wait";

    /// <summary>Its image stays in memory as long as the figure is there: it comes back whole from behind what covers it for some seconds.</summary>
    [Bound]
    public bool KeepsImage
    {
        get;
        set => KeepImage(field = value);
    }

    /// <summary>How fast clips play; below 0 backwards.</summary>
    [Bound]
    public float Speed { get; set; } = 1;

    [Bound]
    public bool Paused { get; set; }

    /// <summary>Moves while game time is slowed or stopped.</summary>
    [Bound]
    public bool RealTime { get; set; }

    /// <summary>Seconds in which parts that differ between two clips fade into each other.</summary>
    [Bound]
    public float Softness { get; set; }

    /// <summary>What all parts are multiplied with.</summary>
    [Bound]
    public Colour Colour
    {
        get => colour;
        set
        {
            if (colour == value)
                return;
            colour = value;
            foreach (var image in images)
                image.Colour = value;
        }
    }

    /// <summary>What is added to the colours of all parts.</summary>
    public Colour Light
    {
        get => light;
        set
        {
            if (light == value)
                return;
            light = value;
            foreach (var image in images)
                image.Light = value;
        }
    }

    public bool Has(string clip) => sheet is not null && sheet.Has(clip);

    /// <summary>The distance that the ground moves by while this clip runs once: who walks must move by as much.</summary>
    public float StrideOf(string clip) => sheet?.Find(clip)?.Stride ?? 0;

    /// <summary>Whether a clip is meant to go round and round.</summary>
    public bool Loops(string clip) => sheet?.Find(clip)?.Loop ?? false;

    /// <summary>Seconds; 0 for a clip that the figure does not have.</summary>
    public float LengthOf(string clip) => sheet?.Find(clip)?.Length ?? 0;

    /// <summary>Seconds until a clip reaches its event, or its end when it has none.</summary>
    public float EffectOf(string clip) => sheet?.Find(clip) is { } found ? found.Effect ?? found.Length : 0;

    /// <summary>
    /// Plays a clip. A looping one that plays already is left alone. A single one that the figure does not have sends its event and
    /// its end in the next frame, since battles wait for them.
    /// </summary>
    public void Play(string clip, bool loop = false, Action? ended = null)
    {
        if (loop && playing is not null && isLooping && Clip == clip)
            return;
        Build();
        var found = sheet?.Find(clip);
        if (found is null && loop)
            return;
        missingClip?.Dispose();
        if (found is null)
        {
            onEnd = ended;
            missingClip = Stage.Timers.NextFrame(Finish);
            return;
        }
        BeginFade(clip);
        Clip = clip;
        playing = found;
        isLooping = loop;
        onEnd = ended;
        time = Speed < 0 ? found.Length : 0;
        isEffectDue = found.Effect is not null;
        Pose();
    }

    /// <summary>Calls back once, when the clip reaches its event or, failing that, its end.</summary>
    public void OnEffect(Action action) => onEffect += action;

    /// <summary>The object of a part; null when the figure has none of that name.</summary>
    public Node? Part(string name)
    {
        Build();
        int index = parts.FindIndex(part => part != null && part.Name == name);
        return index < 0 ? null : parts[index];
    }

    /// <summary>Whether something of it is to be seen at a point of the stage.</summary>
    /// <param name="except">A part that does not count, such as its shadow.</param>
    public bool IsDrawnAt(Vector2 point, string except = "")
    {
        for (int i = 0; i < parts.Count; i++)
            if (parts[i] is { IsGone: false } part && part.Name != except && images[i].IsDrawnAt(point))
                return true;
        return false;
    }

    protected internal override void OnCreated() => Build();

    protected internal override void OnStarted()
    {
        if (playing is null)
            Play(Clip, loop: true);
    }

    protected internal override void OnUpdate()
    {
        if (playing is null || Paused)
            return;
        float step = RealTime ? Stage.Clock.RealStep : Stage.Clock.Step;
        time += step * Speed;
        fading = Math.Max(0, fading - step);
        if (isEffectDue && (Speed < 0 ? time <= playing.Effect : time >= playing.Effect))
            ReachEffect();
        bool isOver = Speed < 0 ? time <= 0 : time >= playing.Length;
        if (isOver && !isLooping)
        {
            time = Math.Clamp(time, 0, playing.Length);
            Pose();
            Finish();
            return;
        }
        if (isOver && playing.Length > 0)
        {
            time -= MathF.Floor(time / playing.Length) * playing.Length;
            isEffectDue = playing.Effect is not null;
        }
        Pose();
    }

    protected internal override void OnDestroyed() => KeepImage(false);

    private readonly List<Node> parts = [];
    private readonly List<Image> images = [];
    private readonly List<int> drawn = [];
    private readonly List<int> before = [];
    private FigureSheet? sheet;
    private WholeImage? keptImage;
    private Colour colour = Colour.White;
    private Colour light = Colour.Black;
    private bool isBuilt;
    private FigureClip? playing;
    private bool isLooping;
    private bool isEffectDue;
    private float time;

    /// <summary>Seconds until nothing is left of the clip before, and how clearly each part was seen in it.</summary>
    private float fading;
    private float[] seen = [];
    private Action? onEffect;
    private Action? onEnd;

    /// <summary>The end of a clip that the figure does not have, on its way. The next clip takes its place like any other's.</summary>
    private IDisposable? missingClip;

    private void KeepImage(bool keeps)
    {
        keptImage?.Keepers -= 1;
        keptImage = keeps ? sheet?.Image : null;
        keptImage?.Keepers += 1;
    }

    private void ReachEffect()
    {
        isEffectDue = false;
        var calls = onEffect;
        onEffect = null;
        Stage.CallEach(calls);
    }

    private void Finish()
    {
        playing = null;
        ReachEffect();
        // Taken out first: the end call usually starts the next clip, with an end call of its own.
        var call = onEnd;
        onEnd = null;
        Stage.CallEach(call);
    }

    private void Build()
    {
        if (isBuilt || sheet is null)
            return;
        isBuilt = true;
        foreach (var old in parts)
            if (old != null)
                old.DestroyNow();
        parts.Clear();
        images.Clear();
        drawn.Clear();
        foreach (var part in sheet.Parts)
        {
            var node = new Node(part.Name, Node)
            {
                Pivot = part.Pivot,
                Extent = part.Picture.Size,
                IsMadeByComponent = true,
                IgnoresLayout = true,
                Anchors = (Node.Pivot, Node.Pivot),
            };
            var image = node.Add<Image>();
            image.Picture = part.Picture;
            image.Colour = colour;
            image.Light = light;
            image.Tappable = false;
            drawn.Add(parts.Count);
            parts.Add(node);
            images.Add(image);
        }
    }

    private void Pose()
    {
        if (playing is null || playing.Frames.Length == 0)
            return;
        var (from, to, share) = Between(playing.Frames, time);
        Order(from);
        float old = fading > 0 ? fading / Softness : 0;
        for (int i = 0; i < parts.Count; i++)
            if (!isPosed[i] && parts[i] is { IsGone: false } hidden)
                hidden.Opacity = old > 0 ? Fade(seen[i], 0, old) : 0;
        for (int i = 0; i < from.Parts.Length; i++)
        {
            var pose = from.Parts[i];
            if (parts[pose.Part] is not { IsGone: false } node)
                continue;
            var next = share > 0 && i < to.Parts.Length && to.Parts[i].Part == pose.Part ? to.Parts[i] : pose;
            node.Position = Vector2.Lerp(pose.Position, next.Position, share);
            node.Turn = pose.Turn + Turn(pose.Turn, next.Turn) * share;
            node.Scale = Vector2.Lerp(pose.Scale, next.Scale, share);
            float opacity = pose.Opacity + (next.Opacity - pose.Opacity) * share;
            node.Opacity = old > 0 ? Fade(seen[pose.Part], opacity, old) : opacity;
        }
    }

    /// <summary>What comes is all there before anything goes: in between, a face would have no eyes.</summary>
    /// <param name="old">1 at the beginning, 0 at the end.</param>
    private static float Fade(float from, float to, float old) => float.Lerp(to, from, Math.Clamp(to > from ? 2 * old - 1 : 2 * old, 0, 1));

    private void BeginFade(string clip)
    {
        fading = 0;
        if (Softness <= 0 || clip == Clip || !isPosed.Contains(true))
            return;
        fading = Softness;
        if (seen.Length != parts.Count)
            seen = new float[parts.Count];
        for (int i = 0; i < parts.Count; i++)
            seen[i] = parts[i] is { IsGone: false } part ? part.Opacity : 0;
    }

    private bool[] isPosed = [];

    /// <summary>Puts the objects into the order in which this frame draws them; most frames of a clip share one.</summary>
    private void Order(FigureFrame frame)
    {
        if (isPosed.Length != parts.Count)
            isPosed = new bool[parts.Count];
        Array.Clear(isPosed);
        bool isInOrder = true;
        int last = -1;
        foreach (var pose in frame.Parts)
        {
            isPosed[pose.Part] = true;
            int place = drawn.IndexOf(pose.Part);
            isInOrder &= place > last;
            last = place;
        }
        if (isInOrder)
            return;
        KeepBetween(frame);
        for (int i = 0; i < drawn.Count; i++)
            if (parts[drawn[i]] is { IsGone: false } node)
                node.Index = i;
    }

    /// <summary>A part that this frame lacks stays over the one that it lay on: it may still be fading, as old eyes do over a face.</summary>
    private void KeepBetween(FigureFrame frame)
    {
        before.Clear();
        before.AddRange(drawn);
        drawn.Clear();
        foreach (var pose in frame.Parts)
            drawn.Add(pose.Part);
        int below = -1;
        foreach (int part in before)
        {
            if (!isPosed[part])
                drawn.Insert(drawn.IndexOf(below) + 1, part);
            below = part;
        }
    }

    private static (FigureFrame From, FigureFrame To, float Share) Between(FigureFrame[] frames, float time)
    {
        int next = 0;
        while (next < frames.Length && frames[next].Time <= time)
            next++;
        if (next == 0)
            return (frames[0], frames[0], 0);
        if (next == frames.Length)
            return (frames[^1], frames[^1], 0);
        var from = frames[next - 1];
        var to = frames[next];
        return (from, to, (time - from.Time) / (to.Time - from.Time));
    }

    /// <summary>The short way round.</summary>
    private static float Turn(float from, float to) =>
        (to - from) % 360 is var way && way > 180 ? way - 360
        : way < -180 ? way + 360
        : way;
}
