using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.List.LearnedSkill;

/// <summary>The books that a fighter can learn from. One of them is always chosen.</summary>
public sealed class LearnSkillBookGroup : SkillBooks
{
    /// <param name="onSelected">Gets the chosen book; null when there is none.</param>
    public void Initialize(Action<ItemVO?> onSelected) => _onSelected = onSelected;

    public void InitListData(UnitVO unitVO)
    {
        _unitVO = unitVO;
        Initialize([.. Single(unitVO.unitMaster.AbleToLearnSkill).OrderByDescending(Knows)]);
        Choose(Records.FirstOrDefault(), fixPos: true);
    }

    /// <summary>There may be other books than before. The chosen one stays chosen.</summary>
    public void Refresh()
    {
        string? chosen = _selectedItemVO?.item_code;
        InitListData(_unitVO);
        if (Records.Find(book => book.item_code == chosen) is { } known)
            Choose(known, fixPos: false);
    }

    public override List<ChosenSkillBook> CreateSkillBookListItemData()
    {
        var rows = base.CreateSkillBookListItemData();
        foreach (var row in rows)
        {
            row.onClick = book => Choose(book, fixPos: false);
            row.index = row.itemVO == _selectedItemVO ? 1 : 0;
            row.isOfNoUse = Knows(row.itemVO);
        }
        return rows;
    }

    /// <returns>False without a book.</returns>
    public bool OnLearnSkill()
    {
        if (_selectedItemVO is not { } book)
            return false;
        App.proxy.activeAbilityProxy.UseBook(_unitVO, "", [book.item_code], _ =>
        {
            if (this != null)
                Vanish(1, OnEndLearn);
        });
        return true;
    }

    private Action<ItemVO?> _onSelected = null!;
    private ItemVO? _selectedItemVO;
    private UnitVO _unitVO = null!;

    private bool Knows(ItemVO book) => _unitVO.GetActiveAbilityVO(book.master.activeAbilityMaster!.group_code) is not null;

    private void Choose(ItemVO? book, bool fixPos)
    {
        _selectedItemVO = book;
        UpdateDatas(fixPos);
        _onSelected(book);
    }

    private void OnEndLearn()
    {
        InitListData(_unitVO);
        ShortMessage.Show("スキルを習得しました");
    }
}
