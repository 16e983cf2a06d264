/*
 * Leads from an event's button to the scene its flag names, with the button's kind code as the
 * target except for the free quests.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>Where an event's buttons lead that belong to other scenes.</summary>
public static class EventJumps
{
    public static void Go(EventSectionButtonMasterVO button)
    {
        // The first flag that is set wins; a button with none of them does nothing.
        if (button.isGachaButton)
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
