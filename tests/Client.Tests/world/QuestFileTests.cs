/*
 * Tests the file that describes a quest before its battle: when skipping is offered, the hint
 * about rank, the list of finds, and the reasons a battle is refused. Tests that need the map load
 * the World scene and open the file through the map's container, by way of Open. The others build
 * a QuestInfoScreen directly and hand it a quest, which lets them choose costs and limits freely.
 * Player records are changed before a file opens, because the tests look at what it makes of them
 * then.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.world;

public class QuestFileTests : GameTest
{
    private const string riceBalls = "code_item_1004_0001",
        something = "code_item_1999_0005";

    [Fact]
    public void A_fight_tells_when_it_can_be_skipped_and_then_leads_to_the_tickets()
    {
        SampleGame.LogIn();
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        // The scene's name alone is not enough: the switch has to be over as well before the map's
        // container is used.
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.IsSwitching, "the map");
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_free_0102_01"];
        // Without a record of this quest the player counts as not having cleared it, whatever the
        // sample game brought along.
        App.core.playerVO.quests.RemoveAll(row => row.quest_code == quest.code);
        OpenFile();

        Tap("SkipButton");
        Play(0.2);
        Assert.Contains(Stage.Root.GetAllBelow<Label>(), static label => label.Text == "初回クリアすることで開放されます");

        // A date in reward_received_at is what makes the quest cleared, and with it the same
        // button leads on to the tickets.
        App.core.playerVO.quests.Add(new() { quest_code = quest.code, reward_received_at = "2026/01/10 12:00:00" });
        // The first file was opened for an uncleared quest. It is closed so that the next one is
        // made with the new record.
        ScreenManager.CloseAllScreen();
        OpenFile();
        Tap("SkipButton");
        PlayUntil(() => IsShown("SpeedTicketDialog(Clone)"), "the tickets");
        // The tickets lie over the party screen: skipping passes through the choice of a party and
        // does not replace it.
        Assert.True(IsShown("PartyEditScreen(Clone)"));

        void OpenFile() => Open(quest.code);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(-1, true)]
    public void It_tells_whoever_is_below_the_rank_for_which_it_is_meant(int beside, bool isTold)
    {
        SampleGame.LogIn();
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.IsSwitching, "the map");
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_main_0102_50"];
        // The two cases stand on either side of the limit: a player exactly at the recommended
        // rank is told nothing, one rank below he is.
        App.core.playerVO.rank = quest.recommended_rank + beside;
        Open(quest.code);
        Assert.Equal(isTold, IsShown("RecommendedRankText"));
        if (isTold)
            Assert.Equal($"{quest.recommended_rank}", Find("RecommendedRankText").Get<Label>()!.Text);
    }

    /// <summary>Money is no thing that lies about.</summary>
    [Fact]
    public void Where_there_is_nothing_but_money_nothing_is_found()
    {
        SampleGame.LogIn();
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.IsSwitching, "the map");
        Open("code_quest_free_0091_01");
        Assert.True(IsShown("Nothing"));
    }

    /// <summary>
    /// Each case leaves one reason standing. Three fights reach the daily limit of 3 though 99
    /// stamina would do; 1 stamina is less than the cost of 5; and with 99 stamina the other item
    /// is still missing, since none is left in the bag.
    /// </summary>
    [Theory]
    [InlineData(riceBalls, 3, 99, "本日はもう挑戦できません")]
    [InlineData(riceBalls, 0, 1, "おにぎりが足りません")]
    [InlineData(something, 0, 99, "必要なアイテムが足りません")]
    public void A_battle_that_can_not_begin_says_why(string cost, int foughtToday, int stamina, string answer)
    {
        // Rice balls are paid from ap, so the stamina decides those cases. Other items are looked
        // up among the player's own, hence the removal in the next line.
        SampleGame.LogIn().ap = stamina;
        App.core.items.RemoveAll(static item => item.item_code == something);
        // The record carries the code of the quest made up below. That code is the only link
        // between them, so both must change together.
        App.core.playerVO.quests.Add(new() { quest_code = "a quest", daily_count = foughtToday });
        var file = Dialogs.New<QuestInfoScreen>(SceneLoader.Instance.mainContentGO);
        file.Initialize(
            new()
            {
                code = "a quest",
                name = "迷子のしおり",
                description = "",
                area_code = "code_area_0010_01",
                kind = (int)QuestMasterVO.KIND.FREE,
                target_kind = (int)QuestMasterVO.TARGET_KIND.SOLO,
                target_codes = [],
                required_quest_codes = [],
                drop_item_masters = [],
                required_item_code = cost,
                required_item_num = 5,
                daily_count_limit = 3,
            },
            null,
            null
        );
        Assert.False(Find("BattleButton").Get<Button>()!.Interactable);
        // The button takes no taps in this state, so the handler that explains the refusal is
        // called directly.
        file.OnClickDisableBattleButton();
        Assert.Equal(answer, ShortMessage.instance.Node.GetBelow<Label>()!.Text);
    }

    [Fact]
    public void Where_no_story_was_told_none_is_told_again()
    {
        SampleGame.LogIn();
        var file = Dialogs.New<QuestInfoScreen>(SceneLoader.Instance.mainContentGO);
        // Any free quest without a story before or after it will do. The master data must hold at
        // least one, for the result is used without a check.
        file.Initialize(
            MasterVO.Instance.quest_masters.Find(static quest =>
                quest is { kind: (int)QuestMasterVO.KIND.FREE, before_story_code: null or "", after_story_code: null or "" }
            )!,
            null,
            null
        );
        file.OnClickPlayStoryButton();
        Assert.Equal("ストーリーが存在しません。", ShortMessage.instance.Node.GetBelow<Label>()!.Text);
    }

    /// <summary>Their backdrops have gone with everything else: nobody could close them any more.</summary>
    [Fact]
    public void Windows_that_made_room_for_it_stay_away_when_all_screens_close()
    {
        SampleGame.LogIn();
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.IsSwitching, "the map");
        DialogManager.Open(ConfirmDialog.Build("手配書", "この敵はここにいます。", null, "探す"));
        Play(0.5);
        // OpenFromDialog puts the open window aside for the file, which a plain Open is not asked
        // to do; that is the state this test needs.
        Stage.Root.GetBelow<QuestInfoScreenContainer>()!.OpenFromDialog("code_quest_free_0102_01", null);
        PlayUntil(() => IsShown("BattleButton"), "the quest's file");
        Play(1);

        ScreenManager.CloseAllScreen();
        // A window that came back would need a moment to do so, and without this pause the check
        // could pass too early.
        Play(0.5);

        Assert.False(DialogManager.isOpenAnyDialog);
    }

    private void Open(string quest)
    {
        // A World scene must be loaded, since the container is sought on the stage. The wait for
        // the battle button and the second after it let the file finish opening before anybody
        // taps.
        Stage.Root.GetBelow<QuestInfoScreenContainer>()!.Open(quest, viewjoin: true, null, null);
        PlayUntil(() => IsShown("BattleButton"), "the quest's file");
        Play(1);
    }
}
