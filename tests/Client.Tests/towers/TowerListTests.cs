/*
 * Checks the list of towers on the world map: its rows, the timer on a chest, and the way from the
 * list to a tower's door and back. The first two tests build a single part and feed it data, while
 * the last one loads the map and taps through it as a player does.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.towers;

public class TowerListTests : GameTest
{
    [Fact]
    public void A_row_that_was_there_before_the_towers_reset_leads_nowhere_after_it()
    {
        SampleGame.LogIn();
        var tower = MasterVO.Instance.tower_masters.Find(static row => row.reset_flg)!;
        int visits = 0;
        var row = Dialogs.New<WorldTowerListItem>();
        row.UpdateContent(new WorldTowerListItemData(tower, () => visits++));
        row.OnClick();
        Assert.Equal(1, visits);

        // One long frame carries the clock to a second past the reset. The row still holds the
        // data from before, and its click must no longer count.
        Frame((tower.nextResetAt - App.Now).TotalSeconds + 1);
        row.OnClick();

        Assert.Equal(1, visits);
    }

    /// <summary>
    /// 90061 seconds are 86400 + 3600 + 60 + 1, so one day, one hour, one minute and one second.
    /// Without a full day the part before the dot is left out.
    /// </summary>
    [Theory]
    [InlineData(90_061, "1.01:01:01")]
    [InlineData(3_600, "01:00:00")]
    public void A_chest_tells_how_long_its_seal_holds(int sealedSeconds, string text)
    {
        SampleGame.LogIn();
        var chest = Dialogs.New<TowerChest>();
        // It is dropped at this very moment, so the whole time of the seal is still to come.
        chest.Initialize(new() { dropped_at = AppCore.NowText, sealed_seconds = sealedSeconds }, static () => { }, newObtain: false);
        Assert.Equal(text, chest.Node.Find("TimerText")!.Get<Engine.Label>()!.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_turns_round_at_a_towers_door_is_back_at_the_list(bool isSlope)
    {
        SampleGame.LogIn();
        WorldSceneController.LoadWithOpenTower(null, "");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.World && !SceneLoader.Instance.isLoading, "the map");
        Play(1);
        var tower = MasterVO.Instance.tower_masters.Find(row => row.IsYomotu == isSlope && !row.IsEventTower && row.IsAvailable())!;

        Tap(Stage.Root.GetAllBelow<WorldTowerListItem>().Find(row => row.towerMaster == tower)!.Node.StagePosition);
        PlayUntil(() => Stage.Root.GetBelow<TowerEntrance>() != null, "the door");
        Play(1);
        Assert.Null(Stage.Root.GetBelow<WorldTowerListManager>());
        Tap("Btn_Back");
        Play(1);

        Assert.Null(Stage.Root.GetBelow<TowerEntrance>());
        Assert.NotNull(Stage.Root.GetBelow<WorldTowerListManager>());
        // The first step back led from the door to the list, and this one leads from the list to
        // the map.
        Tap("Btn_Back");
        Play(1);
        Assert.Null(Stage.Root.GetBelow<WorldTowerListManager>());
        Assert.True(IsShown("WorldB"));
    }
}
