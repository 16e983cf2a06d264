/*
 * Checks the dialogs that tell about an item: which one opens for a code, whether the owned amount
 * is shown, and for which fighters SoulDetailDialog.NeedsNext counts a material as needed. The
 * constructor logs in to the sample game first, because the tests take their items, fighters and
 * ranks from its data.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shop;

namespace Client.Tests.ui.parts;

public class ItemDetailTests : GameTest
{
    public ItemDetailTests() => SampleGame.LogIn();

    [Fact]
    public void Weapons_have_a_dialog_of_their_own()
    {
        var items = MasterVO.Instance.item_masters;
        DialogManager.OpenItemDetailDialog(items.Find(item => item.weaponMaster is null)!.code);
        Assert.True(IsShown("ItemDetailDialog(Clone)"));
        // Time has to pass before the button is tapped and again after it, so that the first
        // dialog is out of the way when the second one opens.
        Play(0.3);
        Tap("ConfirmButton");
        Play(0.3);
        DialogManager.OpenItemDetailDialog(items.Find(item => item.weaponMaster is not null)!.code);
        Assert.True(IsShown("WeaponDetailDialog(Clone)"));
    }

    /// <summary>Experience has been turned into ranks.</summary>
    [Theory]
    [InlineData(ItemMasterVO.ITEM_KIND.MONEY, true)]
    [InlineData(ItemMasterVO.ITEM_KIND.PLAYER_EXP, false)]
    [InlineData(ItemMasterVO.ITEM_KIND.BATTLE_PASS_EXP, false)]
    public void Only_of_what_is_kept_the_number_is_told(ItemMasterVO.ITEM_KIND kind, bool isKept)
    {
        DialogManager.OpenItemDetailDialog(MasterVO.Instance.item_masters.Find(item => item.kind == (int)kind)!.code);
        Assert.Equal(isKept, IsShown("OwnedRow"));
    }

    [Fact]
    public void A_material_names_those_whose_very_next_rank_takes_it()
    {
        var unit = App.core.unitVOs[0];
        // Sorted by level, the first row is the fighter's lowest rank and the second the one that
        // follows it, so a material of ranks[1] is needed next by a fighter at ranks[0].
        var ranks = App.core.enhancementMasterDic.Values.Where(row => row.unit_code == unit.unit_code).OrderBy(row => row.level).ToList();
        string needed = ranks[1].required_item_masters[0].item_code;
        unit.enhancement_code = ranks[0].code;
        Assert.True(SoulDetailDialog.NeedsNext(unit, needed));
        // No rank follows the last one, so nothing can be needed for it.
        unit.enhancement_code = ranks[^1].code;
        Assert.False(SoulDetailDialog.NeedsNext(unit, needed));
        unit.enhancement_code = "";
        Assert.False(SoulDetailDialog.NeedsNext(unit, needed));
    }
}
