/*
 * Compares the keys of the raw JSON rows with those that RecordBinder knows for the record they
 * are bound to. Run finds the record's type through the field of MasterVO that bears the list's
 * name, and UnknownKeys then descends through the row and its nested records.
 */
using System.Reflection;
using System.Text.Json;

namespace Orvane.VO.Checks;

/// <summary>The binder passes over keys that no field carries, so a misspelt one would go unnoticed.</summary>
public sealed class FieldsAreKnown : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        foreach (var list in content.Lists)
        {
            if (typeof(MasterVO).GetField(list) is not { } field || !RecordBinder.KeysOf(typeof(MasterVO)).Contains(list))
            {
                yield return new MasterProblem(list, 1, "the master store has no list of this name");
                continue;
            }
            var rows = content.Rows(list);
            for (var index = 0; index < rows.Count; index++)
                foreach (var key in UnknownKeys(rows[index], RecordIn(field)))
                    yield return new MasterProblem(list, index + 1, $"no field is called '{key}'");
        }
    }

    private static IEnumerable<string> UnknownKeys(JsonElement row, Type record)
    {
        // Numbers, strings and null have no keys, so the descent ends here and callers may pass
        // any value.
        if (row.ValueKind != JsonValueKind.Object)
            yield break;
        foreach (var member in row.EnumerateObject())
        {
            if (!RecordBinder.KeysOf(record).Contains(member.Name))
            {
                yield return member.Name;
                continue;
            }
            var nested = RecordIn(record.GetField(member.Name)!);
            // A single value is treated as an array of one. A wrong key 'x' in an object under
            // 'effects' is reported as 'effects.x', with one more name in front for each level.
            var values = member.Value.ValueKind == JsonValueKind.Array ? member.Value.EnumerateArray().ToList() : [member.Value];
            foreach (var key in values.SelectMany(value => UnknownKeys(value, nested)))
                yield return $"{member.Name}.{key}";
        }
    }

    /// <summary>
    /// A List&lt;T&gt; or an array gives the type of its elements, any other plain type gives
    /// itself.
    /// </summary>
    private static Type RecordIn(FieldInfo field) =>
        field.FieldType.IsGenericType ? field.FieldType.GetGenericArguments()[0]
        : field.FieldType.IsArray ? field.FieldType.GetElementType()!
        : field.FieldType;
}
