/*
 * Serves as a recording component for other tests: its callbacks add the node's name and a word
 * for the moment to one static list. The list is shared by all probes and is never emptied here,
 * so a test that compares it as a whole has to clear it first.
 */
namespace Engine.Tests;

/// <summary>A component that writes down its moments.</summary>
public class Probe : Component
{
    public static List<string> Moments { get; } = [];

    [Bound(Optional = true)]
    public Node? Friend { get; set; }

    [Bound(Optional = true)]
    public List<Node> Friends { get; set; } = [];

    public UiEvent Event { get; } = new();

    protected override void OnCreated() => Say("created");

    protected override void OnEnabled() => Say("enabled");

    protected override void OnStarted() => Say("started");

    protected override void OnUpdate() => Say("update");

    protected override void OnDisabled() => Say("disabled");

    protected override void OnDestroyed() => Say("destroyed");

    protected override void OnFocus(bool focused) => Say(focused ? "focused" : "unfocused");

    protected override void OnQuit() => Say("quit");

    protected override void OnPaused(bool paused) => Say(paused ? "paused" : "resumed");

    /// <summary>What clips call.</summary>
    private void Ring(int times) => Say($"rings {times}");

    /// <summary>
    /// The name is read when the callback comes, which is how a copy is told apart from its
    /// template, as in "Cell(Clone) created".
    /// </summary>
    private void Say(string moment) => Moments.Add($"{Node.Name} {moment}");
}
