namespace Art;

/// Amber is the one thing to press next: one a screen. Wax-red destroys or leaves.
enum ButtonKind
{
    Primary,
    Second,
    Danger,
}

enum ButtonState
{
    Normal,
    Down,
    Off,
}
