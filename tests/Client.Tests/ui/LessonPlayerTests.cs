using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Tools;
using Orvane.VO;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Client.Tests.ui;

public class LessonPlayerTests : GameTest
{
    private static TutorialPlayer Player => TutorialPlayer.instance;

    [Fact]
    public void A_lesson_that_the_player_has_had_is_given_again_only_when_he_asks_for_it()
    {
        SampleGame.LogIn().UnlockTutorial((int)KIND.SHOP);
        int begun = 0;
        int ended = 0;
        Player.Play(KIND.SHOP, firstTrigger: true, () => begun++, () => ended++);
        Assert.Equal((0, 1, false), (begun, ended, Player.playing));

        Player.Play(KIND.SHOP, firstTrigger: false, () => begun++, () => ended++);
        Assert.Equal((1, 1, true), (begun, ended, Player.playing));
        PlayUntil(
            () =>
            {
                Player.OnClick();
                return !Player.playing;
            },
            "its end"
        );
        Assert.Equal(2, ended);
    }

    [Fact]
    public void The_players_own_parties_are_kept_each_once_and_in_its_place()
    {
        Player.SetParties([Party(0), Party(1), Party(2)]);
        var changed = Party(1);
        Player.SetParties([changed]);
        Assert.Equal([0, 1, 2], Player.parties.Select(static party => party.index));
        Assert.Same(changed, Player.parties[1]);
        Player.UnSetParties();
        Assert.Empty(Player.parties);

        static PartyVO Party(int index) => new() { kind = (int)PartyVO.KINDS.MAIN, index = index };
    }
}
