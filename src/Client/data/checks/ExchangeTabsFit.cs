/*
 * Finds the exchange counters that get no tab because too many are open at once, and reports them
 * by their row among all shops.
 */
namespace Orvane.VO.Checks;

/// <summary>An exchange has room for a few counters side by side; those beyond are never seen.</summary>
public sealed class ExchangeTabsFit : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var shops = content.Store.shop_masters;
        var counters = shops.Where(static shop => shop.kind == (int)ShopMasterVO.SHOP_KIND.EXCHANGE_SUB).ToList();
        // The number of open counters can grow only when one opens, so those moments are enough.
        // At each, the first in list order keep their tabs and the rest count as unseen; the set
        // holds a counter once, however often it is crowded out.
        var unseen = counters
            .SelectMany(opening => counters.Where(other => other.IsAvailable(opening.beginningAt)).Skip(ShopMasterVO.MOST_EXCHANGE_TABS))
            .ToHashSet();
        foreach (var (index, shop) in shops.Index())
            if (unseen.Contains(shop))
                yield return new(
                    "shop_masters",
                    index + 1,
                    $"{shop.code} is not seen: {ShopMasterVO.MOST_EXCHANGE_TABS} other exchange counters are open"
                );
    }
}
