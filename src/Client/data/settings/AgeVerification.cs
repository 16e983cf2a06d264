using Rules.Formulas;

namespace Orvane.Core;

/// <summary>How much a player may spend in a month at his age.</summary>
public partial class AgeVerification : SavableSingleton<AgeVerification>
{
    public int ageType = -1;

    /// <summary>What has been paid in this period, as the shop last told.</summary>
    public int totla_price;

    /// <returns>0 for an adult, 1 below sixteen, 2 from sixteen to nineteen.</returns>
    public int GetAgeType() => AgeLimit.TypeOf(App.core.playerVO.age_yaer, App.core.playerVO.age_months, App.Now);

    public bool CheckBuyPrice(int price) => AgeLimit.Allows(GetAgeType(), price, totla_price);
}
