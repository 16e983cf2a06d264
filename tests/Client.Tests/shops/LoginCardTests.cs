/*
 * Checks the period that a login card promises before it is bought. The game's clock is moved to
 * tomorrow at a given hour, and the dates in the dialog are compared with those counted from
 * there.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.ChargeShop;

namespace Client.Tests.shops;

public class LoginCardTests : GameTest
{
    /// <summary>A day of the game begins at four.</summary>
    /// <param name="days">From the calendar's day to the card's first one.</param>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(5, 1)]
    public void A_card_begins_with_the_next_day_of_the_game(int hour, int days)
    {
        SampleGame.LogIn();
        Time.Advance((App.Now.Date.AddDays(1).AddHours(hour) - App.Now).TotalSeconds);
        // At 2 the next game day starts the same morning, so 0 days are added; at 5 that hour has
        // passed and 1 is added.
        var first = App.Now.Date.AddDays(days);
        var dialog = Dialogs.New<LoginBonusInfoDialog>();

        dialog.Initialize(MasterVO.Instance.LoginBonusMasterDic["code_login_bonus_0005"], own: null, subscribableDays: 14);
        DialogManager.Open(dialog);
        Play(0.5);

        Assert.Equal($"{first:yyyy年M月d日} 4時 ～ {first.AddDays(14):yyyy年M月d日} 4時まで", Find("PeriodText").Get<Label>()!.Text);
    }
}
