using Orvane.VO;
using Scenes.Shared.Icon;
using GROUP = Orvane.VO.UnitMasterVO.GROUP;

namespace Scenes.Shared.UnitList;

/// <summary>What a fighter, a weapon or a party of one force is especially good for.</summary>
public sealed class SpecialInfoListItem : Component
{
    public void SetData(UnitMasterVO unitMaster, List<SpAttackMasterVO> spAttackMasters)
    {
        _titleText.Text = $"【{unitMaster.name_version}】{unitMaster.name}";
        _unitIcon.Show(true);
        _unitText.Active = true;
        _unitIcon.Set(unitMaster.code);
        UpdateSpMessage(spAttackMasters);
    }

    public void SetData(WeaponMasterVO weaponMaster, List<SpAttackMasterVO> spAttackMasters)
    {
        _titleText.Text = weaponMaster.name + "を装備";
        _itemIcon.Show(true);
        _weponText.Active = true;
        _itemIcon.InitializeBase(weaponMaster.itemMaster!.code);
        UpdateSpMessage(spAttackMasters);
    }

    /// <param name="group">The force; with <paramref name="isUltra"/> the one that all parties share, if they do.</param>
    /// <param name="isUltra">The row tells what all parties of one force earn.</param>
    public void SetData(GROUP group, bool isUltra)
    {
        string force = UnitMasterVO.groupLabelDic.GetValueOrDefault((int)group, "");
        _groupIcon.Show(true);
        _groupIcon.Set((int)(isUltra ? GROUP.MIX : group));
        _partyText.Text = isUltra ? "条件：全てのパーティが同じ勢力" : "条件：パーティ全てが同じ勢力";
        _titleText.Text =
            !isUltra ? force + "の陣"
            : group == GROUP.NONE ? "超陣形"
            : "超陣形：" + force;
        _disableGO.Active = !isUltra || group == GROUP.NONE;
        ShowLines(
            MasterVO
                .Instance.group_buff_masters.Where(row =>
                    isUltra
                        ? row.kind == (int)GroupBuffMasterVO.KIND.ULTRA
                        : row.kind == (int)GroupBuffMasterVO.KIND.NORMAL && row.required_group_kind == (int)group
                )
                .Select(static row => row.description)
        );
    }

    /// <summary>That party has earned it.</summary>
    public void SetGroupBuffDataForParty(int partyIndex, bool isRaid)
    {
        _disableGO.Active = false;
        if (!isRaid)
            _workingParties[partyIndex].Active = true;
    }

    [Bound]
    private Label _titleText = null!,
        _partyText = null!,
        _specialInfoText = null!;

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private ItemIconBase _itemIcon = null!;

    [Bound]
    private UnitGroupIcon _groupIcon = null!;

    /// <summary>Below the picture: whether a fighter or a weapon does it.</summary>
    [Bound]
    private Node _unitText = null!,
        _weponText = null!;

    [Bound]
    private Node _dropBonusObject = null!,
        _attackBonusObject = null!,
        _damageBonusObject = null!,
        _disableGO = null!;

    /// <summary>The signs of the parties that have earned it.</summary>
    [Bound]
    private Node[] _workingParties = null!;

    private void UpdateSpMessage(List<SpAttackMasterVO> rows)
    {
        _dropBonusObject.Active = Has(SpAttackMasterVO.KIND.ITEM_UP);
        _attackBonusObject.Active = Has(SpAttackMasterVO.KIND.ATTACK_DAMAGE_UP);
        _damageBonusObject.Active = Has(SpAttackMasterVO.KIND.UNIT_DAMAGE_UP);
        ShowLines(rows.Select(static row => row.message));

        bool Has(SpAttackMasterVO.KIND kind) => rows.Exists(row => row.kind == (int)kind);
    }

    /// <summary>The row grows with them.</summary>
    private void ShowLines(IEnumerable<string> lines)
    {
        const int usual = 3;
        const float lineHeight = 25;
        var texts = lines.ToList();
        _specialInfoText.Text = string.Join('\n', texts);
        Node.Height += Math.Max(0, texts.Count - usual) * lineHeight;
    }
}
