/*
 * Carries a kind, an amount and an item for one product, with the possible kinds as numbers.
 */
namespace Orvane.VO;

/// <summary>What an object has produced.</summary>
public class GardenProductionResultVO
{
    /// <summary>
    /// These are static readonly and not const, so they cannot serve as case labels; compare with
    /// ==.
    /// </summary>
    public static readonly int KIND_ITEM = 1;
    public static readonly int KIND_MONEY = 2;
    public static readonly int KIND_SOUL = 3;

    public int kind;
    public int num;
    public ItemVO itemVO;
}
