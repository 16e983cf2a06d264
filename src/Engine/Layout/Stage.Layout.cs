namespace Engine;

public sealed partial class Stage
{
    /// <summary>Lays out what has changed. Reading a size or a place does it too, so nobody sees a stale one.</summary>
    public void LayOut()
    {
        if (waitingLayouts.Count == 0 || isLayingOut)
            return;
        isLayingOut = true;
        try
        {
            while (waitingLayouts.Count > 0)
                TakeDeepest().LayOut();
        }
        finally
        {
            isLayingOut = false;
        }
    }

    private readonly List<LayoutGroup> waitingLayouts = [];
    private bool isLayingOut;

    internal void LayOutLater(LayoutGroup group) => waitingLayouts.Add(group);

    /// <summary>From the inside out, since an outer group needs to know how large the inner ones became.</summary>
    private LayoutGroup TakeDeepest()
    {
        int deepest = 0;
        int depth = -1;
        for (int i = 0; i < waitingLayouts.Count; i++)
        {
            int own = Depth(waitingLayouts[i].Node);
            if (own > depth)
                (deepest, depth) = (i, own);
        }
        var group = waitingLayouts[deepest];
        waitingLayouts.RemoveAt(deepest);
        return group;
    }

    private static int Depth(Node node)
    {
        int depth = 0;
        for (var above = node.Parent; above is not null; above = above.Parent)
            depth++;
        return depth;
    }
}
