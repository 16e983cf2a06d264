namespace Scenes.Shared;

/// <summary>The two arrows beside pages that are shown one at a time.</summary>
internal static class PageArrows
{
    /// <summary>Leaves those that lead on from the page, counted from 0.</summary>
    public static void Show(Node left, Node right, int page, int pages)
    {
        left.Active = page > 0;
        right.Active = page < pages - 1;
        if (!left.Active || !right.Active)
            return;
        // Where both lead on, they beckon together.
        left.GetBelow<Animator>()!.Restart();
        right.GetBelow<Animator>()!.Restart();
    }
}
