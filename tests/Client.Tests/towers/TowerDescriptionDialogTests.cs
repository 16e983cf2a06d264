using Engine;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.towers;

public class TowerDescriptionDialogTests : GameTest
{
    public TowerDescriptionDialogTests() => SampleGame.Begin();

    [Fact]
    public void A_tap_on_who_is_advised_tells_what_he_may_become()
    {
        var advice = Dialogs.New<TowerDescriptionDialog>();
        advice.Initialize("火に弱い。", ["code_unit_3312_01", "code_unit_3232_01"], rule: "");
        DialogManager.Open(advice);
        Play(0.5);

        Tap(advice.Node.Find("UnitIconParent")![1].StagePosition);
        Play(0.5);

        var unit = MasterVO.Instance.UnitMasterDic["code_unit_3232_01"];
        Assert.Equal((unit.name, $"親愛度 {unit.limitGrade}"), (Text("UnitName"), Text("LoveText")));

        string Text(string name) => Find(name).Get<Label>()!.Text;
    }
}
