using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Raid;

namespace Scenes.Shared.UnitList;

// What the kind of battle changes about the screen: title, room, buttons, rules.
public partial class PartyEditScreen
{
    [Bound]
    private Label _headTitle = null!,
        _ruleText = null!;

    [Bound]
    private Image _BgImage = null!;

    [Bound]
    private Node _startButtonIamge = null!,
        _raidButtonIamge = null!,
        _nextButtonImage = null!,
        _battleSkipButtonGO = null!,
        _autoRepeatButtonGO = null!,
        _towerRecoverButton = null!,
        _filterButton = null!,
        _rulePanel = null!,
        _specialGroupGO = null!,
        _powerGroup = null!,
        _purses = null!,
        _gallery = null!,
        _costExpandEffectGO = null!,
        _costGO = null!;

    [Bound]
    private Node _handHint = null!;

    [Bound]
    private Button _enemyInfoDialogButton = null!,
        _leaderButtonBG = null!,
        _presetButton = null!,
        _recommendButtonGO = null!;

    [Bound]
    private RaidComment _raidComment = null!;

    [Bound]
    private BeginnerBonusBanner _beginnerBonusBanner = null!;

    [Bound]
    private SpecialScoreAttackPartyEditOptionWindow _specialScoreAttackOptionWindow = null!;

    private Node startLabel = null!;

    private void SetHeadTitle()
    {
        _headTitle.Text =
            _towerVO is { masterVO: { } tower } && _isEventTower ? EventTowerTitle(tower)
            // The heading above it says already that parties are put together.
            : _towerVO is not null ? titleName ?? ""
            : _kind switch
            {
                (int)PartyVO.KINDS.PVP or (int)PartyVO.KINDS.PVP_EVENT => "闘技場編成",
                (int)PartyVO.KINDS.PVP_DEFENSE or (int)PartyVO.KINDS.PVP_EVENT_DEFENSE => "防衛編成",
                (int)PartyVO.KINDS.TOTAL_DAMAGE_RANKING => "ダメランクエスト",
                _ => questMaster?.name ?? titleName ?? "",
            };
        _headTitle.Node.Active = _headTitle.Text.Length > 0;
    }

    private string EventTowerTitle(TowerMasterVO tower)
    {
        string title = $"{tower.name}  {_towerVO!.CurrentPostiontoString()}";
        return _towerVO.currentTowerStepMasterVO.extra_flg ? title : $"{title}/{tower.GetLastStepPositionExceptEx()}階";
    }

    private void SetBg()
    {
        bool isExpedition =
            _kind is PARTY_KIND_FOR_RAID or (int)PartyVO.KINDS.MAIN or (int)PartyVO.KINDS.TOWER or (int)PartyVO.KINDS.TOTAL_DAMAGE_RANKING;
        _BgImage.DrawWhenLoaded(AssetBundlePaths.Gacha_bg_path + (isExpedition ? "bg_party" : "bg_party_pvp"));
    }

    private void ShowButtonsOfKind()
    {
        startLabel = _kind == PARTY_KIND_FOR_RAID ? _raidButtonIamge : _startButtonIamge;
        ShowStartLabel(IsDefense ? _nextButtonImage : startLabel);
        // Another player does not tell what he has posted.
        _enemyInfoDialogButton.Node.Active = !IsPvp && _kind != (int)PartyVO.KINDS.MAGE_WARS;
        _leaderButtonBG.Interactable = !IsPvp;
        _battleSkipButtonGO.Active = _battleSkipAction is not null;
        _gallery.Active = _partyNum > 1;
        _tutorialSubPartyOpen.Node.Active = !AreSubPartiesOpen;
        _powerGroup.Active = _purses.Active = !_isSpecialScoreAttack;
        _costGO.Active = !HasTutorialParty;
        _specialGroupGO.Active = IsSpecialQuest || _eventMasterVO is { isSpecialEvent: true };
        _beginnerBonusBanner.Node.Active = false;
        if (_beginnerKind == BEGINNERBONUS_KIND.HOLD)
            _beginnerBonusBanner.InitializeOpen(questMaster!);
        else if (_beginnerKind == BEGINNERBONUS_KIND.JOIN)
            _beginnerBonusBanner.InitializeJoin();
        bool isUnlocked = App.core.playerVO.unlockPartyEdit || _code == partyEditLesson;
        _handHint.Active = !isUnlocked && _code != TutorialDatas.SECOND_BATTLE_QUEST_CODE;
        _recommendButtonGO.Node.Active = isUnlocked;
        _leaderButtonBG.Node.Active = isUnlocked;
        _presetButton.Node.Active = isUnlocked;
    }

    private void ShowStartLabel(Node label)
    {
        _startButtonIamge.Active = label == _startButtonIamge;
        _raidButtonIamge.Active = label == _raidButtonIamge;
        _nextButtonImage.Active = label == _nextButtonImage;
    }

    private void ShowScoreOptions()
    {
        _specialScoreAttackOptionWindow.Node.Active = _isSpecialScoreAttack;
        if (_isSpecialScoreAttack)
            _specialScoreAttackOptionWindow.Initialize(
                () => UpdatePartyVOs()[0],
                () =>
                {
                    ReBuildPartyUnits([SpecialScoreAttack.Party]);
                    UpdateList();
                },
                ReBuildPartyUnits
            );
    }

    private void ShowRules(string? termCode)
    {
        var rows = MasterVO.Instance;
        _towerRecoverButton.Active = _isEventTower;
        // Elsewhere there is only one thing to see below the figures.
        _filterButton.Active = _isEventTower;
        _rulePanel.Active = _isEventTower || (termCode is not null && !_isSpecialScoreAttack);
        if (_isEventTower)
        {
            ShowRecoverButton();
            _ruleText.Text = _towerVO!.TowerRuleChoiceMaster is { rule_description.Length: > 0 } rule ? rule.rule_description : "なし";
        }
        else if (_rulePanel.Active)
        {
            string? group = rows.score_attack_term_masters.Find(term => term.code == termCode)?.tower_rule_choice_group_code;
            var rule = string.IsNullOrEmpty(group) ? null : rows.tower_rule_choice_masters.Find(choice => choice.group_code == group);
            _ruleText.Text = rule?.rule_description ?? "なし";
        }
    }
}
