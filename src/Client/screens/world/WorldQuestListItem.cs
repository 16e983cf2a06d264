using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>One quest of a list, and the reasons that can keep the player from it.</summary>
public sealed partial class WorldQuestListItem : TableViewCell<WorldQuestListItemData>
{
    public QuestMasterVO questMaster => record._questMaster;

    public override void UpdateContent(WorldQuestListItemData itemData)
    {
        record = itemData;
        if (questMaster.code == TutorialDatas.SECOND_BATTLE_QUEST_CODE)
            Node.Tag = TagName.Tutorial;
        bool showsTimes = _times != null && itemData._rankingResultVO is not null;
        _quest.Show(!showsTimes);
        _times.Show(showsTimes);
        if (showsTimes)
            ShowTimes();
        else
            ShowQuest();
    }

    public void OnClick()
    {
        if (record is { _eventMaster.isClose: true, _rankingResultVO: null })
            Refuse("現在開催されていないイベントです。", "現在開催されていないイベントです。\nストーリーを再生しますか？");
        else if (IsLocked)
            LockedQuests.Tell(questMaster.requiredQuestMasters);
        else if (record._rankingResultVO is not null || !IsUsedUp)
            Enter();
        else if (questMaster.RestDailyCount < 1)
            ShortMessage.Show("本日はもう挑戦できません");
        else
            Refuse("このクエストは1回のみクリアできます", "このクエストは1回のみクリアできます。\nストーリーを再生しますか？");
    }

    /// <summary>The lock springs open and falls.</summary>
    public void ReleaseLockIcon()
    {
        _smallLock.Active = false;
        _lockIcon.Active = true;
        SoundManager.Instance.PlaySE(lockBreakSE);
        Tween.Turn(_lockIcon, -40, lockSeconds).Start();
        Tween
            .Opacity(_lockIcon, 0, lockSeconds)
            .Then(() =>
            {
                _lockIcon.Active = false;
                (_lockIcon.Opacity, _lockIcon.Turn) = (1, 0);
            })
            .Start();
    }

    private const float lockSeconds = 1.1f;

    private readonly SEData lockBreakSE = new();

    /// <summary>In place of the quest's sign, or small beside a face.</summary>
    [Bound]
    private Node _lockIcon = null!,
        _smallLock = null!;

    /// <summary>Only rows of raids have room for the best times, which take the quest's place then.</summary>
    [Bound(Optional = true)]
    private RaidTimes? _times;

    [Bound(Optional = true)]
    private Node? _quest;

    private WorldQuestListItemData record = null!;

    private bool IsLocked => !questMaster.isCleardRequredQuest || record._isTutorialLock;

    /// <summary>Nothing is left to win here, today or ever.</summary>
    private bool IsUsedUp =>
        (questMaster.only_once && questMaster.isCleared) || questMaster.RestDailyCount < 1 || record._eventMaster is { isClose: true };

    private void Enter()
    {
        if (questMaster.isStoryOnly)
        {
            Ask("ストーリーを再生しますか？", () => App.proxy.questProxy.StartStroyOnlyQuest(questMaster.code, record._onClickAction));
            return;
        }
        // The master's row stands above the list.
        if (!_keepsPlate)
            questMaster.areaMaster.scrollPos = Node.Parent!.Position.Y;
        record._onClickAction();
    }

    /// <summary>Whoever can't fight any more may still read.</summary>
    private void Refuse(string toast, string question)
    {
        if (questMaster.HasStory())
            Ask(question, () => App.proxy.storyProxy.PlayClearedStory(questMaster, null));
        else
            ShortMessage.Show(toast);
    }

    private void Ask(string question, Action onYes) =>
        DialogManager.Open(YesNoDialog.Build(questMaster.NameWithPlace, question, onYes, null, "決定", "戻る"));
}
