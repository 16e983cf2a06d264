/*
 * Shows the card of the login bonus in its own scene, then puts other cards in its place. Show
 * hands one bonus to the scene's controller, which loads the scene. The state "reward" clicks the
 * card that is there; the other states go through Change, which destroys that card and builds a
 * new one below the same scene node. Enter therefore needs the scene that Show has loaded.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenels.LoginBonus;

namespace Orvane.Tools;

/// <summary>The first visit of a day: the third stamp of the week.</summary>
public sealed class LoginBonusSample : ISample
{
    public IReadOnlyList<string> States => ["reward", "feast", "seat", "month", "guest"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        LoginBonusSceneController.Load([Card("code_login_bonus_0001", day: 4)]);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "reward":
                stage.Root.GetBelow<LoginBonus>()!.OnClick();
                break;
            case "feast":
                Change(Card("code_login_bonus_0002", day: 2));
                break;
            case "seat":
                Change(Card("code_login_bonus_0003", day: 4));
                break;
            case "month":
                // The made-up row must be in the dictionary before Change runs, because Change
                // reads the bonus's master at once for the path of its template.
                MasterVO.Instance.LoginBonusMasterDic[month] = Month();
                Change(Card(month, day: 18));
                break;
            case "guest":
                Change(Card("code_login_bonus_0001", day: 1), isGuest: true);
                break;
        }
    }

    private const string month = "sample_of_a_month";

    private static LoginBonusVO Card(string code, int day) =>
        new()
        {
            login_bonus_code = code,
            day = day,
            started_at = "",
            expired_at = "",
        };

    /// <summary>Puts another card in the place of the one that is shown.</summary>
    private static void Change(LoginBonusVO bonus, bool isGuest = false)
    {
        DialogManager.CloseAll();
        var scene = SceneLoader.Instance.GetCurrentController()!;
        // Hidden cards are destroyed too, so that none stays beneath the new one.
        scene.Node.GetAllBelow<LoginBonus>(hiddenToo: true).ForEach(static card => card.Node.Destroy());
        var guest = MasterVO.Instance.NpcMasterDic["code_npc_0300_0002"];
        // The card is built in the callback, once its template is loaded; the same path that was
        // asked for is the key to the loaded asset.
        SceneLoader.Instance.LoadAssetBundlesAsync([bonus.master!.effect_resource_path, guest.FaceScenePath(-1)], loaded =>
        {
            var card = ((Template)loaded[bonus.master!.effect_resource_path]).Create<LoginBonus>(scene.Node);
            card.Initialize(
                bonus,
                VoiceManager.GetVoices((int)VoiceMasterVO.KIND_ENUM.HOME_GAME_START, "code_unit_3311_01")[0],
                guest,
                static () => { }
            );
            // Both kinds of card were initialised with the bonus; only the overload of Create
            // tells a guest's card from a player's.
            if (isGuest)
                card.Create();
            else
                card.Create(bonus);
        });
    }

    /// <summary>
    /// Stretches the week to 28 days by going round its items: if the week has seven, index 9 takes
    /// item 2, as 9 % 7 is 2.
    /// </summary>
    private static LoginBonusMasterVO Month()
    {
        var week = MasterVO.Instance.LoginBonusMasterDic["code_login_bonus_0001"];
        return new LoginBonusMasterVO
        {
            name = "ひと月手帳",
            effect_resource = week.effect_resource,
            guide_name = week.guide_name,
            guide_message = week.guide_message,
            day_count = 28,
            items = [.. Enumerable.Range(0, 28).Select(day => week.items[day % week.items.Count])],
        };
    }
}
