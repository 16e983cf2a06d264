using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.InfluenceBattle;

namespace Scenes.Versus;

/// <summary>
/// To the war between alliances and to that of the four forces; where both go on, the player chooses. Whoever belongs to no alliance joins the
/// contest of now where there is one.
/// </summary>
public sealed class WarWay() : Way(Place.War)
{
    /// <summary>What the door to it says.</summary>
    public static string Name =>
        !IsContestOpen ? "魔導戦"
        : IsChoice ? "合戦"
        : "同盟戦";

    public override string? WhyClosed(string code) => IsContestOpen ? null : Ways.WhyNot(Place.MageWars);

    public override void Enter(string code)
    {
        if (IsChoice)
            DialogManager.Open(Dialogs.New<WarChoiceDialog>());
        else
            Ways.Open(IsContestOpen ? Contest!.Value : Place.MageWars);
    }

    /// <summary>Where alliances or rivals fight over an event.</summary>
    internal static Place? Contest =>
        InfluenceEvent.Open is not null ? Place.AllianceBattle
        : !MasterVO.Instance.event_masters.Exists(static row => row is { isOpen: true, isIncludePvpEvent: true }) ? null
        : App.core.playerVO.belongToClan ? Place.AllianceBattle
        : Place.PvpEvent;

    private static bool IsContestOpen => Contest is { } contest && Ways.IsOpen(contest);

    private static bool IsChoice => IsContestOpen && Ways.IsOpen(Place.MageWars);
}

/// <summary>Two wars go on at once: to which of them?</summary>
public sealed class WarChoiceDialog : DialogBase
{
    public void OnClickAlliances() => Choose(WarWay.Contest);

    public void OnClickForces() => Choose(Place.MageWars);

    /// <param name="war">Nothing when its event has just ended.</param>
    private void Choose(Place? war)
    {
        if (mode != Mode.Opened)
            return;
        Close();
        if (war is { } place)
            Ways.Open(place);
    }
}
