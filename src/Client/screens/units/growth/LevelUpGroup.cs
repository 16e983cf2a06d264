using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Shared;

namespace Scenes.Unit.LevelUp;

/// <summary>Raises a fighter's level: the player holds on, money flows in, and where he lets go it ends.</summary>
public sealed class LevelUpGroup : Component
{
    public float animSpeed => pour.Speed;

    /// <summary>There is a level to be had, and something to pour.</summary>
    public bool CanPour => !pour.IsAtTop && pour.Money > 0;

    /// <summary>Levels that were poured in and are not paid for yet.</summary>
    public int Gained => pour.Gained;

    /// <param name="onLevelUp">Gets the values before and after, the fighter, and nothing to say.</param>
    /// <param name="onPointerDown">Money begins to flow.</param>
    /// <param name="onPointerUp">The player has let go.</param>
    public void Initialize(Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?> onLevelUp, Action onPointerDown, Action onPointerUp)
    {
        this.onLevelUp = onLevelUp;
        this.onPointerDown = onPointerDown;
        this.onPointerUp = onPointerUp;
        ShowDay(GameDay.LastReset(App.Now, App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default)).DayOfWeek);
    }

    public void SetData(UnitVO unit)
    {
        unitVO = unit;
        isBuying = false;
        int top = unit.max_level;
        pour = new(unit.job_level, unit.exp, top, App.core.playerVO.money, RequiredAt);
        _beforeLevel.Text = Plain(unit.job_level);
        _afterLevel.Text = Plain(Math.Min(unit.job_level + 1, top));
        _maxLevel.Text = $"最大 {top}";
        _toMaxLevel.Text = $"{top} へ";
        ShowMoney(_afterHaveMaxMana, pour.Money - pour.ToTop);
        ShowPour();
        ShowNext();
        _injectEffect.SwitchAll(false);
        _levelUpGO.Active = false;
        _injectionButton.Interactable = !pour.IsAtTop;
        _maxTextObj.Active = pour.IsAtTop;
        _manaObj.Active = !pour.IsAtTop;
    }

    public void OnPointerDownInjectionButton()
    {
        if (isBuying || pour.IsAtTop)
            return;
        onPointerDown?.Invoke();
        pour.Press();
        SetInjectEmission(true);
    }

    /// <summary>Buys the whole levels that were gained. What began a further one flows back.</summary>
    public void OnPointerUpInjectionButton()
    {
        if (pour is null || !pour.IsHeld)
            return;
        pour.Release();
        SetInjectEmission(false);
        onPointerUp?.Invoke();
        if (pour.Gained > 0)
            Buy();
        else
            TellWhyNot();
        if (callbackOnPointerUp is not { } released)
            return;
        callbackOnPointerUp = null;
        int gained = pour.Gained;
        if (gained > 0)
            Utils.DelayCall(untilGainIsTold, () => released(gained));
        else
            released(CanPour ? 0 : -1);
    }

    /// <summary>
    /// Runs once when the player has let go: with -1 if no level can be had, with 0 if none was gained, else 3 seconds later with their number.
    /// </summary>
    public void SetCallBackOnPointerUp(Action<int> callback) => callbackOnPointerUp = callback;

    public void OnClickRequireItem() =>
        MaterialSearch.Open(
            MasterVO.Instance.ItemMasterDic[manaCode],
            pour.ToNext,
            unitVO,
            UnitSceneController.POWER_UP_MEMU.LEVEL_UP,
            () => SetData(unitVO)
        );

    /// <summary>Lets go of the button, since the fighter or the page is left: nothing is bought.</summary>
    public void Cancel()
    {
        if (pour is null || !pour.IsHeld)
            return;
        pour.Release();
        SetInjectEmission(false);
        onPointerUp?.Invoke();
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            OnPointerUpInjectionButton();
    }

    protected override void OnUpdate()
    {
        if (isBuying || pour is null)
            return;
        if (pour.Step(Stage.Clock.Step))
        {
            SoundManager.Instance.PlaySE(levelupSE);
            _levelUpGO.Refresh();
            _afterLevel.Text = Plain(pour.Level);
            ShowNext();
        }
        if (pour.IsHeld && pour.Money == 0)
            _injectEffect.SwitchAll(false);
        ShowPour();
    }

    private const float untilGainIsTold = 3;
    private const string manaCode = ItemMasterVO.MONEY_ITEM_CODE;

    /// <summary>The day's picture, by the day of the week from Sunday on.</summary>
    private static readonly string[] banner_codes =
    [
        "toushi_banner_0040",
        "toushi_banner_0010",
        "toushi_banner_0020",
        "toushi_banner_0030",
        "toushi_banner_0010",
        "toushi_banner_0020",
        "toushi_banner_0030",
    ];

    private static readonly SEData chargingSE = new();
    private static readonly SEData levelupSE = new();

    [Bound]
    private Label _beforeLevel = null!,
        _afterLevel = null!,
        _maxLevel = null!,
        _toNextLevel = null!,
        _toMaxLevel = null!,
        _haveMana = null!,
        _haveMaxMana = null!,
        _afterHaveMana = null!,
        _afterHaveMaxMana = null!,
        _expText = null!;

    [Bound]
    private Node _expGauge = null!;

    /// <summary>Plays at each level.</summary>
    [Bound]
    private Node _levelUpGO = null!;

    [Bound]
    private Sparks _injectEffect = null!;

    [Bound]
    private Button _injectionButton = null!;

    /// <summary>What is there at the highest level, and what is there below it.</summary>
    [Bound]
    private Node _maxTextObj = null!,
        _manaObj = null!;

    [Bound]
    private Image _raidBanner = null!;

    /// <summary>Which quest belongs to this day of the week.</summary>
    [Bound]
    private Label _dayQuest = null!,
        _dayNote = null!;

    /// <summary>The first of what that quest brings.</summary>
    [Bound]
    private Image _dayGift = null!;

    [Bound]
    private Colour _enough;

    [Bound]
    private Colour _short;

    private UnitVO unitVO = null!;
    private ExperiencePour pour = null!;

    /// <summary>The server is asked: nothing flows until the fighter is shown anew.</summary>
    private bool isBuying;

    private Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?>? onLevelUp;
    private Action? onPointerDown;
    private Action? onPointerUp;
    private Action<int>? callbackOnPointerUp;

    private static int RequiredAt(int level) => MasterVO.Instance.UnitLevelMasterDic.GetValueOrDefault(level)?.required_exp ?? 0;

    private static string Plain(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void Buy()
    {
        isBuying = true;
        var unit = unitVO;
        var values = MasterVO.Instance.UnitLevelAttributeMasterDic[unit.unitMaster.unit_level_attribute_group_code];
        var (before, after) = (values[unit.job_level], values[pour.Level]);
        App.proxy.unitProxy.LevelUpWithMoney(unit, pour.Cost, pour.Level, grown => onLevelUp?.Invoke(before, after, grown, null));
    }

    private void TellWhyNot()
    {
        if (pour.IsAtTop)
            ShortMessage.Show("レベルが最大になりました");
        else if (pour.Money == 0)
            ShortMessage.Show("レベルアップに必要な氣力が足りません。");
    }

    private void SetInjectEmission(bool on)
    {
        _injectEffect.SwitchAll(on);
        if (on)
            SoundManager.Instance.PlaySE(chargingSE);
    }

    private void ShowPour()
    {
        _expGauge.FillTo(
            pour.IsResting ? 1
            : pour.Required == 0 ? 0
            : (float)pour.Exp / pour.Required
        );
        if ((shownMoney, shownExp, shownRequired) == (pour.Money, pour.Exp, pour.Required))
            return;
        (shownMoney, shownExp, shownRequired) = (pour.Money, pour.Exp, pour.Required);
        _haveMana.Text = _haveMaxMana.Text = pour.Money.NumberWithDelimiter();
        _expText.Text = $"{pour.Exp.NumberWithDelimiter()}/{pour.Required.NumberWithDelimiter()}";
    }

    private int shownMoney = -1;
    private int shownExp = -1;
    private int shownRequired = -1;

    /// <summary>What the level after the one that was reached would leave.</summary>
    private void ShowNext()
    {
        _toNextLevel.Text = $"{Math.Min(pour.Level + 1, unitVO.max_level)} へ";
        ShowMoney(_afterHaveMana, pour.Money - pour.ToNext);
    }

    private void ShowMoney(Label label, int left)
    {
        label.Text = left.NumberWithDelimiter();
        label.Colour = left < 0 ? _short : _enough;
    }

    private void ShowDay(DayOfWeek day)
    {
        _raidBanner.Picture = Stage.Assets.Picture("controls/" + banner_codes[(int)day]);
        var quest = MasterVO.Instance.quest_masters.Find(quest => quest.required_wdays is [var only] && only == (int)day);
        _dayQuest.Text = quest?.name ?? "";
        _dayNote.Text = quest?.description ?? "";
        _dayGift.Node.Active = quest is { drop_item_masters.Count: > 0 };
        if (_dayGift.Node.Active)
            _dayGift.ShowWhenLoaded(quest!.drop_item_masters[0].master.asset_bundle_icon_path);
    }
}
