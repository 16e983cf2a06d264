/*
 * Runs the book's three tabs: fighters, enemies and skills. Initialize takes the goals, wires the
 * pages and fills the lists, whose cells ask back here for rewards, progress and whether they are
 * gray. A choice in a list calls the matching Show method, which hands the goals of the chosen one
 * to the page beside it. When new data arrives, ShowNews takes the goals again and Refresh redraws
 * the open tab alone; the others catch up when OpenTab shows them.
 */
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Book;

/// <summary>The open book: a list at the left, whoever is chosen there at the right, and one tab for each of its three parts.</summary>
public sealed partial class BookManager : Component
{
    /// <param name="enemyCode">Whom to open it at; empty for nobody.</param>
    public void Initialize(string enemyCode)
    {
        // Comes first, because the lists built below look into the goals, which are null until
        // then.
        TakeGoals();
        _bookUnitAchieveInfo.SetEvent(Complete);
        _bookEnemyAchieveInfo.SetEvent(Complete, code => IsGrayOut(KIND_ENEMY, code));
        _bookSkillAchieveInfo.SetEvent(Complete);
        _bookUnitDetailInfo.Initialize(StepToUnit, ShowUnit);
        _bookEnemyDetailInfo.SetEvent(StepToEnemy);
        _bookSkillDetailInfo.SetEvent(StepToSkill, () => _bookSkillDetailInfo.Node.Active = false);

        _unitScrollRect.Initialize(ShowUnit, code => GetStockRewardNum(KIND_UNIT_SOUL_RANK, code));
        // Lists only enemies that may be displayed and whose group has at least one goal in the
        // book.
        var enemies = MasterVO.Instance.enemy_unit_masters.FindAll(enemy =>
            enemy.displayable && goals.Contains((KIND_ENEMY, enemy.name_group))
        );
        InitializeList(_enemyScrollRect, enemies, KIND_ENEMY, ShowEnemy);
        // One row stands for each group of skills: five goals about the same group give one entry,
        // the first skill found in it. Groups without a skill are dropped by OfType.
        var skills = achievementList
            .Where(static goal => goal.kind == KIND_SEEN_SKILL)
            .Select(static goal => goal.kind_code)
            .Distinct()
            .Select(static group => MasterVO.Instance.active_ability_masters.Find(skill => skill.group_code == group))
            .OfType<ActiveAbilityMasterVO>();
        InitializeList(_skillScrollRect, [.. skills], KIND_SEEN_SKILL, ShowSkill);

        ShowUnit();
        if (enemyCode.Length == 0)
            return;
        // Set through the toggle rather than by OpenTab, so that the tab itself is marked as
        // chosen too.
        _enemyBookToggle.IsOn = true;
        _enemyScrollRect.SetTargetEnemy(enemyCode);
    }

    /// <summary>The server has told how far the player is.</summary>
    public void ShowNews()
    {
        if (this == null)
            return;
        // What was remembered rests on the older goals: an enemy noted as unmet would stay gray
        // although the new amounts say otherwise.
        isGrayOutCashDic.Clear();
        TakeGoals();
        Refresh();
    }

    /// <summary>Shows what has changed in the part that is open.</summary>
    public void Refresh()
    {
        // The active tab decides; the last branch serves the skills without checking.
        if (_unitTab.Active)
        {
            _unitScrollRect.UpdateCells();
            ShowUnit();
        }
        else if (_enemyTab.Active)
        {
            _enemyScrollRect.UpdateCells();
            ShowEnemy();
        }
        else
        {
            _skillScrollRect.UpdateCells();
            ShowSkill();
        }
    }

    public void SetUnitList() => OpenTab(_unitTab);

    public void SetEnemyList() => OpenTab(_enemyTab);

    public void SetSkillList() => OpenTab(_skillTab);

    // Wired to the tabs, which also tell when they are left.

    public void OnClickUnitListButton(bool isOn) => Follow(isOn, SetUnitList);

    public void OnClickEnemyListButton(bool isOn) => Follow(isOn, SetEnemyList);

    public void OnClickSkillListButton(bool isOn) => Follow(isOn, SetSkillList);

    /// <summary>The list and the page beside it.</summary>
    [Bound]
    private Node _unitTab = null!,
        _enemyTab = null!,
        _skillTab = null!;

    [Bound]
    private BookUnitListScrollRect _unitScrollRect = null!;

    [Bound]
    private BookEnemyListScrollRect _enemyScrollRect = null!;

    [Bound]
    private BookSkillListScrollRect _skillScrollRect = null!;

    [Bound]
    private BookUnitAchieveInfo _bookUnitAchieveInfo = null!;

    [Bound]
    private BookEnemyAchieveInfo _bookEnemyAchieveInfo = null!;

    [Bound]
    private BookSkillAchieveInfo _bookSkillAchieveInfo = null!;

    [Bound]
    private Toggle _enemyBookToggle = null!;

    /// <summary>Whom the player has not met, by kind and code. A first meeting shows when the book is opened again.</summary>
    private readonly Dictionary<(int Kind, string Code), bool> isGrayOutCashDic = [];

    /// <summary>
    /// The codes differ in meaning: the three reward callbacks use theirs as a group, while
    /// isGrayOut uses its own as the code of a single enemy or skill and finds the group itself.
    /// </summary>
    private void InitializeList<T>(BookGroupListScrollRect<T> list, List<T> rows, int kind, Action chosen) =>
        list.Initialize(
            rows,
            chosen,
            onClickRewardIcon: code => OnClickRewardGroupReceiveButton(kind, code),
            rewardFillRate: code => GetCurrentRewardNum(kind, code),
            rewardNum: code => GetStockRewardNum(kind, code),
            isGrayOut: code => IsGrayOut(kind, code)
        );

    /// <summary>
    /// A change of tab reports twice, once for the tab left and once for the one entered; only the
    /// latter may sound and open.
    /// </summary>
    private static void Follow(bool isOn, Action open)
    {
        if (!isOn)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        open();
    }

    private void OpenTab(Node tab)
    {
        // Pressing the open tab again changes nothing and spares the redraw.
        if (tab.Active)
            return;
        foreach (var other in (Node[])[_unitTab, _enemyTab, _skillTab])
            other.Active = other == tab;
        // Only after the switch, since Refresh picks its part by which tab is active.
        Refresh();
    }

    private void ShowUnit() => _bookUnitAchieveInfo.SetAchieveData(_unitScrollRect.selectedUnitCode, selectedUnitAchieveList);

    private void ShowEnemy() => _bookEnemyAchieveInfo.SetAchieveData(selectedEnemyAchieveList);

    private void ShowSkill() => _bookSkillAchieveInfo.SetAchieveData(selectedSkillAchieveList);

    /// <summary>
    /// Works out the answer once for each kind and code, then repeats it until ShowNews empties the
    /// store; Refresh alone doesn't change it.
    /// </summary>
    private bool IsGrayOut(int kind, string code)
    {
        if (isGrayOutCashDic.TryGetValue((kind, code), out bool isUnknown))
            return isUnknown;
        // Gray as long as every goal of the group stands at 0; a single one with an amount of 1 is
        // enough to lift it. A group without goals counts as unmet, as All is true for an empty
        // sequence.
        isUnknown = goals[(kind, GroupOf(kind, code))].All(static goal => goal.current_kind_amount == 0);
        return isGrayOutCashDic[(kind, code)] = isUnknown;
    }

    /// <summary>
    /// Meant for enemies and skills only: any kind but KIND_ENEMY is looked up among the skills,
    /// and an unknown code throws.
    /// </summary>
    private static string GroupOf(int kind, string code) =>
        kind == KIND_ENEMY ? App.core.enemyUnitMasterDic[code].name_group : MasterVO.Instance.ActiveAbilityMasterDic[code].group_code;
}
