/*
 * Checks the dialog that shortens a training camp, both before a party leaves and while it is
 * away. Open sets how many maps are owned, initializes the dialog with a callback and shows it;
 * the taps then end in that callback, which fills the field the tests compare. The test of a
 * running camp passes a party with an end instead, and moves the clock close to it.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Garden.TrainingCamp;
using Scenes.Shared;

namespace Client.Tests.garden;

/// <summary>A map saves an hour.</summary>
public class TrainingCampShortenedDialogTests : GameTest
{
    /// <summary>
    /// Stays null until the dialog calls back, so null means that nothing was decided.
    /// </summary>
    private (int Count, string Time)? decided;

    public TrainingCampShortenedDialogTests() => SampleGame.LogIn();

    /// <summary>
    /// The amount starts at one. Five more taps would make six, but a camp of three hours stops at
    /// 3; of twelve hours, two owned maps take off two and leave 10:00:00.
    /// </summary>
    [Theory]
    [InlineData(10, 3, 5, 3, "合宿完了")]
    [InlineData(10, 3, 1, 2, "01:00:00")]
    [InlineData(2, 12, 9, 2, "10:00:00")]
    public void Nobody_spends_more_than_it_takes_or_than_he_has(int owned, int hours, int more, int spent, string time)
    {
        Open(owned, hours);
        for (int i = 0; i < more; i++)
            Tap("PlusButton");
        Tap("DecideButton");

        Assert.Equal((spent, time), decided);
    }

    [Fact]
    public void Without_a_map_there_is_nothing_to_decide()
    {
        Open(owned: 0, hours: 3);
        Tap("DecideButton");

        Assert.Null(decided);
        Assert.Equal("合宿の近道を所持していません", ShortMessage.instance.Node.GetBelow<Label>()!.Text);
    }

    /// <summary>
    /// A begun hour needs a whole map, but a fraction of a second doesn't count: 3600.5 seconds
    /// show 01:00:00 and take one map, 3661 take two.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "00:00:00")]
    [InlineData(0.5, 0, "00:00:00")]
    [InlineData(3600.5, 1, "01:00:00")]
    [InlineData(3661, 2, "01:01:01")]
    public void While_they_are_away_maps_cover_the_seconds_that_the_clock_shows(double left, int most, string clock)
    {
        Own(10);
        // The end is written without fractions, so it is set on a whole second and the clock is
        // moved to it instead.
        var end = new DateTime(App.Now.Year + 1, 1, 1);
        Time.Advance((end - App.Now).TotalSeconds - left);
        var dialog = Dialogs.New<TrainingCampShortenedDialog>();

        dialog.Initialize(
            null,
            new TrainingCampPartyVO { end_at = end.ToString("yyyy/MM/dd HH:mm:ss") },
            new TrainingCampMasterVO(),
            isRunning: true,
            null,
            null
        );
        DialogManager.Open(dialog);

        Assert.Equal((most, clock), (dialog.Node.GetBelow<AmountPicker>()!.Most, dialog.Node.Find("BeforeTimeText")!.Get<Label>()!.Text));
        // Plays just past the fraction: with 0.5 seconds left it plays 0.6, so the end has gone by
        // and the text must have changed.
        Play(left % 1 + 0.1);
        if (left < 1)
            Assert.Equal("合宿完了", dialog.Node.Find("BeforeTimeText")!.Get<Label>()!.Text);
    }

    private static void Own(int count) =>
        App.core.items.Find(static item => item.item_code == TrainingCampShortenedDialog.TimeSavingItem.code)!.num = count;

    private void Open(int owned, int hours)
    {
        Own(owned);
        var dialog = Dialogs.New<TrainingCampShortenedDialog>();
        dialog.Initialize(
            (count, time) => decided = (count, time),
            null,
            new TrainingCampMasterVO { required_hour = hours },
            false,
            null,
            null
        );
        DialogManager.Open(dialog);
        Play(0.5);
    }
}
