using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>The last stop before a battle: a quest with its enemies, its spoils and its cost.</summary>
public partial class QuestInfoScreen : ScreenBase
{
    /// <summary>The event that the battle is fought for.</summary>
    public string? OpenEventCode { get; set; }

    public string questName => _questMasterVO.name;

    public int requiredAp => _questMasterVO.required_item_num;

    public override Action onReturnClick =>
        () =>
        {
            ScreenManager.Return();
            _onCloseCallback?.Invoke();
        };

    /// <param name="questMasterVO">The quest.</param>
    /// <param name="onCloseCallback">The player has gone back.</param>
    /// <param name="onUseSpeedTicket">Battles were skipped: lists are out of date.</param>
    public virtual void Initialize(QuestMasterVO questMasterVO, Action? onCloseCallback, Action? onUseSpeedTicket)
    {
        _questMasterVO = questMasterVO;
        _onCloseCallback = onCloseCallback;
        _onUseSpeedTicket = onUseSpeedTicket;
        _titleText.Text = $"{questMasterVO.areaMaster.name}/{questMasterVO.name}";
        _descriptionText.Text = questMasterVO.description;
        _playStoryButton.Node.Active = questMasterVO.isCleared && HasStory;
        ShowPlace();
        ShowFirstReward();
        ShowCost();
        CreateDropItemList();
        CreateEnemyList();
        SetSallyBallon(questMasterVO.allowed_groups);
        UpdateBattleButtonStatus();
    }

    public void Leave() => onReturnClick();

    public void OnClickPlayStoryButton() =>
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                "ストーリーを再生しますか？",
                () => App.proxy.storyProxy.PlayClearedStory(_questMasterVO, null),
                null,
                "決定",
                "戻る"
            )
        );

    public void OnClickEnemyInfoButton()
    {
        var enemies = _questMasterVO.enemyUnitMasters ?? [];
        var dialog = Dialogs.New<EnemyInfoDialog>();
        dialog.Initialize(enemies, [.. enemies.Select(enemy => _questMasterVO.GetEnemyNum(enemy.code))]);
        DialogManager.Open(dialog);
    }

    public void OnClickDisableBattleButton()
    {
        if (!_questMasterVO.isCleardRequredQuest)
        {
            DialogManager.Open(CheckRequiredDialog.Build(_questMasterVO.requiredQuestMasters));
            return;
        }
        ShortMessage.Show(
            _questMasterVO.RestDailyCount < 1 ? "本日はもう挑戦できません"
            : CostsStamina ? "おにぎりが足りません"
            : "必要なアイテムが足りません"
        );
    }

    protected override void OnUpdate()
    {
        // Rice balls come back while the file lies open.
        if (shownStamina != App.core.playerVO.ap)
            UpdateBattleButtonStatus();
    }

    private const float FIRST_REWARD_ITEM_ICON_SIZE = 50;
    private const float DROP_ITEM_ICON_SIZE = 74;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Label _descriptionText = null!;

    [Bound]
    private Scenery _place = null!;

    [Bound]
    private Figure _foe = null!;

    [Bound]
    private Button _playStoryButton = null!;

    [Bound]
    private Node _firstReward = null!;

    [Bound]
    private Node _firstRewardPlace = null!;

    [Bound]
    private Label _firstRewardState = null!;

    [Bound]
    private ScrollView _drops = null!;

    [Bound]
    private Label _noDropText = null!;

    [Bound]
    private ScrollView _enemies = null!;

    [Bound]
    private Node _sally = null!;

    [Bound]
    private Node _forces = null!;

    [Bound]
    private Image _costIcon = null!;

    [Bound]
    private Label _requiredCost = null!;

    [Bound]
    private Button _battleButton = null!;

    private readonly List<DropItem> _dropItems = [];
    private QuestMasterVO _questMasterVO = null!;
    private Action? _onCloseCallback;
    private Action? _onUseSpeedTicket;
    private int shownStamina = -1;

    private bool HasStory =>
        !string.IsNullOrEmpty(_questMasterVO.before_story_code) || !string.IsNullOrEmpty(_questMasterVO.after_story_code);

    private ItemMasterVO? RequiredItem => MasterVO.Instance.ItemMasterDic.GetValueOrDefault(_questMasterVO.required_item_code ?? "");

    private bool CostsStamina => RequiredItem is null or { isAP: true };

    private int Held => CostsStamina ? App.core.playerVO.ap : RequiredItem!.have_num;

    /// <summary>The place of the battle, and its greatest enemy in it.</summary>
    private void ShowPlace()
    {
        if (_questMasterVO.image_name is [var name, ..])
            SceneLoader.Instance.LoadAssetBundleAsync<SceneryPlan>("places/" + name, place =>
            {
                if (_place != null)
                    _place.Place = place;
            });
        var foe = _questMasterVO.enemyUnitMasters?.MaxBy(enemy => enemy.max_hp);
        _foe.Node.Active = foe is not null;
        if (foe is not null)
            SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(foe.chip_path, figure =>
            {
                if (_foe == null)
                    return;
                _foe.Sheet = figure;
                _foe.Play("wait", loop: true);
            });
    }

    private void ShowFirstReward()
    {
        var reward = _questMasterVO.first_time_reward_masters?.FirstOrDefault(row =>
            row.reward_kind == (int)QuestMasterVO.REWARD_KIND.ITEM
        );
        _firstReward.Active = reward is not null;
        if (reward is null)
            return;
        var icon = Dialogs.New<RewardItemIcon>(_firstRewardPlace);
        icon.Initialize(reward.reward_code, FIRST_REWARD_ITEM_ICON_SIZE, _questMasterVO.isCleared, reward.reward_amount);
        icon.AddOpenItemDialogEvent(reward.reward_code);
        _firstRewardState.Text = _questMasterVO.isCleared ? "受け取り済み" : "まだ受け取っていません";
    }

    private void ShowCost()
    {
        if (RequiredItem is { } item)
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(item.asset_bundle_icon_path, picture => _costIcon.Draw(picture));
        _requiredCost.Text = CostsStamina ? requiredAp.ToString() : $"{Held}/{requiredAp}";
    }

    private void UpdateBattleButtonStatus()
    {
        shownStamina = App.core.playerVO.ap;
        _battleButton.Interactable = Held >= requiredAp && _questMasterVO is { RestDailyCount: > 0, isCleardRequredQuest: true };
    }

    /// <summary>Each item once, at its best chance; what only a special fighter or weapon brings comes first.</summary>
    private void CreateDropItemList()
    {
        if (OpenEventCode is not null && MasterVO.Instance.event_masters.Find(row => row.isOpen) is { } open)
            _dropItems.AddRange(open.dropItems);
        _dropItems.AddRange(
            _questMasterVO.currentDropItemMasters.OrderBy(drop =>
                drop.drop_type switch
                {
                    2 => 0,
                    3 => 1,
                    _ => 2,
                }
            )
        );
        foreach (
            var drop in _dropItems.GroupBy(drop => (drop.item_code, drop.drop_type)).Select(same => same.MaxBy(drop => drop.drop_ratio)!)
        )
        {
            var icon = Dialogs.New<DropItemIcon>(_drops.Content);
            icon.Initialize(drop, isDispItemNum: false, DROP_ITEM_ICON_SIZE);
            icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(drop.item_code));
        }
        _noDropText.Node.Active = _dropItems.Count == 0;
    }

    private void CreateEnemyList()
    {
        foreach (var enemy in _questMasterVO.enemyUnitMasters ?? [])
        {
            var icon = Dialogs.New<EnemyIcon>(_enemies.Content);
            icon.Set(enemy, _questMasterVO.GetEnemyNum(enemy.code));
            icon.ListenToTaps(OnClickEnemyInfoButton);
        }
    }

    private void SetSallyBallon(List<int>? groups)
    {
        _sally.Active = groups is { Count: > 0 };
        foreach (int group in groups ?? [])
            Dialogs.New<ForceIcon>(_forces).SetIcon(group);
    }
}
