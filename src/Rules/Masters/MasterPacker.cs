/*
 * Joins the JSON files of a folder into one object, encoded as UTF-8, with a member for each file.
 * Pack parses one file after another and hands its root to Copy, which walks the tree and writes
 * it straight into the shared writer. On the way each string value goes through
 * RelativeTime.Resolve with the same now, so all files count from one moment.
 */
using System.Text.Json;
using Rules.Formulas;

namespace Rules.Masters;

/// <summary>
/// Makes the one master document out of <c>content/master</c>: each file is a list and bears its name,
/// except <c>application_config.json</c>, the settings record.
/// </summary>
public static class MasterPacker
{
    /// <summary>
    /// Files may hold comments and trailing commas; neither reaches the output, since only parsed
    /// values are written.
    /// </summary>
    private static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <param name="now">The time that relative times count from.</param>
    /// <exception cref="FormatException">A file is broken; the message names it.</exception>
    public static byte[] Pack(string folder, DateTime now)
    {
        using var stream = new MemoryStream();
        // The writer buffers, so its block must end, which flushes it, before the stream is read.
        using (var writer = new Utf8JsonWriter(stream))
        {
            writer.WriteStartObject();
            // Ordinal order keeps the members' order independent of file system and culture.
            foreach (var file in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
            {
                writer.WritePropertyName(Path.GetFileNameWithoutExtension(file));
                try
                {
                    using var content = JsonDocument.Parse(File.ReadAllBytes(file), Lenient);
                    Copy(content.RootElement, writer, now);
                }
                catch (Exception problem) when (problem is JsonException or FormatException)
                {
                    // Other exceptions, such as a failed read, pass through unwrapped.
                    throw new FormatException($"{file}: {problem.Message}", problem);
                }
            }
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }

    private static void Copy(JsonElement value, Utf8JsonWriter writer, DateTime now)
    {
        switch (value.ValueKind)
        {
            case JsonValueKind.Object:
                writer.WriteStartObject();
                foreach (var member in value.EnumerateObject())
                {
                    writer.WritePropertyName(member.Name);
                    Copy(member.Value, writer, now);
                }
                writer.WriteEndObject();
                break;
            case JsonValueKind.Array:
                writer.WriteStartArray();
                foreach (var element in value.EnumerateArray())
                    Copy(element, writer, now);
                writer.WriteEndArray();
                break;
            case JsonValueKind.String:
                // Only values are resolved; member names are copied as they are.
                writer.WriteStringValue(RelativeTime.Resolve(value.GetString()!, now));
                break;
            default:
                // Numbers, true, false and null.
                value.WriteTo(writer);
                break;
        }
    }
}
