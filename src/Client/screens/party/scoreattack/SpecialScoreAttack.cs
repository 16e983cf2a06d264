using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>What the panels of the special score attack have in common.</summary>
internal static class SpecialScoreAttack
{
    /// <summary>Null once the last term has ended.</summary>
    public static ScoreAttackTermMasterVO? Term => ScoreAttackTermMasterVO.OpenSpecialTerm;

    public static List<ScoreOptionMasterVO> Options => Term?.GetScoreOptionMasters ?? [];

    public static SpScoreAttackMemberVO? Member => App.core.playerVO.currentSpScoreAttackMember;

    /// <summary>What the player has taken upon himself for a higher score.</summary>
    public static List<ScoreOptionMasterVO> ChosenRules =>
        Options.FindAll(static option => option.isBattleOption && Member?.option_codes.Contains(option.code) == true);

    public static int CostLimit => SpecialScoreAttackStatus.Instance.limit_cost;

    /// <summary>Each cost limit has a party of its own.</summary>
    public static int PartyKind => PartyVO.SP_SCORE_BASE_KIND + CostLimit;

    /// <summary>The party of the chosen limit, or one without anybody.</summary>
    public static PartyVO Party =>
        App.core.partyVOs.Find(static party => party.kind == PartyKind && party.index == 0) ?? new PartyVO { kind = PartyKind };

    /// <summary>Tells that it is over, and leaves.</summary>
    /// <returns>True when it is.</returns>
    public static bool EndIfOver()
    {
        if (Term is null)
            DrawEndDialog();
        return Term is null;
    }

    public static void DrawEndDialog() =>
        DialogManager.Open(
            ConfirmDialog.Build("確認", "SPスコアアタックの開催期間外のため、タイトルに戻ります", App.ReturnToTitle, "確認")
        );

    /// <summary>×2.0 or ×1.25: seven digits are what a float really has.</summary>
    public static string RateText(float rate) =>
        "×"
        + (
            rate == MathF.Floor(rate)
                ? rate.ToString("F1", CultureInfo.InvariantCulture)
                : rate.ToString("G7", CultureInfo.InvariantCulture)
        );
}
