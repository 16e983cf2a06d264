/*
 * Edits rooms as a player would and checks what the client shows against what the local server
 * keeps. Most tests enter a room through Open, then call GardenManager and GardenBuildingMenu
 * directly: a piece is clicked or taken from the store, and the menu sets, returns or puts it
 * away. The client shows a change before the server has answered, so tests wait for requests to
 * finish before they read the records with OnServer. Where a refusal matters, Server.Faults.Whim
 * makes chosen paths fail.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Gardens;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden;
using Scenes.Garden.UnitList;
using Area = LocalServer.Quests.Area;

namespace Client.Tests.garden;

public class RoomEditingTests : OnlineTest
{
    [Fact]
    public void What_the_server_refuses_is_taken_back_and_what_it_allows_is_kept()
    {
        var room = Open();
        // The menu is looked up while no piece is chosen, so hidden ones have to be searched too.
        var menu = Stage.Root.GetBelow<GardenBuildingMenu>(hiddenToo: true)!;
        var pieces = Stage.Root.GetAllBelow<GardenBuilding2d>();
        var screen = pieces.Find(static piece => piece.gardenObjectVO.garden_object_code == "code_furniture_0108_01")!;
        var before = screen.gb3d.localPosition;
        int id = screen.gardenObjectVO.id;

        // Whim decides by path: a planned fault refuses a move, null lets the request through, so
        // the rest goes on as usual.
        Server.Faults.Whim = path =>
            path.EndsWith("/move", StringComparison.Ordinal) ? new PlannedFault(path, Fault.Refuse, Message: "満員です") : null;
        Move();
        // The piece has already moved before the server answers; it is back by the time the
        // message shows.
        Assert.NotEqual(before, screen.gb3d.localPosition);
        PlayUntilMessage();
        Assert.Equal("満員です", Message);
        Assert.Equal(before, screen.gb3d.localPosition);
        Tap("ConfirmButton");
        PlayUntil(() => !DialogManager.isOpenAnyDialog);

        Server.Faults.Whim = null;
        Move();
        PlayUntil(() => IsFree && !ServerRequest.IsAnyUnderway);
        // Put on cell (9, 12), the piece is kept by the server with PositionZ -120. The wait above
        // makes sure that the move has been stored.
        Assert.Equal(120, OnServer(records => records.Find<Piece>(id)!.PositionZ) * -1);

        int cost = App.core.gardenVOs[0].cost;
        room.OnClickBuilding(screen, ableToProduce: false);
        menu.OnClikckPutAway();
        PlayUntil(() => OnServer(records => records.Find<Piece>(id)) is null);
        Assert.Equal(cost - 3, App.core.gardenVOs[0].cost);

        void Move()
        {
            room.OnClickBuilding(screen, ableToProduce: false);
            menu.OnClickMove();
            screen.Update3DPos(GardenUtils.Calculate2DFromGrid(new(9, 12)));
            room.OnEndDragBuilding(screen);
            menu.OnClickSet();
        }
    }

    [Fact]
    public void Who_guards_the_house_takes_a_free_place_and_nobody_leaves_for_him()
    {
        var room = Open();
        var (here, there) = (App.core.gardenVOs[0], App.core.gardenVOs[1]);
        PlayUntil(() => room.GardenUnits.Count == here.units.Count);
        room.PutAwayUnit(room.GardenUnits[0].unitVO);
        var stay = here.units.ConvertAll(static entry => entry.unit_id);
        int places = GardenUnitListWindow.MAX_NUM - stay.Count;
        // Two more than there is room for: the first is lodged elsewhere below and has to be
        // passed over, and the last finds the room full. With three free places five are taken,
        // and the second to the fourth move in.
        var others = App.core.unitVOs.FindAll(unit => !stay.Contains(unit.id)).Take(places + 2).ToList();
        there.units.Add(new GardenUnitVO(others[0].id));

        room.InviteUnits(others);
        PlayUntil(() => room.GardenUnits.Count == GardenUnitListWindow.MAX_NUM && IsFree && !ServerRequest.IsAnyUnderway);

        List<int> expected = [.. stay, .. others.Skip(1).Take(places).Select(static unit => unit.id)];
        Assert.Equal(expected, here.units.ConvertAll(static entry => entry.unit_id));
        Assert.Equal(expected, OnServer(records => records.Find<Garden>(here.id)!.UnitIds));
        Assert.Contains(there.units, entry => entry.unit_id == others[0].id);
    }

    [Fact]
    public void Who_is_sent_away_before_he_has_come_stays_away()
    {
        var room = Open();
        var here = App.core.gardenVOs[0];
        PlayUntil(() => room.GardenUnits.Count == here.units.Count);
        room.PutAwayUnit(room.GardenUnits[0].unitVO);
        var asked = App.core.unitVOs.Find(static unit =>
            !App.core.gardenVOs.Exists(other => other.units.Exists(l => l.unit_id == unit.id))
        )!;
        int lodgers = room.GardenUnits.Count;

        // His figure is loaded in the background, so he can be put away while it is still on its
        // way.
        room.AddUnitFromList(asked, otherGarden: null);
        room.PutAwayUnit(asked);
        bool hasCome = false;
        // The same figure is asked for once more, after the room did, to learn when it has come.
        // An arrival that ignored the farewell would raise the counts checked below.
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(asked.chip_path, _ => hasCome = true);
        PlayUntil(() => hasCome);

        Assert.Equal((lodgers, lodgers), (room.GardenUnits.Count, here.units.Count));
    }

    [Fact]
    public void Who_only_looks_gets_his_header_back_with_the_furniture_and_when_he_leaves()
    {
        var room = Open();
        // The header belongs to the global menu and not to the room, so a room that hid it must
        // give it back, or it would stay hidden after the room is gone.
        var header = SceneLoader.Instance.globalMenu.headerGO;
        room.OnClickViewButton();
        Assert.False(header.ActiveInTree);

        room.OnClickBuilding(Stage.Root.GetAllBelow<GardenBuilding2d>()[0], ableToProduce: false);
        Assert.True(header.ActiveInTree);

        room.OnClickViewButton();
        GardenSceneController.LoadMyGarden();
        PlayUntil(() =>
            header.ActiveInTree && SceneLoader.Instance.currentSceneName == SceneName.Garden && IsFree && !ServerRequest.IsAnyUnderway
        );
    }

    [Fact]
    public void What_is_put_away_leaves_the_floor_where_it_is()
    {
        var room = Open();
        var objects = App.core.gardenVOs[0].objects;
        var screen = Stage
            .Root.GetAllBelow<GardenBuilding2d>()
            .Find(static piece => piece.gardenObjectVO.garden_object_code == "code_furniture_0108_01")!;
        var record = screen.gardenObjectVO;
        var floor = objects.Find(static other => other.category == (int)GardenObjectMasterVO.CATEGORY.FLOOR)!;
        // It comes from another room, which had numbered it.
        floor.index = record.index;

        room.OnClickPutAwayButton(screen, save: false);

        Assert.Contains(floor, objects);
        Assert.DoesNotContain(record, objects);
    }

    [Fact]
    public void What_comes_from_another_room_brings_what_it_has_made()
    {
        const string bearing = "code_furniture_0701_01";
        Open();
        var tree = App.core.gardenVOs[0].objects.Find(static record => record.garden_object_code == bearing)!;
        // Seventy minutes ago, by the game's own clock, is long enough for the tree to have
        // something ready by now.
        tree.lastProducedAt = App.Now.AddMinutes(-70);
        EnterRoom(App.core.gardenVOs[1]);

        Stage.Root.GetBelow<GardenManager>()!.OnClickHaveBuildingIcon(tree.item_code, App.core.gardenVOs[0].garden_code);
        Stage.Root.GetBelow<GardenBuildingMenu>(hiddenToo: true)!.OnClickSet();
        Play(1);

        var piece = Stage.Root.GetAllBelow<GardenBuilding2d>().Find(static piece => piece.gardenObjectVO.garden_object_code == bearing)!;
        // The same id shows that the piece itself changed rooms and kept its time of production,
        // rather than a new one being made.
        Assert.Equal(tree.id, piece.gardenObjectVO.id);
        Assert.True(piece.HasStock);
        Assert.DoesNotContain(tree, App.core.gardenVOs[0].objects);
    }

    [Fact]
    public void A_rug_from_the_store_lies_where_nothing_hides_it()
    {
        const string rug = "code_item_1007_0012";
        var room = Open();
        App.core.items.Add(new ItemVO(rug, 9));
        var menu = Stage.Root.GetBelow<GardenBuildingMenu>(hiddenToo: true)!;
        // The first rug is taken out just to learn which spot the room picks when the table isn't
        // there, and then goes back.
        var place = Take().gb3d.localPosition;
        menu.OnClickReturn();
        Play(0.5);
        var table = Stage
            .Root.GetAllBelow<GardenBuilding2d>()
            .Find(static piece => piece.gardenObjectVO.garden_object_code == "code_furniture_0108_01")!;
        table.gb3d.localPosition = place;
        // The cells have to be worked out again from the new position, or the second rug would be
        // compared with the place where the table stood before.
        table.UpdateGridPos();

        Assert.Empty(Take().grids.Intersect(table.grids));

        GardenBuilding2d Take()
        {
            room.OnClickHaveBuildingIcon(rug, "");
            return Stage.Root.GetAllBelow<GardenBuilding2d>().Find(static piece => piece.ableToDrag)!;
        }
    }

    [Fact]
    public void Of_two_alike_the_same_one_leaves_its_room_for_the_player_and_for_the_server()
    {
        Open();
        var (here, there) = (App.core.gardenVOs[1], App.core.gardenVOs[0]);
        // One of them has been elsewhere meanwhile.
        there.objects.Reverse();
        // Looks for a kind with at least two in this room and as many as the player owns, so no
        // free one and none from a third room can be taken instead.
        string code = there
            .objects.GroupBy(static record => record.item_code)
            .First(static alike => alike.Count() > 1 && alike.Count() == alike.First().itemMaster!.have_num)
            .Key;
        EnterRoom(here);

        Stage.Root.GetBelow<GardenManager>()!.OnClickHaveBuildingIcon(code, there.garden_code);
        Stage.Root.GetBelow<GardenBuildingMenu>(hiddenToo: true)!.OnClickSet();
        PlayUntil(() => IsFree && !ServerRequest.IsAnyUnderway);

        foreach (var room in (GardenVO[])[here, there])
            Assert.Equal(
                OnServer(records =>
                    records.Of<Piece>(App.core.playerVO.id).Where(piece => piece.GardenId == room.id).Select(static piece => piece.Id)
                ),
                room.objects.Select(static record => record.id).Order()
            );
    }

    [Fact]
    public void Who_comes_from_another_room_and_is_sent_away_again_goes_back_there()
    {
        var room = Open();
        var (here, there) = (App.core.gardenVOs[0], App.core.gardenVOs[1]);
        PlayUntil(() => room.GardenUnits.Count == here.units.Count);
        room.PutAwayUnit(room.GardenUnits[0].unitVO);
        // Whoever has something to say to the others is there at once.
        var guest = App.core.unitVOs.Find(unit =>
            !here.units.Exists(entry => entry.unit_id == unit.id)
            && !MasterVO.Instance.garden_special_talk_masters.Exists(talk => talk.IsUnit(unit.unit_code))
        )!;
        there.units.Add(new GardenUnitVO(guest.id));
        // The guest's lodging is stored on the server first, so the test can tell afterwards
        // whether it was touched.
        App.proxy.gardenProxy.UpdateGardenUnit(there);
        PlayUntil(() => Lodgers().Contains(guest.id));

        room.AddUnitFromList(guest, there);
        // He leaves the old room on the client at once, so putting him away has to restore this
        // entry and not merely drop him from the new room.
        Assert.Empty(there.units);
        room.PutAwayUnit(guest);

        // Nothing is sent before the list closes.
        Assert.False(ServerRequest.IsAnyUnderway);
        Assert.Equal([guest.id], there.units.ConvertAll(static entry => entry.unit_id));
        Assert.Equal([guest.id], Lodgers());

        List<int> Lodgers() => OnServer(records => records.Find<Garden>(there.id)!.UnitIds);
    }

    [Fact]
    public void A_floor_lies_there_as_soon_as_it_is_bought_and_the_old_one_again_when_the_server_refuses()
    {
        var room = Open();
        var objects = App.core.gardenVOs[0].objects;
        var old = objects.Find(static record => record.category == (int)GardenObjectMasterVO.CATEGORY.FLOOR)!;
        var other = MasterVO.Instance.garden_object_masters.Find(piece =>
            piece.category == old.category && piece.is_sold_always && piece.code != old.garden_object_code
        )!;
        Server.Faults.Whim = static path =>
            path.EndsWith("/buy_and_put", StringComparison.Ordinal) ? new PlannedFault(path, Fault.Refuse, Message: "売り切れです") : null;

        room.OnClickShopBuildingIcon(other.itemMasterVO!.code);
        // The new floor has taken the old one's place before the server answers, as no time has
        // been played since the click.
        Assert.Equal([other.code], Floors());
        PlayUntilMessage();

        Assert.Equal([old.garden_object_code], Floors());
        Assert.Contains(old, objects);

        IEnumerable<string> Floors() =>
            objects.Where(record => record.category == old.category).Select(static record => record.garden_object_code);
    }

    [Fact]
    public void Two_floors_that_are_alike_are_not_exchanged()
    {
        var room = Open();
        var floors = App.core.gardenVOs.ConvertAll(Floor);

        room.OnClickHaveBuildingIcon(floors[1].item_code, App.core.gardenVOs[1].garden_code);
        PlayUntil(() => !ServerRequest.IsAnyUnderway);

        // The records are compared and not their codes: the codes are alike, so an exchange would
        // go unseen.
        Assert.Equal(floors, App.core.gardenVOs.ConvertAll(Floor));

        static GardenObjectVO Floor(GardenVO garden) =>
            garden.objects.Find(static record => record.masterVO.kind == (int)GardenObjectMasterVO.KIND.FLOOR)!;
    }

    [Fact]
    public void A_room_opens_with_its_chapter_for_somebody_who_has_seen_it_locked()
    {
        const string opened = "code_area_main_0104";
        LogInAndWait();
        int playerId = App.core.playerVO.id;
        // The key joins the player's id and the area's code. The area has to go before the first
        // visit, so that the room is locked when the garden is first loaded.
        OnServer(records => records.Remove(records.Find<Area>($"{playerId} {opened}")!));
        GoToRoom();
        var green = MasterVO.Instance.GardenMasterDic.Find("green")!;
        Assert.DoesNotContain(green, App.core.playerVO.ableToUseGardenList);
        Assert.Equal("灯火の港", green.AreaName);

        // The server and the client are told separately, as no quest is really played. The second
        // visit must then work out the list again and not keep that of the first.
        OnServer(records => records.Add(new Area { PlayerId = playerId, AreaCode = opened }));
        App.proxy.questProxy.UpdateWithQuestResultVO(new QuestResultVO { area = new AreaVO { area_code = opened } });
        GoToRoom();
        Assert.Contains(green, App.core.playerVO.ableToUseGardenList);
    }

    /// <summary>He has not been at home since he logged in.</summary>
    [Fact]
    public void From_somebody_elses_room_a_list_leads_to_all_of_ones_own()
    {
        LogInAndWait();
        // GoToRoom isn't used here, as it would load the player's own rooms first and hide a list
        // that depends on that.
        GardenSceneController.LoadOtherGarden(-1, AppLoader.MODAL_TYPE.NORMAL);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Garden && IsFree && IsShown("RoomButton"));
        Play(1);

        Tap("RoomButton");
        Play(0.5);

        Assert.Equal(4, Stage.Root.GetAllBelow<Scenes.Garden.GardenList.GardenListItem>().Count);
    }

    /// <summary>Nothing is sent any more then.</summary>
    [Fact]
    public void What_is_put_away_as_a_day_ends_still_stands_there_on_the_next()
    {
        var room = Open();
        var before = Pieces();
        // A whole day passes, so putting the piece away ends in a message and the way back to the
        // start instead of being stored.
        Time.Advance(24 * 60 * 60);
        room.OnClickBuilding(Stage.Root.GetAllBelow<GardenBuilding2d>()[0], ableToProduce: false);
        Stage.Root.GetBelow<GardenBuildingMenu>(hiddenToo: true)!.OnClikckPutAway();
        PlayUntilMessage();
        Assert.NotEqual(before, Pieces());
        Tap("ConfirmButton");
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !SceneLoader.Instance.IsSwitching);

        LogInAndWait();
        GoToRoom();
        Assert.Equal(before, Pieces());

        // ToList takes a snapshot. A deferred query would read the room anew when it is compared,
        // so before and after would come out the same.
        static IEnumerable<int> Pieces() => App.core.gardenVOs[0].objects.Select(static piece => piece.id).Order().ToList();
    }

    private GardenManager Open()
    {
        LogInAndWait();
        GoToRoom();
        return Stage.Root.GetBelow<GardenManager>()!;
    }

    /// <summary>From one room into another.</summary>
    private void EnterRoom(GardenVO garden)
    {
        GardenSceneController.LoadMyGarden(garden);
        // The old room's manager may still be found during the switch, so its garden is compared
        // with the one asked for.
        PlayUntil(() => IsFree && Stage.Root.GetBelow<GardenManager>() is var room && room != null && room.gardenVO == garden);
        Play(1);
    }

    private void GoToRoom()
    {
        GardenSceneController.LoadMyGarden();
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Garden && IsFree && IsShown("Objects"));
    }
}
