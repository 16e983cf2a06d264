/*
 * Opens the window that lists units for a furnished room, with callbacks that move units in and
 * out of the room's own list in memory. SampleRoom supplies the room, and residents are added only
 * if it has none.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden.UnitList;

namespace Orvane.Tools;

/// <summary>Who lives in the room; two do, and one lives next door.</summary>
public sealed class GardenUnitListWindowSample : ISample
{
    public IReadOnlyList<string> States => [];

    public void Show(Stage stage)
    {
        var room = SampleRoom.Furnish(stage);
        var units = App.core.unitVOs;
        // A room that already has residents is left as it is. The last garden gets one unit too,
        // so that the window has somebody living elsewhere.
        if (room.units.Count == 0)
        {
            room.units.AddRange([new(units[3].id), new(units[5].id)]);
            App.core.gardenVOs[^1].units.Add(new(units[7].id));
        }
        var window = Dialogs.New<GardenUnitListWindow>(SceneLoader.Instance.mainContentGO);
        window.Initialize(
            units,
            room,
            null,
            null,
            (unit, other) =>
            {
                // The unit leaves its other room, if it has one, before it is added here;
                // otherwise it would be listed in both.
                other?.units.RemoveAll(lodger => lodger.unit_id == unit.id);
                room.units.Add(new GardenUnitVO(unit.id));
            },
            unit => room.units.RemoveAll(lodger => lodger.unit_id == unit.id),
            null,
            isTrainingCamp: false
        );
        window.Show();
    }

    public void Enter(Stage stage, string state) { }
}
