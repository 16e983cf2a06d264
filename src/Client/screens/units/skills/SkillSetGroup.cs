/*
 * Shows a fighter's skills, special skills and passive ability under three toggles, with the means
 * to raise or unlock them. Switching a toggle redraws everything from the stored fighter through
 * SetData and SetPassiveData, and each part decides from the toggles whether it is seen. Raising
 * and unlocking go through dialogs and the ability proxy, and the owner is told by callback
 * afterwards. Initialize wires the toggles; until SetData has given a fighter, their changes are
 * ignored.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit.SkillSet;

/// <summary>What a fighter can do: his skills, his special skills, and what works all the time. Each of them rises in its own way.</summary>
public sealed class SkillSetGroup : Component
{
    /// <param name="onLockBreak">A place for a skill was opened.</param>
    /// <param name="onLevelUp">Skills have risen.</param>
    /// <param name="onMoveToGrade">The player wants to raise the affection, which raises the passive ability.</param>
    public void Initialize(Action onLockBreak, Action onLevelUp, Action onMoveToGrade)
    {
        (onLockBreakCallback, onClickLvupButtonCallback, this.onMoveToGrade) = (onLockBreak, onLevelUp, onMoveToGrade);
        _skillToggle.Change.Add(ShowTab);
        _fcToggle.Change.Add(ShowTab);
        _passiveToggle.Change.Add(ShowTab);
    }

    /// <param name="levelUp">They have just risen: let it be seen.</param>
    public void SetData(UnitVO unitVO, bool levelUp)
    {
        this.unitVO = unitVO;
        // Rows are made when there are too few and kept for later. After five skills, a fighter
        // with three uses the first three rows and the other two are hidden.
        var skills = GetDrawSkillLists();
        while (createdSkillListItems.Count < skills.Count)
            createdSkillListItems.Add(Dialogs.New<UnitSceneSkillListItem>(_abilityInfListParent));
        for (int i = 0; i < createdSkillListItems.Count; i++)
        {
            createdSkillListItems[i].Node.Active = i < skills.Count;
            // The lock is left out on the special tab, where IsClosed is not asked.
            if (i < skills.Count)
                createdSkillListItems[i].UpdateContent(skills[i].master!, levelUp, !_fcToggle.IsOn && unitVO.IsClosed(skills[i]));
        }
        // Offered while fewer places are open than the fighter can have: with 2 of 3 open it
        // shows, with 3 of 3 it goes.
        _unlockButton.Active =
            _skillToggle.IsOn && unitVO.unlocked_active_ability_positions.Count < unitVO.unitMaster.max_active_ability_count;
        _skills.NormalizedPosition = new(0, 1);
        bool isSpecial = _fcToggle.IsOn;
        _notHaveText.Active = isSpecial && skills.Count == 0;
        _lvupButton.Node.Parent!.Active = _skillToggle.IsOn;
        _fcLvUpButton.Node.Parent!.Active = isSpecial && skills.Count > 0;
        _fcLvUpButton.Interactable = CanSpecialRise;
        ShowBooks(skills);
    }

    public void SetPassiveData()
    {
        var passive = unitVO.PassiveAbilityMaster;
        int next = unitVO.GetNextPassiveGrade;
        // A next grade of -1 means there is none, so the button goes although the ability itself
        // stays on show.
        _passiveButton.Node.Parent!.Active = _passiveToggle.IsOn && passive is not null && next != -1;
        _passive_ability_item.SelectDrawObject(passive is not null, drawInfoButton: true);
        if (passive is null)
            return;
        _passive_ability_item.SetData(passive);
        _passiveValue.Write(next);
    }

    public bool IsSelectPassiveToggle() => _passiveToggle.IsOn;

    /// <summary>
    /// The passive tab gets the ordinary skills too; their table is hidden by ShowTab then.
    /// </summary>
    public List<ActiveAbilityVO> GetDrawSkillLists() => _fcToggle.IsOn ? unitVO.specialAbilitieVOs : unitVO.active_abilities;

    public void OnClickLvUpButton()
    {
        // An empty stock is caught here because the button can be pressed without a book as long
        // as a skill can still rise.
        if (MasterVO.Instance.ItemMasterDic[item_code].have_num == 0)
            ShortMessage.Show("強化に必要なアイテムが足りません");
        else
            DialogManager.Open(
                YesNoDialog.Build("確認", "アイテムを1つ消費し、強化を行いますか？", RaiseSkills, null, "はい", "いいえ"),
                createFirstModal: true
            );
    }

    /// <summary>What his affection has not opened yet, a knife does.</summary>
    public void OnClickUnlockButton()
    {
        // The closed skills are gathered before the dialog opens, since after the unlock they
        // could no longer be told from those that were open before.
        var closed = unitVO.active_abilities.FindAll(unitVO.IsClosed);
        var dialog = Dialogs.New<AbilityUnlockTicketListDialog>();
        dialog.Initialize(unitVO, knife => App.proxy.activeAbilityProxy.UnlockByItem(unitVO, knife, _ =>
            {
                dialog.Close();
                SoundManager.Instance.PlaySE(riseSE);
                foreach (var opened in closed.Where(static skill => skill.position > 0))
                    ShortMessage.Show($"「{opened.name}」がひらきました。");
                // The messages and the sound come even if this screen is gone; redrawing needs it
                // to exist.
                if (this == null)
                    return;
                SetData(unitVO, levelUp: false);
                onLockBreakCallback();
            }));
        DialogManager.Open(dialog, createFirstModal: true);
    }

    public void OnClickUnInteractableLvUpButton() => ShortMessage.Show("Lv上限のためこれ以上強化できません");

    public void OnClickFCLvUpButton()
    {
        var dialog = Dialogs.New<FCLevelUpDialog>();
        dialog.Initialize(unitVO, FcLevelUp);
        DialogManager.Open(dialog, createFirstModal: true);
    }

    /// <summary>
    /// Handed to the dialog, which calls it when the special skills have risen.
    /// </summary>
    public void FcLevelUp() => TellOfRise("FCLvがアップしました。");

    public void OnClickPassiveButton() => onMoveToGrade();

    private static readonly SEData riseSE = new("heart", null);

    [Bound]
    private Toggle _skillToggle = null!,
        _fcToggle = null!,
        _passiveToggle = null!;

    [Bound]
    private Node _skilltab = null!,
        _passiveTable = null!,
        _notHaveText = null!;

    [Bound]
    private ScrollView _skills = null!;

    [Bound]
    private Node _abilityInfListParent = null!,
        _unlockButton = null!;

    // The parent of each holds all that belongs to it.
    [Bound]
    private Button _lvupButton = null!,
        _fcLvUpButton = null!,
        _passiveButton = null!;

    /// <summary>What raises the skills.</summary>
    [Bound]
    private ItemIconBase _usedItemImage = null!;

    [Bound]
    private Label _ownedValueText = null!;

    /// <summary>The affection that raises the passive ability.</summary>
    [Bound]
    private Label _passiveValue = null!;

    [Bound]
    private PassiveAbilityItem _passive_ability_item = null!;

    private readonly List<UnitSceneSkillListItem> createdSkillListItems = [];
    private Action onLockBreakCallback = null!;
    private Action onClickLvupButtonCallback = null!;
    private Action onMoveToGrade = null!;
    private UnitVO unitVO = null!;

    /// <summary>Who is rarer learns from a better book.</summary>
    private string item_code => $"code_item_0100_0000_{(unitVO.rarity is 1 or 2 ? unitVO.rarity : 3):00}";

    private bool CanSpecialRise
    {
        get
        {
            // Without a special skill there is nothing to raise. Otherwise the group's highest
            // level in the master data is the limit, and a missing level counts as 1: with a top
            // level of 5, level 4 can rise and level 5 can't.
            if (unitVO.specialActiveAbilityMasterVOs is not [var special, ..])
                return false;
            int highest = MasterVO
                .Instance.active_ability_masters.Where(skill => skill.group_code == special.group_code)
                .Max(static skill => skill.level);
            return (unitVO.SpecialLevelGroupVO?.level ?? 1) < highest;
        }
    }

    private void ShowTab(bool isOn)
    {
        // Switching tabs changes two toggles; the one going off is skipped, so the redraw and the
        // sound come once.
        if (!isOn || unitVO is null)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        _skilltab.Active = !_passiveToggle.IsOn;
        _passiveTable.Active = _passiveToggle.IsOn;
        SetData(unitVO, levelUp: false);
        SetPassiveData();
    }

    private void ShowBooks(List<ActiveAbilityVO> skills)
    {
        // Rarity 1 or 2 gives a code ending in 01 or 02, any other 03, so a fighter of rarity 5
        // uses the same book as one of rarity 3.
        var book = MasterVO.Instance.ItemMasterDic[item_code];
        _usedItemImage.SetItemIcon(book);
        _ownedValueText.Write(book.have_num);
        // With skills on show, one below its top level is enough, whatever the stock. With none,
        // the stock decides.
        _lvupButton.Interactable = skills.Count == 0 ? book.have_num > 0 : skills.Exists(static skill => !skill.GetIsMaxLevel);
    }

    private void RaiseSkills() =>
        App.proxy.activeAbilityProxy.UseBooksLvup(unitVO, [item_code], () => TellOfRise("スキルLvがアップしました。"));

    private void TellOfRise(string message)
    {
        ShortMessage.Show(message);
        SoundManager.Instance.PlaySE(riseSE);
        // The rise is announced in any case, but the owner is called back only while this screen
        // exists.
        if (this != null)
            onClickLvupButtonCallback();
    }
}
