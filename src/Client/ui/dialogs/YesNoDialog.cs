namespace Orvane.SceneController;

/// <summary>A question with two answers. Each answer runs its action, if it has one, and closes the dialog.</summary>
public sealed class YesNoDialog : DialogBase
{
    /// <summary>The face of the yes button.</summary>
    public enum Word_Type
    {
        decision,
        yes,
        detail,
    }

    /// <summary>Makes the dialog; the caller shows it with <see cref="DialogManager.Open"/>.</summary>
    /// <param name="isFinal">A yes takes something, and lies where the player has clicked to be asked: a further click there is no answer.</param>
    public static YesNoDialog Build(
        string titleStr,
        string mainStr,
        Action? onYesClick,
        Action? onNoClick,
        string yesButtonLabel,
        string noButtonLabel,
        Word_Type wordType = Word_Type.decision,
        bool isFinal = false
    )
    {
        var dialog = DialogManager.yesNoDialogPrefab.Create<YesNoDialog>();
        dialog._yesButton.Final = isFinal;
        dialog.Initialize(titleStr, mainStr, onYesClick, onNoClick, yesButtonLabel, noButtonLabel, wordType);
        return dialog;
    }

    public void Initialize(
        string titleStr,
        string mainStr,
        Action? onYesClick,
        Action? onNoClick,
        string yesButtonLabel,
        string noButtonLabel,
        Word_Type wordType
    )
    {
        _yesButton.Click.Add(() => Answer(this.onYesClick));
        _noButton.Click.Add(() => Answer(this.onNoClick));
        _titleText.Text = titleStr;
        _mainText.Text = mainStr;
        MakeRoom(_window, _mainText);
        _yesButtonLabel.Text = yesButtonLabel;
        _noButtonLabel.Text = noButtonLabel;
        _yesButtonImage.Picture = _yesSprites[(int)wordType];
        this.onYesClick = onYesClick;
        this.onNoClick = onNoClick;
    }

    public override Action onClickModal => () => Answer(onNoClick);

    /// <summary>The tutorial answers for the player.</summary>
    public void SkillLvUpTutorial() => _yesButton.Click.Invoke();

    [Bound]
    private Node _window = null!;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Label _mainText = null!;

    [Bound]
    private Button _yesButton = null!;

    [Bound]
    private Button _noButton = null!;

    [Bound]
    private Label _yesButtonLabel = null!;

    [Bound]
    private Label _noButtonLabel = null!;

    [Bound]
    private Image _yesButtonImage = null!;

    [Bound]
    private Picture[] _yesSprites = null!;

    private Action? onYesClick;
    private Action? onNoClick;
}
