/*
 * Runs the screen on which a fighter learns skills and strengthens them, as three pages of which
 * one is shown at a time: his skills, the books that teach, and the books that strengthen. The
 * groups report each choice through callbacks, and these fill the shared skill page beside them.
 * That page's buttons come back here and move to another page or spend books. Initialize wires
 * this up and must run first; ShowAsPowerUp then sets the fighter that the rest relies on.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Unit.List.LearnedSkill;

namespace Scenes.Unit.List;

/// <summary>Teaches a fighter new skills, and strengthens one that he has, both with books.</summary>
public sealed class SkillBuildGroup : Component
{
    /// <summary>
    /// The first value is also the field's default, so the screen starts out on the skill list.
    /// </summary>
    public enum STATE
    {
        POWER_SKILL,
        LEARN_BOOK,
        POWER_BOOK,
    }

    /// <param name="onHide">The player leaves.</param>
    public void Initialize(Action onHide)
    {
        this.onHide = onHide;
        _learnedSkillListGroup.Initialize(OnSelectedLearnedSkillListItem);
        _learnSkillBookGroup.Initialize(OnSelectLearnSkillBookListItem);
        _powerUpSkillBookGroup.Initialize(OnSelectPowerSkillBookListItem);
        _selectedSkillInfo.Initialize(
            OnClickLearnSkillButton,
            OnClickToProduceSkillButton,
            OnClickProduceSkillButton,
            OnClickUseSkillButton
        );
    }

    public void ShowAsPowerUp(UnitVO unitVO)
    {
        this.unitVO = unitVO;
        ShowUnit();
        SetState(STATE.POWER_SKILL);
        _learnedSkillListGroup.InitListData([null, .. unitVO.active_abilities]);
        // InitListData clears the mark without a callback, so the skill page is emptied by hand.
        OnSelectedLearnedSkillListItem(null);
    }

    /// <summary>One step back; from the first one out.</summary>
    public void OnClickReturnButton()
    {
        // Going back from a book page builds the skill list anew, so what was learnt or raised
        // meanwhile is shown. The first page returns early, or it would be set up again after
        // being hidden.
        switch (state)
        {
            case STATE.LEARN_BOOK:
                _learnSkillBookGroup.Hide();
                break;
            case STATE.POWER_BOOK:
                _powerUpSkillBookGroup.Hide();
                break;
            default:
                Hide();
                return;
        }
        ShowAsPowerUp(unitVO);
    }

    public void Hide()
    {
        onHide();
        Node.Active = false;
    }

    /// <summary>The free leaf among the skills was tapped.</summary>
    public void OnClickLearnSkillListItem()
    {
        // The page still shows the last skill, so it goes until a book is chosen.
        _selectedSkillInfo.Node.Active = false;
        SetState(STATE.LEARN_BOOK);
        _learnSkillBookGroup.InitListData(unitVO);
    }

    public void SetState(STATE state)
    {
        this.state = state;
        _headerText.Text = state switch
        {
            STATE.LEARN_BOOK => "スキルの書一覧",
            STATE.POWER_BOOK => "強化素材選択",
            _ => "スキル強化・習得",
        };
        // One group at most is active, as the three tests exclude each other. The skill page is
        // not touched here; callers see to it.
        _learnedSkillListGroup.Node.Active = state == STATE.POWER_SKILL;
        _learnSkillBookGroup.Node.Active = state == STATE.LEARN_BOOK;
        _powerUpSkillBookGroup.Node.Active = state == STATE.POWER_BOOK;
    }

    /// <summary>Books may have come from elsewhere.</summary>
    public void Refresh()
    {
        // The skill list holds no books and is left as it is.
        if (state == STATE.LEARN_BOOK)
            _learnSkillBookGroup.Refresh();
        else if (state == STATE.POWER_BOOK)
            _powerUpSkillBookGroup.Refresh();
    }

    [Bound]
    private LearnedSkillListGroup _learnedSkillListGroup = null!;

    [Bound]
    private LearnSkillBookGroup _learnSkillBookGroup = null!;

    [Bound]
    private PowerUpSkillBookGroup _powerUpSkillBookGroup = null!;

    [Bound]
    private UnitSkillInfo _selectedSkillInfo = null!;

    /// <summary>Stands on the right page while no skill is chosen.</summary>
    [Bound]
    private Node _choiceHint = null!;

    [Bound]
    private Label _headerText = null!;

    [Bound]
    private Figure _portrait = null!;

    [Bound]
    private UnitInfo _unitInfo = null!;

    private Action onHide = null!;
    private UnitVO unitVO = null!;
    private STATE state;

    private void ShowUnit()
    {
        _unitInfo.Set(unitVO);
        // The old picture is hidden until the new sheet has arrived, so the last fighter's face is
        // not seen beside this one's data.
        _portrait.Node.Active = false;
        _portrait.WhenLoaded<FigureSheet>(unitVO.unitMaster.FaceSceneImagePathForMultiBreak(unitVO.break_num), sheet =>
        {
            _portrait.Sheet = sheet;
            _portrait.Node.Active = true;
            _portrait.Play(FaceSceneAnimator.cACTION_STORY02, loop: true);
        });
    }

    private void OnSelectedLearnedSkillListItem(ActiveAbilityVO? skill)
    {
        _choiceHint.Active = skill is null;
        _selectedSkillInfo.Node.Active = skill is not null;
        // The use button is offered for a skill that he was taught and that stands in no place
        // yet, which is position 0.
        if (skill is not null)
            _selectedSkillInfo.SetLearnedAbilityVO(skill, canBeUsed: skill.position == 0 && unitVO.IsTaught(skill));
    }

    private void OnClickUseSkillButton(ActiveAbilityVO skill) =>
        App.proxy.activeAbilityProxy.Create(
            unitVO,
            () =>
            {
                ShortMessage.Show("スキルを装備しました");
                if (this == null)
                    return;
                // The list is drawn again for its equipped marks, and the skill page is filled
                // again so that the use button follows the new position. The message comes before
                // the check, so it appears even if the screen is gone.
                _learnedSkillListGroup.UpdateDatas(fixPos: false);
                OnSelectedLearnedSkillListItem(skill);
            },
            taught: skill
        );

    private void OnClickToProduceSkillButton(ActiveAbilityVO skill)
    {
        SetState(STATE.POWER_BOOK);
        // InitListData reports the skill with 0 books at once, which turns the skill page into the
        // preview with its button disabled.
        _powerUpSkillBookGroup.InitListData(unitVO, skill);
    }

    private void OnClickProduceSkillButton()
    {
        // The effect plays when books were really sent off; without a pick, or after leaving the
        // page, nothing happens.
        if (Use(_powerUpSkillBookGroup.OnPowerUpSkill))
            _selectedSkillInfo.ShowPowerUpEffect();
    }

    private void OnClickLearnSkillButton() => Use(_learnSkillBookGroup.OnLearnSkill);

    private void OnSelectPowerSkillBookListItem(ActiveAbilityVO skill, int books)
    {
        _selectedSkillInfo.Node.Active = true;
        // The number of books is passed on as experience, so each book counts as one point: three
        // books add 3.
        _selectedSkillInfo.SetAfterProduceAbilityVO(skill, books);
    }

    private void OnSelectLearnSkillBookListItem(ItemVO? book)
    {
        _selectedSkillInfo.Node.Active = book is not null;
        if (book is not null)
            _selectedSkillInfo.SetSkillBookAbilityMasterVO(book.master.activeAbilityMaster!, unitVO);
    }

    /// <summary>Reads a book, unless the player has left that page.</summary>
    private bool Use(Func<bool> read) => this != null && Node.ActiveInTree && read();
}
