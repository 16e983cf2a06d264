using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using BattleServer;
using Newtonsoft.Json;

namespace LocalServer.Tests.Masters;

/// <summary>What a row does not say is nothing: a misspelt field would read as 0 in silence.</summary>
public sealed class ServerFieldsTests
{
    private static readonly string _rows = Path.Combine(new ServerSettings { DataFolder = "" }.ContentFolder, "server");

    /// <summary>Words to whoever writes rows, and what clients alone read of a row that is sent to them.</summary>
    private static readonly string[] _readByOthers = ["habit", "tone", "note", "pickup"];

    [Fact]
    public void Every_field_of_the_servers_rows_is_read_by_its_code()
    {
        var read = TextsIn(typeof(GameServer)).Concat(TextsIn(typeof(Battle))).Concat(_readByOthers).ToHashSet();
        var unread = Directory.GetFiles(_rows, "*.json").SelectMany(FieldsOf).Where(field => !IsRead(field.Name)).ToList();
        if (unread.Count > 0)
            Assert.Fail(string.Join('\n', unread.Select(static field => field.Place)));

        // Numbered fields are read with their number after the name: "sub_currency_price_" and 1.
        bool IsRead(string name) => read.Contains(name) || read.Contains(name.TrimEnd("0123456789".ToCharArray()));
    }

    private static IEnumerable<(string Name, string Place)> FieldsOf(string file)
    {
        using var reader = new JsonTextReader(File.OpenText(file)) { DateParseHandling = DateParseHandling.None };
        while (reader.Read())
            if (reader is { TokenType: JsonToken.PropertyName, Value: string name })
                yield return (name, $"{file}:{reader.LineNumber}: nothing reads '{name}'");
    }

    /// <summary>All texts that stand in the code of the class's program.</summary>
    private static IEnumerable<string> TextsIn(Type type)
    {
        using var file = new PEReader(File.OpenRead(type.Assembly.Location));
        var metadata = file.GetMetadataReader();
        var texts = new List<string>();
        for (var text = metadata.GetNextHandle(default(UserStringHandle)); !text.IsNil; text = metadata.GetNextHandle(text))
            texts.Add(metadata.GetUserString(text));
        return texts;
    }
}
