/*
 * Checks that a node with AchieveBookBackButton stays active while the book is open, and is
 * inactive one frame after the pointer goes down on "Btn_Back", before it is let go.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Scenes.Book;

namespace Client.Tests.book;

public class AchieveBookBackButtonTests : GameTest
{
    [Fact]
    public void What_it_watches_over_goes_when_the_way_back_is_pressed()
    {
        new AchieveBookSample().Show(Stage);
        PlayUntil(() => IsShown("Btn_Back") && !SceneLoader.Instance.isLoading);
        var watched = new Node("Watched", Stage.Root);
        watched.Add<AchieveBookBackButton>();
        Play(1);
        Assert.True(watched.Active);
        Stage.Pointer.Down(Find("Btn_Back").StagePosition);
        Frame();
        Assert.False(watched.Active);
        Stage.Pointer.Up(Find("Btn_Back").StagePosition);
    }
}
