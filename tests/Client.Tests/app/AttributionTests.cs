/*
 * Checks what InstallAttribution sends to an outside service and what it tells its own listeners.
 * One test lets a scripted server receive the request of a start, the other subscribes to Happened
 * and compares the milestones as text. Host and Happened are static, so each test takes back what
 * it has set there.
 */
using Client.Tests.net;
using LocalServer.Tests;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.app;

public class AttributionTests : GameTest
{
    [Fact]
    public void Tells_the_service_of_a_start_and_nobody_else()
    {
        using var service = new ScriptedServer();
        InstallAttribution.Happened += Hear;
        // No host has been named by this test yet. Assert.Single below accepts one request in all,
        // so this first start must send nothing.
        InstallAttribution.Start();
        InstallAttribution.Host = service.Address;
        InstallAttribution.Start();
        // The wait ends quietly when its time is up; a request that never came then fails in
        // Assert.Single.
        SpinWait.SpinUntil(() => service.Asked is not null, TestServer.LongestWait);
        (InstallAttribution.Host, string asked) = (null, Assert.Single(service.AllAsked));
        InstallAttribution.Happened -= Hear;
        Assert.StartsWith("POST /events", asked);
        Assert.Contains("\"event\":\"start\"", asked);

        static void Hear(string name, IReadOnlyDictionary<string, string> values) => Assert.Fail("It is no milestone.");
    }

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
        // Without a shop entry nothing may be told: five calls, but four lines expected.
        manager.trackPurchase(null, "pack");
        InstallAttribution.Happened -= Hear;

        // Names, order and spaces are compared exactly, even the space in front of tutorial_start.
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
