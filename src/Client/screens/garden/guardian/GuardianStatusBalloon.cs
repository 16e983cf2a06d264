/*
 * Sums up the whole guardian in a balloon that unfolds: HP, attack, defence and resistances of
 * fighters and room. InitVO hands over the room and the record and has to come before the first
 * Switch, because UpdateUI reads both. Figures are worked out only while the balloon is open or as
 * it opens. GardianDeployControl calls InitVO with each page it draws, which keeps an open balloon
 * up to date.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Garden.GardianDeploy;

/// <summary>The guardian's HP, attack, defence and resistances, of its fighters and its room together.</summary>
public sealed class GuardianStatusBalloon : Component, IUnfolds
{
    public void InitVO(GardenVO? gardenVO, GuardianBaseVO guardianBaseVO)
    {
        (this.gardenVO, this.guardianBaseVO) = (gardenVO, guardianBaseVO);
        // A closed balloon only keeps the references; Switch works the figures out when it opens.
        if (open)
            UpdateUI();
    }

    public void Switch()
    {
        open = !open;
        if (open)
            UpdateUI();
        _animator.Play(open ? "G_Status_Open" : "G_Status_Close");
    }

    /// <summary>
    /// Tells the caller whether there was anything to fold; a closed balloon stays as it is and
    /// gives false.
    /// </summary>
    public bool FoldUp()
    {
        bool wasOpen = open;
        if (wasOpen)
            Switch();
        return wasOpen;
    }

    public void UpdateUI()
    {
        // HP starts from the room, so it counts even with no fighter at all, unlike the other
        // figures. Empty places add 0.
        int hp = gardenVO?.totalStatus.hp ?? 0;
        for (int place = 0; place < guardianBaseVO.hp_unit_ids.Count; place++)
            hp += guardianBaseVO.GetHpUnitVO(place)?.statusVO.hp ?? 0;
        _hp.Text = hp.ToString();
        Write(_atk, StatusVO.KIND.PHYSICAL_OFFENCE);
        Write(_def, StatusVO.KIND.PHYSICAL_DEFENCE);
        Write(_mAtk, StatusVO.KIND.MAGICAL_OFFENCE);
        Write(_mDef, StatusVO.KIND.MAGICAL_DEFENCE);
        Write(_registPhysic, StatusVO.ATTR_REGIST_KIND.PHYSICAL);
        Write(_registFire, StatusVO.ATTR_REGIST_KIND.FIRE);
        Write(_registWater, StatusVO.ATTR_REGIST_KIND.WATER);
        Write(_registWind, StatusVO.ATTR_REGIST_KIND.WIND);
        Write(_registLight, StatusVO.ATTR_REGIST_KIND.LIGHT);
        Write(_registDark, StatusVO.ATTR_REGIST_KIND.DARK);
    }

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Label _hp = null!,
        _atk = null!,
        _def = null!,
        _mAtk = null!,
        _mDef = null!,
        _registPhysic = null!,
        _registFire = null!,
        _registWater = null!,
        _registWind = null!,
        _registLight = null!,
        _registDark = null!;

    private bool open;
    private GardenVO? gardenVO;
    private GuardianBaseVO guardianBaseVO = null!;

    /// <summary>A role that no fighter has shows 0, whatever the room would add.</summary>
    private void Write(Label text, StatusVO.KIND kind) =>
        text.Text = guardianBaseVO.GetStatusUnitVO((int)kind) is { } unit ? GuardianFigures.Of(kind, unit, gardenVO).Total : "0";

    /// <summary>
    /// Cuts the decimals off where the role card keeps one: 8.7 from the fighter and 2.5 from the
    /// room make 11.2, shown as 11%. The var pattern only names the figures and matches whatever
    /// they are, so the 0 after it isn't reached.
    /// </summary>
    private void Write(Label text, StatusVO.ATTR_REGIST_KIND kind) =>
        text.Text = guardianBaseVO.GetAttrRegistUnitVO((int)kind) is { } unit
            ? (int)(GuardianFigures.Of(kind, unit, gardenVO) is var figures ? figures.OfUnit + figures.OfRoom : 0) + "%"
            : "0%";
}
