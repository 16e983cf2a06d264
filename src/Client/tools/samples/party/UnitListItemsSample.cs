/*
 * Lays out cells of four kinds of unit list on one sheet, each with a word for its state. Show
 * opens the sheet and then passes a row of data for each cell to Add, which gives it the next unit
 * and lets the cell draw itself.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Garden.GardianDeploy.UnitList;
using Scenes.Garden.UnitList;
using Scenes.Home;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

/// <summary>The cells of a tower's, a profile's, a room's and a guardian's list, which all lists leave to the cell that they share.</summary>
public sealed class UnitListItemsSample : ISample
{
    public void Show(Stage stage)
    {
        sheet = PartSheet.Open(stage);
        Add<TowerUnitItem, TowerUnitItemData>(new() { hp = 400, mp = 20 }, "hurt");
        Add<TowerUnitItem, TowerUnitItemData>(new() { hp = 900, IsSelected = true }, "chosen");
        Add<TowerUnitItem, TowerUnitItemData>(
            new()
            {
                hp = 0,
                mp = 0,
                enabled = false,
            },
            "down"
        );
        Add<ProfileUnitItem, ProfileUnitItemData>(new(), "profile");
        Add<ProfileUnitItem, ProfileUnitItemData>(new() { isSelected = static _ => true }, "chosen");
        sheet.NextRow();
        Add<GardenUnitListItem, GardenUnitListItemData>(new() { gardenCode = "red" }, "lives in a room");
        Add<GardenUnitListItem, GardenUnitListItemData>(new() { selected = true }, "chosen");
        var posts = new GuardianBaseVO { hp_unit_ids = [] };
        // Reads count without moving it on, so the post goes to the unit that the next Add will
        // take. Seven cells came before, so unit 7 has the role and unit 8, in the last cell, has
        // none.
        posts.Post(StatusVO.KIND.PHYSICAL_OFFENCE, App.core.unitVOs[count].id);
        Add<GuardianUnitListItem, GuardianUnitListItemData>(new() { guardianBaseVO = posts, selected = true }, "has a role");
        Add<GuardianUnitListItem, GuardianUnitListItemData>(new() { guardianBaseVO = posts }, "has none");
    }

    private PartSheet sheet = null!;
    private int count;

    /// <summary>
    /// The constraints let a cell be paired only with its own type of row. Each call uses up one
    /// unit, so Show needs nine in App.core.unitVOs.
    /// </summary>
    private void Add<TItem, TData>(TData row, string word)
        where TItem : UnitListItem<TData>
        where TData : UnitListItemData
    {
        row.unitVO = App.core.unitVOs[count++];
        sheet.Add<TItem>(word).UpdateContent(row);
    }
}
