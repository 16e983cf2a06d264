using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.PvP;

/// <summary>Leads to the party that guards the house, which is the same in all seasons.</summary>
public sealed class PvPDefenseButton : Component
{
    public Button MyButton => Get<Button>()!;

    /// <param name="closed">Runs when the player has laid the party out, or has left it as it was.</param>
    public void Initialize(Action closed) => this.closed = closed;

    public void OnDefensePartyButton()
    {
        var guards = App.core.partyVOs.FindAll(IsOnGuard);
        bool isRegistered = false;
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(
            noCode,
            (int)PartyVO.KINDS.PVP_DEFENSE,
            partyNum: 1,
            (_, _) => isRegistered = true,
            onCloseCallback: () =>
            {
                // Those who were only tried out don't guard anything.
                if (!isRegistered)
                {
                    App.core.partyVOs.RemoveAll(IsOnGuard);
                    App.core.partyVOs.AddRange(guards);
                }
                if (this != null)
                    closed?.Invoke();
            }
        );
        screen.Present();
    }

    internal static bool IsOnGuard(PartyVO party) => party.kind == (int)PartyVO.KINDS.PVP_DEFENSE;

    private const string noCode = "000000000";

    private Action? closed;
}
