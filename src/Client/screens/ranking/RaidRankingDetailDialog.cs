/*
 * Shows one company of a raid ranking: Init fills three party panels and the total power, and each
 * panel hides itself when its member is missing.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Ranking;

/// <summary>The parties with which a raid was won fast.</summary>
public sealed class RaidRankingDetailDialog : DialogBase
{
    public void Init(TimeAttackRankingVO ranking)
    {
        // The sum runs over ranking_members, while the panels read owner, member1 and member2.
        // With nobody in the list it is 0.
        _totalPower.Text = $"{ranking.ranking_members.Sum(static member => member.power)}";
        _owner.Set(ranking.owner);
        _member1.Set(ranking.member1);
        _member2.Set(ranking.member2);
    }

    [Bound]
    private RaidRankingParty _owner = null!,
        _member1 = null!,
        _member2 = null!;

    [Bound]
    private Label _totalPower = null!;
}

/// <summary>One of them with his four fighters.</summary>
public sealed class RaidRankingParty : Component
{
    /// <param name="member">None hides it.</param>
    public void Set(TimeAttackRankingMemberVO? member)
    {
        // The labels of a hidden panel keep what they had, so the node must be switched before the
        // early return.
        Node.Active = member is not null;
        if (member is null)
            return;
        _playerName.Text = member.name;
        _playerRank.Text = $"ランク {member.player_rank}";
        _npcIcon.Active = member.npc_flg;
        _party.Set(member.partyVO);
    }

    [Bound]
    private Label _playerName = null!,
        _playerRank = null!;

    [Bound]
    private Node _npcIcon = null!;

    [Bound]
    private RankingParty _party = null!;
}
