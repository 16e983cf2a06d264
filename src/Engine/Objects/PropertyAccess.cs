using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>
/// Reads and writes one property through delegates. The runtime's own way makes new code for each property that is used twice,
/// which would cost the start of the program and every copy of a template dearly.
/// </summary>
internal abstract class PropertyAccess
{
    public static PropertyAccess Of(PropertyInfo property)
    {
        var type = typeof(PropertyAccess<,>).MakeGenericType(property.DeclaringType!, property.PropertyType);
        // Handed to the constructor, the property would have the runtime make code after all.
        var access = (PropertyAccess)Activator.CreateInstance(type)!;
        access.Reach(property);
        return access;
    }

    public abstract object? Get(object owner);

    public abstract void Set(object owner, object? value);

    /// <summary>Takes a plain value over as it is.</summary>
    public abstract void Copy(object from, object to);

    protected abstract void Reach(PropertyInfo property);

    /// <summary>Never called: what is only made by its type's name is not compiled ahead of time, and the title would have to wait for it.</summary>
    private static PropertyAccess[] MadeAheadOfTime() =>
        [
            new PropertyAccess<Component, bool>(),
            new PropertyAccess<Component, int>(),
            new PropertyAccess<Component, float>(),
            new PropertyAccess<Component, Vector2>(),
            new PropertyAccess<Component, Vector4>(),
            new PropertyAccess<Component, Colour>(),
            new PropertyAccess<Component, Colour?>(),
            new PropertyAccess<Component, Area>(),
            new PropertyAccess<Component, Fit>(),
            new PropertyAccess<Component, FillFrom>(),
            new PropertyAccess<Component, Look>(),
            new PropertyAccess<Component, Blending>(),
            new PropertyAccess<Component, GridCorner>(),
        ];
}

internal sealed class PropertyAccess<TOwner, TValue> : PropertyAccess
    where TOwner : class
{
    public override object? Get(object owner) => get((TOwner)owner);

    public override void Set(object owner, object? value) => set!((TOwner)owner, (TValue)value!);

    public override void Copy(object from, object to) => set!((TOwner)to, get((TOwner)from));

    protected override void Reach(PropertyInfo property)
    {
        get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        set = property.SetMethod?.CreateDelegate<Action<TOwner, TValue>>();
    }

    private Func<TOwner, TValue> get = null!;

    /// <summary>Events have no setter: what is wired to them is added.</summary>
    private Action<TOwner, TValue>? set;
}
