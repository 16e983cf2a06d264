using System.Reflection;

namespace Engine;

/// <summary>
/// Reads and writes one property through delegates. The runtime's own way makes new code for each property that is used twice,
/// which would cost the start of the program and every copy of a template dearly.
/// </summary>
internal abstract class PropertyAccess
{
    public static PropertyAccess Of(PropertyInfo property) =>
        (PropertyAccess)
            Activator.CreateInstance(typeof(PropertyAccess<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!;

    public abstract object? Get(object owner);

    public abstract void Set(object owner, object? value);

    /// <summary>Takes a plain value over as it is.</summary>
    public abstract void Copy(object from, object to);
}

internal sealed class PropertyAccess<TOwner, TValue>(PropertyInfo property) : PropertyAccess
    where TOwner : class
{
    public override object? Get(object owner) => get((TOwner)owner);

    public override void Set(object owner, object? value) => set!((TOwner)owner, (TValue)value!);

    public override void Copy(object from, object to) => set!((TOwner)to, get((TOwner)from));

    private readonly Func<TOwner, TValue> get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();

    /// <summary>Events have no setter: what is wired to them is added.</summary>
    private readonly Action<TOwner, TValue>? set = property.SetMethod?.CreateDelegate<Action<TOwner, TValue>>();
}
