namespace Scenes.Shared;

public sealed class MainMenu : Component
{
    public void OnClickScenarioButton() { }
    public void OnClickQuestListButton() { }
    public void OnClickUnitButton() { }
    public void OnClickEquipmentButton() { }
    public void OnClickGachaButton() { }
    public void OnClickShopButton() { }
    public void OnClickExchangeButton() { }
    public void OnClickWorldButton() { }
    public void OnClickBountyButton() { }
    public void OnClickPresentBoxButton() { }
    public void OnClickRoomButton() { }
    public void OnClickNotificationButton() { }
}
