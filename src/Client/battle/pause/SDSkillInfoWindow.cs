using Orvane.Battle.UI;
using Orvane.Battle.Unit;

namespace Orvane.SceneController;

/// <summary>Beside a fighter that is held: its skills, and how long each still recovers.</summary>
public sealed class SDSkillInfoWindow : Component
{
    public void Initialize(PlayerBattleUnit unit)
    {
        this.unit = unit;
        foreach (var skill in unit.unitVO.specialActiveAbilityMasterVOs)
            Dialogs.New<SDFlarecastInfo>(_specials).Initialize(skill);
        SetAbilityIcon();
    }

    /// <summary>Draws the skills as they are now.</summary>
    public void SetAbilityIcon()
    {
        if (unit == null)
            throw new InvalidOperationException("SetAbilityIcon called before Initialize");
        var skills = unit.unitVO.settedActiveAbilityVOs;
        for (int i = 0; i < _coins.Length; i++)
        {
            _coins[i].Node.Active = i < skills.Count;
            if (i < skills.Count)
                _coins[i].Icon = Stage.Assets.Picture(skills[i].icon_image_path);
        }
    }

    protected override void OnUpdate()
    {
        var skills = unit!.unitVO.settedActiveAbilityVOs;
        for (int i = 0; i < Math.Min(skills.Count, _coins.Length); i++)
            _coins[i].Recover(skills[i].left_msec / 1000f, skills[i].CurrentMaxRecast);
    }

    [Bound]
    private SkillCoin[] _coins = null!;

    [Bound]
    private Node _specials = null!;

    private PlayerBattleUnit? unit;
}
