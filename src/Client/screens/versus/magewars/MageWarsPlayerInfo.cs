/*
 * Shows one fighter, and serves the player's own panel, the ranking rows and the random targets
 * alike. Both forms of Iniaitlize store the id and the force and then call Show, which reads the
 * stored force. The form for a ranking entry also fills in place, results and points; after the
 * form for a player, the caller sets these himself. Layouts may leave out many of the parts, so
 * the setters test for them before writing.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.MageWars;

/// <summary>Somebody who fights for one of the forces: who he is, and how he has fared.</summary>
public sealed class MageWarsPlayerInfo : Component
{
    public string displayId { get; private set; } = "";

    public int group { get; private set; }

    /// <summary>
    /// Leaves place, results and points as they were; MageWarsManager.UpdateInfo sets them right
    /// afterwards.
    /// </summary>
    public void Iniaitlize(PlayerVO player)
    {
        (displayId, group) = (player.display_id, player.group);
        Show(player.name, player.rank, player.favorite_unit_code);
    }

    public void Iniaitlize(RankingVO ranking)
    {
        (displayId, group) = (ranking.ranker_display_id, ranking.ranker_group);
        Show(ranking.ranker_name, ranking.ranker_rank, ranking.ranker_appearance_code);
        SetRanking(ranking.rank);
        SetBattleResults(ranking.ranker_battle_result);
        SetMagePoint(PointsOf(ranking));
    }

    public void SetFaceIcon(string iconPath)
    {
        if (_favoriteIcon != null)
            _favoriteIcon.SetByPath(iconPath);
    }

    /// <param name="place">0 for none.</param>
    public void SetRanking(int place)
    {
        if (_rankingText != null)
            _rankingText.Text = place == 0 ? "--" : $"{place}";
        if (_firstGoldTagGO != null)
            _firstGoldTagGO.Active = place == 1;
    }

    /// <summary>
    /// Won out of fought: three victories in five attacks read 3/5.
    /// </summary>
    public void SetBattleResults(GuardianBattleResultsVO results)
    {
        if (_offenceText != null)
            _offenceText.Text = $"{results.offense.won}/{results.offense.total}";
        if (_defenceText != null)
            _defenceText.Text = $"{results.defense.won}/{results.defense.total}";
    }

    public void SetMagePoint(int points)
    {
        if (_imageNum != null)
            _imageNum.Text = points.NumberWithDelimiter();
    }

    /// <summary>
    /// The value comes as text. Null or empty counts as 0 and "1200" gives 1200, while text that is
    /// no whole number, or one too large for an int, throws.
    /// </summary>
    public static int PointsOf(RankingVO ranking) =>
        string.IsNullOrEmpty(ranking.value) ? 0 : int.Parse(ranking.value, CultureInfo.InvariantCulture);

    [Bound]
    private Label _playerNameText = null!;

    /// <summary>
    /// Each of these may be missing from a layout, so test for null before use.
    /// </summary>
    [Bound(Optional = true)]
    private Label? _playerRankImage,
        _offenceText,
        _defenceText,
        _rankingText,
        _imageNum,
        _ownForce;

    [Bound]
    private ForceIcon _forceIcon = null!;

    /// <summary>The player's favourite fighter: a face, or all of him where there is room.</summary>
    [Bound(Optional = true)]
    private SimpleUnitIcon? _favoriteIcon;

    [Bound(Optional = true)]
    private Figure? _favoriteFigure;

    /// <summary>The cloth of his force, which hangs behind him.</summary>
    [Bound(Optional = true)]
    private ForceIcon? _forceCloth;

    [Bound(Optional = true)]
    private Node? _firstGoldTagGO;

    /// <summary>
    /// The force must already be stored in group, since it is not passed in.
    /// </summary>
    private void Show(string name, int rank, string unitCode)
    {
        _playerNameText.Text = name;
        if (_playerRankImage != null)
            _playerRankImage.Text = $"ランク {rank}";
        _forceIcon.SetIcon(group);
        if (_forceCloth != null)
            _forceCloth.SetIcon(group);
        if (_ownForce != null)
            _ownForce.Text = MageWarsForceSelectScreen.unitGroupDic.GetValueOrDefault(group, "");
        // A null code is replaced because a dictionary throws on a null key. For an unknown unit
        // the method ends here, with name, rank and force already shown.
        if (!MasterVO.Instance.UnitMasterDic.TryGetValue(unitCode ?? "", out var unit))
            return;
        if (_favoriteIcon != null)
            _favoriteIcon.Set(unit.code);
        if (_favoriteFigure != null)
            _favoriteFigure.WhenLoaded<FigureSheet>(unit.GetChipPath, sheet =>
            {
                // The figure can play only once it has its sheet, so both steps wait for the
                // loading.
                _favoriteFigure.Sheet = sheet;
                _favoriteFigure.Play("wait_R", loop: true);
            });
    }
}
