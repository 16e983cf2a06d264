using Orvane.Core;
using Orvane.VO;
using Rules.Protocol;

namespace Orvane.Battle.UI;

/// <summary>A fighter and the name of the special skill on a band across the battle; with others' fighters also whose they are.</summary>
public abstract class BaseCutIn : Component
{
    /// <summary>Seconds until the skill itself may follow.</summary>
    public virtual float animationDuration => _cutIn.Seconds;

    /// <summary>The same for what its animation would go on to: nothing follows it.</summary>
    public float animationNextDuration => 0;

    public virtual void Play(UnitVO unit, ActiveAbilityMasterVO skill)
    {
        this.skill = skill;
        Node.Active = true;
    }

    /// <summary>Shows the fighter whose skill is announced.</summary>
    public void FcPlayer(UnitVO unit)
    {
        _cutIn.Strike(Stage.Assets.Picture(PictureOf(unit, skill)), Elements.NameOf(AttributeOf(unit, skill)), skill.name);
        SetName(unit);
    }

    /// <summary>Only of others' fighters, and not of a rival's.</summary>
    private void SetName(UnitVO unit)
    {
        bool isGuest = App.core.currentBattle is not { record.IsDuel: true } && !unit.isOwn && !string.IsNullOrEmpty(unit.player_name);
        _namePlate.Active = isGuest;
        _nameText.Text = isGuest ? unit.player_name + "さん" : "";
    }

    /// <summary>Takes only the fighter away; the band and its words stay. Nothing calls it.</summary>
    public void AnimationUnitHide() => _cutIn.HideFighter();

    public virtual void Stop()
    {
        _cutIn.Node.Active = false;
        Node.Active = false;
    }

    [Bound]
    private CutIn _cutIn = null!;

    [Bound]
    protected Node _namePlate = null!;

    [Bound]
    private Label _nameText = null!;

    private ActiveAbilityMasterVO skill = null!;

    /// <summary>As the fighter looks now: transformed, dressed for this skill, whole or torn.</summary>
    protected static string PictureOf(UnitVO unit, ActiveAbilityMasterVO? skill = null)
    {
        return IsTransformed(unit) ? unit.xb_cutin_card_image_path_torn
            : skill is { specific_fc_cutin_name.Length: > 0 }
                ? unit.unitMaster.SpecificCutInCardPath(skill.specific_fc_cutin_name, unit.break_num)
            : unit.break_num < 1 || unit._hasMetamorphosisLive2D ? unit.xb_cutin_card_image_path_none_torn
            : unit.xb_cutin_card_image_path;
    }

    /// <summary>Developers see cut-ins without a battle.</summary>
    private static bool IsTransformed(UnitVO unit) =>
        App.core.currentBattle is { } battle
        && battle.unitManager!.GetUnitPlayer(unit.battle_index) is var view
        && view != null
        && view.isMetamorphosis;

    private static int AttributeOf(UnitVO unit, ActiveAbilityMasterVO skill) =>
        skill
            .effects.SelectMany(static effect => effect.main_bonus_attrs)
            .FirstOrDefault(static attribute => attribute >= (int)GameInfoVO.ATTR.FIRE)
            is not 0
                and var own
            ? own
            : unit.unitMaster.attribute_kind;
}
