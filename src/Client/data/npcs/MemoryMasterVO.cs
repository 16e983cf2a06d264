using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Extensions;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A memory card: a picture of one or more fighters, with what they say about it.</summary>
public class MemoryMasterVO
{
    public const int BURST_BREAK_COUNT = GameLimits.CardCopies;

    private const int voiceOfGrade15 = 226;
    private const int voiceOfGrade20 = 228;

    public string code;
    public string name;
    public string image_name;
    public string bg_image_name;
    public List<MemoryTalkUnitMasterVO> talk_units;
    public int kind;
    public List<string> unit_codes;
    public int sort_order;
    public string pack_code;

    /// <summary>The name of a <see cref="RARITY"/>.</summary>
    public string rarity;
    public string flavor;
    public string coin_item_code;
    public int coin_count;
    public string display_id;
    public string beginning_at;
    public string end_at;

    public enum RARITY
    {
        R = 0,
        SR = 1,
        SSR = 2,
    }

    public enum KIND
    {
        GRADE = 1,
        GACHA = 2,
    }

    public int GetBurstBreakCount => BURST_BREAK_COUNT;

    public string main_image_path => $"{AssetBundlePaths.memorialstory_path}{image_name}_0";

    public string burst_break_image_path => $"{AssetBundlePaths.memorialstory_path}{image_name}_1";

    public string thumbnail_image_path => $"{AssetBundlePaths.memorialstory_thumbnail_path}{image_name}_0";

    public string bg_image_path => $"{AssetBundlePaths.memorialstory_bg_path}{bg_image_name}_0";

    public DateTime _beginningAt => beginning_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MaxValue);

    public DateTime _endAt => end_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MinValue);

    public bool isOpen => _beginningAt <= App.Now && App.Now <= _endAt;

    public bool isGradeCard => kind == (int)KIND.GRADE;

    public bool isMulti => unit_codes.Count > 1;

    public ItemMasterVO? GetItemMasterVO => MasterVO.Instance.ItemMasterDic.Find(coin_item_code);

    /// <summary>The day on which the player first got the card, such as "2026/4/1"; empty while he has none.</summary>
    public string GetCreateDay => DayText(Stack?.created_at ?? Owned?.created_at);

    /// <summary>The day on which the player last got the card.</summary>
    public string GetUpdatedDay => DayText(Stack?.updated_at ?? Owned?.updated_at);

    /// <summary>The card in the bag, for servers that keep cards there.</summary>
    private ItemVO? Stack =>
        MasterVO.Instance.item_masters.Find(item => item.kind_code == code) is { } item
            ? App.core.items.Find(stack => stack.item_code == item.code)
            : null;

    private MemorialCardVO? Owned => App.core.playerVO.memorial_cards.Find(card => card.memorial_card_code == code);

    /// <summary>What the card's fighters say, in the order of their talk.</summary>
    /// <param name="isBB">The second picture is shown.</param>
    public List<VoiceMasterVO> GetVoiceMasters(bool isBB) =>
        [
            .. talk_units
                .SelectMany(unit => unit.GetVoiceMasters(isBB ? voiceOfGrade20 : voiceOfGrade15))
                .OrderBy(voice => voice.continue_order),
        ];

    private static string DayText(string? time)
    {
        if (string.IsNullOrEmpty(time))
            return "";
        var day = time.ToDateTime(default);
        return $"{day.Year}/{day.Month}/{day.Day}";
    }
}
