using Orvane.Core;
using Orvane.VO;
using Scenes.InfluenceBattle;

namespace Scenes.Versus;

/// <summary>
/// To the war between alliances, or of the four forces while there is none. Whoever belongs to no alliance joins the contest of now where there is
/// one.
/// </summary>
public sealed class WarWay() : Way(Place.War)
{
    /// <summary>Alliances or rivals fight over an event.</summary>
    public static bool IsOfAlliances => InfluenceEvent.Open is not null || HasContest;

    public override string? WhyClosed(string code) => Ways.WhyNot(Goal);

    public override void Enter(string code) => Ways.Open(Goal);

    private static bool HasContest =>
        MasterVO.Instance.event_masters.Exists(static row => row is { isOpen: true, isIncludePvpEvent: true });

    private static Place Goal =>
        !App.core.playerVO.belongToClan && InfluenceEvent.Open is null && HasContest ? Place.PvpEvent
        : IsOfAlliances ? Place.AllianceBattle
        : Place.MageWars;
}
