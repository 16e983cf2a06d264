using System.Diagnostics.CodeAnalysis;

namespace Engine;

public sealed partial class Node
{
    public IReadOnlyList<Component> Components => components;

    /// <summary>Adds a component. On a shown object it is created before the call returns.</summary>
    public T Add<T>()
        where T : Component, new() => (T)Add(new T());

    internal Component Add(Component component)
    {
        Attach(component);
        if (shownInTree)
        {
            component.Create();
            if (component.Enabled && shownInTree)
                component.SetRunning(true);
        }
        return component;
    }

    /// <summary>Puts a component on the object without waking it: its fields are still to be filled.</summary>
    internal void Attach(Component component)
    {
        component.Node = this;
        components.Add(component);
        Stage.TreeChanged();
    }

    internal void Detach(Component component)
    {
        components.Remove(component);
        Stage.TreeChanged();
    }

    /// <summary>The first component of that type on this object; null when there is none.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>The component of that type, added when it is missing.</summary>
    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() is { } found ? found : Add<T>();

    public bool Has<T>([NotNullWhen(true)] out T? component)
        where T : class
    {
        component = Get<T>();
        return component is not null;
    }

    /// <summary>The nearest component of that type on this object or above it.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var node = this; node is not null; node = node.parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of that type on this object or below it.</summary>
    public T? GetBelow<T>(bool hiddenToo = false)
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if ((hiddenToo || child.shownInTree) && child.GetBelow<T>(hiddenToo) is { } found)
                return found;
        return null;
    }

    /// <summary>All components of that type on this object and below it, parents first.</summary>
    public List<T> GetAllBelow<T>(bool hiddenToo = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, hiddenToo);
        return found;
    }

    /// <summary>What cuts off the drawing of this object and all below it.</summary>
    internal Mask? RunningMask
    {
        get
        {
            for (int i = 0; i < components.Count; i++)
                if (components[i] is Mask { IsRunning: true } mask)
                    return mask;
            return null;
        }
    }

    /// <summary>What tints the pictures and texts of this object.</summary>
    internal Gradient? RunningGradient
    {
        get
        {
            for (int i = 0; i < components.Count; i++)
                if (components[i] is Gradient { IsRunning: true } gradient)
                    return gradient;
            return null;
        }
    }

    private readonly List<Component> components = [];

    private void Collect<T>(List<T> found, bool hiddenToo)
        where T : class
    {
        foreach (var component in components)
            if (component is T fitting)
                found.Add(fitting);
        foreach (var child in children)
            if (hiddenToo || child.shownInTree)
                child.Collect(found, hiddenToo);
    }
}
