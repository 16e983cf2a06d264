using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.Unit.List;

namespace Client.Tests.units;

public class WeaponButtonTests : GameTest
{
    [Fact]
    public void What_only_makes_others_stronger_says_that_nobody_can_wear_it()
    {
        var info = PartSheet.Open(Stage).Add<UnitWeaponInfo>();
        var material = App.core.playerVO.weapons.Find(static weapon => string.IsNullOrEmpty(weapon.master!.weapon_attribute_group_code))!;
        info.Set(material, null, App.core.unitVOs[0]);
        Assert.False(info.Node.Find("EquipButton")!.Get<Button>()!.Interactable);
        info.OnClickDisableEquipButton();
        Frame();
        Assert.EndsWith($"は{material.master!.name}を装着できません", ShortMessage.instance.Node.GetBelow<Label>()!.Text);
    }
}
