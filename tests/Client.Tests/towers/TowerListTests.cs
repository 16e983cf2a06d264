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

        Frame((tower.nextResetAt - App.Now).TotalSeconds + 1);
        row.OnClick();

        Assert.Equal(1, visits);
    }
}
