using Orvane.Battle;
using Orvane.VO;

namespace Orvane.Core;

public partial class AppCore
{
    public SoloBattle? currentSoloBattle;
    public RaidBattle? currentRaidBattle;

    /// <summary>Whoever takes the engine's messages.</summary>
    public BaseBattle? currentBattle => currentBattleVO?.battleType == BattleVO.BattleType.RAID ? currentRaidBattle : currentSoloBattle;

    public partial BattleVO? foughtBattleVO => currentBattle?.record;

    public partial bool isBattleFinished => currentBattle is { isBattleFinished: true };

    public partial void ReloadSkillIcons(int battleIndex) => currentBattle?.ReloadSkillIcons(battleIndex);

    public partial void LeaveBattle()
    {
        (currentSoloBattle, currentRaidBattle) = (null, null);
        // Left to fight on, the engine would send what happens there to the next raid.
        App.proxy.realtimeBattleProxy.DestroyLocalBattle();
    }
}
