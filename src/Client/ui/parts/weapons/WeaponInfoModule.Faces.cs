using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

// What the two faces show.
public partial class WeaponInfoModule
{
    public void UpdateWeaponUI(int addExp)
    {
        ShowFace(unit: false);
        SetDetailInfo(addExp);
        UpdateLevelAndExp(addExp);
        UpdateFavoriteIcon();
    }

    /// <summary>The fighter with the values that the weapon would bring.</summary>
    public void UpdateAfterEquipUnitStatusUI(UnitVO unitVO)
    {
        ShowFace(unit: true);
        bearer = unitVO;
        _unitName.Text = unitVO.unitMaster.name;
        _unitSubName.Text = unitVO.unitMaster.name_version;
        _unitIcon.Initialize(unitVO, (int)UnitSortBalloon.TYPE.LEVEL);
        _powerNum.Value = unitVO.power;
        _statusDisplay.SetData(unitVO.statusVO, isWeapon: true, isMemorialBonus: true, isBeginnerBonus: false);
        // The numbers hold all that he wears; the badges beside them tell only what would change.
        _statusDisplay.changeWeaponsVisible(false);
        _attrRegistDisplay.SetData(unitVO.statusVO);
        _statusDiffDisplay.InactiveAllDiffText();
        if (unitVO.AbleToEquipWeapon(_newWeaponVO!))
            SetStatusDif();
    }

    /// <summary>
    /// Adds what the weapon brings, with badges; one that he wears already brings nothing. Some stamps work for certain fighters only, so that all
    /// of him is compared.
    /// </summary>
    public void SetStatusDif()
    {
        var (replaced, @new) = (Replaced, _newWeaponVO!);
        var worn = bearer.weaponsInfo;
        if (!@new.IsRetal && worn.Exists(weapon => weapon.id == @new.id))
            return;
        List<WeaponVO> others = [.. worn];
        // What is lent may stand in several places, and leaves only one of them.
        if (others.FindIndex(weapon => weapon.id == replaced?.id) is >= 0 and var place)
            others.RemoveAt(place);
        var before = bearer.StatusOfCurrentMySet(worn);
        var after = bearer.StatusOfCurrentMySet([.. others, @new]);
        _powerNum.Value = bearer.CurrentMySetPower(after);
        _statusDiffDisplay.SetData(before, after);
        foreach (var (kind, difference) in _statusDiffDisplay.statusKindToDiffValue)
        {
            _statusDisplay.AddStatus(kind, difference);
            _statusDiffDisplay.ShowObject(kind);
        }
    }

    /// <summary>A mark that is not set, a weapon that is of no use.</summary>
    public static readonly Colour Faded = new(131 / 255f, 131 / 255f, 131 / 255f);

    /// <summary>The weapon that would make room; null when there is some.</summary>
    protected virtual WeaponVO? Replaced => null;

    private UnitVO bearer = null!;

    [Bound]
    protected Node _switchButtonGO = null!;

    [Bound]
    private Node _weaponGO = null!,
        _unitGO = null!,
        _produceEffectGO = null!;

    [Bound]
    private DetailWeaponInfo _info = null!;

    [Bound]
    private Label _expText = null!,
        _levelText = null!,
        _unitName = null!,
        _unitSubName = null!,
        _switchButtonText = null!;

    [Bound]
    private Image _expGauge = null!,
        _bookMarkImage = null!;

    [Bound]
    private UnitIcon _unitIcon = null!;

    [Bound]
    private NumberLabel _powerNum = null!;

    [Bound]
    private StatusDisplay _statusDisplay = null!;

    [Bound]
    private DiffStatusDisplay _statusDiffDisplay = null!;

    [Bound]
    private AttrRegistDisplay _attrRegistDisplay = null!;

    private void SetDetailInfo(int addExp)
    {
        var weapon = _newWeaponVO!;
        int level = weapon.GetLevelAndFractionExpHash(addExp)[0];
        StatusVO? gain = null;
        if (
            addExp != 0
            && level > weapon.level
            && MasterVO.Instance.WeaponAttributeMasterDic.TryGetValue(weapon.master!.weapon_attribute_group_code ?? "", out var levels)
        )
            gain = StatusVO.GetDiffStatusVO(levels[weapon.level], levels[level]);
        _info.Set(weapon.master!, false, gain, weapon.level, weapon);
    }

    private void UpdateLevelAndExp(int addExp)
    {
        var weapon = _newWeaponVO!;
        var master = weapon.master!;
        var levels = MasterVO.Instance.WeaponLevelMasterDic[master.rarity];
        var reached = weapon.GetLevelAndFractionExpHash(addExp);
        int level = reached[0];
        int exp = reached[1];
        _levelText.Text = $"Lv.{Marked(level, level > weapon.level)}/{master.max_level}";
        if (levels.ContainsKey(level + 1))
        {
            int next = levels[level].required_quantity;
            _expGauge.Fill = (float)exp / next;
            _expText.Text = $"Exp.{Marked(exp, addExp > 0)}/{next}";
        }
        else
        {
            _expGauge.Fill = 1;
            _expText.Text = "Max!";
        }
    }

    private static string Marked(int number, bool isNew) => isNew ? $"<color=#fce14e>{number}</color>" : $"{number}";

    private void UpdateFavoriteIcon() => _bookMarkImage.Colour = _newWeaponVO!.favorited ? Colour.White : Faded;
}
