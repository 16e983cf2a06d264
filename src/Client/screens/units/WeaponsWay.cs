using Orvane.Core;
using Orvane.VO;
using Scenes.Home.BlackSmith;

namespace Scenes.Unit;

public sealed class WeaponsWay() : Way(Place.Weapons)
{
    public override string? Refusal =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(openedBy) is { isCleared: true }
            ? null
            : "装備は1部2章5節をクリアすると解放されます";

    public override void Enter(string code) => BlackSmithDialog.Show();

    private const string openedBy = "code_quest_main_0102_50";
}
