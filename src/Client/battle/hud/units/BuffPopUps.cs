using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.SceneController;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle;

/// <summary>Where the names of new statuses rise over a unit, each under the one before.</summary>
public sealed class BuffPopUps : Component
{
    /// <summary>The name of the unit's skill. While it is there they rise from above it, or they would lie behind it.</summary>
    public Node? SkillWord { private get; set; }

    public void Show(Buff buff)
    {
        popUps ??= new(_popUp, Node);
        var rising = Node.GetAllBelow<BattleBuffPopUpIcon>();
        if (rising.Count >= most)
            return;
        var icon = BuffIconAsset.GetIcon(buff);
        if (rising.Exists(other => other.Tells(buff, icon)))
            return;
        float start = SkillWord != null && SkillWord.Active ? MakeRoomOver(SkillWord) : Lowest(0);
        popUps.Take().Initialize(icon, buff, start);
    }

    /// <summary>A whole raid may strike a boss at once. What has no room here is seen among its signs.</summary>
    private const int most = 4;

    [Bound]
    private Template _popUp = null!;

    private Spares<BattleBuffPopUpIcon>? popUps;

    /// <summary>Below all that rise.</summary>
    private float Lowest(float start)
    {
        foreach (var other in Node.Children)
            if (other.Active)
                start = Math.Min(start, other.Position.Y - other.Extent.Y);
        return start;
    }

    private float MakeRoomOver(Node name)
    {
        float start = name.Position.Y + name.Shift.Y + name.Height - Node.Position.Y;
        float missing = start - Lowest(start);
        foreach (var other in Node.Children)
            if (other.Active)
                other.Position += new Vector2(0, missing);
        return start;
    }
}
