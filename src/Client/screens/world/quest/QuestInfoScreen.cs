/*
 * Fills and runs the screen a player sees before a quest: place, enemies, rewards, cost, and the
 * buttons to fight, skip or replay the story. OpenEventCode has to be set before Initialize,
 * because the drop list reads it. Initialize stores the quest and its cost item first and draws
 * everything else from them. From then on OnUpdate compares what the player holds with shownHeld,
 * and redraws the cost and the battle button when the two differ. That button's state also decides
 * whether a skip goes on to the parties or to OnClickDisableBattleButton, which tells the reason.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>A quest's file: the last stop before its battle.</summary>
public partial class QuestInfoScreen : BattleInfoScreen
{
    /// <summary>The event that the battle is fought for.</summary>
    public string? OpenEventCode { get; set; }

    public string questName => questMasterVO.name;

    public int requiredAp => questMasterVO.required_item_num;

    /// <param name="questMasterVO">The quest.</param>
    /// <param name="onCloseCallback">The player has gone back.</param>
    /// <param name="onUseSpeedTicket">Battles were skipped: lists are out of date.</param>
    public virtual void Initialize(QuestMasterVO questMasterVO, Action? onCloseCallback, Action? onUseSpeedTicket)
    {
        this.questMasterVO = questMasterVO;
        // May be null, and the quest then counts as paid in stamina. It has to be set before the
        // update methods below, which read it through Held.
        requiredItem = MasterVO.Instance.ItemMasterDic.Find(questMasterVO.required_item_code);
        _onCloseCallback = onCloseCallback;
        this.onUseSpeedTicket = onUseSpeedTicket;
        _file.Show(
            questMasterVO.NameWithPlace,
            questMasterVO.description,
            questMasterVO.image_name?.FirstOrDefault(),
            questMasterVO.enemyUnitMasters ?? [],
            questMasterVO.GetEnemyNum
        );
        _playStoryButton.Node.Active =
            questMasterVO.kind is (int)QuestMasterVO.KIND.FREE or (int)QuestMasterVO.KIND.EVENT or (int)QuestMasterVO.KIND.CHALLENGE
            && questMasterVO.isCleared
            && questMasterVO.HasStory();
        // Visible for quests that can be skipped, but live only once the quest is cleared.
        // ChooseParties hands over the skip and repeat actions under the same two conditions, so
        // change them together.
        _skipButton.Node.Active = questMasterVO.can_skip;
        _skipButton.Interactable = questMasterVO.isCleared;
        _recommendedRank.Active = questMasterVO.IsAboveRank || questMasterVO.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY;
        RecommendedRank.Show(_recommendedRankText, questMasterVO);
        UpdateRequiredItem();
        // Main and sub quests list their one-time rewards and leave dropItems empty, so
        // ChooseParties passes an empty list to the party screen for them.
        if (questMasterVO.kind is (int)QuestMasterVO.KIND.MAIN or (int)QuestMasterVO.KIND.SUB)
        {
            CreateFirstTimeRewardList();
        }
        else
        {
            ShowFirstReward();
            CreateDropItemList();
        }
        // Comes after the lists are built, since it depends on whether they put anything into
        // _drops.
        _dropHint.Node.Active = !_drops.IsEmpty;
        _sally.Show(questMasterVO.allowed_groups);
        UpdateBattleButtonStatus();
    }

    public void OnClickPlayStoryButton()
    {
        if (!questMasterVO.HasStory())
        {
            ShortMessage.Show("ストーリーが存在しません。");
            return;
        }
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                "ストーリーを再生しますか？",
                () => App.proxy.storyProxy.PlayClearedStory(questMasterVO, null),
                null,
                "決定",
                "戻る"
            )
        );
    }

    /// <summary>
    /// Goes through the conditions of UpdateBattleButtonStatus in turn and tells the first that
    /// fails: required quests, then daily tries, then cost. The cost is not tested again; it is
    /// what remains when the other two hold.
    /// </summary>
    public void OnClickDisableBattleButton()
    {
        if (!questMasterVO.isCleardRequredQuest)
        {
            DialogManager.Open(CheckRequiredQuestDialog.Build(questMasterVO.requiredQuestMasters));
            return;
        }
        if (questMasterVO.RestDailyCount < 1)
            ShortMessage.Show("本日はもう挑戦できません");
        else if (CostsStamina)
            StaminaShortage.Tell();
        else
            ShortMessage.Show("必要なアイテムが足りません");
    }

    public void OnClickDisableSkipButton() => ShortMessage.Show("初回クリアすることで開放されます");

    /// <summary>
    /// Only the amount held is watched. Code that changes the daily tries or the required quests
    /// has to call UpdateBattleButtonStatus itself, as FinishSkip does after a skip.
    /// </summary>
    protected override void OnUpdate()
    {
        // Rice balls come back while the file lies open, and what else it costs may be had meanwhile.
        if (shownHeld == Held)
            return;
        UpdateBattleButtonStatus();
        UpdateRequiredItem();
    }

    private const float firstRewardItemIconSize = 50;
    private const string received = "受け取り済み";

    private static readonly Colour lacking = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private BattleFile _file = null!;

    [Bound]
    private Label _recommendedRankText = null!,
        _firstRewardState = null!,
        _dropTitle = null!,
        _dropHint = null!;

    [Bound]
    private Button _playStoryButton = null!,
        _skipButton = null!;

    [Bound]
    private Image _costIcon = null!;

    [Bound]
    private Node _recommendedRank = null!,
        _firstReward = null!,
        _firstRewardPlace = null!;

    /// <summary>
    /// Shared with the party screen through ChooseParties. CreateDropItemList appends without
    /// clearing, so a screen takes one Initialize.
    /// </summary>
    private readonly List<DropItem> dropItems = [];
    private QuestMasterVO questMasterVO = null!;
    private Action? onUseSpeedTicket;

    /// <summary>What the battle costs, unless that is rice balls.</summary>
    private ItemMasterVO? requiredItem;
    private int shownHeld = -1;

    private bool CostsStamina => requiredItem is null or { isAP: true };

    /// <summary>
    /// A null requiredItem makes CostsStamina true, so the right-hand branch is reached only with
    /// an item.
    /// </summary>
    private int Held => CostsStamina ? App.core.playerVO.ap : requiredItem!.have_num;

    private void UpdateRequiredItem()
    {
        if (requiredItem is { } item)
            _costIcon.DrawWhenLoaded(item.asset_bundle_icon_path);
        // Stamina shows the bare cost, in white even when too little is left. Other items show
        // held and needed: with 2 held and a cost of 3 it reads "2/3" in grey, and with 3 held
        // "3/3" in white.
        _requiredCost.Text = CostsStamina ? requiredAp.ToString() : $"{Held}/{requiredAp}";
        _requiredCost.Colour = CostsStamina || Held >= requiredAp ? Colour.White : lacking;
    }

    private void UpdateBattleButtonStatus()
    {
        // Noted on each refresh, so that OnUpdate rests until the amount changes again. Holding
        // exactly the cost is enough: at a cost of 10, 10 held passes and 9 does not, and a cost
        // of 0 passes with nothing held.
        shownHeld = Held;
        _battleButton.Interactable = Held >= requiredAp && questMasterVO is { RestDailyCount: > 0, isCleardRequredQuest: true };
    }

    /// <summary>The first of what is won once, and whether the player has it.</summary>
    private void ShowFirstReward()
    {
        // Looks for items only, so a unit among the first-time rewards is passed over here.
        // Without an item the whole panel is hidden.
        var reward = questMasterVO.first_time_reward_masters?.FirstOrDefault(static row =>
            row.reward_kind == (int)QuestMasterVO.REWARD_KIND.ITEM
        );
        _firstReward.Active = reward is not null;
        if (reward is null)
            return;
        var icon = Dialogs.New<RewardItemIcon>(_firstRewardPlace);
        icon.Initialize(reward.reward_code, firstRewardItemIconSize, questMasterVO.isCleared, reward.reward_amount);
        icon.AddOpenItemDialogEvent(reward.reward_code);
        _firstRewardState.Text = questMasterVO.isCleared ? received : "まだ受け取っていません";
    }

    /// <summary>Stories are not searched for finds: they tell what they bring once.</summary>
    private void CreateFirstTimeRewardList()
    {
        _firstReward.Active = false;
        _dropTitle.Text = "初回報酬";
        if (questMasterVO.isCleared)
            _dropHint.Text = received;
        foreach (var reward in questMasterVO.first_time_reward_masters ?? [])
            if (reward.reward_kind == (int)QuestMasterVO.REWARD_KIND.ITEM)
                _drops.Add(reward.reward_code, reward.reward_amount);
            else if (reward.reward_kind == (int)QuestMasterVO.REWARD_KIND.UNIT)
                AddUnit(reward.reward_code);
    }

    /// <summary>
    /// Tries the code as a unit first, then as an item whose kind_code names the unit. The second
    /// look-up lets only codes of known units through to _drops; for others nothing is added.
    /// </summary>
    private void AddUnit(string code)
    {
        // Some fighters come as a thing that bears their name.
        if (!MasterVO.Instance.UnitMasterDic.ContainsKey(code))
            code = MasterVO.Instance.ItemMasterDic.GetValueOrDefault(code)?.kind_code ?? "";
        if (MasterVO.Instance.UnitMasterDic.ContainsKey(code))
            _drops.AddUnit(code);
    }

    /// <summary>Each item once, at its best chance; what only a special fighter or weapon brings comes first.</summary>
    private void CreateDropItemList()
    {
        // With an event code set, the quest must have at least one entry in eventMasterVOs. The
        // event's drops go in ahead of the quest's own, and only the latter are sorted.
        if (OpenEventCode is not null)
            dropItems.AddRange(questMasterVO.eventMasterVOs[0].dropItems);
        dropItems.AddRange(questMasterVO.currentDropItemMasters.OrderBy(static drop => drop.SortOrder));
        _drops.AddBest(dropItems);
    }
}
