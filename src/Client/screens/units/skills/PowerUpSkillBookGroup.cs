/*
 * Lets the player pick books for one skill, numbers them in the order of picking and spends them.
 * InitListData sets the fighter and the skill and must run before anything else that uses them.
 * Every change of the picks goes through Show, which redraws the shelf and reports the count to
 * the owner. Spending sends the item codes off, lets the picked books vanish and then starts
 * afresh with the raised skill.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.List.LearnedSkill;

/// <summary>The books that strengthen a skill, to be picked one by one. No more can be picked than the skill has levels.</summary>
public sealed class PowerUpSkillBookGroup : SkillBooks
{
    /// <param name="onSelected">Gets the skill, and how many books are picked for it.</param>
    public void Initialize(Action<ActiveAbilityVO, int> onSelected) => this.onSelected = onSelected;

    public void InitListData(UnitVO unitVO, ActiveAbilityVO abilityVO)
    {
        (this.unitVO, this.abilityVO) = (unitVO, abilityVO);
        selectedItemVOs.Clear();
        var skill = abilityVO.master!;
        // A book fits if it is of the skill's own group, whatever its rarity, or if it is a
        // produce-only book of the same rarity.
        Initialize(
            Single(book =>
                book.group_code == skill.group_code
                || book.equipment_type?.Contains(ActiveAbilityMasterVO.EQUIPMENT_TYPE_PRODUCE_ONLY) == true && book.rarity == skill.rarity
            )
        );
        Show(fixPos: true);
    }

    /// <summary>There may be other books than before. Those that are picked stay so.</summary>
    public void Refresh()
    {
        // The codes are noted first because InitListData empties the picks and builds new records.
        // Each code then takes a record that is not yet picked, so a code picked twice needs two
        // copies; a pick whose copy is gone is dropped. The owner hears a count of 0 first and the
        // restored count after.
        var picked = selectedItemVOs.ConvertAll(static book => book.item_code);
        InitListData(unitVO, abilityVO);
        foreach (string code in picked)
            if (Records.Find(book => book.item_code == code && !selectedItemVOs.Contains(book)) is { } known)
                selectedItemVOs.Add(known);
        Show(fixPos: false);
    }

    public override List<ChosenSkillBook> CreateSkillBookListItemData()
    {
        var rows = base.CreateSkillBookListItemData();
        foreach (var row in rows)
        {
            row.onClick = OnClickSkillBookListItem;
            // IndexOf gives -1 for a book that is not picked, which becomes 0. With A, B and C
            // picked, C has 3; once A is laid back it has 2.
            row.index = selectedItemVOs.IndexOf(row.itemVO) + 1;
        }
        return rows;
    }

    /// <returns>False without a book.</returns>
    public bool OnPowerUpSkill()
    {
        if (selectedItemVOs.Count == 0)
            return false;
        App.proxy.activeAbilityProxy.UseBook(
            unitVO,
            abilityVO.master!.group_code,
            selectedItemVOs.ConvertAll(static book => book.item_code),
            raised =>
            {
                if (this != null)
                    Vanish(sparkTime, () => OnEndPowerUp(raised!));
            }
        );
        // True means that the request was sent, not that the skill has risen; that comes later
        // through the callback.
        return true;
    }

    /// <summary>Lays the picked books back.</summary>
    public override void Hide()
    {
        selectedItemVOs.Clear();
        base.Hide();
    }

    private const float sparkTime = 2.4f;

    private readonly List<ItemVO> selectedItemVOs = [];
    private Action<ActiveAbilityVO, int> onSelected = null!;
    private UnitVO unitVO = null!;
    private ActiveAbilityVO abilityVO = null!;

    private void OnClickSkillBookListItem(ItemVO book)
    {
        // Remove succeeds for a picked book, so a second tap lays it back, even at the limit. The
        // limit is tested with the count before adding: if three books reach the top level, the
        // third is still taken and the fourth refused.
        if (!selectedItemVOs.Remove(book))
        {
            if (abilityVO.IsMaxLevel(selectedItemVOs.Count))
            {
                ShortMessage.Show("これ以上レベルを上げることはできません。");
                return;
            }
            selectedItemVOs.Add(book);
        }
        Show(fixPos: false);
    }

    private void Show(bool fixPos)
    {
        UpdateDatas(fixPos);
        onSelected(abilityVO, selectedItemVOs.Count);
    }

    private void OnEndPowerUp(ActiveAbilityVO raised)
    {
        // The raised skill replaces the old one, so the shelf, the limit and the owner's page go
        // on from the new level with no picks.
        InitListData(unitVO, raised);
        ShortMessage.Show("スキルを強化しました");
    }
}
