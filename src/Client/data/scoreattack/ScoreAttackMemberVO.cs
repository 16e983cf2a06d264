using Newtonsoft.Json.Linq;

namespace Orvane.VO;

/// <summary>Where the player stands in the score attack.</summary>
public class ScoreAttackMemberVO
{
    public int grade;
    public int score;
    public int crown_kind;
    public bool skipable;
    public int max_difficulty;

    /// <summary>The recommended rank of the quest cleared last.</summary>
    public int currentClearQuestLv;
    public int highest_border;
    public int higher_border;
    public int keep_border;

    public int GetHighestBorder => highest_border;

    public int GetHigherBorder => higher_border;

    public int GetKeepBorder => keep_border;

    public bool IsPutCrown => crown_kind != (int)CrownKind.NONE && ScoreAttackTermMasterVO.IsAnyOpen;

    /// <exception cref="FormatException">A border is missing: read as 0, every score would have passed it.</exception>
    public void SetBorder(JObject jsonData)
    {
        (highest_border, higher_border, keep_border) = (Border("highest_border"), Border("higher_border"), Border("keep_border"));
        skipable = jsonData.Value<bool?>("skipable") ?? skipable;

        int Border(string key) => jsonData.Value<int?>(key) ?? throw new FormatException($"The reply lacks '{key}'.");
    }

    public enum CrownKind
    {
        NONE = 0,
        BRONZE = 1,
        SILVER = 2,
        GOLD = 3,
        RAINBOW = 4,
    }
}
