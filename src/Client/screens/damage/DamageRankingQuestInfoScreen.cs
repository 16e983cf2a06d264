/*
 * Fills the page of a damage ranking quest and starts its battle. Initialize must come first,
 * since the other steps read the quest it keeps. Show then asks whether battles run on the server,
 * and only that answer leads to the request for the player's own place, so record and rank begin
 * empty and are filled in two steps. The first answer also decides which of two ways StartBattle
 * takes.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.EventPage;

/// <summary>The quest of an event in which only the greatest damage of a single battle counts.</summary>
public sealed class DamageRankingQuestInfoScreen : Component
{
    /// <param name="onClose">The player has gone back.</param>
    public void Initialize(QuestMasterVO questMaster, Action onClose)
    {
        (questMasterVO, onCloseCallback) = (questMaster, onClose);
        _ranking.Init(questMaster);
        // Writes to the quest kept just above, so it can't come before that assignment. It also
        // sets the damage stored on the quest back to 0 until the answer is there.
        ShowRecord(null);
        ShowRank(false);
        _titleText.Text = questMaster.name;
        if (questMaster.enemyUnitMasters?.FirstOrDefault() is { } enemy)
            _enemyChipParent.WhenLoaded<FigureSheet>(enemy.chip_path, sheet =>
            {
                _enemyChipParent.Sheet = sheet;
                _enemyChipParent.Play("wait", loop: true);
            });
        // A daily limit of 0 hides the count.
        _dailyCountParent.Active = questMaster.daily_count_limit > 0;
        InitCost(questMaster.RestDailyCount);
        bool isOpen = questMaster.IsAvailable();
        _rest.Active = isOpen;
        _endWord.Active = !isOpen;
        _recruitButton.Interactable = IsRecruitButtonOpen;
    }

    /// <summary>
    /// True only for an available quest with a try left and its required quests cleared. Worked out
    /// on each read, but the button takes the value only in Initialize.
    /// </summary>
    public bool IsRecruitButtonOpen => questMasterVO.IsAvailable() && questMasterVO is { RestDailyCount: > 0, isCleardRequredQuest: true };

    /// <summary>Shows how many tries are left today.</summary>
    public void InitCost(int count) => _requiredCostNumText.Text = $"{count}";

    public void Show()
    {
        Node.Active = true;
        SceneLoader.Instance.globalMenu.SetTitleText("イベント", "");
        SceneLoader.Instance.globalMenu.ChangeHedarCanvas(false);
        // Not with the page: most who come to an event want something else there.
        App.proxy.battleProxy.IsServerBattle(ShowRankingObjects);
    }

    public void Hide() => Node.Active = false;

    /// <summary>
    /// The damage is the one ShowRecord has stored on the quest: 0 until the answer has come, or
    /// when there is no record.
    /// </summary>
    public void OnClickRewardButton() => DamageRankingRewardDialog.Create(questMasterVO, questMasterVO.totalDamage);

    public void OnClickItemIcon(string itemCode) => DialogManager.OpenItemDetailDialog(itemCode);

    public void OnClickRaidEnemy() => TipsDialog.Show(questMasterVO.description);

    /// <summary>Who waits there.</summary>
    public void OnClickCaptureButton()
    {
        if (questMasterVO.enemyUnitMasters?.FirstOrDefault() is not { } enemy)
            return;
        var dialog = Dialogs.New<EnemyInfoDialog>();
        dialog.Initialize(enemy);
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// Only opens the party screen; the battle starts when that screen calls StartBattle with the
    /// chosen units.
    /// </summary>
    public void OnClickBattleButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        parties.Initialize(questMasterVO.code, (int)PartyVO.KINDS.TOTAL_DAMAGE_RANKING, questMasterVO.party_count_limit, StartBattle);
        parties.Present();
    }

    /// <summary>Tells the first reason why he can't go.</summary>
    public void OnClickDisableBattleButton()
    {
        // The order matters: the message about today's tries fits only once an ended event and
        // uncleared quests are ruled out. With required quests uncleared and no tries left, the
        // player is told of the quests.
        if (!questMasterVO.IsAvailable())
            DialogManager.Open(ConfirmDialog.Build("確認", "イベントは終了しました", null, "決定"));
        else if (questMasterVO.isCleardRequredQuest)
            DialogManager.Open(ConfirmDialog.Build("確認", "本日はもう挑戦できません", null, "決定"));
        else
            DialogManager.Open(CheckRequiredQuestDialog.Build(questMasterVO.requiredQuestMasters));
    }

    [Bound]
    private TotalDamageRanking _ranking = null!;

    [Bound]
    private Label _titleText = null!,
        _requiredCostNumText = null!,
        _myRecordTotalDamageText = null!,
        _myRankingNumText = null!;

    [Bound]
    private Figure _enemyChipParent = null!;

    [Bound]
    private Node _dailyCountParent = null!,
        _rest = null!,
        _endWord = null!,
        _myRankingButton = null!;

    [Bound]
    private Button _recruitButton = null!;

    private QuestMasterVO questMasterVO = null!;
    private Action? onCloseCallback;
    /// <summary>
    /// False until the answer has come, so a battle begun before that goes through QuestPlayer.
    /// </summary>
    private bool isServerBattle;

    private void StartBattle(List<int> unitIds, List<int> supportUnitIds)
    {
        const int kind = (int)PartyVO.KINDS.TOTAL_DAMAGE_RANKING;
        if (isServerBattle)
            SoloBattleScene.LoadAsDamageRanking(questMasterVO.code, kind, unitIds, supportUnitIds, static () =>
                ShortMessage.Show("戦闘開始に失敗しました")
            );
        else
            QuestPlayer.Instance.PlayQuest(questMasterVO, unitIds, supportUnitIds, null, isRetry: false, "", kind);
    }

    /// <summary>Only what the server has seen itself is ranked.</summary>
    private void ShowRankingObjects(bool isServerBattle)
    {
        // The page may be gone when the answer comes; the same holds for the second answer below.
        if (this == null)
            return;
        this.isServerBattle = isServerBattle;
        ShowRank(isServerBattle);
        // Asked for in either case: without server battles the rank stays hidden, but the damage
        // record is still shown.
        App.proxy.rankingProxy.PlayerTotalDamageRanking(questMasterVO.code, result =>
        {
            if (this != null)
                ShowRecord(result.rankings.Find(static place => place.owner_id == App.core.playerVO.id));
        });
    }

    private void ShowRank(bool isShown) => _myRankingButton.Active = _myRankingNumText.Node.Active = isShown;

    /// <summary>
    /// Null stands for a player without a place: the stored damage becomes 0, and words take the
    /// place of both numbers. Otherwise digits are grouped, so 1234567 becomes 1,234,567.
    /// </summary>
    private void ShowRecord(TotalDamageRankingVO? own)
    {
        questMasterVO.totalDamage = own?.total_damage ?? 0;
        _myRecordTotalDamageText.Text = own is null ? "記録なし" : $"{own.total_damage:#,0}";
        _myRankingNumText.Text = own is null ? "圏外" : $"{own.order:#,0}位";
    }
}
