using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Lessons;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Enhancement;

/// <summary>Where something can be had that a fighter needs to grow.</summary>
public sealed class MaterialInfoDialog : DialogBase
{
    /// <param name="onQuest">The player wants to look for it there.</param>
    public void Initialize(ItemMasterVO item, int requireNum, Action<string> onQuest)
    {
        (this.item, required, this.onQuest) = (item, requireNum, onQuest);
        _titleText.Text = item.kind == (int)ItemMasterVO.ITEM_KIND.PRESENT ? "ギフト情報" : "素材情報";
        _itemIcon.InitializeBase(item.code);
        _itemNameText.Text = item.name;
        _requireNum.Text = requireNum.NumberWithDelimiter();
        Refresh();
    }

    /// <summary>Who stays in his room does not come back to it from the next battle. Where a battle closes the list, he does.</summary>
    public void Leave()
    {
        if (mode != Mode.Opened)
            return;
        App.core.returnUnitCodeFromBattle = "";
        Close();
    }

    public override Action onClickModal => Leave;

    /// <summary>Some of it was had without a battle: there is more of it, and some quests may be over for today.</summary>
    public void Refresh()
    {
        _haveNum.Text = item.have_num.NumberWithDelimiter();
        _haveNum.Colour = item.have_num < required ? _missing : _enough;
        _questListParent.ClearChildren();
        if (item.kind == (int)ItemMasterVO.ITEM_KIND.MONEY)
            ListMoney();
        else
            ListMaterial();
    }

    /// <summary>Raids that bring money ask for this.</summary>
    private const string moneyKey = "code_item_0041_0006";

    [Bound]
    private Colour _missing,
        _enough;

    [Bound]
    private Label _titleText = null!,
        _itemNameText = null!,
        _haveNum = null!,
        _requireNum = null!;

    [Bound]
    private ItemIconBase _itemIcon = null!;

    [Bound]
    private Node _questListParent = null!,
        _nonQuestText = null!;

    private ItemMasterVO item = null!;
    private int required;
    private Action<string> onQuest = null!;

    private void ListMaterial()
    {
        _nonQuestText.Active = item.quest_code_to_drop_ratio.Count == 0;
        foreach (var (code, ratio) in item.quest_code_to_drop_ratio)
            if (
                MasterVO.Instance.QuestMasterDic[code] is
                { only_once: false, kind: not (int)QuestMasterVO.KIND.SCORE_ATTACK, code: not LessonBattle.FirstRaid } quest
            )
                Add(quest, isMoney: false, ratio);
    }

    private void ListMoney()
    {
        _nonQuestText.Active = false;
        foreach (var (code, amount) in item.quest_code_to_drop_num)
            if (
                MasterVO.Instance.QuestMasterDic[code] is { only_once: false, ableToEnterWeekly: true } quest
                && MasterVO.Instance.RaidMasterDic.Find(quest.target_codes.FirstOrDefault())?.required_item_code == moneyKey
            )
                Add(quest, isMoney: true, amount);
    }

    private void Add(QuestMasterVO quest, bool isMoney, int value)
    {
        bool Drops(int type) => quest.currentDropItemMasters.Exists(drop => drop.item_code == item.code && drop.drop_type == type);
        Dialogs.New<MaterialQuestListItem>(_questListParent).Initialize(isMoney, quest, value, Drops(2), Drops(3), onQuest);
    }
}
