/*
 * Lays out the buttons of the event's first page from its section rows and handles their clicks.
 * Initialize must run first, because it stores the manager from which the handlers read the event.
 * Both passes over the rows build their buttons through ButtonObjectInitialize, which also gathers
 * the rows in buttonVOs. The shop and gacha handlers later search that list for the kind code of
 * the page they open.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.EventPage;
using Scenes.Home.Achievement;
using Scenes.ScoreAttack;
using Scenes.SpecialScoreAttack;

/// <summary>The signs on the first page of the contest of few words, laid out by the event's rows.</summary>
public sealed class SpecialScoreAttackSceneTop : Component
{
    public void Initialize(SpecialScoreAttackSceneManager manager)
    {
        this.manager = manager;
        var vo = manager.masterVO;
        // Without a current section the one with the highest number is taken: of sections 1, 2 and
        // 3, the third. The logo is set up here but shown only after the buttons are laid out.
        _logoImageGO.InitializeSpecialScoreAttack(
            vo,
            manager.sectionMasterVO ?? vo.section_masters.MaxBy(static row => row.section_number)
        );
        SectionLayout.Groups(vo, group => GetObjectGroups(group.object_group), ButtonObjectInitialize);
        // What stands in no group is not shown here.
        foreach (var row in vo.section_masters.SelectMany(static section => section.layout_without_button_masters))
        {
            // These rows go through the same method as the visible ones, so they too land in
            // buttonVOs and can be found by the click handlers. Their buttons are placed and then
            // switched off.
            var button = ButtonObjectInitialize(row);
            SectionLayout.Place(button, row, GetObjectGroups(row.object_group));
            if (button != null)
                button.Active = false;
        }
        _logoImageGO.Show();
    }

    /// <summary>
    /// The group number of a row is used directly as an index, so it must lie between 0 and the
    /// array's length minus one.
    /// </summary>
    public Node GetObjectGroups(int group) => _objectGroups[group];

    public void OnClickShopButton()
    {
        // The mark for new goods is cleared and saved before the shop scene is loaded.
        manager.eventStatusData.shop_new_flg = false;
        EventStatus.Instance.Save();
        ShopSceneController.Load(null, buttonVOs.First(static row => row.isShopButton).kind_code);
    }

    public void OnClickGachaButton() => GachaSceneController.Load(buttonVOs.First(static row => row.isGachaButton).kind_code);

    public void OnClickMissionButton() =>
        MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.EVENT, static () =>
            SceneLoader.Instance.SetOnClickReturnButtonAction(null)
        );

    public void OnClickRankingButton()
    {
        string contest = manager.masterVO.score_attack_code;
        // The term row is matched by contest code; when there is none, the click does nothing.
        if (MasterVO.Instance.score_attack_term_masters.Find(row => row.score_attack_code == contest) is { } term)
            ScoreAttackRankingDialog.LoadAndOpen(term);
    }

    public void OnClickRewardButton()
    {
        string code = manager.masterVO.code;
        var ranking = MasterVO.Instance.ranking_masters.Find(row =>
            row.event_code == code && row.kind == (int)RankingVO.KIND.SP_SCORE_ATTACK
        );
        // An event without a ranking row still opens the dialog, with an empty list of places, so
        // that the contribution rewards can be seen. Otherwise the dialog waits for the rewards to
        // be loaded.
        if (ranking is null)
            SpecialScoreAttackRewardDialog.Show([], code);
        else
            App.proxy.rankingProxy.LoadRankingRewards(ranking, ranking.kind_code, rewards =>
                SpecialScoreAttackRewardDialog.Show(rewards, code)
            );
    }

    public void OnClickTutorialButton() => manager.ShowTutorialPopup();

    [Bound]
    private EventPageLogoImage _logoImageGO = null!;

    /// <summary>Rows name their parent by its place here.</summary>
    [Bound]
    private Node[] _objectGroups = null!;

    /// <summary>Of which the rows' buttons are copies.</summary>
    [Bound]
    private Node _gachaButton = null!,
        _shopButton = null!,
        _achievementButton = null!,
        _rankingButton = null!,
        _rewardsButton = null!,
        _tutorialButton = null!;

    /// <summary>All rows of the page, shown or not.</summary>
    private readonly List<EventSectionButtonMasterVO> buttonVOs = [];

    /// <summary>
    /// Set by Initialize; the handlers for shop, ranking, rewards and tutorial rely on it.
    /// </summary>
    private SpecialScoreAttackSceneManager manager = null!;

    /// <summary>What other events offer has no place here.</summary>
    private static readonly HashSet<EventButton> foreign =
    [
        EventButton.Quest,
        EventButton.Raid,
        EventButton.Pvp,
        EventButton.Tower,
        EventButton.DamageRanking,
        EventButton.FreeArea,
        EventButton.TeamBattleLeft,
        EventButton.TeamBattleRight,
        EventButton.Story,
        EventButton.Movie,
        EventButton.EventChange,
    ];

    private Node? ButtonObjectInitialize(EventSectionButtonMasterVO row)
    {
        // Recorded before the kind is checked, so a row that gets no button is in the list as
        // well.
        buttonVOs.Add(row);
        // Template and handler are chosen together, so either both are set or both are null. A new
        // kind of button needs an arm here with both.
        var (template, click) = (EventButton)row.kind switch
        {
            EventButton.Gacha => (_gachaButton, (Action)OnClickGachaButton),
            EventButton.Shop => (_shopButton, OnClickShopButton),
            EventButton.Achievement => (_achievementButton, OnClickMissionButton),
            EventButton.Ranking => (_rankingButton, OnClickRankingButton),
            EventButton.Rewards => (_rewardsButton, OnClickRewardButton),
            EventButton.Tutorial => (_tutorialButton, OnClickTutorialButton),
            _ => (null, null),
        };
        if (template == null)
        {
            // Either way no button is made. The set of foreign kinds only decides the message: a
            // known kind that does not belong here, or one that is not known at all.
            Log.Error(
                foreign.Contains((EventButton)row.kind)
                    ? $"SPスコアアタックトップでは表示しない想定のボタンkind = {row.kind}"
                    : $"EventSectionButtonMaster Kind is not Exist!!   kind = {row.kind}"
            );
            return null;
        }
        var button = template.Copy(Node);
        button.Active = true;
        button.Get<Button>()!.Click.Add(click!);
        return button;
    }
}
