using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.ScoreAttack;

/// <summary>The file of a quest that is fought for points: who waits there, what it is worth, and what can still be found today.</summary>
public abstract class ScoreQuestPage : Component
{
    /// <summary>What the header's return button does while a file is open: it leads to the contest's first page, and from there on as usual.</summary>
    public static Action BackToTop(Action changePage) =>
        () =>
        {
            changePage();
            SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        };

    public virtual void Initialize(ScoreAttackBattleMasterVO scoreAttackBattleMasterVO)
    {
        _scoreAttackBattleMasterVO = scoreAttackBattleMasterVO;
        _questMasterVO = scoreAttackBattleMasterVO.GetQuestMasterVO!;
        _file.Show(
            _questMasterVO.name,
            description: "",
            _questMasterVO.image_name?.FirstOrDefault(),
            _questMasterVO.enemyUnitMasters ?? [],
            _questMasterVO.GetEnemyNum
        );
        _requiredCost.Text = $"{_questMasterVO.required_item_num}";
        _baseScoreText.Text = $"{scoreAttackBattleMasterVO.clear_point:#,0}";
        _battleButton.Interactable = IsRecruitButtonOpen();
        CreateDropItemList(_questMasterVO);
    }

    public bool IsRecruitButtonOpen() => _questMasterVO.IsAvailable() && IsRequiredQuestClear();

    public bool IsRequiredQuestClear() =>
        _questMasterVO.required_quest_codes?.TrueForAll(static code => App.core.playerVO.quests.Exists(quest => quest.quest_code == code))
        ?? true;

    public List<QuestMasterVO> GetRequiredQuestMasters() =>
        [.. _questMasterVO.required_quest_codes.Select(MasterVO.Instance.QuestMasterDic.GetValueOrDefault).OfType<QuestMasterVO>()];

    /// <summary>What was found once a day is not there any more.</summary>
    public void CreateDropItemList(QuestMasterVO questMasterVO)
    {
        _drops.Clear(tellsWhenEmpty: questMasterVO.money == 0);
        if (!App.core.playerVO.quests.Exists(quest => quest.quest_code == questMasterVO.code && quest.daily_count != 0))
            _drops.AddBest(questMasterVO.currentDropItemMasters.OrderBy(static drop => drop.SortOrder), TellsHowMany);
    }

    public void OnClickBattleButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        Prepare(parties);
        parties.Present();
    }

    public void OnClickDisableBattleButton() =>
        DialogManager.Open(
            IsRequiredQuestClear()
                ? ConfirmDialog.Build(
                    "確認",
                    _questMasterVO.IsAvailable() ? "本日はもう挑戦できません" : "イベントは終了しました",
                    null,
                    "決定"
                )
                : CheckRequiredQuestDialog.Build(GetRequiredQuestMasters())
        );

    /// <summary>What the quest master advises against them; all else their icons tell.</summary>
    public void OnClickRaidEnemy() => TipsDialog.Show(_questMasterVO.description);

    /// <summary>Goes back as the header's return button does.</summary>
    public void Leave() => SceneLoader.Instance.InvokeOnClickReturnButton();

    protected ScoreAttackBattleMasterVO _scoreAttackBattleMasterVO = null!;
    protected QuestMasterVO _questMasterVO = null!;

    /// <summary>Whether the file tells how many of each thing come, in place of how likely they are.</summary>
    protected virtual bool TellsHowMany => false;

    /// <summary>Shows the contest's other page.</summary>
    protected abstract void ChangePage();

    /// <summary>Tells the screen of the parties who may go, and what happens then.</summary>
    protected abstract void Prepare(PartyEditScreen parties);

    /// <summary>Starts the battle, unless the term has ended over the choice of the party.</summary>
    protected void Go(List<int> unitIds, List<int> supportUnitIds, int partyKind, List<string>? options, string eventCode, bool isSpecial)
    {
        if (_scoreAttackBattleMasterVO.GetScoreAttackTermMaster is not { IsOpen: true })
            ScoreAttackSceneController.DrawEndDialog();
        else
            SoloBattleScene.LoadAsScoreAttack(
                _scoreAttackBattleMasterVO.code,
                _questMasterVO.code,
                partyKind,
                unitIds,
                supportUnitIds,
                static () => ShortMessage.Show("戦闘開始に失敗しました"),
                options,
                eventCode,
                isSpecial
            );
    }

    [Bound]
    private BattleFile _file = null!;

    [Bound]
    private Label _requiredCost = null!,
        _baseScoreText = null!;

    [Bound]
    private FindList _drops = null!;

    [Bound]
    private Button _battleButton = null!;
}
