using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>Where an event's buttons lead that belong to other scenes.</summary>
public static class EventJumps
{
    /// <summary>What can be drawn there may end before the page that leads to it.</summary>
    public static bool IsDrawOver(EventSectionButtonMasterVO button) =>
        MasterVO.Instance.GachaMasterDic.Find(button.kind_code) is not { isOpen: true };

    public static void Go(EventSectionButtonMasterVO button)
    {
        if (button.isGachaButton && IsDrawOver(button))
            ShortMessage.Show("現在開催されておりません");
        else if (button.isGachaButton)
            Ways.Open(Place.Gacha, button.kind_code);
        else if (button.isShopButton)
            Ways.Open(Place.Shop, button.kind_code);
        else if (button.isPvpButton)
            Ways.Open(Place.PvpEvent, button.kind_code);
        else if (button.isFreeAreaButton)
            Ways.Open(Place.FreeQuests);
        else if (button.isEventChangeButton)
            EventViewDialog.EventPageSceneLoad(button.kind_code);
    }
}
