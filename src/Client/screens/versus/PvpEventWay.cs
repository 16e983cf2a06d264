using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Versus;

/// <summary>To an event's season, by its code or that of the event; without a code to the first that is open.</summary>
public sealed class PvpEventWay() : Way(Place.PvpEvent)
{
    public override TutorialDatas.KIND Lesson => TutorialDatas.KIND.PVP;

    public override string? WhyLocked(string code) => Ways.IsKnown(Place) ? null : "PvPのチュートリアルをクリアしていないので入れません";

    public override void Enter(string code)
    {
        var seasons = MasterVO.Instance.pvp_masters.FindAll(static row => row.isOpen && !string.IsNullOrEmpty(row.event_section_code));
        var season = code.Length == 0 ? seasons.FirstOrDefault() : seasons.Find(row => row.code == code || row.event_code == code);
        PvPEventSceneController.Load(season?.code ?? "");
    }
}
