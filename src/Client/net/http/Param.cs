using System.Collections;
using System.Text;

namespace Orvane.Core;

/// <summary>The parameters of a request: a form's fields, or what stands in the address. A list becomes one field for each element.</summary>
public class Param : OrderedDictionary<string, object?>
{
    /// <summary>The form as it is sent.</summary>
    public byte[] data => Encoding.ASCII.GetBytes(Join(Fields().Select(pair => (Escape(pair.Name), Escape(pair.Text)))));

    /// <summary>The query with its question mark; empty when there is nothing to ask. Empty values are left out.</summary>
    public string ToQuery()
    {
        string query = Join(Fields().Where(pair => pair.Text.Length > 0).Select(pair => (pair.Name, Uri.EscapeDataString(pair.Text))));
        return query.Length == 0 ? "" : "?" + query;
    }

    private IEnumerable<(string Name, string Text)> Fields()
    {
        foreach (var (name, value) in this)
            if (value is IEnumerable list and not string)
                foreach (object? element in list)
                    yield return (name + "[]", element?.ToString() ?? "");
            else if (value is not null)
                yield return (name, value.ToString() ?? "");
    }

    private static string Join(IEnumerable<(string Name, string Text)> fields) =>
        string.Join('&', fields.Select(pair => pair.Name + "=" + pair.Text));

    private static string Escape(string text) => Uri.EscapeDataString(text).Replace("%20", "+");
}
