/*
 * Lets the player choose a target rank for one fighter, shows what the way there costs, and sends
 * the request. Every choice runs through SetData to ShowTarget, which recomputes the needs that
 * the buttons and messages then rely on. Once the request is answered, an effect plays, and only
 * at its end does onEnhance report the values before and after. Initialize must come before
 * SetData, and SetData before any click, because the handlers take the fighter for granted.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using SOUL_GRADE_COLOR = Orvane.VO.EnhancementGradeMasterVO.SOUL_GRADE_COLOR;

namespace Scenes.Unit.Enhancement;

/// <summary>Raises a fighter's soul rank with materials and money, one step or several at once.</summary>
public sealed class EnhancementGroup : Component
{
    public Button EnhanceButton => _enhanceButton;

    /// <param name="onEnhance">Gets the values before and after, the fighter, what he says, and whether his soul has another colour now.</param>
    /// <param name="onBattleSkip">Materials were had without a battle.</param>
    public void Initialize(Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?, bool> onEnhance, Action onBattleSkip)
    {
        // Both are called with ?. later, so a click before this is set would simply report
        // nothing.
        this.onEnhance = onEnhance;
        this.onBattleSkip = onBattleSkip;
        foreach (var slot in _requireItems)
            slot.Initialize(OnClickRequireItem);
    }

    /// <param name="isSoulRankUp">He has just risen: whoever shows that plays the seal's movement.</param>
    public void SetData(UnitVO unit, bool isSoulRankUp)
    {
        // Compares with the former fighter, so it must run before unitVO is replaced. The choice
        // survives a refresh of the same fighter: at rank 5 with target 8 it stays 8. Once he has
        // reached 8, or another fighter comes, the target becomes the next rank.
        if (unit.id != unitVO?.id || target <= unit.enhancement_level)
            target = unit.enhancement_level + 1;
        unitVO = unit;
        _soulRank.SetData(unit.enhancement_code, blinkNextLevel: true);
        _isHaveGoldTicketBadgeGO.Active = unit.ableToEnhanceByTicket;
        if (!isSoulRankUp)
            SetSoulRankStartData();
        // Comes last because it reads both the fighter and the target settled above.
        ShowTarget();
    }

    /// <summary>The seal comes to rest in his colour.</summary>
    public void SetSoulRankData() => _soulrankAnim.Play("soulrank_" + LetterOf(unitVO!));

    public void SetSoulRankStartData() => _soulrankAnim.Play("soulrank_" + LetterOf(unitVO!) + "start");

    /// <returns>How long the seal takes to change its colour.</returns>
    public float RankUpAnim(UnitVO unitAfter)
    {
        _soulrankAnim.Play("soulrankUP_" + EnhancementGradeMasterVO.soulRankUPDic.GetValueOrDefault(unitAfter.soulGradeColor));
        return _soulrankAnim.Length;
    }

    /// <summary>
    /// The arrows check no bounds themselves; ShowTarget enables them only while there is a rank to
    /// go to.
    /// </summary>
    public void OnClickUpArrow() => Choose(target + 1);

    public void OnClickDownArrow() => Choose(target - 1);

    /// <summary>As far as what there is will go.</summary>
    public void OnClickMaxUpButton()
    {
        int level = unitVO!.enhancement_level;
        int highest = level;
        // Climbs while a next rank exists and the needs up to it are covered. At rank 5, with
        // enough to reach 7 but not 8, highest ends at 7.
        while (RowAt(highest + 1) is not null && Needs.OfRanks(unitVO!, highest + 1) is { HasMaterials: true, HasMoney: true })
            highest++;
        // Must be noted before Choose overwrites target. Only a press that finds the highest
        // reachable rank already chosen explains why it goes no further.
        bool isChosen = highest == target;
        // With nothing affordable the next rank is chosen all the same, so its needs are shown and
        // the message below can name what is lacking.
        Choose(Math.Max(highest, level + 1));
        if (highest == level)
            OnClickDisableEnhanceButton();
        else if (isChosen && LackOf(Needs.OfRanks(unitVO!, highest + 1)) is { } lack)
            ShortMessage.Show($"{lack}が足りないため、ここまでしか一括強化できません。");
    }

    public void OnClickEnhanceButton()
    {
        // A single step goes ahead at once; several first show their joint materials and wait for
        // consent.
        if (target == unitVO!.enhancement_level + 1)
        {
            Enhance();
            return;
        }
        var dialog = Dialogs.New<BulkEvolveDialog>();
        dialog.Initialize(needs.Items, isCancelled =>
        {
            if (!isCancelled)
                Enhance();
        });
        DialogManager.Open(dialog);
    }

    /// <summary>Tells what is missing.</summary>
    public void OnClickDisableEnhanceButton()
    {
        // Asked first, because at the highest rank there is no next step for which anything could
        // be lacking.
        if (unitVO!.nextEnhancementMaster is null)
            ShortMessage.Show("魂レベルが最大になりました");
        else if (LackOf(needs) is { } lack)
            ShortMessage.Show($"強化に必要な{lack}が足りません");
    }

    /// <summary>A golden ticket leads straight to the first golden rank.</summary>
    public void OnClickGoldTicketListButton()
    {
        // Held in a local, so the callbacks keep to the fighter the dialog was opened for, even if
        // unitVO changes meanwhile.
        var unit = unitVO!;
        var dialog = Dialogs.New<EnhanceTicketListDialog>();
        dialog.Initialize(unit, ticket =>
        {
            int before = unit.enhancement_level;
            // The lowest level among the gold rows: with gold at 30, 31 and 32 it is 30. At least
            // one such row must exist, since Min throws on an empty sequence.
            int golden = MasterVO
                .Instance.enhancement_grade_masters.Where(static row => row.grade == (int)SOUL_GRADE_COLOR.GOLD)
                .Min(static row => row.level);
            App.proxy.enhancementProxy.UpdateUseTicket(unit, ticket, RowAt(golden)!.code, grown =>
            {
                dialog.Close();
                ShowEffect(before, grown, VoiceMasterVO.KIND_ENUM.SOUL_UP, isTicket: true);
            });
        });
        DialogManager.Open(dialog);
    }

    private const string soulEffect = "SoulEffect";
    private const string soulEffectTicket = "SoulEffect_Ticket";

    private static readonly SEData enhanceSE = new();
    private static readonly SEData goldEnhanceSE = new();

    /// <summary>One for each material that a step can ask for.</summary>
    [Bound]
    private List<EnhancementRequireItem> _requireItems = [];

    [Bound]
    private Node _requireItemsParent = null!,
        _manaParent = null!,
        _maxText = null!,
        _steps = null!,
        _thenWord = null!,
        _isHaveGoldTicketBadgeGO = null!,
        _arrowObject = null!;

    [Bound]
    private Label _requireManaText = null!,
        _stepsText = null!;

    [Bound]
    private SoulRank _soulRank = null!,
        _afterLevelSoulRank = null!;

    [Bound]
    private Button _enhanceButton = null!,
        _downButton = null!,
        _upButton = null!;

    /// <summary>The seal's own movement.</summary>
    [Bound]
    private Animator _soulrankAnim = null!;

    /// <summary>Light round the fighter.</summary>
    [Bound(Optional = true)]
    private Animator _enhanceEffectAnim = null!;

    /// <summary>
    /// Colour of the money figure when there is enough of it.
    /// </summary>
    [Bound]
    private Colour _enough;

    /// <summary>
    /// Colour of the same figure when money is short.
    /// </summary>
    [Bound]
    private Colour _short;

    /// <summary>
    /// Null until the first SetData.
    /// </summary>
    private UnitVO? unitVO;

    /// <summary>The rank that is to be reached; above the highest there is nothing to choose.</summary>
    private int target;

    /// <summary>
    /// What the way to target takes. ShowTarget replaces it at each change, so it always belongs to
    /// the choice last shown.
    /// </summary>
    private Needs needs = new();
    /// <summary>
    /// Kept so that a new effect can stop the one still running.
    /// </summary>
    private Routine? enhanceEffectOp;
    private Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?, bool>? onEnhance;
    private Action? onBattleSkip;

    private static string LetterOf(UnitVO unit) => EnhancementGradeMasterVO.soulRankDic[unit.soulGradeColor];

    /// <summary>
    /// Null where this fighter has no such rank, which is how the code recognises that the top is
    /// passed.
    /// </summary>
    private EnhancementMasterVO? RowAt(int level) =>
        MasterVO.Instance.enhancement_masters.Find(row => row.unit_code == unitVO!.unit_code && row.level == level);

    /// <summary>
    /// Null means nothing is lacking, and callers then show no message.
    /// </summary>
    private static string? LackOf(Needs needs) =>
        (needs.HasMoney, needs.HasMaterials) switch
        {
            (false, false) => "氣力とアイテム",
            (false, true) => "氣力",
            (true, false) => "アイテム",
            _ => null,
        };

    private void Choose(int level)
    {
        // Set before SetData, which keeps it only if it lies above the present rank and otherwise
        // puts the next rank in its place.
        target = level;
        SetData(unitVO!, isSoulRankUp: false);
    }

    private void ShowTarget()
    {
        // Without a row the target lies beyond the top, so the step display gives way to the
        // maximum text.
        var row = RowAt(target);
        bool canRise = row is not null;
        int steps = target - unitVO!.enhancement_level;
        needs = Needs.OfRanks(unitVO!, target);
        foreach (var part in (Node[])[_steps, _requireItemsParent, _manaParent, _arrowObject, _thenWord, _afterLevelSoulRank.Node])
            part.Active = canRise;
        _maxText.Active = !canRise;
        _stepsText.Text = canRise ? $"+{steps} 段" : "";
        // Keeps at least one step: from rank 5, target 7 may go down to 6, but there the arrow is
        // disabled.
        _downButton.Interactable = canRise && steps > 1;
        _upButton.Interactable = RowAt(target + 1) is not null;
        _enhanceButton.Interactable = canRise && needs is { HasMaterials: true, HasMoney: true };
        // The rest needs a row; the parts it would fill have just been hidden.
        if (row is null)
            return;
        _afterLevelSoulRank.SetData(row.code, blinkNextLevel: true);
        // Only a report. The display carries on, and slots left without a material are emptied
        // below.
        if (row.required_item_masters.Count < _requireItems.Count)
            Utils.LogWarning("マスタに必要アイテムが5個設定されてないぞ！");
        var materials = needs.ToShow(_requireItems.Count);
        foreach (var (place, slot) in _requireItems.Index())
        {
            // Past the end of the list this yields null and 0, and SetData then hides the slot.
            var (material, needed) = materials.ElementAtOrDefault(place);
            slot.SetData(material, needed);
        }
        _requireManaText.Text = needs.Money.NumberWithDelimiter();
        _requireManaText.Colour = needs.HasMoney ? _enough : _short;
    }

    private void Enhance()
    {
        var unit = unitVO!;
        // Taken before the request, as the answer brings the grown fighter and the old rank is
        // needed to compare. From 5 to target 8 the request asks for 3 steps.
        int before = unit.enhancement_level;
        App.proxy.enhancementProxy.Update(unit, RowAt(target)!.code, target - before, grown =>
        {
            App.core.badgeVO?.UpdateAchievement();
            ShowEffect(before, grown, VoiceMasterVO.KIND_ENUM.LEVEL_UP, isTicket: false);
        });
    }

    private void ShowEffect(int before, UnitVO unit, VoiceMasterVO.KIND_ENUM voice, bool isTicket)
    {
        // A stopped routine never reaches its end, so the earlier effect doesn't report to
        // onEnhance any more.
        enhanceEffectOp?.Stop();
        enhanceEffectOp = StartRoutine(EnhanceEffectOp(before, unit, VoiceManager.PickVoice((int)voice, unit.unit_code), isTicket));
    }

    private IEnumerator<Wait> EnhanceEffectOp(int before, UnitVO unit, VoiceMasterVO? voice, bool isTicket)
    {
        SoundManager.Instance.PlaySE(isTicket ? goldEnhanceSE : enhanceSE);
        _enhanceEffectAnim.Node.Active = true;
        _enhanceEffectAnim.Play(isTicket ? soulEffectTicket : soulEffect);
        bool isSkipped = false;
        // The modal's callback just sets a flag that ends the wait early; the result is reported
        // either way.
        CanvasModal.Instance.Show(this, () => isSkipped = true);
        yield return WaitForAnimation.Of(_enhanceEffectAnim, () => isSkipped);
        OnEndEnhanceEffect(before, unit, voice);
    }

    private void OnEndEnhanceEffect(int before, UnitVO unit, VoiceMasterVO? voice)
    {
        _enhanceEffectAnim.Node.Active = false;
        var values = MasterVO.Instance.EnhancementAttributeMasterDic[unit.unitMaster.enhancement_attribute_group_code];
        // Compares the colour of the old rank with the present one, so several steps within one
        // colour give false.
        bool hasNewColour = EnhancementGradeMasterVO.GetEnhanceColor(before) != unit.soulGradeColor;
        onEnhance?.Invoke(values[before], values[unit.enhancement_level], unit, voice, hasNewColour);
    }

    /// <summary>What the last of the chosen ranks asks for that takes any of it.</summary>
    private int NeededForOneRank(ItemMasterVO material)
    {
        // Goes down from the target and returns the first amount found, not the sum. If 8 doesn't
        // take the material, 7 takes 3 and 6 takes 2, target 8 gives 3. The material must be asked
        // for by some rank on the way, since nothing else ends the search.
        for (int level = target; ; level--)
            if (RowAt(level)!.required_item_masters.Find(need => need.item_code == material.code) is { } need)
                return need.quantity;
    }

    private void OnClickRequireItem(ItemMasterVO material) =>
        MaterialSearch.Open(material, NeededForOneRank(material), unitVO!, UnitSceneController.POWER_UP_MEMU.ENHANCEMENT, () =>
        {
            // Refreshes amounts and buttons before the caller hears of it, and keeps the chosen
            // target.
            SetData(unitVO!, isSoulRankUp: false);
            onBattleSkip?.Invoke();
        });
}
