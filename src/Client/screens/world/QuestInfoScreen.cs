/*
 * Shows one quest before its battle and decides whether the battle can be begun. Initialize has to
 * run before the screen is opened, because nearly all else here, OnUpdate included, reads the
 * quest it stores. It fills the texts at once, while pictures arrive later through callbacks.
 * RequiredItem, CostsStamina and Held settle what the battle costs, and the cost label, the battle
 * button and the refusal messages all build on them.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>The last stop before a battle: a quest with its enemies, its spoils and its cost.</summary>
public partial class QuestInfoScreen : ScreenBase
{
    /// <summary>The event that the battle is fought for.</summary>
    public string? OpenEventCode { get; set; }

    public string questName => _questMasterVO.name;

    /// <summary>
    /// Counts stamina or items, whichever CostsStamina picks, despite its name.
    /// </summary>
    public int requiredAp => _questMasterVO.required_item_num;

    public override Action onReturnClick =>
        () =>
        {
            // The screen goes first and the opener is told afterwards, since its callback may
            // bring back the list that lay behind.
            ScreenManager.Return();
            _onCloseCallback?.Invoke();
        };

    /// <param name="questMasterVO">The quest.</param>
    /// <param name="onCloseCallback">The player has gone back.</param>
    /// <param name="onUseSpeedTicket">Battles were skipped: lists are out of date.</param>
    public virtual void Initialize(QuestMasterVO questMasterVO, Action? onCloseCallback, Action? onUseSpeedTicket)
    {
        // Stored before anything is shown: the methods called below take the quest from this
        // field, not from the parameter.
        _questMasterVO = questMasterVO;
        _onCloseCallback = onCloseCallback;
        _onUseSpeedTicket = onUseSpeedTicket;
        _titleText.Text = $"{questMasterVO.areaMaster.name}/{questMasterVO.name}";
        _descriptionText.Text = questMasterVO.description;
        // A story can be replayed only from a cleared quest of these three kinds, and only if it
        // has one.
        _playStoryButton.Node.Active =
            questMasterVO.kind is (int)QuestMasterVO.KIND.FREE or (int)QuestMasterVO.KIND.EVENT or (int)QuestMasterVO.KIND.CHALLENGE
            && questMasterVO.isCleared
            && questMasterVO.HasStory();
        ShowPlace();
        ShowFirstReward();
        ShowCost();
        if (questMasterVO.kind is (int)QuestMasterVO.KIND.MAIN or (int)QuestMasterVO.KIND.SUB)
            CreateFirstTimeRewardList();
        else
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
        // The counts are built in the order of the enemies, so both lists match by index.
        dialog.Initialize(enemies, [.. enemies.Select(enemy => _questMasterVO.GetEnemyNum(enemy.code))]);
        DialogManager.Open(dialog);
    }

    public void OnClickDisableBattleButton()
    {
        // Unmet quests come first, because they have a dialog that names them; the short messages
        // cover only what is left.
        if (!_questMasterVO.isCleardRequredQuest)
        {
            DialogManager.Open(CheckRequiredDialog.Build(_questMasterVO.requiredQuestMasters));
            return;
        }
        // The daily limit outranks the cost: with no tries left and too little stamina, the player
        // reads only about the limit.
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
    private Image _costIcon = null!;

    [Bound]
    private Label _requiredCost = null!;

    [Bound]
    private Button _battleButton = null!;

    private QuestMasterVO _questMasterVO = null!;
    private Action? _onCloseCallback;
    private Action? _onUseSpeedTicket;
    /// <summary>
    /// Starts at -1 to stand for nothing shown yet; UpdateBattleButtonStatus replaces it, and
    /// OnUpdate then acts only when the stamina differs.
    /// </summary>
    private int shownStamina = -1;

    private static readonly Colour lacking = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// A null code is replaced because a dictionary lookup rejects null keys. A code without an
    /// item gives null, which CostsStamina reads as a cost in stamina.
    /// </summary>
    private ItemMasterVO? RequiredItem => MasterVO.Instance.ItemMasterDic.GetValueOrDefault(_questMasterVO.required_item_code ?? "");

    private bool CostsStamina => RequiredItem is null or { isAP: true };

    /// <summary>
    /// RequiredItem can't be null in the second branch, since CostsStamina is true whenever there
    /// is no item.
    /// </summary>
    private int Held => CostsStamina ? App.core.playerVO.ap : RequiredItem!.have_num;

    /// <summary>The place of the battle, and its greatest enemy in it.</summary>
    private void ShowPlace()
    {
        // Only the first entry is used; with null or an empty list no place is loaded.
        if (_questMasterVO.image_name is [var name, ..])
            SceneLoader.Instance.LoadAssetBundleAsync<SceneryPlan>("places/" + name, place =>
            {
                // The load may end after the screen is gone, so the target is checked again here.
                if (_place != null)
                    _place.Place = place;
            });
        // Null when the list is missing or empty, which hides the figure.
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

    private void ShowCost()
    {
        if (RequiredItem is { } item)
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(item.asset_bundle_icon_path, picture => _costIcon.Draw(picture));
        // Stamina shows the price alone, items show held and needed: 2 held of 3 gives "2/3" in
        // grey. A price of 10 stamina stays white even with 4 left, and only the button tells of
        // the lack.
        _requiredCost.Text = CostsStamina ? requiredAp.ToString() : $"{Held}/{requiredAp}";
        _requiredCost.Colour = CostsStamina || Held >= requiredAp ? Colour.White : lacking;
    }

    private void UpdateBattleButtonStatus()
    {
        // Noted on each call, or OnUpdate would call this again in every frame after a change.
        shownStamina = App.core.playerVO.ap;
        // Each condition here has its answer in OnClickDisableBattleButton, so a new one needs a
        // message there too.
        _battleButton.Interactable = Held >= requiredAp && _questMasterVO is { RestDailyCount: > 0, isCleardRequredQuest: true };
    }
}
