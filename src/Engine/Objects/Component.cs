namespace Engine;

/// <summary>
/// What an object on the stage can do. Override the moments that matter; those left alone cost nothing.
/// </summary>
/// <remarks>
/// A component is created, enabled and started once each before its first update. While its object starts hidden, creation waits
/// until the object is first shown: methods called before then work on the bound fields alone.
/// </remarks>
public abstract class Component : StageObject
{
    public Node Node { get; internal set; } = null!;

    /// <summary>The object's place in the tree and the component's type: how the log names it.</summary>
    public override string ToString() => $"{Node} ({GetType().Name})";

    public Stage Stage => Node.Stage;

    /// <summary>A disabled component gets no updates and draws nothing.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (Created && Node.ActiveInTree)
                SetRunning(value);
        }
    }

    /// <summary>Enabled, and its object is shown.</summary>
    public bool IsRunning { get; private set; }

    public T? Get<T>()
        where T : class => Node.Get<T>();

    /// <summary>
    /// Starts a routine: its first segment runs before this call returns. It ends when this component's object is hidden or destroyed.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Stage.Routines.Start(this, steps);

    /// <summary>Ends a subscription, or whatever else, when this component is destroyed; hiding it ends nothing.</summary>
    public void Own(IDisposable subscription)
    {
        if (IsGone)
            subscription.Dispose();
        else
            (owned ??= []).Add(subscription);
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Ends all routines that this component started.</summary>
    public void StopRoutines() => Stage.Routines.StopAllOf(this);

    /// <summary>Once, inside the call that creates it or first shows its object.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Each time it begins to run, also when an ancestor is shown.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before its first update and its first drawing, never inside the call that creates it.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnUpdate() { }

    /// <summary>
    /// Every <see cref="Clock.FixedStep"/> seconds of real time, whatever the frame rate, also while the game stands still.
    /// </summary>
    protected internal virtual void OnFixedStep() { }

    /// <summary>After every component's update.</summary>
    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnDisabled() { }

    /// <summary>Once, at the end of the frame in which it was destroyed, if it had been created.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>The program went to the background (true) or came back (false).</summary>
    protected internal virtual void OnPaused(bool paused) { }

    /// <summary>The window won or lost the keyboard; the game goes on either way.</summary>
    protected internal virtual void OnFocus(bool focused) { }

    protected internal virtual void OnQuit() { }

    private bool enabled = true;
    private bool isVanishing;
    private List<IDisposable>? owned;

    /// <summary>Where it failed last, in what is called in every frame.</summary>
    internal string? KnownFailure { get; set; }

    internal bool Created { get; private set; }

    internal bool Started { get; private set; }

    internal ComponentKind Kind => kind ??= ComponentKind.Of(GetType());

    private ComponentKind? kind;

    internal virtual void CopyTo(Component copy, CopyMap map)
    {
        copy.enabled = enabled;
        foreach (var member in Kind.Members)
            member.Copy(this, copy, map);
    }

    internal void Create()
    {
        if (Created)
            return;
        Created = true;
        Stage.Guard(this, static component => component.OnCreated());
    }

    internal void SetRunning(bool running)
    {
        if (IsRunning == running)
            return;
        IsRunning = running;
        if (running)
        {
            Stage.Enter(this);
            Stage.Guard(this, static component => component.OnEnabled());
        }
        else
        {
            Stage.Leave(this);
            Stage.Guard(this, static component => component.OnDisabled());
        }
    }

    internal void Start()
    {
        Started = true;
        Stage.Guard(this, static component => component.OnStarted());
    }

    internal void Vanish()
    {
        // Whoever hears of its end may destroy it once more.
        if (IsGone || isVanishing)
            return;
        isVanishing = true;
        SetRunning(false);
        Stage.Routines.StopAllOf(this);
        if (Created)
            Stage.Guard(this, static component => component.OnDestroyed());
        IsGone = true;
        foreach (var subscription in owned ?? [])
            Stage.Guard(subscription, static subscription => subscription.Dispose());
        // What it started while it ended has no end otherwise.
        Stage.Routines.StopAllOf(this);
    }

    /// <summary>Removes only this component; the object stays.</summary>
    public void Destroy() => Stage.DestroyLater(this);
}
