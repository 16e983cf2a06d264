using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

/// <summary>From a room that a list shows, or that a phrase has opened, to a seat in it.</summary>
internal static class RoomDoor
{
    private const string notFound = "部屋が見つかりませんでした";

    /// <summary>Looks for the room whose phrase the player knows.</summary>
    /// <param name="mayEnter">A room that is not for him is as good as none.</param>
    public static void AskForPhrase(Predicate<MatchingVO> mayEnter, Action<MatchingVO> found)
    {
        var dialog = Dialogs.New<InputSecretWordDialog>();
        dialog.Initialize(
            phrase =>
                App.proxy.matchingProxy.SearchSecretRoom(
                    phrase,
                    room =>
                    {
                        if (!mayEnter(room))
                        {
                            ShortMessage.Show(notFound);
                            return;
                        }
                        if (!room.IsListedFor(App.core.playerVO))
                        {
                            ShortMessage.Show(RaidQuestInfoScreen.RankIsTooLow(room.raidMasterVO));
                            return;
                        }
                        if (dialog != null)
                            dialog.Close();
                        found(room);
                    },
                    static answer =>
                    {
                        // A broken line has been told, and leads to the title.
                        if (AppLoader.HasRefused(answer))
                            ShortMessage.Show(AppLoader.MessageOf(answer) is { Length: > 0 } words ? words : notFound);
                    }
                ),
            isMakeRoom: false
        );
        DialogManager.Open(dialog);
    }

    /// <summary>Tells what the raid asks for, and goes on if the player has it and agrees.</summary>
    public static void OpenRaidTicketDialog(MatchingVO room, Action goOn)
    {
        var dialog = Dialogs.New<RaidTicketDialog>();
        dialog.Initialize(room.raidMasterVO, goOn, null);
        DialogManager.Open(dialog);
    }

    /// <summary>The player chooses his party and goes in. Whoever is refused is back where he was, and knows why.</summary>
    public static void Enter(MatchingVO room, PartyEditScreen.BEGINNERBONUS_KIND bonus)
    {
        var quest = room.questMasterVO!;
        var parties = Dialogs.New<PartyEditScreen>();
        parties.Initialize(
            quest.code,
            PartyEditScreen.PARTY_KIND_FOR_RAID,
            partyNum: 1,
            (unitIds, supportUnitIds) => GoExpeditionAction(quest.code, room.id, unitIds, supportUnitIds),
            beginnerKind: bonus
        );
        parties.SetDecideButtonText();
        parties.Present();
    }

    /// <summary>Takes the seat.</summary>
    public static void GoExpeditionAction(string questCode, int roomId, List<int> unitIds, List<int> supportUnitIds) =>
        App.proxy.matchingProxy.Join(
            roomId,
            unitIds,
            supportUnitIds,
            _ =>
            {
                ScreenManager.Return();
                RaidLobbyScreen.Show(questCode);
            },
            static answer =>
            {
                if (!AppLoader.HasRefused(answer))
                    return;
                ScreenManager.Return();
                ShortMessage.Show(AppLoader.MessageOf(answer));
            }
        );
}
