/*
 * Fits the screen to its occasion: titles, background, the buttons on offer, the rule panel and
 * the options of the special score attack. ShowButtonsOfKind makes most of these choices from the
 * occasion, the beginner's bonus and what the player has unlocked. It also sets startLabel, which
 * later label changes go back to. UseRoom then moves the party and the buttons according to what
 * else is visible, so it has to run again when the footer, the rules or the leader choice change.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.Raid;

namespace Scenes.Shared.UnitList;

// What the kind of battle changes about the screen: title, room, buttons, rules.
public partial class PartyEditScreen
{
    [Bound]
    private Label _titleText = null!,
        _headTitle = null!;

    [Bound]
    private PartyEditRule _rulePanel = null!;

    [Bound]
    private Image _bgImage = null!,
        _entryIcon = null!;

    [Bound]
    private Label _entryCount = null!;

    [Bound]
    private Node _entry = null!,
        _startButtonIamge = null!,
        _raidButtonIamge = null!,
        _nextButtonImage = null!,
        _battleSkipButtonGO = null!,
        _autoRepeatButtonGO = null!,
        _towerRecoverButton = null!,
        _filterButton = null!,
        _specialGroupGO = null!,
        _powerGroup = null!,
        _purses = null!,
        _gallery = null!,
        _costExpandEffectGO = null!,
        _costGO = null!;

    [Bound]
    private Node _handHint = null!;

    /// <summary>The main party, and what there is to press.</summary>
    [Bound]
    private Animator _main = null!,
        _side = null!;

    [Bound]
    private Button _enemyInfoDialogButton = null!,
        _leaderButtonBG = null!,
        _presetButton = null!,
        _recommendButtonGO = null!;

    [Bound]
    private RaidComment _raidComment = null!;

    [Bound]
    private BeginnerBonusBanner _beginnerBonusBanner = null!;

    /// <summary>The same fighters have less power elsewhere.</summary>
    [Bound]
    private Node _bonusWord = null!;

    [Bound]
    private SpecialScoreAttackPartyEditOptionWindow _specialScoreAttackOptionWindow = null!;

    /// <summary>
    /// Set by ShowButtonsOfKind, which must have run before the leader button can be used. It is
    /// kept apart from the label on show so that leaving the leader choice can restore it.
    /// </summary>
    private Node startLabel = null!;

    /// <summary>
    /// An empty title hides its node, and the menu is told which case holds so that it can place
    /// the other title to match.
    /// </summary>
    private void SetHeadTitle()
    {
        _headTitle.Text = occasion.Title(titleName);
        _headTitle.Node.Active = _headTitle.Text.Length > 0;
        GlobalMenu.PlaceTitle(_titleText, _headTitle.Node.Active);
    }

    private void SetBg() => _bgImage.DrawWhenLoaded(AssetBundlePaths.Gacha_bg_path + occasion.Room);

    private void ShowButtonsOfKind()
    {
        startLabel = occasion is RaidOccasion ? _raidButtonIamge : _startButtonIamge;
        ShowStartLabel(occasion.IsDefence ? _nextButtonImage : startLabel);
        _enemyInfoDialogButton.Node.Active = occasion.TellsEnemies;
        // Whether the leader button can be pressed depends on the occasion; whether it is seen at
        // all is settled at the end by isUnlocked.
        _leaderButtonBG.Interactable = occasion.HasLeaders;
        _battleSkipButtonGO.Active = battleSkipAction is not null;
        _gallery.Active = partyNum > 1;
        _tutorialSubPartyOpen.Node.Active = !AreSubPartiesOpen;
        _powerGroup.Active = _purses.Active = !IsSpecialScoreAttack;
        _costGO.Active = !HasTutorialParty;
        _specialGroupGO.Active = occasion.HasBonuses;
        // Hidden to begin with; HOLD and JOIN alone go on to initialise it.
        _beginnerBonusBanner.Node.Active = false;
        _bonusWord.Active = beginnerKind != BEGINNERBONUS_KIND.NON_BUFF;
        switch (beginnerKind)
        {
            case BEGINNERBONUS_KIND.HOLD:
                // A HOLD bonus counts on questMaster being set.
                _beginnerBonusBanner.InitializeOpen(questMaster!);
                break;
            case BEGINNERBONUS_KIND.JOIN:
                _beginnerBonusBanner.InitializeJoin();
                break;
            // NON_BUFF passes through silently, while any other kind without a case of its own is
            // logged and leaves the banner hidden.
            case not BEGINNERBONUS_KIND.NON_BUFF:
                Log.Error($"想定していないKind : {beginnerKind}");
                break;
        }
        // The lesson on parties counts as unlocked even before the player's record says so,
        // because it needs the very buttons that are shown here.
        bool isUnlocked = App.core.playerVO.unlockPartyEdit || occasion.Code == partyEditLesson;
        // The hand appears for players who may not edit yet, but not in the second battle.
        _handHint.Active = !isUnlocked && occasion.Code != TutorialDatas.SECOND_BATTLE_QUEST_CODE;
        _recommendButtonGO.Node.Active = isUnlocked;
        _leaderButtonBG.Node.Active = isUnlocked;
        _presetButton.Node.Active = isUnlocked;
    }

    /// <summary>Where the list would lie is room for a single party and for the buttons, unless something else stands there.</summary>
    private void UseRoom()
    {
        // Reads the footer's visibility and leaderSelectMode, so both must be up to date before
        // UseRoom is called. The same goes for the rule panel and the raid comment below.
        bool hasRoom = _footerGO.Active && !leaderSelectMode;
        // With several parties the main one stays back even when there is room.
        Move(_main, hasRoom && partyNum == 1);
        Move(_side, hasRoom && !_rulePanel.Node.Active && !_raidComment.Node.Active);

        static void Move(Animator place, bool isNear)
        {
            // Plays on a change alone: a place already near and asked to be near is left as it is,
            // so repeated calls do not restart the animation.
            if (isNear != (place.State == near))
                place.Play(isNear ? near : "back");
        }
    }

    /// <summary>
    /// Serves both as the animation to play and as the state to compare with; the two must stay the
    /// same word.
    /// </summary>
    private const string near = "near";

    /// <summary>
    /// Compares each node with the wanted one, so showing one label hides the other two. ShowEntry
    /// comes last because it looks at whether the ordinary start label is active.
    /// </summary>
    private void ShowStartLabel(Node label)
    {
        _startButtonIamge.Active = label == _startButtonIamge;
        _raidButtonIamge.Active = label == _raidButtonIamge;
        _nextButtonImage.Active = label == _nextButtonImage;
        ShowEntry();
    }

    private void ShowEntry()
    {
        // The entry item goes with the ordinary start label, so it disappears for raids, in
        // defence and while leaders are chosen.
        _entry.Active = _startButtonIamge.Active && occasion.Entry is not null;
        if (!_entry.Active || occasion.Entry is not { } entry)
            return;
        _entryIcon.DrawWhenLoaded(entry.Item.asset_bundle_icon_path);
        _entryCount.Text = $"{entry.Count}";
    }

    private void ShowScoreOptions()
    {
        // The window works through three callbacks: one stores and returns the party on the
        // screen, one goes back to SpecialScoreAttack.Party, and one shows parties that the window
        // supplies.
        _specialScoreAttackOptionWindow.Node.Active = IsSpecialScoreAttack;
        if (IsSpecialScoreAttack)
            _specialScoreAttackOptionWindow.Initialize(
                () => UpdatePartyVOs()[0],
                () =>
                {
                    // ReBuildPartyUnits returns early when a fighter costs too much, without
                    // refreshing the list; the call after it covers that case.
                    ReBuildPartyUnits([SpecialScoreAttack.Party]);
                    UpdateList();
                },
                ReBuildPartyUnits
            );
    }

    /// <summary>
    /// Decides whether the rule panel is visible, which UseRoom reads, so this has to come before
    /// it.
    /// </summary>
    private void ShowRules()
    {
        _towerRecoverButton.Active = occasion is EventTowerOccasion;
        // Elsewhere there is only one thing to see below the figures.
        _filterButton.Active = occasion is EventTowerOccasion;
        _rulePanel.Node.Active = occasion.Rule is not null;
        _rulePanel.Initialize(occasion.Rule ?? "");
        // The recover button's colour needs a tower to read from, and other occasions may have
        // none.
        if (occasion is EventTowerOccasion)
            ShowRecoverButton();
    }
}
