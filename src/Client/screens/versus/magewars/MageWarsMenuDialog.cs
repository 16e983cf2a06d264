/*
 * Offers the ways from this war to the arena and to the alliances' ranking. Initialize enables
 * each button only while its contest is on, and marks the second when a reward is due. Each button
 * has a second handler, which tells why it cannot be used.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Where else people fight each other.</summary>
public sealed class MageWarsMenuDialog : DialogBase
{
    public void Initialize()
    {
        _guardianButton.Interactable = PvpMasterVO.OpenSeason is not null;
        // Off when there is no war, and also when its code is null or empty.
        _clanRankingButton.Interactable = ClanBattleMasterVO.GetShowClanMaster is { code.Length: > 0 };
        _clanRankingMentionGO.Active = AbleToReceiveClanPt();
    }

    /// <summary>Whether what the player has done for his alliance has earned him something.</summary>
    public static bool AbleToReceiveClanPt()
    {
        var player = App.core.playerVO;
        int received = player.clan_last_received_point;
        // A missing war or a missing next reward ends the test with false. If the next target is
        // 150, then 150 points are enough and 149 are not.
        return ClanBattleMasterVO.GetShowClanMaster is { } war
            && EventSectionRewardMasterVO.GetNextClanRewardMaster(war.code, received) is { } next
            && player.clan_point >= next.TargetAfter(received);
    }

    public void OnClickGuardianButton() => Ways.Open(Place.Arena, leave: Close);

    public void OnClickGuardianButtonWhenInactive() => ShortMessage.Show("闘技場はまだ開催されていません");

    public void OnClickClanRankingButton()
    {
        Close();
        ClanSceneController.Load(true);
    }

    public void OnClickClanRankingButtonWhenInactive() => ShortMessage.Show("同盟ランキングは現在開催されていません");

    [Bound]
    private Button _guardianButton = null!,
        _clanRankingButton = null!;

    [Bound]
    private Node _clanRankingMentionGO = null!;
}
