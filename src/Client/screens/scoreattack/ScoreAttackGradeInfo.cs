/*
 * Fills the panel that shows where the player stands in the contest: class badge, party figures,
 * border scores, and the coins the score is worth. ScoreAttackGradeInfo.Initialize sets up the
 * three child components and then the badge; of the term it passes on only the coin rate. The
 * children do not call each other. They read the player's data from App.core, so it must be loaded
 * before Initialize runs, and the texts stay as they are until the setters run again.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.ScoreAttack;

/// <summary>The player's class, how far the others are, and those with whom he goes.</summary>
public sealed class ScoreAttackGradeInfo : Component
{
    public void Initialize(ScoreAttackTermMasterVO term)
    {
        _scoreAttackGradeInfoParty.Initialize();
        _scoreAttackGradeInfoBorderLine.Initialize();
        _scoreAttackGradeInfoPlayerInfo.Initialize(term.coin_rate);
        SetGrade();
    }

    public void SetGrade() => _currentGrade.Show(App.core.playerVO.score_attack_member.grade);

    public void OnClickTutorialButton()
    {
        var dialog = Dialogs.New<TutorialDialog>();
        dialog.Initialize("スコアアタック", pages, isFullPath: false);
        DialogManager.Open(dialog);
    }

    private static readonly string[] pages = ["tips_scoreattack_01", "tips_scoreattack_02", "tips_scoreattack_03"];

    [Bound]
    private ScoreAttackGradeInfoParty _scoreAttackGradeInfoParty = null!;

    [Bound]
    private ScoreAttackGradeInfoBorderLine _scoreAttackGradeInfoBorderLine = null!;

    [Bound]
    private ScoreAttackGradeInfoPlayerInfo _scoreAttackGradeInfoPlayerInfo = null!;

    [Bound]
    private GradeBadge _currentGrade = null!;
}

/// <summary>The party that the player has laid out for the contest.</summary>
public sealed class ScoreAttackGradeInfoParty : Component
{
    public void Initialize()
    {
        var parties = App.core.partyVOs;
        // The contest party wins, then the guide's, then whichever party is first in the list. If
        // all three fail, partyVO stays null and SetUnitSD draws nobody.
        partyVO = parties.Find(static party => party.kind == (int)PartyVO.KINDS.SCORE_ATTACK) ?? Guide() ?? parties.FirstOrDefault();
        SetUnitSD();
    }

    /// <summary>
    /// Slots find their place by unit_index, not by their order in the party. Each figure appears
    /// when its own sheet has loaded, and a place that no slot names is left as it was.
    /// </summary>
    public void SetUnitSD()
    {
        foreach (var slot in partyVO?.party_units ?? [])
        {
            // Passes over empty slots and indexes beyond the bound places: with 4 places, index 4
            // is skipped instead of throwing.
            if (slot.unitVO is not { } unit || slot.unit_index >= _partyPositions.Count)
                continue;
            var place = _partyPositions[slot.unit_index];
            place.WhenLoaded<FigureSheet>(unit.chip_path, sheet =>
            {
                place.Sheet = sheet;
                place.Play(ChipController.AnimWaitNormal_1 + ChipController.Direction_R, loop: true);
            });
        }
    }

    /// <summary>Who has no party for the contest sees the one who explains it.</summary>
    private const string guide = "code_unit_3312_01";

    /// <summary>By the places of the party.</summary>
    [Bound]
    private List<Figure> _partyPositions = [];

    private PartyVO? partyVO;

    /// <summary>
    /// Builds a party of one for the guide. Null when the master data has no such unit, which lets
    /// Initialize fall through to the player's first party.
    /// </summary>
    private static PartyVO? Guide()
    {
        if (UnitVO.FindByCode(guide) is not { } unit)
            return null;
        var party = new PartyVO();
        party.AddUnitVO(unit);
        // Index 1 puts the guide on the second of _partyPositions.
        party.party_units[0].unit_index = 1;
        return party;
    }
}

/// <summary>What the other classes take, and where the score would lead today.</summary>
public sealed class ScoreAttackGradeInfoBorderLine : Component
{
    public void Initialize()
    {
        // Must come first, since the three setters below read this field.
        scoreAttackMemberVO = App.core.playerVO.score_attack_member;
        SetText();
        SetTexture();
        SetViewObject();
    }

    public void SetText()
    {
        // Negative borders are written as well; SetViewObject is what hides them.
        _doubleGradeUpText.Text = $"{scoreAttackMemberVO.highest_border:#,0}pt";
        _gradeUpText.Text = $"{scoreAttackMemberVO.higher_border:#,0}pt";
        _keepGradeUpText.Text = $"{scoreAttackMemberVO.keep_border:#,0}pt";
    }

    /// <summary>Lines that lead nowhere are left out.</summary>
    public void SetViewObject()
    {
        // Switches the label's parent, so whatever sits beside the number goes with it. A border
        // of 0 still counts as a line.
        _doubleGradeUpText.Node.Parent!.Active = scoreAttackMemberVO.highest_border >= 0;
        _gradeUpText.Node.Parent!.Active = scoreAttackMemberVO.higher_border >= 0;
        _keepGradeUpText.Node.Parent!.Active = scoreAttackMemberVO.keep_border >= 0;
    }

    /// <summary>
    /// Tests from the best outcome down, and the first that fits gives the text. With borders 5000,
    /// 3000 and 1000, a score of 3200 reads as one class up, 1500 as the same class, 900 as one
    /// down.
    /// </summary>
    public void SetTexture()
    {
        var member = scoreAttackMemberVO;
        bool rises = Reaches(member.highest_border) || Reaches(member.higher_border);
        _balloonText.Text =
            Reaches(member.highest_border) ? "このままなら、二段上"
            : rises ? "このままなら、一段上"
            : member.score >= member.keep_border ? "このままなら、同じ階級"
            : "このままなら、一段下";
        _balloonEffect.Active = rises;

        // Without the sign test, a missing line of -1 would be passed by a score of 0 and promise
        // a rise.
        bool Reaches(int border) => border >= 0 && member.score >= border;
    }

    [Bound]
    private Label _doubleGradeUpText = null!,
        _gradeUpText = null!,
        _keepGradeUpText = null!;

    [Bound]
    private Label _balloonText = null!;

    /// <summary>The light beside good news.</summary>
    [Bound]
    private Node _balloonEffect = null!;

    private ScoreAttackMemberVO scoreAttackMemberVO = null!;
}

/// <summary>The score of the term, and the coins that it will be.</summary>
public sealed class ScoreAttackGradeInfoPlayerInfo : Component
{
    public void Initialize(int coinRate) => SetText(coinRate);

    public void SetText(int coinRate)
    {
        int score = App.core.playerVO.score_attack_member.score;
        _scoreText.Text = (score < 1 ? none : $"{score:#,0}") + " pt";
        // Whole coins only: a score of 1999 at a rate of 100 gives 19. A rate of 0 gives 0 coins,
        // which avoids dividing by zero.
        _coinText.Text = (score < 1 ? none : $"{(coinRate == 0 ? 0 : score / coinRate):#,0}") + " 個";
    }

    private const string none = "------";

    [Bound]
    private Label _scoreText = null!,
        _coinText = null!;
}
