/*
 * Moves, turns and puts away furniture and fighters in a garden room, and checks where they come
 * to lie and what is drawn over what. Furnish builds the room from the given pieces, loads the
 * scene and sets the room field, so it must run before anything that uses room, Menu or Find.
 * Places are given in cells of the room, but the pointer works in stage coordinates: PointOn finds
 * a spot where a thing can be taken, and CellToTheRight gives the width of a column. Pointer
 * events are followed by frames, in which the scene can act on them.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.UI;
using Orvane.VO;
using Scenes.Garden;
using static Scenes.Garden.GardenUnit3d;

namespace Client.Tests.garden;

/// <summary>Furniture and fighters in the player's hand, and what is seen of them.</summary>
public class FurnitureMovingTests : GameTest
{
    public FurnitureMovingTests() => SampleGame.LogIn();

    private GardenManager room = null!;

    /// <summary>
    /// Looked up anew at each use, and among hidden nodes too, so that a closed menu can still be
    /// asked for its state.
    /// </summary>
    private GardenBuildingMenu Menu => Stage.Root.GetBelow<GardenBuildingMenu>(hiddenToo: true)!;

    /// <summary>Lamps of three shapes, a picture and a window.</summary>
    [Theory]
    [InlineData("0601_02")]
    [InlineData("0601_03")]
    [InlineData("0602_02")]
    [InlineData("0502_01")]
    [InlineData("0501_02")]
    public void What_hangs_keeps_to_the_hand_over_every_column_of_both_walls(string code)
    {
        Furnish(0, Piece(code, new(3, 2, 1)));
        var piece = Find(code);
        var columns = new List<int> { 3 };
        room.OnClickBuilding(piece, ableToProduce: false);
        Menu.OnClickMove();
        Play(0.1);
        var (hand, column) = (PointOn(piece), CellToTheRight());

        // Taken and let go again.
        foreach (var way in new[] { column / 2, Vector2.Zero })
        {
            // Half a column out and back, then no way at all: both must end in the cell where the
            // piece began.
            Drag(hand, hand + way, hand);
            Assert.Equal(new Vector3(3, 2, 1), piece.gb3d.localPosition);
        }
        Stage.Pointer.Down(hand);
        // Forty steps of a quarter column, ten columns in all, so that no column is jumped over.
        for (float way = 0; way < 10; way += 0.25f)
        {
            Stage.Pointer.Move(hand - way * column);
            Frame();
            var place = piece.gb3d.localPosition;
            // Gives both walls one row of numbers. On the first the column is X, down to 0; on the
            // other X is below 0 and Z counts on from there, so Z 0 becomes -1 and Z -2 becomes
            // -3.
            int now = place.X < 0 ? (int)place.Z - 1 : (int)place.X;
            if (columns[^1] != now)
                columns.Add(now);
        }
        Stage.Pointer.Up(hand - 10 * column);
        Frame();

        // The hand goes farther than these seven columns; what comes after them is not looked at.
        Assert.Equal([3, 2, 1, 0, -1, -2, -3], columns.Take(7));
        var left = piece.gb3d.localPosition;
        // The piece hangs elsewhere now, so the place to take it must be sought again.
        hand = PointOn(piece);
        Drag(hand, hand + column, hand);
        Assert.Equal(left, piece.gb3d.localPosition);
    }

    [Theory]
    [InlineData("0105_01")]
    [InlineData("0202_02")]
    public void The_cells_under_a_new_piece_lie_over_all_carpets_and_below_it(string code)
    {
        Furnish(0, Piece("0202_01", new(5, 0, -5)), Piece("0202_01", new(9, 0, -5)), Piece("0202_01", new(5, 0, -9)));

        room.OnClickShopBuildingIcon(MasterVO.Instance.GardenObjectMasterDic["code_furniture_" + code].itemMasterVO!.code);
        Frame();

        // One tile stands for all. It must lie below the new piece and, unless that is a carpet
        // itself, above the carpet that is already there.
        int tiles = Stage.Root.GetAllBelow<BuildingTile>()[0].Node.Order;
        Assert.True(tiles < Find(code).GetSortingOrder());
        Assert.True(Find(code).gb3d.isCarpet || tiles > Find("0202_01").GetSortingOrder());
    }

    /// <summary>The chosen piece lets taps through, to the floor: a slow second one closes its menu.</summary>
    [Theory]
    [InlineData(0.15, GardenBuildingMenu.STATE.MENU)]
    [InlineData(0.5, GardenBuildingMenu.STATE.CLOSE)]
    public void A_double_click_chooses_a_piece(double pause, GardenBuildingMenu.STATE state)
    {
        Furnish(0, Piece("0104_01", new(5, 0, -5)));
        var place = PointOn(Find("0104_01"));
        Tap(place);
        Play(pause);
        Tap(place);
        Assert.Equal(state, Menu.state);
    }

    [Fact]
    public void A_piece_that_is_turned_lies_over_what_is_behind_it_now()
    {
        // The chair stands behind the sofa in the room; after the turn the sofa must have the
        // higher order.
        Furnish(0, Piece("0104_01", new(5, 0, -5)), Piece("0106_01", new(4, 0, -7)));
        var (sofa, chair) = (Find("0104_01"), Find("0106_01"));

        room.OnClickBuilding(sofa, ableToProduce: false);
        Menu.OnClickMove();
        Menu.OnClickReverse();
        Frame();

        Assert.True(sofa.GetSortingOrder() > chair.GetSortingOrder());
    }

    [Fact]
    public void Who_is_taken_out_of_bed_and_put_behind_a_fence_stays_there_whatever_becomes_of_the_bed()
    {
        Furnish(1, Piece("0103_01", new(2, 0, -2)), Piece("0701_01", new(10, 0, -10)));
        var unit = room.GardenUnits[0];
        // Lets the room's time run in steps of 0.1 without drawing, until the fighter happens to
        // sleep. The bound keeps the test from running on for ever; the assertion after it tells
        // whether he did.
        for (int i = 0; i < 1_000_000 && unit.gu3d.aiState != AIState.Sleeping; i++)
            room.UpdateObjects(0.1f);
        Assert.Equal(AIState.Sleeping, unit.gu3d.aiState);
        Play(0.1);

        var bed = PointOn(unit);
        var fence = Find("0701_01");
        // Aims at the middle of the fence, turned from room into stage coordinates. The 52 is in
        // the fighter's own measure and so is scaled like him.
        var goal = unit.Node.Parent!.ToStage(GardenUtils.Calculate2D(fence.gb3d.centerPos)) + new Vector2(0, 52 * unit.Node.StageScale.X);
        Stage.Pointer.Down(bed);
        Frame();
        Stage.Pointer.Move(goal);
        Play(0.5);
        Stage.Pointer.Up(goal);
        Play(0.1);
        Assert.Equal(AIState.InJail, unit.gu3d.aiState);
        // Behind its front bars, though nobody has moved.
        Assert.Equal(fence.GetSortingOrder() + 1, unit.Node.Order);

        // The bed goes while its former sleeper is behind the fence; he must not be drawn into
        // what happens to it.
        room.OnClickPutAwayButton(Find("0103_01"), save: false);
        Play(0.1);

        Assert.Equal(AIState.InJail, unit.gu3d.aiState);
    }

    /// <summary>
    /// Each layer begins ten above the one before: carpet 0, picture 10, fighter 20, lamp 30.
    /// </summary>
    [Fact]
    public void Carpets_what_hangs_on_walls_what_stands_and_lamps_lie_over_each_other()
    {
        Furnish(1, Piece("0601_02", new(8, 2, 1)), Piece("0502_01", new(3, 2, 1)), Piece("0202_01", new(5, 0, -5)));

        Assert.Equal(
            [0, 10, 20, 30],
            [
                Find("0202_01").GetSortingOrder(),
                Find("0502_01").GetSortingOrder(),
                room.GardenUnits[0].Node.Order,
                Find("0601_02").GetSortingOrder(),
            ]
        );
    }

    /// <summary>
    /// Counts seconds since the product was due. At -1 the clock shows one second and there is no
    /// stock, at 0 it shows zero and there is still none. At 30 there is stock and the next round
    /// has begun, so 30 seconds are missing from a whole interval: of ten minutes, 9:30 would be
    /// left.
    /// </summary>
    [Theory]
    [InlineData(-1, false, 1)]
    [InlineData(0, false, 0)]
    [InlineData(30, true, -30)]
    public void What_a_piece_makes_is_there_when_its_time_is_over(int since, bool hasStock, int left)
    {
        Furnish(0, Piece("0701_01", new(5, 0, -5)));
        var piece = Find("0701_01");
        var time = TimeSpan.FromMinutes(piece.gardenObjectVO.masterVO.produce_interval);
        // Sets the last production back by a whole interval and the given seconds more; a negative
        // number leaves that much still to wait.
        piece.gardenObjectVO.lastProducedAt = App.Now - time - TimeSpan.FromSeconds(since);

        piece.SetProductionInfo();

        Assert.Equal(hasStock, piece.HasStock);
        Assert.Equal(
            Countdown.Clock(TimeSpan.FromSeconds(left) + (hasStock ? time : TimeSpan.Zero)),
            piece.Node.Find("NextProduct")!.Get<Label>()!.Text
        );
    }

    /// <summary>A piece that nobody sees can't be tapped either.</summary>
    [Fact]
    public void A_piece_is_seen_from_the_front_until_its_other_side_has_come()
    {
        // The prefix is cut off because Piece puts it on again.
        string code = MasterVO.Instance.garden_object_masters.Find(static piece => piece.graphic_flip)!.code["code_furniture_".Length..];
        Furnish(0, Piece(code, new(5, 0, -5)));
        var piece = Find(code);
        // The right side of the next assignment is read before anything is set, so drawing keeps
        // the sheet while the figure loses it. That is the state of a turned piece whose picture
        // has not come yet.
        var (front, back) = (piece.Node.Find("Front")!, piece.Node.Find("Reverse")!.Get<Figure>()!);
        (piece.gardenObjectVO.inversed, var drawing, back.Sheet) = (true, back.Sheet, null);

        piece.ShowFlip();
        Assert.Equal((true, false), (front.Active, back.Node.Active));
        back.Sheet = drawing;
        piece.ShowFlip();
        Assert.Equal((false, true), (front.Active, back.Node.Active));
    }

    /// <summary>
    /// Opens a room with this many fighters and just these pieces, besides the floor and wallpaper
    /// of the sample. It returns when the room is open with all its fighters and the scene has
    /// stopped switching.
    /// </summary>
    private void Furnish(int units, params GardenObjectVO[] pieces)
    {
        // Nobody stands about for a talk.
        App.core.playerVO.garden_special_talks = MasterVO.Instance.garden_special_talk_masters.ConvertAll(
            static talk => new GardenSpecialTalkVO { garden_special_talk_code = talk.code }
        );
        var garden = GardenSample.Room(0, "white", units);
        garden.objects =
        [
            .. garden.objects.Where(static record =>
                record.category is (int)GardenObjectMasterVO.CATEGORY.FLOOR or (int)GardenObjectMasterVO.CATEGORY.WALL_PAPER
            ),
            .. pieces,
        ];
        // The list is put together from two sources, so its records are numbered anew, each by its
        // place in it.
        foreach (var (index, record) in garden.objects.Index())
            record.index = index;
        App.core.gardenVOs = [garden];
        GardenSceneController.LoadMyGarden(garden);
        PlayUntil(
            () =>
                Stage.Root.GetBelow<GardenManager>() is var open
                && open != null
                && open.GardenUnits.Count == units
                && !SceneLoader.Instance.IsSwitching,
            "the room"
        );
        room = Stage.Root.GetBelow<GardenManager>()!;
        Play(0.5);
    }

    /// <summary>
    /// Takes the code without its prefix: "0104_01" stands for "code_furniture_0104_01".
    /// </summary>
    private static GardenObjectVO Piece(string code, Vector3 place) =>
        new(MasterVO.Instance.GardenObjectMasterDic["code_furniture_" + code].itemMasterVO!, 0) { pos3d = place };

    /// <summary>
    /// Hides the inherited search by node name; that one is still reached through base. If several
    /// pieces share a code, the first one found is given.
    /// </summary>
    private new GardenBuilding2d Find(string code) =>
        Stage
            .Root.GetAllBelow<GardenBuilding2d>()
            .Find(piece => piece.gardenObjectVO.garden_object_code.EndsWith(code, StringComparison.Ordinal))!;

    /// <summary>Where the mouse takes hold of it.</summary>
    private static Vector2 PointOn(GardenObject2d thing)
    {
        // Tries points five apart, from 150 left of the thing's place onwards, and gives the first
        // that hits it. Furniture and fighters have each their own test for a hit, and anything
        // else would fail at the cast.
        for (float x = -150; x < 150; x += 5)
        for (float y = -150; y < 150; y += 5)
        {
            var point = thing.Node.StagePosition + new Vector2(x, y);
            if (thing is GardenBuilding2d piece ? piece.IsAt(point) : ((GardenUnit2d)thing).IsAt(point))
                return point;
        }
        throw new InvalidOperationException($"Nothing is seen of {thing.Node.Name}.");
    }

    /// <summary>How far the picture of one column is from the next.</summary>
    private Vector2 CellToTheRight()
    {
        // The difference of two points leaves only the scale, wherever the node stands. 32 to the
        // right in its own measure is one column.
        var parent = base.Find("Objects");
        return parent.ToStage(new(32, 0)) - parent.ToStage(Vector2.Zero);
    }

    /// <summary>
    /// Needs at least one point: it presses at the first, visits the others and lets go at the
    /// last. A frame after each event keeps them from falling together into one.
    /// </summary>
    private void Drag(params Vector2[] way)
    {
        Stage.Pointer.Down(way[0]);
        Frame();
        foreach (var place in way[1..])
        {
            Stage.Pointer.Move(place);
            Frame();
        }
        Stage.Pointer.Up(way[^1]);
        Frame();
    }
}
