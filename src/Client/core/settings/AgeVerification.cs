namespace Orvane.Core;

/// <summary>How much a player may spend in a month at his age.</summary>
public partial class AgeVerification : SavableSingleton<AgeVerification>
{
    public int ageType = -1;

    /// <summary>What has been paid in this period, as the shop last told.</summary>
    public int totla_price;

    /// <returns>0 for an adult, 1 below sixteen, 2 from sixteen to nineteen.</returns>
    public int GetAgeType()
    {
        var player = App.core.playerVO;
        var now = App.Now;
        int years = now.Year - player.age_yaer;
        bool hadBirthday = now.Month - player.age_months >= 1;
        return years switch
        {
            > 20 => 0,
            20 => hadBirthday ? 0 : 2,
            < 16 => 1,
            16 => hadBirthday ? 2 : 1,
            _ => 2,
        };
    }

    public bool CheckBuyPrice(int price) =>
        GetAgeType() switch
        {
            0 => true,
            1 => price + totla_price <= 5000,
            2 => price + totla_price <= 30000,
            _ => false,
        };
}
