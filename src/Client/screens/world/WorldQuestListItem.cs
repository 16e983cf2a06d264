using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>One quest of a list, and the reasons that can keep the player from it.</summary>
public sealed class WorldQuestListItem : TableViewCell<WorldQuestListItemData>
{
    public QuestMasterVO questMaster => record._questMaster;

    public override void UpdateContent(WorldQuestListItemData itemData)
    {
        record = itemData;
        var quest = questMaster;
        var played = App.core.playerVO.quests.Find(own => own.quest_code == quest.code);
        _titleText.Text = quest.name;
        _rankText.Text = $"推奨ランク {quest.recommended_rank}";
        _lockIcon.Active = IsLocked;
        _cover.Active = IsUsedUp;
        _onceMark.Active = quest.only_once && !quest.isCleared;
        _dailyBox.Active = quest.daily_count_limit > 0;
        _dailyText.Text = quest.RestDailyCountText;
        _storyMark.Active = quest.HasStory();
        ShowCost();
        ShowMissions(played);
        ShowBoss();
        _plate.Picture = Stage.Assets.Picture("controls/quest-" + PlateName());
    }

    public void OnClick()
    {
        if (record._eventMaster is { isClose: true })
            Refuse("現在開催されていないイベントです。", "現在開催されていないイベントです。\nストーリーを再生しますか？");
        else if (IsLocked)
            LockedQuests.Tell(questMaster.requiredQuestMasters);
        else if (!IsUsedUp)
            Enter();
        else if (questMaster.RestDailyCount < 1)
            ShortMessage.Show("本日はもう挑戦できません");
        else
            Refuse("このクエストは1回のみクリアできます", "このクエストは1回のみクリアできます。\nストーリーを再生しますか？");
    }

    /// <summary>The lock springs open and falls.</summary>
    public void ReleaseLockIcon()
    {
        _lockIcon.Active = true;
        SoundManager.Instance.PlaySE(_lockBreakSE);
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

    private readonly SEData _lockBreakSE = new();

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Label _rankText = null!;

    [Bound]
    private Image _sign = null!;

    [Bound]
    private Image _bossIcon = null!;

    [Bound]
    private Node _lockIcon = null!;

    [Bound]
    private Node _cover = null!;

    [Bound]
    private Node _cost = null!;

    [Bound]
    private Image _costIcon = null!;

    [Bound]
    private Label _costText = null!;

    [Bound]
    private Node _onceMark = null!;

    [Bound]
    private Node _dailyBox = null!;

    [Bound]
    private Label _dailyText = null!;

    [Bound]
    private Node _storyMark = null!;

    [Bound]
    private Node _missions = null!;

    [Bound]
    private Node _completeMark = null!;

    private WorldQuestListItemData record = null!;

    private Image _plate => Get<Image>()!;

    private bool IsLocked => !questMaster.isCleardRequredQuest || record._isTutorialLock;

    /// <summary>Nothing is left to win here, today or ever.</summary>
    private bool IsUsedUp =>
        (questMaster.only_once && questMaster.isCleared) || questMaster.RestDailyCount < 1 || record._eventMaster is { isClose: true };

    private void Enter()
    {
        questMaster.areaMaster.scrollPos = Node.Parent!.Position.Y;
        record._onClickAction();
    }

    /// <summary>Whoever can't fight any more may still read.</summary>
    private void Refuse(string toast, string question)
    {
        if (!questMaster.HasStory())
            ShortMessage.Show(toast);
        else
            DialogManager.Open(
                YesNoDialog.Build(
                    $"{questMaster.areaMaster.name}/{questMaster.name}",
                    question,
                    () => App.proxy.storyProxy.PlayClearedStory(questMaster, null),
                    null,
                    "決定",
                    "戻る"
                )
            );
    }

    private void ShowCost()
    {
        bool costs = questMaster.required_item_num > 0;
        _cost.Active = costs;
        if (!costs || !MasterVO.Instance.ItemMasterDic.TryGetValue(questMaster.required_item_code ?? "", out var item))
            return;
        SceneLoader.Instance.LoadAssetBundleAsync<Picture>(item.asset_bundle_icon_path, picture => _costIcon.Draw(picture));
        _costText.Text = questMaster.required_item_num.ToString();
    }

    private void ShowMissions(QuestVO? played)
    {
        bool isComplete = questMaster.hasMission && played is { IsFinishedAllMission: true };
        _completeMark.Active = isComplete;
        _missions.Active = questMaster.hasMission && !isComplete;
        for (int i = 0; i < _missions.ChildCount; i++)
            _missions[i].Get<Image>()!.Picture = Stage.Assets.Picture(
                played is not null && played.IsFinishedMission(i + 1) ? "interface/choice-on" : "interface/choice-off"
            );
    }

    private void ShowBoss()
    {
        var boss = questMaster.boss_flg ? questMaster.enemyUnitMasters?.FirstOrDefault() : null;
        _bossIcon.Node.Active = false;
        _sign.Node.Active = boss is null && !IsLocked;
        if (boss is not null && !IsLocked)
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(boss.icon_path, picture =>
            {
                _bossIcon.Draw(picture);
                _bossIcon.Show(true);
            });
    }

    private string PlateName() =>
        IsLocked ? "closed"
        : questMaster.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY ? "delivery"
        : questMaster.hasMission || questMaster.boss_flg ? "challenge"
        : questMaster is { isCleared: false, ableToEnter: true } ? "next"
        : "free";
}
