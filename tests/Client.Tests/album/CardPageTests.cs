/*
 * Selects cards in the album's sample scene and checks that the name shown changes only when the
 * veil is gone. The order matters: the first card must have been shown before the last is
 * selected, so that going back to it needs no wait.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Scenes.MemorialCard;

namespace Client.Tests.album;

public class CardPageTests : GameTest
{
    [Fact]
    public void A_card_and_its_name_come_together_behind_the_veil_unless_the_picture_is_there_already()
    {
        new MemorialCardSample().Show(Stage);
        PlayUntil(() => IsShown("SelectCardWindow") && !IsVeiled, "the first card");
        // Rows without a card of the player's are left out; both ends of the remaining list are
        // used.
        var rows = Stage.Root.GetBelow<MemorialCardScrollView>()!.tableData.FindAll(static row => row.memorialCardVO is not null);
        var (first, last) = (rows[0], rows[^1]);

        last.Select(last);
        // Right after the selection the old name must still stand there, under the veil.
        Assert.Equal((first.memoryMasterVO.name, true), (Name, IsVeiled));
        PlayUntil(() => !IsVeiled, "the other one");
        Assert.Equal(last.memoryMasterVO.name, Name);

        first.Select(first);
        Assert.Equal((first.memoryMasterVO.name, false), (Name, IsVeiled));
    }

    private static bool IsVeiled => SceneLoader.Instance.httpConnectionModalIsActive;

    private string Name => Find("SelectCardWindow").Find("NameText")!.Get<Label>()!.Text;
}
