using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.EventPage;

/// <summary>With whom a place was won: the parties of the one who holds it, and of those who fought along.</summary>
public sealed class TotalDamageRankingDetailDialog : DialogBase
{
    public void Init(TotalDamageRankingVO ranking)
    {
        var members = ranking.ranking_members;
        _totalPower.Text = $"{members.Sum(static member => member.party_power)}";
        Show(_owner, ranking.owner);
        Show(_member1, members.Find(static member => member.party_index == 1));
        Show(_member2, members.Find(static member => member.party_index == 2));
    }

    [Bound]
    private RankingParty _owner = null!,
        _member1 = null!,
        _member2 = null!;

    [Bound]
    private Label _totalPower = null!;

    private static void Show(RankingParty block, TotalDamageRankingMemberVO? member)
    {
        block.Node.Active = member is not null;
        if (member is not null)
            block.Set(member.party);
    }
}
