using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Gacha.Probability;

namespace Client.Tests.gacha;

public class OddsDialogTests : GameTest
{
    /// <summary>They have no page of their own, and the notes would hide them.</summary>
    [Fact]
    public void A_draw_of_mere_things_opens_on_their_odds()
    {
        Open("code_gacha_0040_0001", static _ => { });
        Assert.True(IsShown("ItemTotalProbabilityText"));
        Assert.False(Find("NoteToggle").Get<Toggle>()!.IsOn);
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "R：100.0%　")]
    public void What_can_not_come_is_not_spoken_of(bool nothingComes, string told)
    {
        Open("code_gacha_0010_0001", row => row.weight = !nothingComes && row.rarity == 1 ? 10 : 0);
        Assert.Equal(told, IsShown("UnitTotalProbabilityText") ? Find("UnitTotalProbabilityText").Get<Label>()!.Text : "");
    }

    private void Open(string code, Action<GachaItemMasterVO> change)
    {
        SampleGame.LogIn();
        var table = MasterVO.Instance.gacha_item_masters.FindAll(row => row.gacha_code == code);
        table.ForEach(change);
        var dialog = Dialogs.New<ProbabilityDialog>();
        dialog.Initialize(
            MasterVO.Instance.GachaMasterDic[code],
            new()
            {
                [1] = new()
                {
                    gacha_code = code,
                    step_count = 1,
                    gacha_item_masters = table,
                    gacha_item_masters_sub = [],
                },
            },
            static _ => { }
        );
        DialogManager.Open(dialog);
        Play(0.5);
    }
}
