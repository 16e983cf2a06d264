namespace Engine;

/// <summary>What happens to the program's window.</summary>
public enum WindowChange
{
    Minimised,
    Restored,
    FocusGained,
    FocusLost,
}
