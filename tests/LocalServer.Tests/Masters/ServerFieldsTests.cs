using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using BattleServer;
using LocalServer.Masters;
using Newtonsoft.Json;

namespace LocalServer.Tests.Masters;

/// <summary>What a row does not say is nothing: a field that is misspelt there, or in the code, would read as 0 in silence.</summary>
public sealed class ServerFieldsTests
{
    private static readonly string rows = Path.Combine(new ServerSettings { DataFolder = "" }.ContentFolder, "server");

    /// <summary>Words to whoever writes rows, and what clients alone read of a row that is sent to them.</summary>
    private static readonly string[] readByOthers = ["habit", "tone", "note", "pickup"];

    /// <summary>What rows may say, though none does at present.</summary>
    private static readonly string[] inNoRowYet = ["dropping_tower_chest_ratio", "is_display_daily", "restricted_payment_shop_codes"];

    [Fact]
    public void Every_field_of_the_servers_rows_is_read_by_its_code()
    {
        var read = TextsIn(typeof(GameServer)).Concat(TextsIn(typeof(Battle))).Concat(readByOthers).ToHashSet();
        var unread = Directory.GetFiles(rows, "*.json").SelectMany(FieldsOf).Where(field => !IsRead(field.Name)).ToList();
        if (unread.Count > 0)
            Assert.Fail(string.Join('\n', unread.Select(static field => field.Place)));

        // Numbered fields are read with their number after the name: "sub_currency_price_" and 1.
        bool IsRead(string name) => read.Contains(name) || read.Contains(name.TrimEnd("0123456789".ToCharArray()));
    }

    [Fact]
    public void Every_field_that_the_servers_code_reads_is_in_some_row()
    {
        var content = Path.GetDirectoryName(rows)!;
        var known = ((string[])["master", "server"])
            .SelectMany(folder => Directory.GetFiles(Path.Combine(content, folder), "*.json"))
            .SelectMany(FieldsOf)
            .Select(static field => field.Name)
            .Concat(inNoRowYet)
            .ToHashSet();
        var unknown = FieldsReadBy(typeof(Row)).Where(field => !known.Contains(field.Name)).ToList();
        if (unknown.Count > 0)
            Assert.Fail(string.Join('\n', unknown.Select(static field => $"{field.Place}: no row has '{field.Name}'").Distinct()));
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

    /// <summary>The names that the server's code hands to the methods of a class as they stand there, each with its file and line.</summary>
    private static List<(string Name, string Place)> FieldsReadBy(Type type)
    {
        const byte UserString = 0x70;
        using var file = new PEReader(File.OpenRead(type.Assembly.Location));
        using var lines = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(type.Assembly.Location, "pdb")));
        var (code, places) = (file.GetMetadataReader(), lines.GetMetadataReader());
        var asking = type.GetMethods().Select(static method => method.MetadataToken).ToHashSet();
        var found = new List<(string, string)>();
        foreach (var method in code.MethodDefinitions)
            if (code.GetMethodDefinition(method).RelativeVirtualAddress is > 0 and var address)
            {
                // A text, and right after it the call that takes it: an operation of one byte each, with the token of what it names.
                var body = file.GetMethodBody(address).GetILBytes()!;
                for (var at = 0; at + 10 <= body.Length; at++)
                    if (
                        body[at] == (byte)ILOpCode.Ldstr
                        && body[at + 4] == UserString
                        && (ILOpCode)body[at + 5] is ILOpCode.Call or ILOpCode.Callvirt
                        && asking.Contains(BitConverter.ToInt32(body, at + 6))
                    )
                    {
                        var name = MetadataTokens.UserStringHandle(BitConverter.ToInt32(body, at + 1) & 0xFFFFFF);
                        found.Add((code.GetUserString(name), PlaceOf(places, method, at)));
                    }
            }
        return found;
    }

    private static string PlaceOf(MetadataReader places, MethodDefinitionHandle method, int at)
    {
        var point = places
            .GetMethodDebugInformation(method)
            .GetSequencePoints()
            .LastOrDefault(point => point.Offset <= at && !point.IsHidden);
        return point.Document.IsNil ? "?" : $"{places.GetString(places.GetDocument(point.Document).Name)}:{point.StartLine}";
    }
}
