using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Garden.TrainingCamp;

namespace Client.Tests.garden;

/// <summary>A map saves an hour.</summary>
public class TrainingCampShortenedDialogTests : GameTest
{
    private (int Count, string Time)? decided;

    public TrainingCampShortenedDialogTests() => SampleGame.LogIn();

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

    private void Open(int owned, int hours)
    {
        App.core.items.Find(static item => item.item_code == TrainingCampShortenedDialog.TimeSavingItem.code)!.num = owned;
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
