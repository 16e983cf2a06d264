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
        float lowest = 0;
        foreach (var other in Node.Children)
            if (other.Active)
                lowest = Math.Min(lowest, other.Position.Y - other.Extent.Y);
        popUps.Take().Initialize(BuffIconAsset.GetIcon(buff), buff, lowest);
    }

    [Bound]
    private Template _popUp = null!;

    private Spares<BattleBuffPopUpIcon>? popUps;
}
