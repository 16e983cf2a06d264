namespace Orvane.Tools;

/// <summary>The header of a screen that can be left.</summary>
public sealed class ScreenHeaderSample : ISample
{
    public void Show(Stage stage)
    {
        var header = stage.Assets.Template("templates/samples/ScreenHeader").Create();
        foreach (var (currency, amount) in new[] { ("Stamina", "50/60"), ("Coins", "48,200"), ("Orbs", "1,350") })
            header.Find(currency)!.Find("Amount")!.Get<Label>()!.Text = amount;
    }
}
