using System.Numerics;
using Orvane.Core;
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>A step: a book that lies on the way up. On some somebody waits, and on one the player stands.</summary>
public sealed class EventTowerStepButton : Component
{
    public enum STEP_KIND
    {
        NONE = 0,

        /// <summary>The step has just been won, and is still to be stamped.</summary>
        LAST_CLEARED = 1,
        CLEARED = 2,

        /// <summary>The player stands here.</summary>
        CURRENT = 3,
        NOT_CLEAR = 4,
    }

    /// <summary>How a fighter stands who goes on from here.</summary>
    [Bound]
    public bool facesLeft;

    /// <summary>Where he stands, as seen from the map.</summary>
    public Vector2 Foothold => Node.Position + _eventTowerStepSymbol.Node.Position;

    /// <summary>Whoever stands here has come.</summary>
    public bool IsLoadEnd => _eventTowerStepSymbol.IsLoadEnd;

    public void Initialize(TowerMasterVO tower, TowerStepMasterVO step, STEP_KIND kind, Action<TowerStepMasterVO> chosen)
    {
        (towerMaster, stepVO, myStepKind, this.chosen) = (tower, step, kind, chosen);
        bool isCleared = kind == STEP_KIND.CLEARED;
        bool isCurrent = kind == STEP_KIND.CURRENT;
        Node.Active = true;
        _normalStep.Colour = isCleared ? dark : Colour.White;
        _cleardObj.Active = isCleared;
        _storyPlayObj.Active = isCleared && step.HasStories;
        _currentObj.Active = isCurrent;
        _currentPlate.Active = isCurrent;
        _stepText.Colour = isCurrent ? _currentColour : _usualColour;
        SetStepText($"{step.position}階");
    }

    /// <summary>Puts up whoever stands here: nobody does on a step that is won.</summary>
    /// <param name="facesLeft">The player looks that way, unless a boss stands beside him.</param>
    public void CreateStepSymbol(bool facesLeft)
    {
        _eventTowerStepSymbol.Initialize(stepVO);
        if (!IsBehind)
            _eventTowerStepSymbol.SetSDInfo(stepVO.HasBossSign, hasPlayer: myStepKind == STEP_KIND.CURRENT, facesLeft);
    }

    public void DeleteStepSymbol() => _eventTowerStepSymbol.Clear();

    /// <summary>Shows whether this is the step that the panel beside the map tells of.</summary>
    public void Mark(TowerStepMasterVO? told) => _toldRing.Active = stepVO == told;

    public void SetStepText(string text) => _stepText.Text = text;

    public void Clear()
    {
        DeleteStepSymbol();
        _cleardAnimObj.Node.Active = _rightUpAnimObj.Node.Active = _rightDownAnimObj.Node.Active = false;
        Node.Active = false;
    }

    /// <summary>Shows or hides all who stand here.</summary>
    public void ActiveSymbol(bool active)
    {
        _eventTowerStepSymbol.Node.Active = active;
        ActiveSDPlayer(active);
    }

    public void ActiveSDPlayer(bool active) => _eventTowerStepSymbol.ActiveSDPlayer(active);

    /// <summary>The step is stamped.</summary>
    public IEnumerator<Wait> StartCleardAnim()
    {
        _normalStep.Colour = dark;
        return CleardAnimCheck(_cleardAnimObj);
    }

    /// <summary>The fighter leaves the floor.</summary>
    public IEnumerator<Wait> StartRightUpAnim() => CleardAnimCheck(_rightUpAnimObj);

    /// <summary>Shows the climber on his way from the floor below.</summary>
    public IEnumerator<Wait> StartRightDownAnim() => CleardAnimCheck(_rightDownAnimObj);

    public void OnClickButton()
    {
        chosen(stepVO);
        if (IsBehind && stepVO.HasStories)
            OpenStoryPlayDialog();
    }

    private static readonly Colour dark = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private Colour _usualColour,
        _currentColour;

    [Bound]
    private Image _normalStep = null!;

    [Bound]
    private Node _cleardObj = null!,
        _storyPlayObj = null!,
        _currentObj = null!,
        _toldRing = null!,
        _currentPlate = null!;

    [Bound]
    private Animator _cleardAnimObj = null!,
        _rightUpAnimObj = null!,
        _rightDownAnimObj = null!;

    [Bound]
    private Label _stepText = null!;

    [Bound]
    private EventTowerStepSymbol _eventTowerStepSymbol = null!;

    private TowerMasterVO towerMaster = null!;
    private TowerStepMasterVO stepVO = null!;
    private STEP_KIND myStepKind;
    private Action<TowerStepMasterVO> chosen = null!;

    private bool IsBehind => myStepKind is STEP_KIND.LAST_CLEARED or STEP_KIND.CLEARED;

    private IEnumerator<Wait> CleardAnimCheck(Animator animation)
    {
        animation.Node.Active = true;
        yield return WaitForAnimation.Of(animation);
        _storyPlayObj.Active = IsBehind && stepVO.HasStories;
    }

    private void OpenStoryPlayDialog() =>
        DialogManager.Open(
            YesNoDialog.Build(
                $"{towerMaster.name} {stepVO.position}階",
                "このストーリーを再生しますか？",
                () => App.proxy.storyProxy.PlayClearedStory(null, stepVO),
                null,
                "決定",
                "戻る"
            )
        );
}
