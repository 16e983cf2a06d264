using Orvane.Core;

namespace Orvane.VO;

/// <summary>One step of a unit's soul: what it gives, and what reaching it takes.</summary>
public class EnhancementMasterVO : StatusVO
{
    public int id;
    public string code;
    public int zirozeviv_code;
    public string unit_code;
    public int level;
    public int power;
    public List<EnhanceItemMasterVO> required_item_masters;
    public int required_money;

    public static int GetEnhanceLevel(string? enhanceCode) => App.core.enhancementMasterDic.Find(enhanceCode)?.level ?? 0;
}
