using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>What an opening has brought of one card.</summary>
public sealed class PackOpenCardData
{
    public required string memorialCardCode { get; init; }

    public required MemoryMasterVO memoryMasterVO { get; init; }

    public required MemorialCardVO memorialCardVO { get; init; }

    /// <summary>Copies that the player had before.</summary>
    public required int beforeCount { get; init; }

    /// <summary>Copies that have come now.</summary>
    public int cardGetCount { get; private set; }

    /// <summary>Those of them that became coins.</summary>
    public int becomesCoinCount { get; private set; }

    public int afterCount { get; private set; }

    /// <summary>The card has become complete, and shows its second picture.</summary>
    public bool isBB => beforeCount < MemoryMasterVO.BURST_BREAK_COUNT && afterCount == MemoryMasterVO.BURST_BREAK_COUNT;

    public MemoryMasterVO.RARITY Rarity => Enum.Parse<MemoryMasterVO.RARITY>(memoryMasterVO.rarity);

    /// <summary>Puts the cards into the player's album. Those of a kind stand together, in the order of their things.</summary>
    /// <param name="packs">The codes of the cards' things.</param>
    public static List<PackOpenCardData> Take(Dictionary<string, List<string>> packs)
    {
        var taken = new List<PackOpenCardData>();
        foreach (string item in packs.Values.SelectMany(static cards => cards).Order(StringComparer.Ordinal))
        {
            string code = CardCodeOf(item);
            if (taken.Find(card => card.memorialCardCode == code) is not { } data)
                taken.Add(data = Begin(code));
            data.cardGetCount++;
            if (!data.memorialCardVO.AddCopy())
                data.becomesCoinCount++;
            data.afterCount = data.memorialCardVO.count;
        }
        return taken;
    }

    public static string CardCodeOf(string itemCode) => MasterVO.Instance.ItemMasterDic[itemCode].kind_code;

    private static PackOpenCardData Begin(string code)
    {
        var card = MemorialCardVO.OfPlayer(code);
        return new()
        {
            memorialCardCode = code,
            memoryMasterVO = card.memoryMasterVO!,
            memorialCardVO = card,
            beforeCount = card.count,
        };
    }
}
