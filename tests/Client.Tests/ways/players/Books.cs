using System.Text.RegularExpressions;
using Engine;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.ways.players;

/// <summary>What the player has, and what the screen has said of it: nothing may go without a word.</summary>
internal sealed partial class Books
{
    /// <summary>Reads the numbers that he sees now.</summary>
    public void Read(Stage stage)
    {
        said.Enqueue([
            .. stage
                .Root.GetAllBelow<Label>()
                .SelectMany(static label => Numbers().Matches(label.Text))
                .Select(static number => number.Value.Replace(",", "")),
        ]);
        if (said.Count > memory)
            said.Dequeue();
    }

    /// <returns>What has gone since the last look although no number on the screen told how much.</returns>
    public List<string> FindLosses()
    {
        var now = Count();
        var losses = owned
            .Where(thing => now.GetValueOrDefault(thing.Key) < thing.Value)
            .Select(thing => (thing.Key, Count: thing.Value - now.GetValueOrDefault(thing.Key)))
            .Where(loss => !said.Any(numbers => numbers.Contains($"{loss.Count}")))
            .Select(static loss => $"{loss.Count} {loss.Key}")
            .ToList();
        owned = now;
        return losses;
    }

    /// <summary>Screens that lead to one request, a question and its answer among them.</summary>
    private const int memory = 8;

    private readonly Queue<HashSet<string>> said = [];
    private Dictionary<string, int> owned = [];

    private static Dictionary<string, int> Count()
    {
        var player = App.core.playerVO;
        var things = new Dictionary<string, int>
        {
            ["money"] = player.money,
            ["gems"] = player.power,
            ["weapons"] = player.weapons.Count,
            // Some are lent for a lesson.
            ["fighters"] = App.core.unitVOs.Count(static unit => !unit.isTutorial),
        };
        foreach (var item in App.core.items)
            things[MasterVO.Instance.ItemMasterDic[item.item_code].name] = item.num;
        return things;
    }

    [GeneratedRegex(@"\d[\d,]*")]
    private static partial Regex Numbers();
}
