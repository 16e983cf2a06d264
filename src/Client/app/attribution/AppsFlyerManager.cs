/*
 * Turns steps of a player's progress into named events with text values for
 * InstallAttribution.SendEvent, which tells its listeners first and then the service, if a host is
 * set. Quest events go through SendOfQuest and plain marks through SendSuccess; both end in Send,
 * which purchases and rank-ups call directly. Player and quest data are read at the moment of the
 * call, so they must be loaded by then.
 */
using Orvane.VO;

namespace Orvane.Core;

/// <summary>The milestones of a player's progress, as <see cref="InstallAttribution"/> hears of them.</summary>
public sealed class AppsFlyerManager
{
    public static AppsFlyerManager Instance => instance ??= new();

    /// <summary>Premium currency was paid for.</summary>
    public void trackPurchase(PaymentShopVO? vo, string productId)
    {
        // Without the shop entry there is no price to report, so no event goes out.
        if (vo is null)
            return;
        Send(
            "af_purchase",
            ("af_content_id", productId),
            ("af_content_type", "power"),
            ("af_price", $"{vo.price}"),
            ("af_revenue", $"{vo.price}"),
            ("af_quantity", "1"),
            ("af_currency", "JPY")
        );
    }

    public void trackRankUp()
    {
        // The rank is part of the event's name, so the player must already have the new one: rank
        // 12 sends af_level_12.
        var player = App.core.playerVO;
        Send(
            $"af_level_{player.rank}",
            ("af_level", $"{player.rank}"),
            ("af_param_1", $"{App.core.unitVOs.Count}"),
            ("af_param_2", $"{player.current_area_code}")
        );
    }

    /// <summary>
    /// A code "q1" found among the quest masters gives " tutorial_start_q1"; an unknown one gives
    /// plain "tutorial_start", with the code only in the values.
    /// </summary>
    public void trackTutorialStart(string code) => SendOfQuest("tutorial_start", code);

    public void trackTutorialCompletion(string code) => SendOfQuest("tutorial_end", code);

    public void trackMainStoryStart(string code) => SendOfQuest("main_story_start", code);

    public void trackMainStoryCompletion(string code) => SendOfQuest("main_story_end", code);

    public void FirstLoginBonus() => SendSuccess("first_login_bonus");

    public void TutorialGacha() => SendSuccess("tutorial_gacha");

    public void FirstAssetBundleLoadCompletion() => SendSuccess("first_dl");

    /// <summary>The service counts new players by itself.</summary>
    public void trackCreatedPlayer() { }

    /// <summary>The service counts logins by itself.</summary>
    public void trackLogin() { }

    private static AppsFlyerManager? instance;

    private static void SendSuccess(string name) => Send(name, ("af_success", "1"));

    /// <summary>The service's lists know the names with their leading space.</summary>
    private static void SendOfQuest(string name, string code) =>
        Send(MasterVO.Instance.quest_masters.Exists(quest => quest.code == code) ? $" {name}_{code}" : name, ("code", code));

    /// <summary>
    /// Names within one event must differ: the dictionary throws on a duplicate key.
    /// </summary>
    private static void Send(string name, params (string Name, string Value)[] values) =>
        InstallAttribution.SendEvent(
            name,
            new OrderedDictionary<string, string>(values.Select(value => KeyValuePair.Create(value.Name, value.Value)))
        );
}
