/*
 * Logs in, opens a unit's scene and presses the button that changes its clothes, once with the
 * server's consent and once with a planned refusal. The button's picture must change at the press
 * and keep the change only if the server agreed.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.units;

public class ClothesTests : OnlineTest
{
    /// <summary>The button doesn't wait for the server; what the server refuses it takes back.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_button_shows_at_once_what_the_fighter_puts_on(bool isRefused)
    {
        LogInAndWait();
        // Only a unit with a break level above 0 has something to change into.
        var unit = App.core.unitVOs.Find(static unit => unit.currentMaxBreakLevel > 0)!;
        int worn = unit.break_num;
        UnitSceneController.Load(unit.unit_code);
        PlayUntil(() => Stage.Root.GetBelow<UnitSceneController>() != null && IsFree);
        Play(1);
        var button = Find("ChangeButton").Get<Button>()!;
        var before = button.Face!.Picture;
        if (isRefused)
            Server.Faults.Plan(new PlannedFault($"units/{unit.id}/update_burst_break", Fault.Refuse, Message: "洗濯中です"));

        button.Click.Invoke();

        // No frame has passed since the press, so the change cannot come from an answer.
        Assert.NotEqual(before, button.Face!.Picture);
        if (isRefused)
        {
            PlayUntilMessage();
            // The refusal's dialog has to go, or the wait below for no open dialog would not end.
            DialogManager.instance.GetTopDialog()!.GetBelow<Button>()!.Click.Invoke();
        }
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
        Play(0.5);
        // Refused, number and picture are as before; accepted, both differ.
        Assert.Equal(isRefused, worn == unit.break_num);
        Assert.Equal(isRefused, before == button.Face!.Picture);
    }
}
