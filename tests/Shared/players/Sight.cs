/*
 * Collects what a part of the node tree shows into two sets, texts and picture names, and answers
 * questions about them. Sights are filled through Of and Add, and Tells, Names and Says only read.
 * The sets hold copies taken at the moment of the call and only grow, so a merged sight answers
 * for whatever was seen in any of its parts.
 */
using System.Text.RegularExpressions;
using Engine;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ways.players;

/// <summary>What was to be read on the screen, or on a part of it.</summary>
public sealed partial class Sight
{
    public static Sight Of(Node part)
    {
        var sight = new Sight();
        sight.Add(part);
        return sight;
    }

    public void Add(Node part)
    {
        foreach (var label in part.GetAllBelow<Label>())
            texts.Add(label.Text);
        foreach (var number in part.GetAllBelow<ImageNum>())
            texts.Add($"{number.num}");
        foreach (var image in part.GetAllBelow<Image>())
            if (image.Enabled && image.Picture is { } picture)
                pictures.Add(picture.Name);
    }

    public void Add(Sight other)
    {
        texts.UnionWith(other.texts);
        pictures.UnionWith(other.pictures);
    }

    /// <summary>In whatever way: 3,000 and ×３０００ are the same, and 68→44 tells of 24.</summary>
    public bool Tells(int number) =>
        texts.Any(text =>
        {
            // Tags go first, so that the digits in <size=24> do not count. A run such as 3,000 is
            // then built digit by digit, 3, 30, 300, 3000, with the comma skipped; full-width
            // digits match \d too.
            var numbers = Number()
                .Matches(Tag().Replace(text, ""))
                .Select(static found =>
                    found.Value.Where(char.IsDigit).Aggregate(0L, static (sum, digit) => 10 * sum + (long)char.GetNumericValue(digit))
                )
                .ToList();
            // The difference counts only beside exactly two numbers, in either direction; a third
            // number in the text leaves just the numbers themselves.
            return numbers.Contains(number) || text.Contains('→') && numbers is [var from, var to] && Math.Abs(from - to) == number;
        });

    /// <param name="code">Of an item, or of the fighter, weapon or card that it is.</param>
    public bool Names(string code)
    {
        var rows = MasterVO.Instance;
        // A code found among the units is decided here by the name alone; cards and items are not
        // tried after it.
        if (rows.UnitMasterDic.TryGetValue(code, out var unit))
            return Says(unit.name);
        // Whoever skips the turning sees his cards without their names.
        if (
            rows.memory_masters.Find(row => row.code == code) is { } card
            && (Shows(card.main_image_path) || Shows(card.burst_break_image_path))
        )
            return true;
        // The item's own code goes before its kind_code, under which the first matching row is
        // taken. No row at all means false.
        return (rows.ItemMasterDic.GetValueOrDefault(code) ?? rows.item_masters.Find(row => row.kind_code == code)) is { } item
            && (
                Says(item.name)
                || rows.UnitMasterDic.TryGetValue(item.kind_code, out var owner) && Says(owner.name)
                || Shows(item.asset_bundle_icon_path)
                || Shows(item.card_pack_image_path)
            );
    }

    public bool Says(string words) => texts.Any(text => text.Contains(words, StringComparison.Ordinal));

    /// <summary>
    /// Of the pictures only those with "item" in their names are listed, though all of them count
    /// for Names.
    /// </summary>
    public override string ToString() => string.Join(" | ", texts.Concat(pictures.Where(static name => name.Contains("item"))));

    private readonly HashSet<string> texts = [];
    private readonly HashSet<string> pictures = [];

    private bool Shows(string path) => pictures.Any(name => name.EndsWith(path, StringComparison.OrdinalIgnoreCase));

    [GeneratedRegex(@"\d[\d,]*")]
    private static partial Regex Number();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
