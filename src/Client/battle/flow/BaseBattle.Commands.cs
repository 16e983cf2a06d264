using Newtonsoft.Json.Linq;

namespace Orvane.Battle;

// The player's orders. After the battle has been left they go nowhere.
public abstract partial class BaseBattle
{
    public void BattleSpeedCmd(bool speed2x) => _realtimeBattleProxy?.BattleSpeedCmd(speed2x);

    public void BattlePauseCmd(bool pause) => _realtimeBattleProxy?.BattlePauseCmd(pause);

    public void SetAICmd(bool on)
    {
        IsAutomatic = on;
        _realtimeBattleProxy?.SetAICmd(on);
    }

    /// <summary>The player's party fights by itself: he wants it so, or the battle does.</summary>
    public bool IsAutomatic { get; private set; }

    public void SetManualCmd(int battle_index, bool manual) => _realtimeBattleProxy?.SetManualCmd(battle_index, manual);

    public void Surrender() => _realtimeBattleProxy?.SurrenderCmd();

    /// <summary>The party wants to come back onto the field.</summary>
    public void SortieCmd(Action accepted, Action rejected)
    {
        sortie = new(accepted, _ => rejected());
        _realtimeBattleProxy?.BattleSortieCmd();
    }

    public void SortieCmdResponse(bool accepted) => Answer(ref sortie, accepted, null);

    /// <summary>The party wants to leave the field for a while.</summary>
    public void WaitCmd(Action accepted, Action<JToken?> rejected)
    {
        withdrawal = new(accepted, rejected);
        _realtimeBattleProxy?.BattleWaitCmd();
    }

    public void WaitCmdResponse(bool accepted, JToken? body) => Answer(ref withdrawal, accepted, body);

    private Question? sortie;
    private Question? withdrawal;

    private sealed record Question(Action Accepted, Action<JToken?> Rejected);

    private static void Answer(ref Question? question, bool accepted, JToken? body)
    {
        var asked = question;
        question = null;
        if (accepted)
            asked?.Accepted();
        else
            asked?.Rejected(body);
    }
}
