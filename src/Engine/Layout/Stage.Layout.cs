using System.Runtime.InteropServices;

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
                LayOut(TakeDeepest());
        }
        finally
        {
            isLayingOut = false;
            turns.Clear();
        }
    }

    /// <summary>More than any layout needs that comes to rest.</summary>
    private const int mostTurns = 20;

    private readonly List<Component> waitingLayouts = [];
    private readonly Dictionary<Component, int> turns = new(ReferenceEqualityComparer.Instance);
    private bool isLayingOut;

    /// <summary>For components that are <see cref="ILaidOut"/>.</summary>
    internal void LayOutLater(Component component) => waitingLayouts.Add(component);

    /// <summary>Two sizes that follow each other would go on for ever: such a pair stays as it is after some turns.</summary>
    private void LayOut(Component component)
    {
        ref int taken = ref CollectionsMarshal.GetValueRefOrAddDefault(turns, component, out _);
        if (++taken <= mostTurns)
            GuardOften(component, static component => ((ILaidOut)component).LayOut());
        else if (taken == mostTurns + 1)
            Log.Error($"{component}: this layout never comes to rest. Does a size follow one that follows it?");
    }

    /// <summary>From the inside out, since an outer group needs to know how large the inner ones became.</summary>
    private Component TakeDeepest()
    {
        int deepest = 0;
        int depth = -1;
        for (int i = 0; i < waitingLayouts.Count; i++)
        {
            int own = Depth(waitingLayouts[i].Node);
            if (own > depth)
                (deepest, depth) = (i, own);
        }
        var component = waitingLayouts[deepest];
        waitingLayouts.RemoveAt(deepest);
        return component;
    }

    private static int Depth(Node node)
    {
        int depth = 0;
        for (var above = node.Parent; above is not null; above = above.Parent)
            depth++;
        return depth;
    }
}
