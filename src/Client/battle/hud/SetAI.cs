using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>Automatic play as two buttons, of which one is seen. Nothing opens it; players see a lantern that is lit or not.</summary>
public sealed class SetAI : Component
{
    /// <summary>Whoever takes the orders.</summary>
    public static BaseBattle? GetBattle => App.core.currentBattle;

    /// <summary>Shows what the player has chosen before, and tells it to the battle.</summary>
    public void Init()
    {
        if (BattleAuto.Instance.is_auto)
            SetAICmd();
        else
            UnsetAICmd();
    }

    public void SetAICmd()
    {
        Utils.Log("pressed SetAI Button");
        Switch(true);
    }

    public void UnsetAICmd()
    {
        Utils.Log("pressed UnsetAI Button");
        Switch(false);
    }

    /// <summary>Seen while the party fights by itself.</summary>
    [Bound]
    private Node _setAI = null!;

    [Bound]
    private Node _unSetAI = null!;

    private void Switch(bool on)
    {
        if (GetBattle is null)
            return;
        (_setAI.Active, _unSetAI.Active) = (on, !on);
        BattleUIManager.StoreAutomaticPlay(on);
    }
}
