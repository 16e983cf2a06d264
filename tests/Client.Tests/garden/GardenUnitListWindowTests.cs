/*
 * Exercises the window that lists fighters for a room, through the sample the constructor shows,
 * with gardenVOs[0] as the room being filled. Tests call OnClickUnitListItem in place of a tap,
 * then compare the list rows, the counter, the toast or the rooms' own unit lists.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Garden.UnitList;
using Scenes.Shared.Icon;

namespace Client.Tests.garden;

public class GardenUnitListWindowTests : GameTest
{
    private readonly GardenUnitListWindow window;
    private readonly GardenVO room;

    public GardenUnitListWindowTests()
    {
        new GardenUnitListWindowSample().Show(Stage);
        window = Stage.Root.GetBelow<GardenUnitListWindow>()!;
        room = App.core.gardenVOs[0];
        Play(0.5);
    }

    [Fact]
    public void Those_who_live_somewhere_come_first_and_move_out_with_a_tap()
    {
        var rows = window.Node.GetBelow<GardenUnitListScrollView>()!.tableData;
        // Sorting before comparing leaves the order among the first four open. What counts is that
        // the three who live somewhere are among them, with one who lives nowhere.
        Assert.Equal(["white", "white", "red", ""], rows.Take(4).Select(static row => row.gardenCode).Order().Reverse());
        Assert.Equal("2/4", Find("SetText").Get<Label>()!.Text);

        window.OnClickUnitListItem(Unit(room.units[0].unit_id));

        Assert.Equal("1/4", Find("SetText").Get<Label>()!.Text);
        rows = window.Node.GetBelow<GardenUnitListScrollView>()!.tableData;
        Assert.Equal(["white", "red", ""], rows.Take(3).Select(static row => row.gardenCode).Order().Reverse());
    }

    [Fact]
    public void Nobody_moves_into_a_full_room_or_away_from_a_camp()
    {
        var others = App.core.unitVOs.FindAll(static unit =>
            !App.core.gardenVOs.Exists(room => room.units.Exists(l => l.unit_id == unit.id))
        );
        // The one at camp is refused and stays outside, so three others are tried next: two fill
        // the room from 2 to 4 and the third brings the message.
        App.core.playerVO.progress_training_camp_parties.Add(new TrainingCampPartyVO { unit_ids = [others[0].id] });
        window.OnClickUnitListItem(others[0]);
        Assert.Equal("合宿に出撃中の闘士は配備できません", Toast);

        foreach (var unit in others.Skip(1).Take(3))
            window.OnClickUnitListItem(unit);

        Assert.Equal("配備できる闘士は4体までです", Toast);
        Assert.Equal(4, room.units.Count);
    }

    [Fact]
    public void Somebody_from_another_room_is_asked_for()
    {
        var next = App.core.gardenVOs[1];
        int lodger = next.units[0].unit_id;
        window.OnClickUnitListItem(Unit(lodger));
        Play(0.5);
        Tap("YesButton");

        Assert.Empty(next.units);
        Assert.Contains(room.units, unit => unit.unit_id == lodger);
    }

    [Fact]
    public void Shown_again_the_list_is_where_it_was_and_all_rings_pulse_in_step()
    {
        var list = window.Node.GetBelow<GardenUnitListScrollView>()!;
        list.setFirstVerticalPosition(20);
        window.Close();
        Play(0.5);
        window.Show();
        Assert.Equal(20, list.CachedScrollRect.Content.Position.Y);

        // Lets the rings already shown get into their pulse. The tap adds a third, and the three
        // must then read 0, so the old ones have to start again together with the new one.
        Play(0.7);
        window.OnClickUnitListItem(
            App.core.unitVOs.Find(static unit => !App.core.gardenVOs.Exists(room => room.units.Exists(l => l.unit_id == unit.id)))!
        );

        var rings = list.Node.GetAllBelow<UnitIcon>().ConvertAll(static icon => icon.cursorObject!).FindAll(static ring => ring.Active);
        Assert.Equal([0, 0, 0], rings.ConvertAll(static ring => ring.Get<Animator>()!.NormalizedTime));
    }

    private static string Toast => ShortMessage.instance.Node.GetBelow<Label>()!.Text;

    private static UnitVO Unit(int id) => UnitVO.FindBy(id)!;
}
