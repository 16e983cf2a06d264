namespace Engine;

public sealed partial class Node
{
    /// <summary>
    /// A deep copy, named <c>X(Clone)</c>, with the template's bound fields as they are now. What code added (listeners, routines,
    /// subscriptions) stays behind. When the copy is shown, its components are created before this call returns.
    /// </summary>
    public Node Copy(Node? newParent = null)
    {
        var map = new CopyMap();
        var copy = CopyTree(Stage.Wings, map);
        copy.Name = Name + "(Clone)";
        CopyFields(copy, map);
        copy.MoveTo(newParent);
        return copy;
    }

    /// <summary>A component above made this object and makes it again in a copy.</summary>
    internal bool IsMadeByComponent { get; init; }

    private Node CopyTree(Node under, CopyMap map)
    {
        var copy = new Node(Name, under, Stage)
        {
            active = active,
            anchorMin = anchorMin,
            anchorMax = anchorMax,
            pivot = pivot,
            position = position,
            extent = extent,
            scale = scale,
            turn = turn,
            opacity = opacity,
            IgnoresLayout = IgnoresLayout,
            LeastSize = LeastSize,
            Interactive = Interactive,
            CatchesTaps = CatchesTaps,
            layer = layer,
            order = order,
            sortsAsOne = sortsAsOne,
            Tag = Tag,
        };
        map.Add(this, copy);
        foreach (var component in components)
        {
            var twin = component.Kind.New();
            copy.Attach(twin);
            map.Add(component, twin);
        }
        foreach (var child in children)
            if (!child.IsMadeByComponent)
                child.CopyTree(copy, map);
        return copy;
    }

    private void CopyFields(Node copy, CopyMap map)
    {
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            component.CopyTo(copy.components[i], map);
        }
        int place = 0;
        foreach (var child in children)
            if (!child.IsMadeByComponent)
                child.CopyFields(copy.children[place++], map);
    }
}
