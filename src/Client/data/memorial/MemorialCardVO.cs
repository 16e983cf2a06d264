using System.Globalization;
using Orvane.Core;

namespace Orvane.VO;

/// <summary>A memory card of the player's, or one that he is still missing.</summary>
public class MemorialCardVO
{
    private const int notOwned = -1;

    public int id;
    public string memorial_card_code;
    public bool favorited;

    /// <summary>How many copies he has.</summary>
    public int count;
    public string rarity;

    /// <summary>When he got the first of them, and the last.</summary>
    public string created_at;
    public string updated_at;

    public MemoryMasterVO? memoryMasterVO => MasterVO.Instance.memory_masters.Find(card => card.code == memorial_card_code);

    /// <summary>With exactly so many copies the card shows its second picture.</summary>
    public bool IsBurstBreak => count == MemoryMasterVO.BURST_BREAK_COUNT;

    /// <summary>The player's record of a card; one that is new to him begins without a copy.</summary>
    public static MemorialCardVO OfPlayer(string code)
    {
        var cards = App.core.playerVO.memorial_cards;
        if (cards.Find(card => card.memorial_card_code == code) is { } known)
            return known;
        var added = new MemorialCardVO();
        added.CreateVO(code);
        cards.Add(added);
        return added;
    }

    /// <summary>One more copy. A card that is complete brings coins instead.</summary>
    /// <returns>False for coins.</returns>
    public bool AddCopy()
    {
        if (count < MemoryMasterVO.BURST_BREAK_COUNT)
        {
            count++;
            updated_at = App.Now.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);
            created_at ??= updated_at;
            return true;
        }
        if (memoryMasterVO is { coin_item_code: { Length: > 0 } coin } row)
            App.core.AddItem(coin, row.coin_count);
        return false;
    }

    /// <summary>Makes this the record of a card that the player does not have.</summary>
    public void CreateVO(string code)
    {
        id = notOwned;
        memorial_card_code = code;
        favorited = false;
        count = 0;
        rarity = memoryMasterVO!.rarity;
    }
}
