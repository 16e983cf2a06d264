/*
 * Opens the speed run screen for a player of a given rank and checks which races he may enter. A
 * race that needs rank 30 is covered at 29 and open at 30. With no races at all the screen shows
 * its closed side and no ranking button.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.SpeedRun;

namespace Client.Tests.speedrun;

public class SpeedRunTests : GameTest
{
    [Theory]
    [InlineData(29, true)]
    [InlineData(30, false)]
    public void A_race_opens_with_the_players_rank(int rank, bool isCovered)
    {
        Open(
            rank,
            new SpeedRunVO
            {
                code = "",
                name = "",
                requred_rank = 30,
            }
        );
        Assert.Equal(isCovered, IsShown("DisableGO"));
        Assert.Equal("記録時間 無し", Find("BestTime").Get<Label>()!.Text);
        int taps = 0;
        var row = Stage.Root.GetBelow<SpeedRunListItem>()!;
        // Initialises the same row again with a callback that counts, so the click shows whether a
        // covered row lets it through.
        row.Initialize(new() { name = "", requred_rank = 30 }, _ => taps++);
        row.OnClick();
        Assert.Equal(isCovered ? 0 : 1, taps);
    }

    [Fact]
    public void Without_races_there_is_nothing_to_rank()
    {
        Open(30);
        Assert.Equal((true, false, false), (IsShown("InCloseGO"), IsShown("InOpenGO"), IsShown("RankingButton")));
    }

    /// <summary>
    /// The rank is set before the screen is initialised, since the rows compare themselves with it
    /// then.
    /// </summary>
    private static void Open(int rank, params List<SpeedRunVO> races)
    {
        SampleGame.LogIn();
        App.core.playerVO.rank = rank;
        var screen = Dialogs.New<SpeedRunScreen>();
        screen.Initialize(races);
        ScreenManager.Open(screen);
    }
}
