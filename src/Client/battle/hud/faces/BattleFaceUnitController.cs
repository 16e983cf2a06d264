namespace Orvane.Util;

/// <summary>The portrait on a face: it stands and breathes, and answers the player with a move.</summary>
public sealed class BattleFaceUnitController : Component
{
    public const string AnimWait1 = "wait_1";
    public const string AnimWait2 = "wait_2";
    public const string AnimWait3 = "wait_3";
    public const string AnimWait4 = "wait_4";
    public const string AnimWait5 = "wait_5";
    public const string AnimMove1 = "move_1";
    public const string AnimMove2 = "move_2";
    public const string AnimMove3 = "move_3";
    public const string AnimMove4 = "move_4";
    public const string AnimMove5 = "move_5";

    [Bound]
    public string defaultAnimName { get; set; } = AnimWait1;

    public void Rest() => Portrait.Play(defaultAnimName, loop: true);

    /// <summary>One move, then at rest again.</summary>
    public void Move(string name) => Portrait.Play(name, ended: rest ??= Rest);

    /// <summary>Stays as the clip ends.</summary>
    public void Hold(string name) => Portrait.Play(name);

    private Action? rest;

    private Figure Portrait => Get<Figure>()!;
}
