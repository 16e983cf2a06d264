using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.app;

public class AttributionTests : GameTest
{
    [Fact]
    public void Tells_of_milestones_as_the_service_expects()
    {
        SampleGame.LogIn();
        var player = App.core.playerVO;
        (player.rank, player.current_area_code) = (12, 3);
        int units = App.core.unitVOs.Count;
        var told = new List<string>();
        InstallAttribution.Happened += Hear;
        var manager = AppsFlyerManager.Instance;
        manager.trackRankUp();
        manager.trackTutorialStart("code_quest_main_0101_10");
        manager.trackMainStoryCompletion("no quest");
        manager.trackPurchase(new PaymentShopVO { price = 480 }, "pack");
        manager.trackPurchase(null, "pack");
        InstallAttribution.Happened -= Hear;

        Assert.Equal(
            [
                $"af_level_12: af_level=12 af_param_1={units} af_param_2=3",
                " tutorial_start_code_quest_main_0101_10: code=code_quest_main_0101_10",
                "main_story_end: code=no quest",
                "af_purchase: af_content_id=pack af_content_type=power af_price=480 af_revenue=480 af_quantity=1 af_currency=JPY",
            ],
            told
        );

        void Hear(string name, IReadOnlyDictionary<string, string> values) =>
            told.Add($"{name}: {string.Join(' ', values.Select(value => $"{value.Key}={value.Value}"))}");
    }
}
