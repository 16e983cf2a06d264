using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared.Icon;

namespace Client.Tests.chat;

public class StampPaletteTests : GameTest
{
    /// <summary>A stamp lies in one place only.</summary>
    /// <param name="taps">Places by their numbers, and stamps of the list of all by their letters.</param>
    /// <param name="result">The stamps in the first three places, which held A, B and C.</param>
    [Theory]
    [InlineData("1 2", "BAC")]
    [InlineData("2 2", "ABC")]
    [InlineData("1 D", "DBC")]
    [InlineData("1 C", "CBA")]
    [InlineData("D 3", "ABD")]
    [InlineData("B 3", "ACB")]
    [InlineData("D C 1", "CBA")]
    [InlineData("D D 1 2", "BAC")]
    public void Two_taps_swap_or_replace(string taps, string result)
    {
        SampleGame.LogIn();
        var stamps = App.core.stampMasters.Values.OrderBy(static stamp => stamp.position).Take(4).ToList();
        // The server tells them in any order.
        App.core.editStampVOList = new()
        {
            [2] = stamps[2].name,
            [0] = stamps[0].name,
            [1] = stamps[1].name,
        };
        var editor = Dialogs.New<StampListEditModule>();
        editor.Init(stamps, StampModule.CATEGORY.CHAT, static _ => { });
        DialogManager.Open(editor);
        Play(0.5);
        var icons = editor.Node.GetAllBelow<StampIcon>();
        var places = icons.FindAll(static icon => icon._IconType == StampIcon.IconType.Edit);

        foreach (string tap in taps.Split(' '))
            (
                int.TryParse(tap, out int place)
                    ? places[place - 1]
                    : icons.Find(icon => icon._IconType == StampIcon.IconType.AllStpList && Letter(icon.stampMasterVO) == tap[0])!
            )
                .Get<Button>()!
                .Press();

        Assert.Equal(result, string.Concat(places.Take(3).Select(icon => Letter(icon.stampMasterVO))));

        char Letter(StampMasterVO? stamp) => (char)('A' + stamps.IndexOf(stamp!));
    }
}
