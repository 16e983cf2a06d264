using Orvane.Core;
using Orvane.VO;
using Scenes.InfluenceBattle;

namespace Scenes.Versus;

/// <summary>To where alliances or rivals fight over an event. Whoever belongs to no alliance joins the contest of now.</summary>
public sealed class WarWay() : Way(Place.War)
{
    public override string? WhyClosed(string code) => Ways.WhyNot(Contest);

    public override void Enter(string code) => Ways.Open(Contest);

    private static Place Contest =>
        !App.core.playerVO.belongToClan
        && InfluenceEvent.Open is null
        && MasterVO.Instance.event_masters.Exists(static row => row is { isOpen: true, isIncludePvpEvent: true })
            ? Place.PvpEvent
            : Place.AllianceBattle;
}
