/*
 * Draws one cell for a fighter or an offered item and routes its taps, all according to the
 * situation stored in the row. UpdateContent keeps the row, clears the optional parts and hands
 * over to the Show method for that situation. Those methods read the row from _data and mostly let
 * the base class fill the icon first, then adjust it. OnClick and OnLongClick look at the same
 * situation to choose which callback or dialog gets the tap. CrossFade works apart from this and
 * only changes opacities.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;
using eSITUATION = Scenes.Shared.UnitList.IntegrationUnitListItemData.eSITUATION;

namespace Scenes.Shared.UnitList;

/// <summary>The cell of most lists of fighters. What it shows and does follows from its row's situation.</summary>
public sealed partial class IntegrationUnitListItem : UnitListItem<IntegrationUnitListItemData>
{
    public override void UpdateContent(IntegrationUnitListItemData itemData)
    {
        // Stored before anything else, because the Show methods below and the tap handlers read
        // the row from here.
        _data = itemData;
        // A cell can be filled again, so whatever the last row switched on must go before the new
        // situation shows its own parts.
        Reset();
        _rentalText.Show(itemData.isRental);
        switch (itemData.situation)
        {
            case eSITUATION.PartyEdit or eSITUATION.Raid:
                ShowForParty();
                break;
            case eSITUATION.Tower or eSITUATION.Tower_revive:
                ShowForTower();
                break;
            case eSITUATION.UnitList:
                ShowChosen();
                // A place that can be unlocked is enough for the badge. Enhancing and grading up
                // both count only once growth is unlocked, as the pattern's "or" lies inside the
                // "&&".
                _badge.Show(
                    itemData.unitVO.able_unlock_pos.Count > 0
                        || (App.core.playerVO.unlockGrowth && itemData.unitVO is { ableToEnhance: true } or { ableToGradeUp: true })
                );
                break;
            case eSITUATION.Profile:
                ShowChosen();
                break;
            case eSITUATION.Guardian:
                ShowChosen();
                ShowPost(itemData.guardianBaseVO?.ShortTitleOf(itemData.unitVO.id) ?? "");
                break;
            case eSITUATION.Garden:
                ShowForGarden();
                break;
            case eSITUATION.SelectGacha:
                ShowOffer();
                break;
            case eSITUATION.PrisetParty:
                ShowForPreset();
                break;
        }
    }

    /// <summary>
    /// The enabled flag guards the profile and default cases only; revival and ticket rows pass the
    /// tap on regardless of it.
    /// </summary>
    public void OnClick()
    {
        switch (_data.situation)
        {
            case eSITUATION.Tower_revive:
                _data.onClick_data?.Invoke(_data);
                break;
            case eSITUATION.PvP or eSITUATION.PrisetParty:
                break;
            case eSITUATION.Profile:
                if (!_data.enabled || _data.onClick is null)
                    break;
                _data.onClick();
                // The callback may have changed the row's selection, so the cell is drawn again
                // from the same row.
                UpdateContent(_data);
                break;
            case eSITUATION.SelectGacha:
                _data._onClick_ivo?.Invoke(_data._itemMasterVO!);
                break;
            default:
                if (_data.enabled)
                    _data.onClick_uvo?.Invoke(_data.unitVO);
                break;
        }
    }

    /// <summary>
    /// Party, raid and tower rows open the fighter's info with the beginner bonus taken into
    /// account, while ticket rows hand over their item.
    /// </summary>
    public override void OnLongClick()
    {
        switch (_data.situation)
        {
            case eSITUATION.PartyEdit or eSITUATION.Raid or eSITUATION.Tower:
                OpenUnitInfo(_data.isBeginnerBonus);
                break;
            case eSITUATION.Profile:
                break;
            case eSITUATION.SelectGacha:
                _data._onLongClick_ivo?.Invoke(_data._itemMasterVO!);
                break;
            default:
                base.OnLongClick();
                break;
        }
    }

    /// <summary>Lets gauges and the value of the sort key take turns.</summary>
    /// <param name="value">How much of the value is to be seen, from 0 to 1.</param>
    public void CrossFade(float value)
    {
        // The two opacities add up to 1: at 0.25 the gauges stand at 0.75 and the value at 0.25.
        // The gauge container must be bound in a list that fades.
        _hpMpGaugeContainer!.Opacity = 1 - value;
        if (unitIcon.statusText != null)
            unitIcon.statusText.Node.Opacity = value;
    }

    // Each list has its own few of these.

    [Bound(Optional = true)]
    private Node? _selectedInfo,
        _unitSpecialIcon,
        _weaponSpecialIcon,
        _expGauge,
        _hpMpGaugeContainer,
        _hpGauge,
        _mpGauge,
        _badge,
        _deployment,
        _placedIcon,
        _trainingIcon,
        _countBadge,
        _notOwned,
        _rentalText;

    [Bound(Optional = true)]
    private Image? _selectedInfoFrame;

    [Bound(Optional = true)]
    private Label? _levelText,
        _selectedInfoText,
        _deploymentText,
        _countText,
        _offerText;

    [Bound(Optional = true)]
    private SkillInfo? _skillInfo;

    [Bound(Optional = true)]
    private Picture? _iconMentionRed;

    [Bound(Optional = true)]
    private Picture? _iconMentionBlue;

    /// <summary>
    /// The rental mark is missing here because UpdateContent sets it for each row right afterwards.
    /// </summary>
    private void Reset()
    {
        foreach (
            var part in (ReadOnlySpan<Node?>)
                [
                    _selectedInfo,
                    _unitSpecialIcon,
                    _weaponSpecialIcon,
                    _expGauge,
                    _hpMpGaugeContainer,
                    _badge,
                    _deployment,
                    _placedIcon,
                    _trainingIcon,
                    _countBadge,
                    _notOwned,
                ]
        )
            part.Show(false);
        _skillInfo.Show(false);
        _offerText.Show(false);
    }

    private void ShowForParty()
    {
        ShowParty();
        ShowSpecial();
        // With no callback neither gauge is shown. True gives the HP and MP gauges, false the
        // experience gauge with the job level.
        if (_data.showsStrength?.Invoke() is { } showsStrength)
        {
            _expGauge.Show(!showsStrength);
            if (showsStrength)
                ShowStrength(_data.unitVO.statusVO);
            else
            {
                _expGauge.FillTo(_data.getCurrentExpFillRate);
                _levelText.Write($"Lv.{_data.unitVO.job_level}");
            }
        }
        base.UpdateContent(_data);
        // Comes after the base class has filled the icon, so that the raised HP and MP replace the
        // usual ones.
        if (_data.isBeginnerBonus)
        {
            var raised = _data.unitVO.beginnerBuffStatusVO;
            unitIcon.Initialize(_data.unitVO, _data.status, raised.hp, raised.mp, noEquip: false, isBeginnerBonus: true);
        }
        // A row without this callback is treated as one for a battle party, as in ShowParty.
        unitIcon.SetCostForSupportList(_data.isEditBattleParty?.Invoke() ?? true);
        unitIcon.cursorObject.Show(_data.isDispSelectedCursor?.Invoke() ?? false);
        // Only party editing greys out fighters who are already placed; raid rows share this
        // method but keep their face.
        if (_data.situation == eSITUATION.PartyEdit && IsInParty)
            unitIcon.SetFaceIconImage(UnitIcon.Unavailable);
    }

    private void ShowForTower()
    {
        bool isRevive = _data.situation == eSITUATION.Tower_revive;
        if (!isRevive)
            ShowParty();
        ShowSpecial();
        // Weapons count towards the full values only in an event's tower. A revival row elsewhere
        // is measured without them, and an ordinary tower row shows no gauges.
        if (isRevive || App.core.IsEventTowerBattle)
            ShowStrength(_data.unitVO.GetStatusVO(noEquip: !App.core.IsEventTowerBattle));
        base.UpdateContent(_data);
        // Replaces the values set by the base class with what the tower has left of the fighter,
        // counted without weapons.
        unitIcon.Initialize(_data.unitVO, _data.status, _data.hp, _data.mp, noEquip: true);
        // Revival goes by the row's own selection. Other tower rows ask the callback first and
        // fall back to that selection if there is none.
        unitIcon.cursorObject.Show(isRevive ? _data.IsSelected : _data.isDispSelectedCursor?.Invoke() ?? _data.IsSelected);
    }

    private void ShowForGarden()
    {
        int id = _data.unitVO.id;
        bool lives = _data.gardenCode.Length > 0;
        bool trains = App.core.playerVO.progress_training_camp_parties.Exists(party => party.unit_ids.Contains(id));
        ShowChosen();
        _placedIcon.Show(lives);
        _trainingIcon.Show(trains);
        // Either reason greys the face, and both marks can be lit at once. The white branch takes
        // the grey off again when the cell gets another row.
        unitIcon.SetIconColor(lives || trains ? UnitIcon.Unavailable : Colour.White);
        ShowCount();
    }

    /// <summary>
    /// The base class fills the whole icon first; cost, position and cursor are then hidden, and
    /// the leader's mark follows the row.
    /// </summary>
    private void ShowForPreset()
    {
        base.UpdateContent(_data);
        unitIcon.SetActiveCost(false);
        unitIcon.unitPositionIcon.Show(false);
        unitIcon.cursorObject.Show(false);
        unitIcon.LeaderIcon.Show(_data.isLeader);
    }

    private void ShowChosen()
    {
        base.UpdateContent(_data);
        unitIcon.cursorObject.Show(_data.IsSelected);
    }

    /// <summary>
    /// Any text from the callback means a party; a missing callback, null or an empty text means
    /// none.
    /// </summary>
    private bool IsInParty => !string.IsNullOrEmpty(_data.getSelectedInfoText?.Invoke());

    /// <summary>The party in which he stands already; supporters have a paper of their own.</summary>
    private void ShowParty()
    {
        string party = _data.getSelectedInfoText?.Invoke() ?? "";
        _selectedInfo.Show(party.Length > 0);
        _selectedInfoText.Write(party);
        // A missing callback gives null, which differs from false and so counts as a battle party.
        // The label "支" gets the blue paper even then.
        bool isBattler = _data.isEditBattleParty?.Invoke() != false && party != "支";
        var paper = isBattler ? _iconMentionRed : _iconMentionBlue;
        if (paper is not null)
            _selectedInfoFrame.Draw(paper);
    }

    private void ShowSpecial()
    {
        // Leaving early is enough, since Reset has already hidden both icons.
        if (!_data.isSpecial || _data.questMasterVO is not { } quest)
            return;
        _unitSpecialIcon.Show(_data.unitVO.unitMaster.isHaveSpecialBonus(quest));
        _weaponSpecialIcon.Show(_data.unitVO.is_equip_special_weapon(quest));
    }

    private void ShowStrength(StatusVO full)
    {
        _hpMpGaugeContainer.Show(true);
        // The cast comes before the division to keep the fraction: 150 of 200 fills 0.75, where
        // whole numbers would give 0.
        _hpGauge.FillTo((float)_data.hp / full.hp);
        _mpGauge.FillTo((float)_data.mp / full.mp);
    }

    /// <summary>
    /// A count of zero hides the badge.
    /// </summary>
    private void ShowCount()
    {
        _countBadge.Show(_data.count > 0);
        _countText.Write(_data.count);
    }

    private void ShowPost(string post)
    {
        _deployment.Show(post.Length > 0);
        _deploymentText.Write(post);
    }
}
