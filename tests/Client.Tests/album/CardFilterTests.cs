using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Client.Tests.album;

public class CardFilterTests : GameTest
{
    [Fact]
    public void However_many_packs_there_are_all_their_switches_lie_on_the_paper()
    {
        SampleGame.LogIn();
        List<MemoryMasterVO> cards = [.. MasterVO.Instance.memory_masters.Where(static card => card.isOpen).Take(7)];
        var packs = cards.ConvertAll(static card => card.pack_code);
        // The rows belong to all tests.
        try
        {
            foreach (var (number, card) in cards.Index())
                card.pack_code = $"code_gacha_{number}";
            var balloon = Dialogs.New<MemorialCardFilterBallon>(SceneLoader.Instance.mainContentGO);
            balloon.Initialize(new MemorialCardDrawShaping());
            balloon.Show();
            Play(0.2);

            var paper = Find("Page");
            var switches = Find("PackParent").Children.ToArray();
            Assert.True(switches.Length >= cards.Count);
            Assert.All(switches, pack =>
                Assert.True(paper.Covers(pack.StagePosition - pack.Size / 2) && paper.Covers(pack.StagePosition + pack.Size / 2))
            );
        }
        finally
        {
            foreach (var (number, card) in cards.Index())
                card.pack_code = packs[number];
        }
    }
}
