namespace Orvane.VO;

/// <summary>One ranking that players can look up.</summary>
public class RankingMasterVO
{
    public string code;
    public string name;
    public string event_code;
    public int kind;

    /// <summary>What is ranked within the kind.</summary>
    public string kind_code;

    public EventMasterVO? event_master => MasterVO.Instance.EventMasterDic.Find(event_code);

    /// <summary>Whether both rank the same kind of thing in events that begin together.</summary>
    public bool IsOtherCategory(RankingMasterVO other) =>
        kind == other.kind && event_master?.beginning_at == other.event_master?.beginning_at;

    /// <summary>The ranking of that code; the first of its kind when there is none.</summary>
    public static RankingMasterVO? GetRankingMaster(int kind, string code)
    {
        var ofKind = MasterVO.Instance.ranking_masters.FindAll(row => row.kind == kind);
        return ofKind.Find(row => !string.IsNullOrEmpty(code) && row.code == code) ?? ofKind.FirstOrDefault();
    }

    public static RankingMasterVO? DefaultCategoryFor(int kind, string code) => GetRankingMaster(kind, code);
}
