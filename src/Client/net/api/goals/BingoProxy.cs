/*
 * Fetches bingo cards and their rewards from the server and turns the JSON into records, which go
 * back by callback. A card is read in two layers, first itself and then its cells, and both go
 * through Timed, which sets the times by hand and leaves the other fields to json2vo. A second
 * path needs no request: it builds blank cards from the master rows, given only their codes. The
 * class keeps no state of its own.
 */
using System.Reflection;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Cards of nine tasks, with a reward for each line. Nothing opens it: there are none.</summary>
public sealed class BingoProxy : BaseProxy
{
    /// <param name="callback">Gets the cards, what they have brought, and whether the next one is to be announced.</param>
    public void LoadBingos(Action<List<BingoVO>, List<BingoResultItemVO>, bool> callback) =>
        loader.GetJSON("/api/bingos.json", callback: reply =>
            callback(
                BuildBingoVOs(Required(reply, "bingos")),
                BuildBingoResultItemVOs(Required(reply, "reward_items")),
                (bool)Required(reply, "next_bingo_badge")
            )
        );

    /// <summary>
    /// The address is that of LoadBingos, narrowed to one card by the query. The cards in the reply
    /// are not read here, only the rewards and the badge.
    /// </summary>
    public void LoadRewards(int bingoCode, Action<List<BingoResultItemVO>, bool> callback) =>
        loader.GetJSON("/api/bingos.json", new Param { ["bingo_code"] = bingoCode }, reply =>
            callback(BuildBingoResultItemVOs(Required(reply, "reward_items")), (bool)Required(reply, "next_bingo_badge"))
        );

    public List<BingoVO> BuildBingoVOs(JToken json) => [.. json.Select(BuildBingoVO)];

    public BingoVO BuildBingoVO(JToken json)
    {
        // The cells stay in what json2vo gets, but the list built below replaces its result, so
        // that each cell's times are read by Timed too. Without cells in the reply, the field
        // stays as json2vo left it.
        var card = Timed<BingoVO>(json);
        if (Given(json["cells"]))
            card.cells = [.. json["cells"]!.Select(BuildBingoCellVO)];
        return card;
    }

    public BingoCellVO BuildBingoCellVO(JToken json) => Timed<BingoCellVO>(json);

    public List<BingoResultItemVO> BuildBingoResultItemVOs(JToken json) => DecodeAll<BingoResultItemVO>(json);

    public List<BingoVO> BuildEmptyBingoVOs(List<string> bingoCodes) => bingoCodes.ConvertAll(BuildEmptyBingoVO);

    /// <summary>A card on which nothing has been done.</summary>
    public BingoVO BuildEmptyBingoVO(string bingoCode) =>
        new()
        {
            bingo_code = bingoCode,
            cells = BuildEmptyBingoCellVOs(MasterVO.Instance.BingoMasterDic[bingoCode].cells.ConvertAll(static cell => cell.code)),
        };

    /// <param name="cellCodes">Row by row.</param>
    public List<BingoCellVO> BuildEmptyBingoCellVOs(List<string> cellCodes) =>
        [.. cellCodes.Select((code, place) => BuildEmptyBingoCellVO(code, place / side, place % side))];

    public BingoCellVO BuildEmptyBingoCellVO(string cellCode, int row, int column) =>
        new()
        {
            bingo_cell_code = cellCode,
            row = row,
            column = column,
        };

    /// <summary>
    /// Cells to a row. Dividing by it gives the row and the remainder gives the column, both from
    /// zero: place 5 is row 1, column 2.
    /// </summary>
    private const int side = 3;

    /// <summary>A record whose times come as texts under the names of their fields.</summary>
    private static T Timed<T>(JToken json)
        where T : new()
    {
        // Only public instance fields of exactly DateTime are taken. A nullable time or a property
        // would go to json2vo with the rest.
        var times = typeof(T)
            .GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(static field => field.FieldType == typeof(DateTime));
        // A copy, because the removals below would otherwise strip the times from the caller's
        // reply.
        var plain = (JObject)json.DeepClone();
        var record = new T();
        foreach (var field in times)
        {
            if (Given(json[field.Name]))
                field.SetValue(record, ((string)json[field.Name]!).ToDateTime(default));
            // Removed whether or not a time was given, so json2vo does not meet these names and
            // cannot overwrite what was set above.
            plain.Remove(field.Name);
        }
        json2vo(record, plain);
        return record;
    }
}
