/*
 * Opens two stamp cards without the login scene, each over a logged-in sample game. The week's
 * card uses a master row that exists; the ten-day card uses a row built here. A bonus carries only
 * a code, so the long card's row has to be in the master dictionary before its screen is
 * initialised.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The third stamp of a week falls; after three seconds it has brought its present.</summary>
public sealed class LoginBonusWindowSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var card = Dialogs.New<LoginBonusWindow>();
        card.Initialize(new LoginBonusVO { login_bonus_code = "code_login_bonus_0001", day = 4 }, static () => { });
        DialogManager.Open(card);
    }
}

/// <summary>The card of an event that lasts ten days: the ninth stamp falls on the second page.</summary>
public sealed class LimitedLoginBonusScreenSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        MasterVO.Instance.LoginBonusMasterDic[longCard] = LongCard();
        var screen = Dialogs.New<LimitedLoginBonusScreen>();
        screen.Initialize(
            new LoginBonusVO { login_bonus_code = longCard, day = 10 },
            null,
            stage.Assets.Picture("texture2d/story_bg/place-town")
        );
        ScreenManager.Open(screen, behindHeader: false);
    }

    private const string longCard = "sample_of_ten_days";

    private static LoginBonusMasterVO LongCard()
    {
        // The presents are taken from the week in turn and start again at its end. If the week has
        // seven, index 8 becomes day 9 and gets the second present, as 8 % 7 is 1.
        var week = MasterVO.Instance.LoginBonusMasterDic["code_login_bonus_0001"].items;
        return new()
        {
            name = "十夜の祭り",
            items =
            [
                .. Enumerable
                    .Range(0, 10)
                    .Select(index => new LoginBonusItemMasterVO
                    {
                        day = index + 1,
                        item_code = week[index % week.Count].item_code,
                        amount = week[index % week.Count].amount,
                    }),
            ],
        };
    }
}
