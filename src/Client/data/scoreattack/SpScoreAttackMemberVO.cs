namespace Orvane.VO;

/// <summary>Where the player stands in a special score attack under one party cost limit.</summary>
public class SpScoreAttackMemberVO
{
    /// <summary>What all players together have contributed, as the server last told.</summary>
    public static int contribution_point;

    public int player_id;
    public int ranking_id;

    /// <summary>The limit.</summary>
    public int cost;
    public int score;
    public List<string> option_codes;
    public string score_attack_code;
    public int last_received_score;

    /// <summary>Chooses an option in place of the one of its group that the player had saved.</summary>
    /// <param name="optionCodes">The choice to change; without it the saved one.</param>
    public void UpdateOptionCode(string groupCode, string optionCode, List<string>? optionCodes = null)
    {
        var target = optionCodes ?? option_codes;
        var replaced = ScoreAttackTermMasterVO.OpenSpecialTerm?.GetScoreOptionMasters.Find(option =>
            option.kind_group_code == groupCode && option_codes.Contains(option.code)
        );
        if (replaced is not null)
            target.Remove(replaced.code);
        target.Add(optionCode);
    }

    public void RemoveOptionCode(string optionCode, List<string>? optionCodes = null) => (optionCodes ?? option_codes).Remove(optionCode);
}
