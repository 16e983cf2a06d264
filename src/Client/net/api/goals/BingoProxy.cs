using System.Reflection;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Cards of nine tasks, with a reward for each line.</summary>
public sealed class BingoProxy : BaseProxy
{
    /// <param name="callback">Gets the cards, what they have brought, and whether the next one is to be announced.</param>
    public void LoadBingos(Action<List<BingoVO>, List<BingoResultItemVO>, bool> callback) =>
        loader.GetJSON("/api/bingos.json", callback: reply =>
            callback(BuildBingoVOs(Required(reply, "bingos")), RewardsOf(reply), (bool)Required(reply, "next_bingo_badge"))
        );

    public void LoadRewards(int bingoCode, Action<List<BingoResultItemVO>, bool> callback) =>
        loader.GetJSON("/api/bingos.json", new Param { ["bingo_code"] = bingoCode }, reply =>
            callback(RewardsOf(reply), (bool)Required(reply, "next_bingo_badge"))
        );

    public List<BingoVO> BuildBingoVOs(JToken json) => [.. json.Select(BuildBingoVO)];

    public BingoVO BuildBingoVO(JToken json)
    {
        var card = Timed<BingoVO>(json);
        if (Given(json["cells"]))
            card.cells = [.. json["cells"]!.Select(Timed<BingoCellVO>)];
        return card;
    }

    /// <summary>A card on which nothing has been done.</summary>
    public BingoVO BuildEmptyBingoVO(string bingoCode) =>
        new()
        {
            bingo_code = bingoCode,
            cells =
            [
                .. MasterVO
                    .Instance.BingoMasterDic[bingoCode]
                    .cells.Select(
                        static (cell, place) =>
                            new BingoCellVO
                            {
                                bingo_cell_code = cell.code,
                                row = place / side,
                                column = place % side,
                            }
                    ),
            ],
        };

    private const int side = 3;

    private static List<BingoResultItemVO> RewardsOf(JToken reply) => DecodeAll<BingoResultItemVO>(Required(reply, "reward_items"));

    /// <summary>A record whose times come as texts under the names of their fields.</summary>
    private static T Timed<T>(JToken json)
        where T : new()
    {
        var times = typeof(T)
            .GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(static field => field.FieldType == typeof(DateTime));
        var plain = (JObject)json.DeepClone();
        var record = new T();
        foreach (var field in times)
        {
            if (Given(json[field.Name]))
                field.SetValue(record, ((string)json[field.Name]!).ToDateTime(default));
            plain.Remove(field.Name);
        }
        json2vo(record, plain);
        return record;
    }
}
