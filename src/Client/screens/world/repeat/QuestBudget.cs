using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Scenes.World;

/// <summary>How often the player can pay for a quest, today and with what he holds.</summary>
public sealed class QuestBudget(QuestMasterVO quest)
{
    public int Stock { get; } = StockOf(quest.required_item_code);

    public int RestDailyCount { get; } = quest.RestDailyCount;

    public int Limit => Math.Min(RestDailyCount, quest.required_item_num == 0 ? unlimited : Stock / quest.required_item_num);

    public bool Allows(int count) => count >= 1 && count <= RestDailyCount && LeftAfter(count) >= 0;

    /// <summary>The stock before and after so many battles.</summary>
    public string Change(int count, string arrow) =>
        $"{Stock.NumberWithDelimiter()}{arrow}<color=#24696C>{LeftAfter(count).NumberWithDelimiter()}</color>";

    private const int unlimited = 99999;

    private int LeftAfter(int count) => Stock - quest.required_item_num * count;

    private static int StockOf(string itemCode) =>
        MasterVO.Instance.ItemMasterDic.Find(itemCode) is not { } item ? 0
        : item.isAP ? App.core.playerVO.ap
        : item.have_num;
}
