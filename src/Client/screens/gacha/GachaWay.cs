/*
 * Leads into the gacha scene: an empty code becomes ANY, which also serves the event way when the
 * current event is unknown or names no gacha.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Gacha;

public sealed class GachaWay() : Way(Place.Gacha)
{
    public override void Enter(string code) => GachaSceneController.Load(code.Length > 0 ? code : GachaSceneController.ANY);
}

public sealed class EventGachaWay() : Way(Place.EventGacha)
{
    public override void Enter(string code) =>
        Ways.Open(Place.Gacha, MasterVO.Instance.EventMasterDic.Find(App.core.currentEventCode)?.currentGachaCode ?? "");
}
