using System.Collections;

namespace Engine;

/// <summary>Which object of a template became which object of its copy.</summary>
internal sealed class CopyMap
{
    public void Add(StageObject original, StageObject copy) => copies[original] = copy;

    /// <summary>References inside the template turn to the copy; lists are copied; everything else is shared.</summary>
    public object? Translate(object? value) =>
        value switch
        {
            null or string or ValueType => value,
            StageObject original => copies.GetValueOrDefault(original, original),
            Clip { Calls.Count: > 0 } clip => clip.CopyFor(this),
            Array list => TranslateArray(list),
            IList { IsFixedSize: false } list => TranslateList(list),
            _ => value,
        };

    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    private Array TranslateArray(Array list)
    {
        var copy = Array.CreateInstance(list.GetType().GetElementType()!, list.Length);
        for (int i = 0; i < list.Length; i++)
            copy.SetValue(Translate(list.GetValue(i)), i);
        return copy;
    }

    private IList TranslateList(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var entry in list)
            copy.Add(Translate(entry));
        return copy;
    }
}
