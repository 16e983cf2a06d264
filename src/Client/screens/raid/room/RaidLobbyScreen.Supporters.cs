using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Raid;

// The tabs between the party and those who stand by it. Nothing opens them: whoever is ready brings no supporters, so their places are empty
// and players see the party alone.
public sealed partial class RaidLobbyScreen
{
    public override bool IsEditBattleParty() => !_supportPlaces.Active;

    public void OnClickMainUnitTab(bool isOn)
    {
        if (!isOn || !CanHaveSupporters)
            return;
        _supporters.Play("Raid_Support_to_Normal");
        _partyEditUnitListWindow.Close();
        UpdateFilter();
        ShowStates();
    }

    public void OnClickSupportTab(bool isOn)
    {
        if (!isOn)
            return;
        if (CanHaveSupporters)
        {
            _supporters.Play("Raid_Normal_to_Support");
            return;
        }
        _battlePartyTab.IsOn = true;
        ShortMessage.Show("支援部隊はランク30から利用可能です");
    }

    [Bound]
    private Animator _supporters = null!;

    [Bound]
    private Node _supportPlaces = null!;

    [Bound]
    private Toggle _battlePartyTab = null!;

    private static bool CanHaveSupporters => App.core.playerVO.rank >= App.core.gameInfoVO.support_unit_useable_rank;
}
