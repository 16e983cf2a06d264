/*
 * Shows a furnished garden room and drives it into named states by calling the same handlers that
 * clicks and drags would call. Show logs in, fills App.core.gardenVOs and opens the garden scene;
 * Enter then looks up the live GardenManager and menu under the stage, so it needs Show to have
 * run. Rooms come from Room, which reads furniture from a JSON file and turns each entry into a
 * piece through Record. Crowded feeds the same Record with a computed grid. The states "full" and
 * "visit" open the scene again with another room.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden;
using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;

namespace Orvane.Tools;

/// <summary>A room that is lived in, and what the player does there.</summary>
public sealed class GardenSample : ISample
{
    public IReadOnlyList<string> States =>
        [
            "chosen",
            "moving",
            "in the way",
            "on the wall",
            "rooms",
            "cost",
            "alone",
            "at rest",
            "visit",
            "full",
            "not made yet",
            "nothing to take",
        ];

    public void Show(Stage stage)
    {
        // Comes before the rest because the statements below use App.core.playerVO, and Room takes
        // residents from App.core.unitVOs.
        SceneLoader.Instance.globalMenu.Initialize(SampleGame.LogIn());
        // All that can be talked about has been: everybody lives as usual.
        App.core.playerVO.garden_special_talks = MasterVO.Instance.garden_special_talk_masters.ConvertAll(
            static talk => new GardenSpecialTalkVO { garden_special_talk_code = talk.code }
        );
        // Only the first room gets residents, the first four units, and it is the one that is
        // opened.
        App.core.gardenVOs = [Room(0, "white", 4), Room(1, "red", 0), Room(2, "blue", 0), Room(0, "green", 0)];
        Open().InitializeMyGarden(App.core.gardenVOs[0]);
    }

    public void Enter(Stage stage, string state)
    {
        var room = stage.Root.GetBelow<GardenManager>()!;
        var menu = stage.Root.GetBelow<GardenBuildingMenu>(hiddenToo: true)!;
        // An earlier state may have left a piece in mid-move; that move is ended before another
        // begins.
        if (menu.IsMoving)
            menu.OnClickReturn();
        switch (state)
        {
            case "chosen":
                room.OnClickBuilding(Piece(stage, "0108_01"), ableToProduce: false);
                break;
            case "moving" or "in the way" or "on the wall":
                var piece = Piece(stage, state == "on the wall" ? "0502_01" : "0108_01");
                room.OnClickBuilding(piece, ableToProduce: false);
                menu.OnClickMove();
                // Stands in for the drag: the piece is chosen, set moving and placed on a grid
                // cell, and only then is the drag ended. The cell decides what is seen, (9, 12)
                // for "moving" and (9, 5) for "in the way", while the wall piece goes to (0, 5).
                piece.Update3DPos(
                    GardenUtils.Calculate2DFromGrid(
                        state switch
                        {
                            "moving" => new(9, 12),
                            "in the way" => new(9, 5),
                            _ => new(0, 5),
                        }
                    )
                );
                room.OnEndDragBuilding(piece);
                break;
            case "rooms":
                room.OnClickHeaderRoomIcon();
                break;
            case "cost":
                room.OnClickCostPlusButton();
                break;
            case "not made yet":
                room.NonWindow();
                break;
            case "nothing to take":
                stage.Root.GetBelow<GardenSceneController>()!.OnClickAllReceiveButton();
                break;
            case "alone":
                room.OnClickViewButton();
                break;
            // The loop is capped at 100,000 steps of 0.1, so the state ends even when fewer than
            // three units ever take a seat.
            case "at rest":
                // Until three of them are at the furniture.
                for (int i = 0; i < 100_000 && room.GardenUnits.Count(static unit => unit.gu3d.Seat is not null) < 3; i++)
                    room.UpdateObjects(0.1f);
                room.UpdateObjects(1);
                break;
            case "full":
                var full = Room(0, "white", 4);
                // The first two pieces have ids 1 and 2. Crowded starts at index 2, so its ids run
                // on from 3 and none is used twice.
                full.objects = [.. full.objects.Take(2), .. Crowded()];
                // Room called this for the old list of objects, so it has to be called again now
                // that the list is replaced.
                full.OnObjectChanged();
                Open().InitializeMyGarden(full);
                break;
            case "visit":
                var visited = Room(2, "white", 0);
                // Units 7 to 9 in the list, so that the visited room shows others than the four
                // who live in the player's first room.
                List<UnitVO> friends = [.. App.core.unitVOs.Skip(6).Take(3)];
                Open()
                    .InitializeOtherGarden(
                        GardenSceneController.BuildOtherPlayerGardenVO(visited.objects, friends, App.core.playerVO),
                        App.core.playerVO
                    );
                break;
        }
    }

    private static GardenSceneController Open()
    {
        // Begin must come first: the controller fetched next is the current one, and the cast
        // holds only if that is the garden's.
        SceneLoader.Instance.Begin(SceneName.Garden);
        return (GardenSceneController)SceneLoader.Instance.GetCurrentController()!;
    }

    /// <summary>One of the furnished rooms that the server has for its residents.</summary>
    public static GardenVO Room(int number, string code, int units)
    {
        string file = Path.Combine(ContentFolders.Content, "server", "furnished_room_masters.json");
        // The number counts from zero in the file and from one in the id: Room(2, ...) reads the
        // third entry and gets id 3. Asking for more units than there are just gives fewer
        // residents.
        var room = new GardenVO
        {
            id = number + 1,
            garden_code = code,
            max_cost = 120,
            objects = [.. JArray.Parse(File.ReadAllText(file))[number]["pieces"]!.Select(static (piece, index) => Record(piece, index))],
            units = [.. App.core.unitVOs.Take(units).Select(static unit => new GardenUnitVO(unit.id))],
        };
        room.OnObjectChanged();
        return room;
    }

    /// <summary>As many pieces as a room can hold, with three ways between them.</summary>
    private static IEnumerable<GardenObjectVO> Crowded()
    {
        const int most = 200;
        const int side = 16;
        string[] small = ["0201_01", "0106_01", "0201_04", "0106_02", "0201_02", "0106_03"];
        // Leaves out columns 3, 7 and 11 as the ways but keeps the last one, 15. That makes 13
        // columns in 16 rows, 208 cells, of which the first 200 are taken row by row.
        return Enumerable
            .Range(0, side * side)
            .Select(static cell => (X: cell % side, Y: cell / side))
            .Where(static cell => cell.X % 4 != 3 || cell.X == side - 1)
            .Take(most)
            .Select((cell, index) => Record(new JArray(small[index % small.Length], cell.X, cell.Y), index + 2));
    }

    /// <summary>
    /// Matches the end of the code only, so the prefix may be left out. The result is null when no
    /// such piece is in the room.
    /// </summary>
    private static GardenBuilding2d Piece(Stage stage, string code) =>
        stage
            .Root.GetAllBelow<GardenBuilding2d>()
            .Find(piece => piece.gardenObjectVO.garden_object_code.EndsWith(code, StringComparison.Ordinal))!;

    /// <summary>
    /// An entry is [code], [code, x, y] or [code, x, y, anything]. Its length matters: under three
    /// elements the piece gets no position, and a fourth, whatever its value, turns it round.
    /// </summary>
    private static GardenObjectVO Record(JToken piece, int index)
    {
        var master = MasterVO.Instance.GardenObjectMasterDic["code_furniture_" + (string)piece[0]!];
        var record = new GardenObjectVO(master.itemMasterVO!, index) { id = index + 1, lastProducedAt = App.Now.AddMinutes(-100) };
        if (piece.Count() < 3)
            return record;
        record.inversed = piece.Count() > 3;
        // Rows count upwards in the data but run towards negative z in the room: x 4, y 5 becomes
        // x 4, z -5.
        var (x, z) = ((float)piece[1]!, -(float)piece[2]!);
        bool hangs = (CATEGORY)master.category is CATEGORY.WALL or CATEGORY.CEILING;
        // Pieces on a wall or ceiling hang at height 2, and only one coordinate of the entry
        // counts. Turned ones keep z and stand at x -1, so (0, 5) gives (-1, 2, -5); the others
        // keep x and stand at z 1, so (3, 0) gives (3, 2, 1).
        record.pos3d =
            !hangs ? new Vector3(x, 0, z)
            : record.inversed ? new(-1, 2, z)
            : new(x, 2, 1);
        return record;
    }
}
