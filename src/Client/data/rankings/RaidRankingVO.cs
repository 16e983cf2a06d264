namespace Orvane.VO;

/// <summary>What the rankings of raid parties share: a party of up to three players and its place.</summary>
public abstract class RaidRankingVO<TMember>
    where TMember : RaidRankingMemberVO
{
    public string quest_code;
    public int owner_id;
    public int member_id_1;
    public int member_id_2;
    public int order;
    public DateTime cleared_at;
    public List<TMember> ranking_members;

    public TMember? owner => Member(owner_id);

    public TMember? member1 => Member(member_id_1);

    public TMember? member2 => Member(member_id_2);

    private TMember? Member(int playerId) => ranking_members.Find(member => member.player_id == playerId);

    public enum RankingIconKind
    {
        Top = 1,
        Second = 2,
        Third = 3,
    }
}
