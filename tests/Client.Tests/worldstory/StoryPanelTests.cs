/*
 * Opens the quest panel and the delivery panel directly on the main content after a sample login,
 * without going through the map. Counters in the callbacks tell how often a panel closed or sent
 * the player searching. The rest is read from the labels, icons and buttons.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;
using Scenes.WorldStory;

namespace Client.Tests.worldstory;

public class StoryPanelTests : GameTest
{
    private const string delivery = "code_quest_delivery_0102_01";

    [Fact]
    public void A_second_quest_takes_the_firsts_place_and_the_same_one_closes_the_panel()
    {
        SampleGame.LogIn();
        var panel = Dialogs.New<WorldStoryQuestInfoManager>(SceneLoader.Instance.mainContentGO);
        int closed = 0;
        panel.Initialize("code_quest_main_0102_10", () => closed++);
        panel.Initialize("code_quest_main_0102_30", () => closed++);
        Assert.Equal(0, closed);

        var quest = MasterVO.Instance.QuestMasterDic["code_quest_main_0102_30"];
        Assert.Equal(quest.enemyUnitMasters!.Count, panel.Node.GetAllBelow<EnemyIcon>().Count);
        Assert.Equal(quest.required_item_num.ToString(), Find("RequiredAPText").Get<Label>()!.Text);

        // The quest already shown is asked for again, which closes the panel and calls back once.
        panel.Initialize(quest.code, () => closed++);
        Assert.Equal(1, closed);

        // Shown anew it begins anew.
        panel.Node.Active = false;
        panel.Node.Active = true;
        panel.Initialize(quest.code, () => closed++);
        // Still 1: hiding made the panel forget its quest, so the same code opens it again instead
        // of closing it.
        Assert.Equal(1, closed);
    }

    /// <summary>
    /// Three are required: 2 leaves the button unusable, 3 frees it.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void A_delivery_can_be_handed_in_when_there_is_enough(int held, bool isEnough)
    {
        SampleGame.LogIn();
        var asked = MasterVO.Instance.delivery_masters[0];
        App.core.items.RemoveAll(item => item.item_code == asked.required_code);
        App.core.items.Add(new ItemVO { item_code = asked.required_code, num = held });
        int searched = 0;
        var panel = Dialogs.New<WorldStoryDeliveryQuestManager>(SceneLoader.Instance.mainContentGO);
        panel.Initialize(delivery, () => searched++, static () => { }, null);
        Play(0.2);

        Assert.Equal(isEnough, Find("DeliveryButton").Get<Button>()!.Interactable);
        Tap("QuestJumpButton");
        Assert.Equal(1, searched);
        if (isEnough)
            return;
        // A button that is not interactable still answers the tap, with a notice that items are
        // missing.
        Tap("DeliveryButton");
        Play(0.5);
        Assert.Equal("アイテムが不足しています。", Find("MainText").Get<Label>()!.Text);

        // The present box lies over the panel.
        App.proxy.inventoryProxy.AddItemVO(asked.required_code, 1);
        Play(0.1);
        // 2 + 1 reaches 3, and the open panel must notice without a new Initialize.
        Assert.True(Find("DeliveryButton").Get<Button>()!.Interactable);
    }
}
