using System.Numerics;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using ACTION = Orvane.VO.GardenObjectVO.ACTION;
using Direction = Scenes.Garden.GardenUnit3d.Direction;

namespace Scenes.Garden;

/// <summary>A fighter as he is seen in the room. He can be tapped, and carried about.</summary>
public sealed partial class GardenUnit2d : GardenObject2d
{
    public GardenUnit3d gu3d { get; private set; } = null!;

    public ChipController chip { get; private set; } = null!;

    /// <summary>Where he looks.</summary>
    public Direction direction { get; private set; }

    public UnitVO unitVO { get; private set; } = null!;

    /// <param name="onEndDrag">Runs when the player has put him down.</param>
    public void Initialize(GardenUnit3d gu3d, UnitVO unitVO, Action<GardenUnit2d> onEndDrag, Direction direction)
    {
        (this.gu3d, this.unitVO, this.onEndDrag) = (gu3d, unitVO, onEndDrag);
        var sheet = SceneLoader.Instance.FindAsset<FigureSheet>(unitVO.chip_path) ?? Stage.Assets.Figure(unitVO.chip_path);
        chip = ChipController.Create(sheet, _chipParent, scale, alphaFade: true, animCmd, (ChipController.Direction)direction);
        var figure = chip.ScriptRoot!;
        float length = figure.LengthOf(ChipController.AnimWalk);
        strideSpeed = length > 0 ? figure.StrideOf(ChipController.AnimWalk) * scale / length : 0;
    }

    /// <summary>Stands where the fighter is, and does what he does.</summary>
    public void UpdatePosture(Vector3 world, Direction direction)
    {
        Node.Position = GardenUtils.Calculate2D(world);
        GotoAndPlay(animCmd, direction, loop, inverse);
    }

    /// <summary>What he does already he goes on with.</summary>
    /// <param name="inverse">Backwards.</param>
    public void GotoAndPlay(string animCmd, Direction direction, bool loop, bool inverse)
    {
        if (animCmd == this.animCmd && direction == this.direction && inverse == this.inverse)
            return;
        (this.animCmd, this.direction, this.loop, this.inverse) = (animCmd, direction, loop, inverse);
        chip.Play(direction == Direction.RIGHT ? animCmd + ChipController.Direction_R : animCmd, loop, inverse: inverse);
        Pace(FloorWalker.Speed);
    }

    /// <summary>Walking, his feet must not slide.</summary>
    /// <param name="speed">Cells in a second.</param>
    public void Pace(float speed)
    {
        if (animCmd == ChipController.AnimWalk && strideSpeed > 0)
            chip.ScriptRoot!.Speed = speed * unitsOfCell / strideSpeed;
    }

    /// <summary>How he lies, in degrees; upright 0.</summary>
    public void Lie(float turn) => (_chipParent.Turn, _chipParent.Position) = (turn, Vector2.Zero);

    public override void SetSortingOrder(int order) => Node.Order = order;

    /// <summary>Whether he knows what one does there.</summary>
    public bool AbleToAnimation(GardenPlaceSpot? spot) =>
        (ACTION?)spot?.gb3d.gardenObjectVO.action switch
        {
            ACTION.SIT => chip.ExistAnimName(ChipController.AnimSit),
            ACTION.SLEEP => chip.ExistAnimName(ChipController.AnimSleep),
            ACTION.BATH => chip.ExistAnimName(ChipController.AnimBath),
            ACTION.DANCE_1 or ACTION.MUSIC => chip.ExistAnimName(ChipController.AnimDance_1),
            ACTION.DANCE_2 or ACTION.KEYBOARD => chip.ExistAnimName(ChipController.AnimDance_2),
            _ => true,
        };

    public bool IsAt(Vector2 stagePoint) => chip.ScriptRoot!.IsDrawnAt(stagePoint);

    /// <summary>How large fighters are beside their furniture.</summary>
    private const float scale = 0.75f;

    /// <summary>Units of the picture for each cell, on average over all ways.</summary>
    private const float unitsOfCell = 32;

    /// <summary>Holds the figure: carried he swings from it, asleep he lies in it.</summary>
    [Bound]
    private Node _chipParent = null!;

    private string animCmd = ChipController.AnimWaitNormal_1;
    private bool loop = true;
    private bool inverse;
    private Action<GardenUnit2d>? onEndDrag;

    /// <summary>How fast his legs would carry him, in units of the picture.</summary>
    private float strideSpeed;
}
