/*
 * Opens the album's filter window in a sample game and checks its switches. One test turns them on
 * and off one by one and reads the shared FilterStatus; the other gives cards many different packs
 * and looks where the switches lie. Both log in first, then create, initialize and show the
 * window.
 */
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
    public void Each_switch_stands_for_a_condition_of_its_own_and_takes_it_back()
    {
        SampleGame.LogIn();
        var status = FilterStatus.Instance;
        var balloon = Dialogs.New<MemorialCardFilterBallon>(SceneLoader.Instance.mainContentGO);
        balloon.Initialize(new MemorialCardDrawShaping());
        balloon.Show();
        string pack = MemorialCardDrawShaping.Packs()[0];
        // The list patterns match only a list of exactly that one entry, so a condition left
        // behind by an earlier switch in the same list fails here too.
        foreach (
            var (name, isChosen) in new (string, Func<bool>)[]
            {
                ("SR", () => status.card_raritys is ["SR"]),
                ("NoUp", () => status.card_lv is [1]),
                ("FullUp", () => status.card_lv is [5]),
                ("Multi", () => status.is_tag_card),
                ("GradeLevel", () => status.is_grade_card),
                (pack, () => status.packs is [var only] && only == pack),
            }
        )
        {
            var toggle = Find(name).Get<Toggle>()!;
            toggle.IsOn = true;
            Assert.True(isChosen(), name);
            Assert.Equal("ON", Find("FilterLabelText").Get<Label>()!.Text);
            toggle.IsOn = false;
            // Each switch has to leave no filter at all behind, as the next round starts from
            // there.
            Assert.False(MemorialCardDrawShaping.IsFiltered, name);
        }
    }

    [Fact]
    public void However_many_packs_there_are_all_their_switches_lie_on_the_paper()
    {
        SampleGame.LogIn();
        List<MemoryMasterVO> cards = [.. MasterVO.Instance.memory_masters.Where(static card => card.isOpen).Take(7)];
        // A copy of the codes, taken before the loop below overwrites them; the finally block puts
        // them back by the same numbers.
        var packs = cards.ConvertAll(static card => card.pack_code);
        // The rows belong to all tests.
        try
        {
            // Every card gets a pack of its own, code_gacha_0 to code_gacha_6 for seven cards, so
            // that the window must make at least that many switches.
            foreach (var (number, card) in cards.Index())
                card.pack_code = $"code_gacha_{number}";
            var balloon = Dialogs.New<MemorialCardFilterBallon>(SceneLoader.Instance.mainContentGO);
            balloon.Initialize(new MemorialCardDrawShaping());
            balloon.Show();
            Play(0.2);

            var paper = Find("Page");
            var switches = Find("PackParent").Children.ToArray();
            Assert.True(switches.Length >= cards.Count);
            // Two opposite corners are tested. A switch of 40 by 20 at (100, 50) must have both
            // (80, 40) and (120, 60) on the paper.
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
