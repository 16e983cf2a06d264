using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>A skill in one line: what it costs, what it brings, and how long it rests.</summary>
public class SkillInfo : Component
{
    /// <param name="master">The skill.</param>
    /// <param name="mpRatio">By what its cost is multiplied, as in a battle.</param>
    /// <param name="spRatio">The same for the special points that it brings.</param>
    /// <param name="ignoreIcon">Leave the icon as it is.</param>
    /// <param name="mintrySkillName">Cut a long name.</param>
    /// <param name="unit">Whose weapons change the numbers.</param>
    /// <param name="itemCode">The book that teaches it and takes its place.</param>
    public virtual void Set(
        ActiveAbilityMasterVO master,
        float mpRatio = 1,
        float spRatio = 1,
        bool ignoreIcon = false,
        bool mintrySkillName = false,
        UnitVO? unit = null,
        string itemCode = ""
    )
    {
        float weaponMp = unit?.GetMPBonusRatio(master.group_code) ?? 1;
        float weaponSp = unit?.GetLPBonusRatio(master.group_code) ?? 1;
        _mpText.Write(StatusTexts.Plain(weaponMp * (master.mp * mpRatio)));
        _tpText.Write(StatusTexts.Plain(weaponSp * (master.special_point * spRatio)));
        _lvText.Write(master.level);
        _ctText.Write(master.recast_sec);
        _nameText.Text = mintrySkillName ? master.name.ToMinistry(longestName) : master.name;
        if (_skillIconCreator != null && !ignoreIcon)
            _skillIconCreator.SetBy(master);
        ShowBook(itemCode);
        SetAttrIcon(master);
        _fcObject.Show(false);
    }

    /// <summary>The attributes that make its user stronger with it.</summary>
    public void SetAttrIcon(ActiveAbilityMasterVO master)
    {
        if (_attrIcon1 == null || _attrIcon2 == null || _attrIcon3 == null)
            return;
        var effect = master.effects.FirstOrDefault();
        Show(_attrIcon1, effect?.main_bonus_attrs, 0);
        Show(_attrIcon2, effect?.sub_bonus_attrs, 0);
        Show(_attrIcon3, effect?.sub_bonus_attrs, 1);
    }

    public void IconSwap(bool isFrontLimit)
    {
        if (_skillIconCreator != null)
            _skillIconCreator.IconSwap(isFrontLimit);
    }

    protected const int longestName = 8;

    [Bound(Optional = true)]
    private SkillIconCreator? _skillIconCreator;

    [Bound(Optional = true)]
    private ItemIconBase? _skillBook;

    [Bound(Optional = true)]
    private Label? _mpText,
        _tpText,
        _lvText,
        _ctText;

    [Bound]
    private Label _nameText = null!;

    [Bound(Optional = true)]
    private AttrIcon? _attrIcon1,
        _attrIcon2,
        _attrIcon3;

    [Bound(Optional = true)]
    private Node? _fcObject;

    private void ShowBook(string itemCode)
    {
        if (_skillBook == null || itemCode.Length == 0)
            return;
        _skillIconCreator.Show(false);
        _skillBook.InitializeBase(itemCode);
        _skillBook.Show(true);
        _nameText.Text = MasterVO.Instance.ItemMasterDic[itemCode].name;
    }

    private static void Show(AttrIcon icon, List<int>? attributes, int place)
    {
        bool isThere = attributes?.Count > place;
        icon.Node.Active = isThere;
        if (isThere)
            icon.Set(attributes![place]);
    }
}
