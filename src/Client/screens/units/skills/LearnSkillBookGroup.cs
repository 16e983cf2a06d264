/*
 * Lists the books a fighter can learn from, keeps one chosen and uses it up on request. Initialize
 * with the callback has to come before InitListData, since each choice is reported through it at
 * once. After a book is used the list is built again from the fighter's current state.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.List.LearnedSkill;

/// <summary>The books that a fighter can learn from. One of them is always chosen.</summary>
public sealed class LearnSkillBookGroup : SkillBooks
{
    /// <param name="onSelected">Gets the chosen book; null when there is none.</param>
    public void Initialize(Action<ItemVO?> onSelected) => this.onSelected = onSelected;

    public void InitListData(UnitVO unitVO)
    {
        this.unitVO = unitVO;
        Initialize([.. Single(unitVO.unitMaster.AbleToLearnSkill).OrderByDescending(Knows)]);
        // With no books this chooses null, which the listener hears as well.
        Choose(Records.FirstOrDefault(), fixPos: true);
    }

    /// <summary>There may be other books than before. The chosen one stays chosen.</summary>
    public void Refresh()
    {
        // Remembered by code because InitListData chooses the first book again. If the old one is
        // still there, the listener hears twice: the first book, then the kept one.
        string? chosen = selectedItemVO?.item_code;
        InitListData(unitVO);
        if (Records.Find(book => book.item_code == chosen) is { } known)
            Choose(known, fixPos: false);
    }

    public override List<ChosenSkillBook> CreateSkillBookListItemData()
    {
        var rows = base.CreateSkillBookListItemData();
        foreach (var row in rows)
        {
            row.onClick = book => Choose(book, fixPos: false);
            // 1 marks the chosen row, 0 the others.
            row.index = row.itemVO == selectedItemVO ? 1 : 0;
            row.isOfNoUse = Knows(row.itemVO);
        }
        return rows;
    }

    /// <returns>False without a book.</returns>
    public bool OnLearnSkill()
    {
        // True tells only that the request went out; the skill is learned when the answer comes.
        if (selectedItemVO is not { } book)
            return false;
        App.proxy.activeAbilityProxy.UseBook(unitVO, "", [book.item_code], _ =>
        {
            if (this == null)
                return;
            // The listener is told that nothing is chosen until OnEndLearn builds the list again
            // and chooses anew.
            onSelected(null);
            Vanish(1, OnEndLearn);
        });
        return true;
    }

    private Action<ItemVO?> onSelected = null!;
    private ItemVO? selectedItemVO;
    private UnitVO unitVO = null!;

    /// <summary>
    /// Asked by the ability's group, not by the single ability. Each book listed here must have an
    /// ability master.
    /// </summary>
    private bool Knows(ItemVO book) => unitVO.GetActiveAbilityVO(book.master.activeAbilityMaster!.group_code) is not null;

    private void Choose(ItemVO? book, bool fixPos)
    {
        // Set before UpdateDatas, so that rows built from then on mark the new choice.
        selectedItemVO = book;
        UpdateDatas(fixPos);
        onSelected(book);
    }

    private void OnEndLearn()
    {
        InitListData(unitVO);
        ShortMessage.Show("スキルを習得しました");
    }
}
