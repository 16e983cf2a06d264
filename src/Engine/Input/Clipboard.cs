namespace Engine;

/// <summary>What was copied last. The window puts the system's own in its place.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
