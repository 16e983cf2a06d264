using Orvane.Core;
using Orvane.Sound;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Orvane.SceneController;

/// <summary>
/// Shows what the player has just received: items in pages of eight, then units. A tap turns the page; after the last one the player's new rank
/// is celebrated, if he has one, and then the caller goes on.
/// </summary>
public sealed partial class GetItemDialog : DialogBase
{
    /// <summary>Makes the pop-up; the caller shows it with <see cref="DialogManager.Open"/>.</summary>
    /// <param name="onShowAllItems">Runs when everything has been seen.</param>
    /// <param name="unitVOs">Who has come besides; they get the last page.</param>
    /// <param name="autoClose">The pages turn by themselves.</param>
    /// <param name="isAfterBattle">The units have the battle's experience still to come.</param>
    /// <param name="itemTittle">What the ribbon says, in place of the label.</param>
    /// <param name="isTutorial">Explain weapons to somebody who has not had any.</param>
    /// <param name="rewardWeaponLv">The level of each weapon on the first page.</param>
    /// <param name="subMessage">A line below the icons.</param>
    public static GetItemDialog Build(
        List<ItemVO> itemVOs,
        string label,
        Action? onShowAllItems = null,
        List<UnitVO>? unitVOs = null,
        bool autoClose = false,
        bool isAfterBattle = false,
        string itemTittle = "",
        bool isTutorial = false,
        List<int>? rewardWeaponLv = null,
        string subMessage = ""
    )
    {
        var dialog = Dialogs.New<GetItemDialog>();
        dialog.Initialize(
            itemVOs,
            label,
            onShowAllItems,
            unitVOs,
            autoClose,
            isAfterBattle,
            subMessage,
            itemTittle,
            isTutorial,
            rewardWeaponLv
        );
        return dialog;
    }

    /// <summary>Adds rewards to what the player has and shows them.</summary>
    public static void Receive(List<RewardItemVO> rewards, string label, string itemTittle = "")
    {
        rewards.ForEach(static reward => reward.AddToPlayer());
        Show(rewards, label, itemTittle);
    }

    /// <summary>Shows what can be counted; then the fighters who have joined introduce themselves.</summary>
    public static void Show(List<RewardItemVO> rewards, string label, string itemTittle = "")
    {
        var items = ItemVO.AddUp(rewards.Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>());
        if (items.Count > 0)
            DialogManager.Open(Build(items, label, Introduce, itemTittle: itemTittle));
        else
            Introduce();

        void Introduce() => UnitGetScreen.Introduce(rewards);
    }

    /// <param name="subMessage">A line below the icons.</param>
    public void Initialize(
        List<ItemVO> itemVOs,
        string label,
        Action? onShowAllItems,
        List<UnitVO>? unitVOs,
        bool autoClose,
        bool isAfterBattle,
        string subMessage,
        string itemTittle = "",
        bool isTutorial = false,
        List<int>? rewardWeaponLv = null
    )
    {
        this.itemVOs = itemVOs;
        _text.Text = label;
        _subText.Text = subMessage;
        if (itemTittle.Length > 0)
        {
            _getItemLogoGO.Text = itemTittle;
            _text.Node.Active = false;
        }
        onBeforeClose = () => GoOn(() => App.CheckRankUp(onShowAllItems, isAfterBattle), isTutorial);
        turnsByItself = autoClose;
        CreateDots(PageCount(itemVOs, unitVOs));
        fullHeight = _window.Height;
        if (itemVOs.Count > 0 || unitVOs is not null)
            SoundManager.Instance.PlaySE(treasureSE);
        if (itemVOs.Count == 0 && unitVOs is not null)
        {
            CreateUnitList(unitVOs);
            return;
        }
        this.unitVOs = unitVOs;
        CreateItemList(rewardWeaponLv);
    }

    /// <summary>How dark the backdrop is when it lies over another one.</summary>
    public void SetModalAlpha(float alpha) => x_modalAlpha = alpha;

    public override float modalAlpha => x_modalAlpha;

    /// <summary>Wherever the player taps. While a page turns it does not count.</summary>
    public void OnClick()
    {
        if (mode != Mode.Opened || !IsSeen)
            return;
        waited = 0;
        page++;
        if (showItemVOs.Any())
        {
            StartRoutine(Turn(() => CreateItemList(null)));
        }
        else if (unitVOs is { } units)
        {
            unitVOs = null;
            StartRoutine(Turn(() => CreateUnitList(units)));
        }
        else
        {
            turnsByItself = false;
            Close();
        }
    }

    /// <summary>Taps get through to the backdrop while the page turns.</summary>
    public override Action onClickModal => OnClick;

    protected override string InAnimName => "get_dialog_in";

    protected override string OutAnimName => "get_dialog_out";

    protected override void OnUpdate()
    {
        base.OnUpdate();
        _hint.Active = IsSeen;
        if (turnsByItself)
            AutoClick();
    }

    /// <summary>Turns the page once it has been seen for a while.</summary>
    private void AutoClick()
    {
        waited += Stage.Clock.Step;
        if (waited < autoSeconds)
            return;
        waited = 0;
        OnClick();
    }

    private const int maxNumInPage = 8;
    private const float autoSeconds = 0.8f;

    private static readonly SEData treasureSE = new();

    private List<ItemVO> itemVOs = [];

    /// <summary>Who is still to be shown.</summary>
    private List<UnitVO>? unitVOs;

    private float x_modalAlpha = 0.5f;
    private int page;
    private bool turnsByItself;
    private float waited;

    private IEnumerable<ItemVO> showItemVOs => itemVOs.Skip(page * maxNumInPage).Take(maxNumInPage);

    private static int PageCount(List<ItemVO> items, List<UnitVO>? units) =>
        (items.Count + maxNumInPage - 1) / maxNumInPage + (units is null ? 0 : 1);

    /// <summary>The pop-up closes, gets its new page and opens again. It stays among the open dialogs: the next one has to wait.</summary>
    private IEnumerator<Wait> Turn(Action createPage)
    {
        mode = Mode.Closing;
        animator.Play(OutAnimName);
        yield return Wait.RealSeconds(animSec);
        createPage();
        StartRoutine(OpenOperation());
    }

    /// <summary>After the first equipment the navigator says what it is for, unless the lesson was had already.</summary>
    public static void GoOn(Action then, bool isTutorial)
    {
        if (!isTutorial || HasHad(KIND.UNIT_WEAPON))
        {
            then();
            return;
        }
        var hint = Dialogs.New<NavigationMessageDialog>();
        hint.Initialize(naviTextList[KIND.UNIT_WEAPON][2], then);
        DialogManager.Open(hint);
    }
}
