/*
 * Lists details as lines made from two templates, under a title that tells their kind. The setters
 * for skills and passive effects add their lines once and clear nothing before. SetBuffInfo
 * instead keeps the caller's list: OnUpdate compares it in each frame with shown, the copy behind
 * the present lines, and has UpdateBuffInfo rebuild them when the two differ.
 */
using Orvane.Battle.BattleInfo;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.SceneController;

/// <summary>One kind of detail of a fighter, line by line: statuses, which it keeps up with, or what works all the time.</summary>
public sealed class DetailDialog : DialogBase
{
    public override Action onClickModal => CloseByModal;

    public void SetBuffInfo(List<Buff> buffList)
    {
        _title.Text = "バフ・デバフ・状態異常";
        // Keeps the list itself, not a copy: OnUpdate can only notice what its owner adds or
        // removes later because both share it.
        followed = buffList;
        UpdateBuffInfo();
    }

    /// <summary>
    /// Level, cost and gain go in as 0: the line leaves out a level of 0, and for a special skill
    /// it tells only the recast.
    /// </summary>
    public void SetFCInfo(List<ActiveAbilityMasterVO> abilityList)
    {
        _title.Text = "フレアキャスト";
        foreach (var skill in abilityList)
            AddSkill(skill.icon_image_path, skill.name, 0, skill.description, isSpecial: true, skill.recast_sec, 0, 0);
    }

    public void SetSkillInfo(List<ActiveAbilityVO> abilityList)
    {
        _title.Text = "通常技";
        foreach (var skill in abilityList)
            AddSkill(
                skill.icon_image_path,
                skill.name,
                skill.level,
                skill.description,
                isSpecial: false,
                skill.recast_sec,
                skill.mp,
                skill.special_point
            );
    }

    public void SetPassiveInfo(PassiveAbilityMasterVO passive)
    {
        _title.Text = "特殊効果";
        SetPassiveInfoData(Icon(passive.GetIconPath), passive.name, passive.description);
    }

    /// <summary>
    /// Without weapons the title stays as it was. An effect gets a line only if both its passive
    /// ability and its weapon's master are there; the line takes icon and name from the weapon, the
    /// description from the passive.
    /// </summary>
    public void SetWeaponPassiveInfo(List<WeaponVO> weaponVOs)
    {
        if (weaponVOs.Count > 0)
            _title.Text = "特殊効果";
        foreach (var weapon in weaponVOs)
        foreach (var effect in weapon.weapon_passive_abilities)
            if (effect.currentPassiveAbilityMasterVO is { } passive && weapon.master is { } master)
                SetPassiveInfoData(Icon(master.itemMaster!.asset_bundle_icon_path), master.name, passive.description);
    }

    /// <summary>Adds something that works all the time, of a fighter or of his equipment.</summary>
    public void SetPassiveInfoData(Picture? icon, string name, string description) =>
        _skill.Create<BattlePauseSkillInfo>(_contentParent).InitializePassive(icon, name, description);

    /// <summary>Lists the statuses anew, as they are now.</summary>
    public void UpdateBuffInfo()
    {
        _contentParent.ClearChildren();
        shown.Clear();
        if (followed is null)
            return;
        // Copied so that OnUpdate can compare the list with what the lines show.
        shown.AddRange(followed);
        foreach (var buff in shown)
            _buff
                .Create<BattlePauseBuffInfo>(_contentParent)
                .Initialize(
                    BuffIconAsset.GetIcon(buff),
                    buff.buffMaster?.name ?? "",
                    buff.buffMaster?.description ?? "",
                    buff.stack,
                    buff.buffMaster is { IsStack: true }
                );
    }

    protected override void OnUpdate()
    {
        // Compares in order, so a mere change of order rebuilds the lines too.
        if (followed is not null && !followed.SequenceEqual(shown))
            UpdateBuffInfo();
    }

    [Bound]
    private Label _title = null!;

    [Bound]
    private Node _contentParent = null!;

    [Bound]
    private Template _buff = null!;

    [Bound]
    private Template _skill = null!;

    private readonly List<Buff> shown = [];
    private List<Buff>? followed;

    private Picture Icon(string path) => Stage.Assets.Picture(path);

    private void AddSkill(string icon, string name, int level, string description, bool isSpecial, int recast, int cost, int gain) =>
        _skill.Create<BattlePauseSkillInfo>(_contentParent).Initialize(Icon(icon), name, level, description, isSpecial, recast, cost, gain);

    /// <summary>
    /// Unlike ClickModalClose, this asks only for Mode.Opened: neither _nonModalCallback nor
    /// ComesByItself holds a tap back.
    /// </summary>
    private void CloseByModal()
    {
        if (mode == Mode.Opened)
            Close();
    }
}
