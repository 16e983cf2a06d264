using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Home.BlackSmith;

namespace Scenes.Unit;

public sealed class WeaponsWay() : Way(Place.Weapons)
{
    public override string? Refusal =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(TutorialDatas.TUTORIAL_WEAPON_POWERUP_QUEST_CODE) is { isCleared: true }
            ? null
            : TutorialDatas.TUTORIAL_SHORTMESSAGE_UNIT_WEAPON;

    public override void Enter(string code) => BlackSmithDialog.Show();
}
