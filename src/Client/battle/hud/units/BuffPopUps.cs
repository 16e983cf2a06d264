using Orvane.Battle.BattleInfo;
using Orvane.SceneController;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle;

/// <summary>Where the names of new statuses rise over a unit, each under the one before.</summary>
public sealed class BuffPopUps : Component
{
    public void Show(Buff buff)
    {
        popUps ??= new(_popUp, Node);
        var rising = Node.GetAllBelow<BattleBuffPopUpIcon>();
        if (rising.Count >= most || rising.Exists(other => other.Tells(buff)))
            return;
        float lowest = 0;
        foreach (var other in Node.Children)
            if (other.Active)
                lowest = Math.Min(lowest, other.Position.Y - other.Extent.Y);
        popUps.Take().Initialize(BuffIconAsset.GetIcon(buff), buff, lowest);
    }

    /// <summary>A whole raid may strike a boss at once. What has no room here is seen among its signs.</summary>
    private const int most = 4;

    [Bound]
    private Template _popUp = null!;

    private Spares<BattleBuffPopUpIcon>? popUps;
}
