namespace Orvane.Core;

/// <summary>The player may still be asked what he thinks of the game.</summary>
public partial class RateData : SavableSingleton<RateData>
{
    public bool viewRateWindow = true;
}
