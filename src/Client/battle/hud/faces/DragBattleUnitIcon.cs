using System.Numerics;
using Orvane.Battle.UI;
using Orvane.Util;
using Orvane.VO;

/// <summary>
/// The portrait under the player's finger: a tap opens the unit's skills; a drag upwards offers the special skills, and lets go of the one
/// that it ends on.
/// </summary>
public sealed class DragBattleUnitIcon : Component, IPressable, IDraggable, IClickable
{
    /// <summary>A press or a drag is in progress.</summary>
    public bool isDrag { get; private set; }

    /// <summary>There are points enough for a special skill.</summary>
    public bool isGaugeMax { get; set; }

    /// <summary>Whether it answers taps, too, and not only drags.</summary>
    public bool IsTappable { private get; set; }

    /// <summary>A double click would open the skills and close them again.</summary>
    public bool EachClick => false;

    /// <summary>A lesson shows where the portrait is to go, also while nobody holds it.</summary>
    public bool KeepsChoicesOpen
    {
        get;
        set
        {
            field = value;
            if (value)
                _specialSkillPanel.OpenSelectCursor();
            else if (!isDrag)
                _specialSkillPanel.CloseSelectCursor();
        }
    }

    /// <summary>A tap that did not become a drag.</summary>
    [Bound]
    public UiEvent Tapped { get; } = new();

    public void Initialize(UnitVO unit)
    {
        (this.unit, isDead, isFc) = (unit, false, false);
        isDrag = false;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (Answers)
            BeginDrag();
    }

    /// <summary>The portrait is held: it grows, and offers what it can.</summary>
    public void BeginDrag()
    {
        isDrag = true;
        _anim.Enabled = false;
        _anim.Node.Scale = new(pressedScale);
        OpenChoices();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        // A drag tells its own end, and with it what it chose.
        if (isDrag && !pointer.IsDrag)
            Drop();
    }

    public void OnClick(PointerEvent pointer)
    {
        if (unit is null || isFc || !IsTappable)
            return;
        // Whoever has fallen doesn't stir, but may be somebody's target.
        if (!isDead)
        {
            Play("tap");
            _battleFaceUnitController.Move(BattleFaceUnitController.AnimMove5);
        }
        Tapped.Invoke();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (isDrag)
            _battleFaceUnitController.Move(BattleFaceUnitController.AnimMove1);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isDrag)
            return;
        RiseTo(Math.Clamp(pointer.Position.Y - pointer.PressPosition.Y, 0, dragUpY));
        PointAt(pointer.Position);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (!isDrag)
            return;
        // The last points may have come while the finger lay still.
        PointAt(pointer.Position);
        _specialSkillPanel.OnPointerUp();
        EndDrag();
    }

    /// <summary>The portrait falls back, also when its unit has just fallen.</summary>
    public void EndDrag()
    {
        if (!isDrag)
            return;
        Drop();
        Tween.Number(_anim.Node.Shift.Y, 0, dropSeconds, RiseTo).Ease(Easing.QuadIn).Then(Land).Start();
    }

    /// <summary>Rises as if somebody dragged it, also while the game stands still.</summary>
    public void Demonstrate(Action then)
    {
        _anim.Enabled = false;
        OpenChoices();
        Tween
            .Chain(
                Tween.Number(0, dragUpY, demonstrationSeconds, RiseTo).Ease(Easing.QuadInOut),
                Tween.Number(dragUpY, dragUpY, demonstrationSeconds, RiseTo),
                Tween.Number(dragUpY, 0, dropSeconds, RiseTo)
            )
            .InRealTime()
            .Then(() =>
            {
                Drop();
                then();
            })
            .Start();
    }

    /// <summary>Whoever falls out of hand while he is held offers nothing any more, and whoever recovers does again.</summary>
    protected override void OnUpdate()
    {
        if (!isDrag || unit!.IsOutOfHand != areChoicesOpen)
            return;
        if (areChoicesOpen)
            CloseChoices();
        else
            OpenChoices();
    }

    /// <summary>The display goes while a special skill is shown, and who is hidden hears of no end.</summary>
    protected override void OnDisabled()
    {
        if (!isDrag)
            return;
        Drop();
        RiseTo(0);
    }

    public void DeadUnitAnim()
    {
        if (isDead)
            return;
        isDead = true;
        Play("dead");
        _battleFaceUnitController.Hold(BattleFaceUnitController.AnimWait4);
    }

    public void ReraiseUnitAnim()
    {
        if (!isDead)
            return;
        isDead = false;
        Play("reraise");
        _battleFaceUnitController.Rest();
    }

    public void BeforeSpecialSkillAnim()
    {
        isFc = true;
        Play("fc_activate");
    }

    public void AfterSpecialSkillAnim()
    {
        isFc = false;
        Play("fc_return");
        _fcArrows.ViewReset();
    }

    /// <summary>Moves the portrait; its object is the one that is pressed and dragged.</summary>
    [Bound]
    private Animator _anim = null!;

    [Bound]
    private BattleFaceUnitController _battleFaceUnitController = null!;

    [Bound]
    private SpecialSkillPanel _specialSkillPanel = null!;

    [Bound]
    private FCArrows _fcArrows = null!;

    private const float pressedScale = 1.2f;
    private const float dragUpY = 40;
    private const float dropSeconds = 0.16f;
    private const float demonstrationSeconds = 0.7f;

    private UnitVO? unit;
    private bool isDead;
    private bool areChoicesOpen;

    /// <summary>Whether the unit's special skill is being shown.</summary>
    private bool isFc;

    private bool Answers => unit is not null && !isDead && !isFc;

    private bool CanChoose => isGaugeMax && _specialSkillPanel.SpecialSkillNum > 0 && !unit!.IsOutOfHand;

    private void RiseTo(float height) => _anim.Node.Shift = new Vector2(0, height);

    private void PointAt(Vector2 finger)
    {
        if (!CanChoose)
            return;
        _specialSkillPanel.PointAt(finger);
        _fcArrows.PointAt(_specialSkillPanel.ChosenIndex, _specialSkillPanel.SpecialSkillNum);
    }

    private void OpenChoices()
    {
        if (_specialSkillPanel.SpecialSkillNum == 0 || unit!.IsOutOfHand)
            return;
        areChoicesOpen = true;
        _specialSkillPanel.OpenSelectCursor();
        _fcArrows.ViewArrow(true);
    }

    private void CloseChoices()
    {
        areChoicesOpen = false;
        if (!KeepsChoicesOpen)
            _specialSkillPanel.CloseSelectCursor();
        _fcArrows.ViewArrow(false);
    }

    private void Drop()
    {
        isDrag = false;
        _anim.Node.Scale = Vector2.One;
        CloseChoices();
    }

    /// <summary>It has fallen back, unless somebody has caught it.</summary>
    private void Land()
    {
        if (isDrag || !Answers)
            return;
        Play("tap");
        _battleFaceUnitController.Move(BattleFaceUnitController.AnimMove1);
    }

    private void Play(string state)
    {
        _anim.Enabled = true;
        _anim.Play(state);
    }
}
