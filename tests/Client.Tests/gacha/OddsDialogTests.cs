/*
 * Opens the odds dialog on tables put together by the tests, without the gacha scene around it.
 * Open wraps the rows into a single step and shows the dialog; the tests then look at which totals
 * and toggles are shown. The login in the constructor must come first, as it fills the master
 * tables they read.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Gacha.Probability;

namespace Client.Tests.gacha;

public class OddsDialogTests : GameTest
{
    public OddsDialogTests() => SampleGame.LogIn();

    /// <summary>They have no page of their own, and the notes would hide them.</summary>
    [Fact]
    public void A_draw_of_mere_things_opens_on_their_odds()
    {
        // Only rows that are neither weapon nor ability are kept.
        Open(
            MasterVO.Instance.gacha_item_masters.FindAll(static row =>
                row.gacha_code == "code_gacha_0040_0001" && row.itemMaster is { weaponMaster: null, activeAbilityMaster: null }
            )
        );
        Assert.True(IsShown("ItemTotalProbabilityText"));
        Assert.False(Find("NoteToggle").Get<Toggle>()!.IsOn);
    }

    /// <summary>
    /// With all weights at 0 no total may be told, be the label hidden or empty. Otherwise only
    /// rows of rarity 1 weigh 10, so R has the whole 100 percent.
    /// </summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "R：100.0%　")]
    public void What_can_not_come_is_not_spoken_of(bool nothingComes, string told)
    {
        Open([
            .. MasterVO
                .Instance.gacha_item_masters.Where(static row => row.gacha_code == "code_gacha_0010_0001")
                .Select(row => new GachaItemMasterVO
                {
                    gacha_code = row.gacha_code,
                    item_code = row.item_code,
                    quantity = 1,
                    weight = !nothingComes && row.rarity == 1 ? 10 : 0,
                }),
        ]);
        Assert.Equal(told, IsShown("UnitTotalProbabilityText") ? Find("UnitTotalProbabilityText").Get<Label>()!.Text : "");
    }

    [Fact]
    public void Fighters_who_come_only_in_the_tenth_place_have_their_odds_there()
    {
        var rows = MasterVO.Instance.gacha_item_masters;
        // The first table serves the ordinary places, the second the tenth, so the fighters' total
        // shows only after the toggle.
        Open(
            rows.FindAll(static row => row.gacha_code == "code_gacha_0020_0001"),
            rows.FindAll(static row => row.gacha_code == "code_gacha_0010_0001")
        );
        Assert.False(IsShown("UnitTotalProbabilityText"));
        Tap("TenthUnitToggle");
        Assert.True(IsShown("UnitTotalProbabilityText"));
    }

    /// <summary>
    /// The table must have at least one row, since its first gives the gacha's code. Without a
    /// second table the tenth place gets an empty one.
    /// </summary>
    private void Open(List<GachaItemMasterVO> table, List<GachaItemMasterVO>? last = null)
    {
        var dialog = Dialogs.New<ProbabilityDialog>();
        dialog.Initialize(
            MasterVO.Instance.GachaMasterDic[table[0].gacha_code],
            new()
            {
                [1] = new()
                {
                    gacha_code = table[0].gacha_code,
                    step_count = 1,
                    gacha_item_masters = table,
                    gacha_item_masters_sub = last ?? [],
                },
            },
            static _ => { }
        );
        DialogManager.Open(dialog);
        Play(0.5);
    }
}
