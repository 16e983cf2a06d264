/*
 * Finds the event season that a code stands for and tells whether it can be entered. WhyClosed and
 * Enter both look it up through Open, so Enter may only follow a null from WhyClosed for the same
 * code.
 */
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

    /// <summary>
    /// With none open, the earliest season yet to begin gives the date; those already over are
    /// passed by.
    /// </summary>
    public override string? WhyClosed(string code) =>
        Open(code) is not null ? null
        : Seasons(code).Where(static row => row.beginningAt > App.Now).MinBy(static row => row.beginningAt) is { } next
            ? $"闘技場は {next.beginningAt:yyyy/MM/dd} より開催"
        : "闘技場は現在開催されていません";

    public override void Enter(string code) => PvPEventSceneController.Load(Open(code)!.code);

    private static PvpMasterVO? Open(string code) => Seasons(code).FirstOrDefault(static row => row.isOpen);

    private static IEnumerable<PvpMasterVO> Seasons(string code) =>
        MasterVO.Instance.pvp_masters.Where(row =>
            !string.IsNullOrEmpty(row.event_section_code) && (code.Length == 0 || row.code == code || row.event_code == code)
        );
}
