/*
 * Draws the player's result under one cost limit: rank, points, crown and a walking-size figure.
 * The figure is the unit stored with the result or, if that has no picture path, the leader of the
 * player's party for this limit. Only in the second case does UpdateSD follow later changes of the
 * party.
 */
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.SpecialScoreAttack;

/// <summary>The player's best under one limit of cost, and who won it.</summary>
public sealed class SpecialScoreAttaclRankingBoardItem : Component
{
    public void Initialize(SpScoreAttackRankingResultVO resultVO)
    {
        // The cost is appended to the text already in the label, so Initialize is meant to run
        // once for each item.
        _costText.Text += resultVO.cost;
        _rankText.Text = resultVO.rank < 1 ? "---位" : $"{resultVO.rank}位";
        _pointText.Text = resultVO.score < 1 ? "---pt" : $"{resultVO.score:#,0}pt";
        ShowCrown(resultVO.sp_crown_kind);
        // Must be set before LeaderPath is called, which finds the party by this kind.
        partyKind = PartyVO.SP_SCORE_BASE_KIND + resultVO.cost;
        string? recordPath = MasterVO.Instance.UnitMasterDic.Find(resultVO.display_unit_code)?.GetChipPath;
        isNonRecord = string.IsNullOrEmpty(recordPath);
        LoadAndSetSD(isNonRecord ? LeaderPath() : recordPath!);
    }

    /// <param name="kind">0 for none.</param>
    public void ShowCrown(int kind)
    {
        _crownImage.Node.Active = kind != 0;
        _crownImage.Picture = RecordPictures.Crown(kind) ?? _crownImage.Picture;
    }

    /// <summary>Another may lead the party now.</summary>
    public void UpdateSD()
    {
        // A recorded unit gives an empty path here and so stays as it is. The figure is loaded
        // again only when the leader's path differs from the current one.
        string path = isNonRecord ? LeaderPath() : "";
        if (path.Length > 0 && path != currentSDPath)
            LoadAndSetSD(path);
    }

    public void LoadAndSetSD(string path)
    {
        currentSDPath = path;
        if (path.Length > 0)
            _sdParent.WhenLoaded<FigureSheet>(path, sheet =>
            {
                _nonRecordSdImage.Active = false;
                _sdParent.Sheet = sheet;
                _sdParent.Play(ChipController.AnimWaitNormal_1 + ChipController.Direction_R, loop: true);
            });
    }

    [Bound]
    private Figure _sdParent = null!;

    [Bound]
    private Label _costText = null!,
        _rankText = null!,
        _pointText = null!;

    /// <summary>Stands there until somebody does.</summary>
    [Bound]
    private Node _nonRecordSdImage = null!;

    [Bound]
    private Image _crownImage = null!;

    private int partyKind = -1;
    private bool isNonRecord;
    private string currentSDPath = "";

    /// <summary>Of whoever leads the party for this limit; otherwise of its first fighter.</summary>
    private string LeaderPath()
    {
        var party = App.core.partyVOs.Find(party => party.kind == partyKind);
        var leader = party?.party_units.Find(slot => slot.unit_index == party.leader_index)?.GetSpScoreAttackUnitVO();
        // Reached when the leader's slot is missing or holds no unit; the first slot with a unit
        // is used. With no party or no units the path is empty.
        leader ??= party?.party_units.Select(static slot => slot.GetSpScoreAttackUnitVO()).FirstOrDefault(static unit => unit is not null);
        return leader?.unitMaster.GetChipPath ?? "";
    }
}
