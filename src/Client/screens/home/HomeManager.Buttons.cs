using Orvane.Core;
using Orvane.SceneController;
using Scenes.MemorialCard;

namespace Scenes.Home;

// Where home leads: what only home has, and at the end the menu's own ways.
public sealed partial class HomeManager
{
    /// <summary>To all weapons. No button leads here yet; players find them in the menu.</summary>
    public void OnClickWarehouseButton() => Ways.Open(Place.Weapons);

    public void OnClickInventoryButton() => Ways.Open(Place.Inventory);

    /// <summary>To the book of everyone.</summary>
    public void OnClickAchievementButton() => Ways.Open(Place.Book);

    /// <summary>To the war of the four forces.</summary>
    public void OnClickMageWarsButton() => Ways.Open(Place.MageWars);

    public void OnClickClanInfo() => Ways.Open(Place.Clan);

    public void OnClickMemorialSceneButton() => Ways.Open(Place.Album);

    public void OnClickPackListButton() =>
        App.proxy.shopProxy.LoadMemorial(static offers =>
        {
            var dialog = Dialogs.New<CardPacksDialog>();
            dialog.Initialize(offers, pushBuyButton: false, isPackOpenComeback: false, updateCardListAction: null);
            DialogManager.Open(dialog);
        });

    public void OnClickWorldButton() => _mainMenu.OnClickWorldButton();

    public void OnClickRoomButton() => _mainMenu.OnClickRoomButton();

    public void OnClickShopButton() => _mainMenu.OnClickShopButton();

    public void OnClickGachaButton() => _mainMenu.OnClickGachaButton();

    public void OnClickUnitButton() => _mainMenu.OnClickUnitButton();

    public void OnClickBountyButton() => _mainMenu.OnClickBountyButton();

    public void OnClickNotificationButton() => _mainMenu.OnClickNotificationButton();

    public void OnClickPresentBoxButton() => _mainMenu.OnClickPresentBoxButton();
}
