using Client.Tests.net;
using Engine;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Tools;
using Scenes.World;

namespace Client.Tests.Ways;

/// <summary>With the mouse through the whole game, as a player who has come some way.</summary>
public class AdvancedPlayersWayTests : OnlineTest
{
    [Fact]
    public void From_the_title_to_a_won_battle_and_home_again()
    {
        SceneLoader.Instance.LoadSceneAsync("TapStart");
        Await("the title", () => IsShown("StartButton"));
        // The first tap ends the opening.
        Tap("StartButton");
        Play(3);
        Tap("StartButton");
        AwaitScene("Home");

        Tap("WorldButton");
        AwaitScene("World");
        Tap(Stage.Root.GetAllBelow<WorldAreaSymbol>().First(symbol => symbol.areaMasterVO.name == "栞の森").Node.StagePosition);
        Await("the area's quests", () => IsShown("List"));
        Play(1);
        Tap(Stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node.StagePosition);
        Await("the quest", () => IsShown("BattleButton"));
        Play(1);
        Tap("BattleButton");
        AwaitScene("SoloBattle");
        BattleAuto.Instance.is_auto = true;
        void Dump(Node n, int depth)
        {
            if (!n.Active || depth > 8) return;
            Console.WriteLine(":: " + new string(' ', depth * 2) + n.Name + " op " + n.Opacity + " " + n.StagePosition + " " + n.Size + " " + n.StageScale);
            foreach (var c in n.Children) Dump(c, depth + 1);
        }
        using (var d = new PictureDisplay())
            for (int k = 0; k < 2; k++)
            {
                for (int i = 0; i < 60 * (k < 4 ? 3 : 30); i++) { PictureTaker.AwaitAssets(Stage); if (Stage.Root.GetBelow<LocalBattle>() is var h && h != null) h.WaitForEngine(); Frame(); }
                d.Show(Stage); d.Save($"/tmp/way{k}.png");
                if (k == 1) Dump(Stage.Root, 0);
                Console.WriteLine($"{k}: mode " + typeof(BaseBattle).GetField("_mode", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.GetValue(App.core.currentBattle));
                Console.WriteLine($"{k}: {App.core.currentBattle} {App.core.currentBattleVO?.id}");
            }
        Await("the end of the battle", () => IsShown("BattleResult"));
    }

    private void AwaitScene(string name)
    {
        Await(name, () => SceneLoader.Instance.currentSceneName == name && IsFree);
        Play(1);
    }

    private void Await(string what, Func<bool> condition)
    {
        for (int i = 0; i < 20_000; i++)
        {
            if (condition())
                return;
            PictureTaker.AwaitAssets(Stage);
            if (Stage.Root.GetBelow<LocalBattle>() is var host && host != null)
                host.WaitForEngine();
            // The server works in real time, of which the game's clock shall see little.
            bool waits = !IsFree;
            if (waits)
                Thread.Sleep(1);
            Frame(waits ? 0.004 : 1.0 / 60);
        }
        void Dump(Node n, int depth)
        {
            if (depth > 6) return;
            Console.WriteLine(":: " + new string(' ', depth * 2) + n.Name + " " + n.Active + " op " + n.Opacity);
            foreach (var c in n.Children) Dump(c, depth + 1);
        }
        Dump(Stage.Root.Find("MainContent")!, 0);
        Assert.Fail($"There came no sign of {what}. Scene {SceneLoader.Instance.currentSceneName}, loading {SceneLoader.Instance.isLoading}, veil {SceneLoader.Instance.httpConnectionModalIsActive}, dialog {(Orvane.SceneController.DialogManager.isOpenAnyDialog ? Message : "")}. Log: {string.Join("; ", Logged)}");
    }
}
