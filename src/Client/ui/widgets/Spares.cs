namespace Orvane.SceneController;

/// <summary>
/// Copies of a template that are used again and again: one that has been hidden is free for the next. So what flies and bursts all the time
/// is made only when more of it is to be seen than ever before.
/// </summary>
public sealed class Spares<T>(Template template, Node parent)
    where T : Component
{
    /// <summary>A shown copy that nobody uses.</summary>
    public T Take()
    {
        foreach (var copy in copies)
            if (!copy.Node.Active)
            {
                copy.Node.Active = true;
                return copy;
            }
        copies.Add(template.Create<T>(parent));
        return copies[^1];
    }

    private readonly List<T> copies = [];
}
