using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A weapon with all that there is to know, in a page that scrolls when it is long.</summary>
public sealed class DetailWeaponInfo : WeaponInfo
{
    /// <param name="master">The kind of weapon.</param>
    /// <param name="ministryWeaponName">Cut a long name.</param>
    /// <param name="diffStatus">What the values are about to gain.</param>
    /// <param name="level">For which level the values stand.</param>
    /// <param name="weaponVO">The owned one, if it is owned.</param>
    public void Set(WeaponMasterVO master, bool ministryWeaponName, StatusVO? diffStatus, int level, WeaponVO? weaponVO)
    {
        weaponMasterVO = master;
        this.weaponVO = weaponVO;
        base.Set(master, ministryWeaponName, weaponVO);
        _scrollRect.NormalizedPosition = new(0, 1);
        var attributes = AttributesAt(master, level);
        if (string.IsNullOrEmpty(master.weapon_attribute_group_code))
        {
            _statusList.SetGridLayoutGroup(1);
            _statusList.InsertDiscription(SplitDescription(master.itemMaster!.description));
        }
        else
        {
            _statusList.SetGridLayoutGroup(2);
            if (diffStatus is null)
                _statusList.Create(attributes);
            else
                _statusList.CreateWithDiff(attributes, diffStatus);
        }
        ShowPassives(fromBlackSmithScreen: true);
        CreatePowerUpSkillInfo(master, level);
        CreateKindIcons(master, level);
        if (_weaponLevel != null && level > 1)
        {
            _weaponLevel.Text = $"Lv.{level}";
            _weaponLevel.Node.Active = true;
        }
    }

    /// <summary>A description in lines that fit the page.</summary>
    public static List<string> SplitDescription(string description) =>
        [.. description.Split('\n').SelectMany(static paragraph => Label.LinesOf(paragraph, descriptionFullMax))];

    /// <summary>The skills that the weapon makes stronger, and by how much.</summary>
    public void CreatePowerUpSkillInfo(WeaponMasterVO master, int level)
    {
        _powerUpSkills.ClearChildren();
        var attributes = AttributesAt(master, level);
        foreach (string group in attributes?.required_active_ability_codes ?? [])
            if (MasterVO.Instance.active_ability_masters.Find(row => row.group_code == group) is { } skill)
            {
                var strip = Dialogs.New<PowerUpSkill>(_powerUpSkills);
                strip.Node.Width = _powerUpSkills.Width;
                strip.Set(skill, attributes!);
            }
        _powerUpSkills.Active = _powerUpSkills.ChildCount > 0;
    }

    public void CreateKindIcons(WeaponMasterVO master, int level) =>
        _conditions.Show(master, isForLearners: AttributesAt(master, level)?.required_active_ability_codes is { Count: > 0 });

    protected override void OnEnabled()
    {
        if (!isActiveFalsePassive)
            return;
        isActiveFalsePassive = false;
        ShowPassives(fromBlackSmithScreen: false);
    }

    protected override void OnUpdate()
    {
        // A short page can't be dragged.
        bool isLong = _scrollRect.Content.Height > _scrollRect.Node.Height;
        if (_scrollRect.Enabled == isLong)
            return;
        _scrollRect.Enabled = isLong;
        _scrollRect.MoreBelow.Show(isLong);
    }

    private const int descriptionFullMax = 22;

    [Bound]
    private ScrollView _scrollRect = null!;

    [Bound]
    private StatusListItemCreater _statusList = null!;

    [Bound]
    private EquipConditions _conditions = null!;

    [Bound]
    private Node _powerUpSkills = null!;

    [Bound(Optional = true)]
    private Label? _weaponLevel;

    private WeaponMasterVO? weaponMasterVO;
    private WeaponVO? weaponVO;

    /// <summary>The special effects are listed when the panel is next shown.</summary>
    private bool isActiveFalsePassive;

    private void ShowPassives(bool fromBlackSmithScreen)
    {
        if (Node.ActiveInTree)
            _statusList.CreatePassiveAbility(weaponMasterVO!, weaponVO, static () => { }, fromBlackSmithScreen);
        else
            isActiveFalsePassive = true;
    }

    private static WeaponAttributeMasterVO? AttributesAt(WeaponMasterVO master, int level) =>
        MasterVO.Instance.WeaponAttributeMasterDic.Find(master.weapon_attribute_group_code)?.GetValueOrDefault(level);
}
