using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>
/// The world of one running program: the tree of objects, its clocks and its frame. Everything on it belongs to the thread that made it;
/// other threads hand their results over with <see cref="Post"/>.
/// </summary>
public sealed partial class Stage
{
    /// <summary>The area that screens are laid out for, in units.</summary>
    public static readonly Vector2 DesignSize = new(1136, 640);

    public static Stage Current =>
        current ?? throw new InvalidOperationException("There is no stage on this thread. Hand work over to the main thread with Post.");

    /// <summary>Whether this thread has a stage.</summary>
    internal static bool HasCurrent => current is not null;

    /// <summary>
    /// The one component of a type that the stage has, hidden or not. Kept by the caller and looked up again when it is gone.
    /// </summary>
    public static T Only<T>(ref T? kept)
        where T : Component
    {
        if (kept == null)
            kept = Current.Root.GetBelow<T>(hiddenToo: true);
        return kept ?? throw new InvalidOperationException($"The stage has no {typeof(T).Name}.");
    }

    /// <param name="time">Where its clocks come from; the system's time unless a test or a picture wants its own.</param>
    /// <param name="folders">Where its content lies.</param>
    public Stage(TimeProvider? time = null, AssetFolders? folders = null)
    {
        folders ??= new AssetFolders();
        current = this;
        Clock = new Clock(time ?? TimeProvider.System);
        Timers = new Timers(Clock);
        FrameWork = new FrameWork(Clock);
        StageFrames.Install();
        Tweens = new Tweens(Clock);
        Routines = new Routines(this);
        Pointer = new Pointer(this);
        Keyboard = new Keyboard();
        KeyboardFocus = new KeyboardFocus(this);
        Assets = new AssetStore(this, folders);
        painter = new Painter(Assets);
        Styles = new Styles(folders);
        Root = new Node("Stage", null, this) { Extent = DesignSize };
        Root.OpenCurtain();
        Wings = new Node("Wings", null, this);
    }

    public Node Root { get; }

    public Clock Clock { get; }

    public Timers Timers { get; }

    public Pointer Pointer { get; }

    public Keyboard Keyboard { get; }

    public KeyboardFocus KeyboardFocus { get; }

    public AssetStore Assets { get; }

    public Styles Styles { get; }

    public SoundOutput Sound { get; } = new();

    public Clipboard Clipboard { get; internal set; } = new();

    /// <summary>What it is shown on.</summary>
    public ScreenArea Screen
    {
        get;
        set
        {
            field = value;
            Assets.UsualShare = Math.Min(value.Width / DesignSize.X, value.Height / DesignSize.Y) / Picture.PixelsPerUnit;
        }
    } = new(DesignSize.X, DesignSize.Y);

    /// <summary>Frames a second at the most.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>Runs when the back key is pressed.</summary>
    public event Action? BackPressed;

    /// <summary>
    /// Moves the stage to the calling thread: one can be prepared beside the main thread, while the window opens. From then on it belongs here.
    /// </summary>
    public void TakeOver()
    {
        current = this;
        Clock.SkipAbsence();
    }

    /// <summary>Runs an action on this stage's thread, at the beginning of the next frame. Any thread may call it.</summary>
    public void Post(Action message) => messages.Enqueue(message);

    /// <summary>
    /// One frame: received messages, pointer, next-frame calls, streams and routines, starts, fixed steps, tweens, updates, late updates, starts of what is new,
    /// layout, drawing, what waited for the end of the frame, destruction.
    /// </summary>
    public void Frame(IDisplay? display = null)
    {
        Clock.BeginFrame();
        Sound.Pass(Clock.RealStep);
        TakeMessages();
        Pointer.Deliver();
        Timers.Run();
        FrameWork.Run();
        Routines.Run();
        StartNewcomers();
        RunFixedSteps();
        Tweens.Run();
        Run(updating, static component => component.OnUpdate());
        Run(updatingLate, static component => component.OnLateUpdate());
        StartNewcomers();
        LayOut();
        display?.Show(this);
        Routines.RunEndOfFrame();
        DestroyCondemned();
    }

    /// <summary>The back key: it leaves a text field that is being written in before anything else.</summary>
    public void PressBack()
    {
        if (!Keyboard.TakesBack())
            Guard(this, static stage => stage.BackPressed?.Invoke());
    }

    /// <summary>Hears of keys while nobody writes: for developers' tools, by the key's letter.</summary>
    public event Action<char>? KeyPressed;

    public void PressKey(char key) => Guard((this, key), static call => call.Item1.KeyPressed?.Invoke(call.key));

    /// <summary>The program is in the background.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>The program goes to the background or comes back. A return without a departure before it is ignored.</summary>
    public void Pause(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = Clock.StandsStill = Sound.Mixer.IsHeld = paused;
        foreach (var component in Root.GetAllBelow<Component>())
            Guard((component, paused), static call => call.component.OnPaused(call.paused));
        Clock.SkipAbsence();
    }

    /// <summary>
    /// Something happened to the program's window. Minimised, the game is paused: its time stands still, while real time and all that
    /// arrives go on, so that a long download comes to its end. Losing the keyboard stops nothing.
    /// </summary>
    public void WindowChanged(WindowChange change)
    {
        if (change is WindowChange.Minimised or WindowChange.Restored)
            Pause(change == WindowChange.Minimised);
        if (change == WindowChange.FocusLost)
            Pointer.Cancel();
        if (change is WindowChange.FocusLost or WindowChange.FocusGained)
            Focus(change == WindowChange.FocusGained);
    }

    public void Focus(bool focused)
    {
        foreach (var component in Root.GetAllBelow<Component>())
            Guard((component, focused), static call => call.component.OnFocus(call.focused));
    }

    /// <summary>True when the game wants its window to close.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>One scene has gone, and nobody sees yet how the next one comes: whoever shows the stage may take some time for himself, once.</summary>
    public bool IsBetweenScenes { get; set; }

    /// <summary>Ends the program after this frame.</summary>
    public void Leave() => IsLeaving = true;

    /// <summary>Tells every component that the program ends, and clears the stage.</summary>
    public void Quit()
    {
        Keyboard.Drop();
        foreach (var component in Root.GetAllBelow<Component>())
            Guard(component, static component => component.OnQuit());
        for (int i = Root.ChildCount - 1; i >= 0; i--)
            Root[i].DestroyNow();
        messages.Clear();
        Assets.LetGoOfAll();
        Sound.Mixer.LetGoOfAll();
    }

    static Stage() => NativeMemory.KeepBetweenFrames();

    [ThreadStatic]
    private static Stage? current;

    private readonly ConcurrentQueue<Action> messages = new();
    private readonly List<StageObject> condemned = [];
    private readonly Queue<Component> newcomers = new();
    private readonly Roster updating = new();
    private readonly Roster updatingLate = new();
    private readonly Roster stepping = new();
    private double stepped;

    internal Routines Routines { get; }

    internal Tweens Tweens { get; }

    internal FrameWork FrameWork { get; }

    /// <summary>Hidden: where copies and templates are put together before they enter.</summary>
    internal Node Wings { get; }

    internal void Enter(Component component)
    {
        if (!component.Started)
            newcomers.Enqueue(component);
        if (component.Kind.Updates)
            updating.Add(component);
        if (component.Kind.UpdatesLate)
            updatingLate.Add(component);
        if (component.Kind.Steps)
            stepping.Add(component);
    }

    internal void Leave(Component component)
    {
        if (component.Kind.Updates)
            updating.Remove(component);
        if (component.Kind.UpdatesLate)
            updatingLate.Remove(component);
        if (component.Kind.Steps)
            stepping.Remove(component);
    }

    internal void DestroyLater(StageObject condemnedObject)
    {
        if (!condemnedObject.IsGone)
            condemned.Add(condemnedObject);
    }

    private void TakeMessages()
    {
        // Those that arrive meanwhile wait for the next frame, so that a chatty sender can't hold this one up.
        for (int waiting = messages.Count; waiting > 0 && messages.TryDequeue(out var message); waiting--)
            Guard(message, static message => message());
    }

    private void StartNewcomers()
    {
        while (newcomers.TryDequeue(out var component))
            if (component is { IsGone: false, Started: false, IsRunning: true })
                component.Start();
    }

    /// <summary>As many as real time has room for: none in a short frame, several in a long one.</summary>
    private void RunFixedSteps()
    {
        for (; stepped + Clock.FixedStep <= Clock.Real; stepped += Clock.FixedStep)
            Run(stepping, static component => component.OnFixedStep());
    }

    private static void Run(Roster roster, Action<Component> moment)
    {
        roster.Tidy();
        for (int i = 0, count = roster.Count; i < count; i++)
            if (roster[i] is { Started: true } component)
                GuardOften(component, moment);
    }

    private void DestroyCondemned()
    {
        // Destroying one may condemn others, which then go in the same frame.
        for (int i = 0; i < condemned.Count; i++)
        {
            if (condemned[i] is Node node)
            {
                node.Vanish();
            }
            else if (condemned[i] is Component { IsGone: false } component)
            {
                component.Vanish();
                component.Node.Detach(component);
            }
        }
        condemned.Clear();
    }
}
