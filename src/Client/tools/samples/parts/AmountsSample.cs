using Orvane.Core;
using Scenes.Shared;

namespace Orvane.Tools;

/// <summary>How many of something, and what they come to: to be had, too dear, and not to be had at all.</summary>
public sealed class AmountsSample : ISample
{
    public IReadOnlyList<string> States => ["most", "too-dear"];

    public void Show(Stage stage)
    {
        var sheet = PartSheet.Open(stage);
        App.core.playerVO.money = 48_200;
        foreach (var (word, most) in ((string, int)[])[("五十まで", 50), ("ひとつだけ", 1), ("もう、ありません", 0)])
        {
            var price = sheet.Add<PriceTag>(word);
            price.Initialize("code_item_0000_0001", 500);
            sheet.Add<AmountPicker>().Initialize(most, price.Show);
            sheet.NextRow();
        }
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "too-dear")
            App.core.playerVO.money = 2_000;
        stage.Root.Find("AmountPicker(Clone)")!.Get<AmountPicker>()!.Step(state == "most" ? 100 : 11);
    }
}
