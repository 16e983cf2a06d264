using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using SOUL_GRADE_COLOR = Orvane.VO.EnhancementGradeMasterVO.SOUL_GRADE_COLOR;

namespace Scenes.Unit.WeaponSet;

/// <summary>One of a fighter's places for weapons. Higher soul ranks open more of them.</summary>
public sealed class SettingWeaponItem : Component
{
    /// <param name="onClick">Gets the weapon that is there; null on an empty place.</param>
    /// <param name="availableColor">The soul rank that opens the place.</param>
    /// <param name="index">The place, from 0: each has a frame of its own.</param>
    public void Initialize(Action<WeaponVO?> onClick, SOUL_GRADE_COLOR availableColor, int index)
    {
        _frame.Picture = _frames[index];
        this.onClick = onClick;
        this.availableColor = availableColor;
    }

    /// <param name="isOpen">The fighter has the soul rank.</param>
    /// <param name="isLock">What is there cannot be changed.</param>
    public void Set(WeaponVO? weapon, bool isOpen, bool isLock, bool isRentalUnit)
    {
        weaponVO = weapon;
        this.isLock = isLock;
        this.isRentalUnit = isRentalUnit;
        _info.Show(weapon is not null);
        _emptyGO.Active = weapon is null && isOpen;
        _lockGO.Active = weapon is null && !isOpen;
        _rank.Text = RankOf(availableColor);
        _level.Text = weapon is null ? "" : $"Lv.{weapon.level}";
        if (weapon is not null)
            _info.Set(weapon.master, weaponVO: weapon, isLock: isLock);
    }

    public void OnClick()
    {
        if (isLock)
            ShortMessage.Show(
                isRentalUnit
                    ? "レンタル闘士の装備品は変更できません。"
                    : "ステータス補正によって増えた装備枠のレンタル装備は変更できません。"
            );
        else if (Ways.WhyNot(Place.Weapons) is { } refusal)
            ShortMessage.Show(refusal);
        else if (_lockGO.Active)
            ShortMessage.Show($"魂ランク{RankOf(availableColor)}で解放されます");
        else
            onClick?.Invoke(weaponVO);
    }

    [Bound]
    private Image _frame = null!;

    [Bound]
    private Picture[] _frames = null!;

    [Bound]
    private WeaponInfo _info = null!;

    [Bound]
    private Label _level = null!,
        _rank = null!;

    [Bound]
    private Node _emptyGO = null!,
        _lockGO = null!;

    private WeaponVO? weaponVO;
    private Action<WeaponVO?>? onClick;
    private SOUL_GRADE_COLOR availableColor;
    private bool isLock;
    private bool isRentalUnit;

    private static string RankOf(SOUL_GRADE_COLOR colour) =>
        colour switch
        {
            SOUL_GRADE_COLOR.WHITE => "C",
            SOUL_GRADE_COLOR.BRONZE => "B",
            SOUL_GRADE_COLOR.SILVER => "A",
            SOUL_GRADE_COLOR.GOLD => "S",
            SOUL_GRADE_COLOR.LAPISLAZULI => "SS",
            _ => "SSS",
        };
}
