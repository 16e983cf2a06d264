/*
 * Shows a list of weapons with an info panel beside it. The sample creates the shelf, hands it the
 * player's weapons and then plays the states on it by opening balloons, setting toggles and
 * clicking weapons. WeaponShelf passes the rows of its base class on to the scroll view, and puts
 * a weapon in the panel at the start and after each click.
 */
using Orvane.Core;
using Scenes.Shared;

namespace Orvane.Tools;

/// <summary>A list of weapons to pick from: sorted, filtered, and with the panel beside it.</summary>
public sealed class WeaponShelfSample : ISample
{
    public IReadOnlyList<string> States => ["sorting", "filtering", "picked", "unit"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        shelf = stage.Assets.Template("templates/samples/parts/WeaponShelf").Create<WeaponShelf>();
        shelf.InitListData(App.core.playerVO.weapons);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "sorting":
                shelf.Sorting.Show();
                break;
            case "filtering":
                shelf.Filtering.Show();
                SwitchOn("RarityFilterToggleParent", 2);
                SwitchOn("OtherFilterToggleParent", 0);
                break;
            case "picked":
                // Both clicks go through the sorted list, which must hold at least seven weapons.
                // The second one decides what the panel shows, until SetAsProduce is called with a
                // weapon from the player's own, unsorted list.
                shelf.OnClickWeaponListItem(shelf.SortedWeaponList()[6]);
                shelf.OnClickWeaponListItem(shelf.SortedWeaponList()[1]);
                shelf.Module.SetAsProduce(App.core.playerVO.weapons[1], 900);
                break;
            case "unit":
                shelf.Module.UpdateAfterEquipUnitStatusUI(App.core.unitVOs[0]);
                break;
        }
    }

    private WeaponShelf shelf = null!;

    /// <summary>
    /// The row is found by its node's name, and place counts from zero: 2 is the third toggle.
    /// </summary>
    private void SwitchOn(string row, int place) => shelf.Node.Find(row)![place].Get<Toggle>()!.IsOn = true;
}

public sealed class WeaponShelf : MultiSelectWeaponListGroup<MultiSelectWeaponListItemData>
{
    public Scenes.Shared.WeaponList.WeaponSortBalloon Sorting => _weaponSortBalloon;

    public Scenes.Shared.WeaponList.WeaponFilterBalloon Filtering => _weaponFilterBalloon;

    public WeaponInfoModule Module => _weaponInfoModule;

    /// <summary>
    /// The base class gets the rows first, then the scroll view that is bound here.
    /// </summary>
    public override void UpdateScrollView(List<MultiSelectWeaponListItemData> listItemDatas)
    {
        base.UpdateScrollView(listItemDatas);
        _weapons.Init(listItemDatas, fixPos: false);
    }

    public override void OnClickWeaponListItem(VO.WeaponVO weaponVO)
    {
        base.OnClickWeaponListItem(weaponVO);
        Show(weaponVO);
    }

    /// <summary>
    /// Fills the panel before anything is clicked; with no weapon in the list the index would
    /// throw.
    /// </summary>
    protected override void OnStarted() => Show(SortedWeaponList()[0]);

    [Bound]
    private MultiSelectWeaponScrollView _weapons = null!;

    [Bound]
    private WeaponInfoModule _weaponInfoModule = null!;

    private void Show(VO.WeaponVO weapon)
    {
        _weaponInfoModule.Set(weapon);
        _weaponInfoModule.UpdateWeaponUI(0);
    }
}
