/*
 * Shows the odds of a gacha and leads between its steps, its pages and the other gachas of the
 * same ticket. The static Show loads the steps first and only then creates, fills and opens the
 * dialog. The private Show starts afresh for one gacha, GoTo changes only the step, and OnToggle
 * only the page; all three end in UpdateStep, which sets the tabs and has UpdateListItem fill the
 * list. They share gachaMaster, the dictionary of steps and currentShowStep, which must be set
 * before anything reads Step.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using ITEM_KIND = Orvane.VO.ItemMasterVO.ITEM_KIND;

namespace Scenes.Gacha.Probability;

/// <summary>What a gacha can bring, and how often: step by step, and apart for the last of ten.</summary>
public sealed partial class ProbabilityDialog : DialogBase
{
    /// <summary>Fetches what the gacha offers now, and opens.</summary>
    public static void Show(GachaMasterVO gacha) => Show([gacha]);

    /// <summary>Opens for the first of several that take the same ticket; arrows lead to the others.</summary>
    public static void Show(List<GachaMasterVO> gachas) => App.proxy.gachaProxy.LoadGachaStepMasters(gachas[0].code, steps =>
        {
            var dialog = Dialogs.New<ProbabilityDialog>();
            // Must precede Initialize, which sets the gacha arrows by this list. With the empty
            // list that a new dialog holds, neither end would be recognised and both arrows would
            // show.
            dialog.gachas = gachas;
            dialog.Initialize(gachas[0], steps, static offered => GachaDetails.OnClickDetailInProbability(offered.itemMaster));
            DialogManager.Open(dialog);
        });

    /// <summary>Fighters are shown as what a second one of them turns into.</summary>
    public bool isDispExchangeGift { get; set; }

    /// <param name="gachaStepMasterVODic">What each step offers, by its number from 1.</param>
    /// <param name="onClickDetails">Tells more about one of the things.</param>
    public void Initialize(
        GachaMasterVO gachaMaster,
        Dictionary<int, GachaStepMasterVO> gachaStepMasterVODic,
        Action<GachaItemMasterVO> onClickDetails
    )
    {
        // Set before Show, because the entries of the list take the callback as it is at the
        // moment they are made.
        this.onClickDetails = onClickDetails;
        isDispExchangeGift = false;
        Show(gachaMaster, gachaStepMasterVODic);
        // Added only after Show, so that choosing the first page while the dialog is being filled
        // does not reach OnToggle, with its sound and a second filling.
        foreach (var toggle in (Toggle[])[_unitToggle, _tenthUnitToggle, _weaponToggle, _skillToggle, _noteToggle])
            toggle.Change.Add(OnToggle);
    }

    /// <summary>
    /// UpdateStepUI hides this arrow at the last step and the left one at the first, which is what
    /// keeps the number among the keys of the dictionary.
    /// </summary>
    public void OnClickRightStep() => GoTo(currentShowStep + 1);

    public void OnClickLeftStep() => GoTo(currentShowStep - 1);

    /// <summary>Shows fighters as themselves, or as what they turn into. Nothing opens its area.</summary>
    public void OnClickSwitchButton()
    {
        isDispExchangeGift = !isDispExchangeGift;
        // The label names the view that the next press leads to, not the one that is open.
        _changeButtonLabel.Text = isDispExchangeGift ? "▶通常表示" : "▶親愛の欠片表示";
        _scrollView.UpdateCells();
    }

    /// <summary>
    /// Show hides the arrow at either end of the list, so the neighbour exists whenever the arrow
    /// can be pressed. The open gacha has to be an element of gachas for IndexOf to find it.
    /// </summary>
    public void OnClickRightGacha() => TurnTo(gachas[gachas.IndexOf(gachaMaster) + 1]);

    public void OnClickLeftGacha() => TurnTo(gachas[gachas.IndexOf(gachaMaster) - 1]);

    [Bound]
    private Node _stepGroup = null!,
        _rightStepButtonGO = null!,
        _leftStepButtonGO = null!;

    /// <summary>Only where there are several.</summary>
    [Bound]
    private Node _gachaGroup = null!,
        _rightGachaButtonGO = null!,
        _leftGachaButtonGO = null!;

    [Bound]
    private Label _stepText = null!,
        _gachaText = null!,
        _changeButtonLabel = null!;

    [Bound]
    private Toggle _unitToggle = null!,
        _tenthUnitToggle = null!,
        _weaponToggle = null!,
        _skillToggle = null!,
        _noteToggle = null!;

    [Bound]
    private Node _selectSummonDescriptionTextGo = null!,
        _listParent = null!,
        _noteParent = null!,
        _exChangeAreaGO = null!;

    private List<GachaMasterVO> gachas = [];
    private GachaMasterVO gachaMaster = null!;
    /// <summary>
    /// Keys run from 1 without a gap: UpdateStepUI takes the count for the number of the last step.
    /// </summary>
    private Dictionary<int, GachaStepMasterVO> gachaStepMasterVODic = [];
    private Action<GachaItemMasterVO> onClickDetails = null!;

    /// <summary>From 1.</summary>
    private int currentShowStep;

    private GachaStepMasterVO Step => gachaStepMasterVODic[currentShowStep];

    /// <summary>
    /// Asks only whether there is a row, whatever it weighs, so a kind whose rows all weigh 0 still
    /// has its tab.
    /// </summary>
    private static bool Has(List<GachaItemMasterVO> table, ITEM_KIND kind) => table.Exists(row => row.itemMaster.kind == (int)kind);

    /// <summary>
    /// The state comes first, since everything below reads it, and NextStep must be a key of the
    /// steps. ResetTabState goes before UpdateStep, which fills the list for whichever tab is on by
    /// then.
    /// </summary>
    private void Show(GachaMasterVO gacha, Dictionary<int, GachaStepMasterVO> steps)
    {
        (gachaMaster, gachaStepMasterVODic, currentShowStep) = (gacha, steps, gacha.NextStep);
        _gachaGroup.Active = gachas.Count > 1;
        _gachaText.Text = gacha.name;
        _leftGachaButtonGO.Active = gacha != gachas.FirstOrDefault();
        _rightGachaButtonGO.Active = gacha != gachas.LastOrDefault();
        _stepGroup.Active = steps.Count > 1;
        _selectSummonDescriptionTextGo.Active = gacha.select_count > 0;
        ShowFeatured(gacha);
        ResetTabState();
        UpdateStepUI();
        UpdateStep();
    }

    private void TurnTo(GachaMasterVO gacha) => App.proxy.gachaProxy.LoadGachaStepMasters(gacha.code, steps =>
        {
            // The answer comes later, and the player may have closed the dialog in the meantime.
            if (this != null)
                Show(gacha, steps);
        });

    private void OnToggle(bool isOn)
    {
        // When one tab gives way to another, only the one turned on counts, so there is one sound
        // and one filling for a change.
        if (!isOn)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        UpdateStep();
    }

    /// <summary>The first page that the step has something for. Other things have no page: their odds stand on whichever is open.</summary>
    private void ResetTabState()
    {
        var table = Step.gacha_item_masters;
        var first =
            Has(table, ITEM_KIND.SOUL) ? _unitToggle
            : Has(table, ITEM_KIND.WEAPON) ? _weaponToggle
            : Has(table, ITEM_KIND.SKILL_BOOK) ? _skillToggle
            : null;
        // With nothing for any tab, the notes are left for the unit tab, because UpdateStep writes
        // the odds only while the notes are closed. Any other page stays as it is.
        if (first != null)
            first.IsOn = true;
        else if (_noteToggle.IsOn)
            _unitToggle.IsOn = true;
    }

    private void GoTo(int step)
    {
        currentShowStep = step;
        UpdateStepUI();
        var table = Step.gacha_item_masters;
        // A page is kept if the new step has something for it: from weapons to a step with
        // fighters only, the unit tab opens. The tab of the tenth and the notes are not among
        // these, so a change of step leaves them for the first page that has something.
        bool stays =
            (_unitToggle.IsOn && Has(table, ITEM_KIND.SOUL))
            || (_weaponToggle.IsOn && Has(table, ITEM_KIND.WEAPON))
            || (_skillToggle.IsOn && Has(table, ITEM_KIND.SKILL_BOOK));
        if (!stays)
            ResetTabState();
        // Needed even if no toggle has changed, since the same page now stands for another table.
        UpdateStep();
    }

    private void UpdateStepUI()
    {
        _stepText.Text = $"Step {currentShowStep}";
        // Of three steps, the first shows only the right arrow, the second both, and the third
        // only the left.
        _leftStepButtonGO.Active = currentShowStep > 1;
        _rightStepButtonGO.Active = currentShowStep < gachaStepMasterVODic.Count;
    }

    private void UpdateStep()
    {
        var table = Step.gacha_item_masters;
        _unitToggle.Node.Active = Has(table, ITEM_KIND.SOUL);
        // Judged by the table of the tenth place, and only made unresponsive where the other tabs
        // vanish.
        _tenthUnitToggle.Interactable = Has(Step.gacha_item_masters_sub, ITEM_KIND.SOUL);
        _weaponToggle.Node.Active = Has(table, ITEM_KIND.WEAPON);
        _skillToggle.Node.Active = Has(table, ITEM_KIND.SKILL_BOOK);
        _noteParent.Active = _noteToggle.IsOn;
        _listParent.Active = !_noteToggle.IsOn;
        // The list is not filled behind the notes. Leaving them turns another toggle on, and
        // OnToggle comes back here.
        if (_listParent.Active)
            UpdateListItem();
    }
}
