using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The header over all scenes: the way back, the title, what the player has, and the buttons for everywhere.</summary>
public sealed partial class GlobalMenu : Component
{
    /// <summary>The return button is shown.</summary>
    public bool isRetrunVisible { get; private set; }

    /// <summary>The header itself, which moves between layers.</summary>
    public Node headerGO => _header;

    public Node rootGO => Node;

    /// <summary>Windows that screens park beside the header, such as an open quest list.</summary>
    public Node DialogHolder => _dialogHolder;

    /// <param name="subTitleText">The place's name in English. Without one the title stands in the ribbon's middle.</param>
    public void SetTitleText(string titleText, string subTitleText)
    {
        _titleText.Text = titleText;
        _subTitleText.Text = string.Concat(subTitleText.Select(letter => letter + " "));
        PlaceTitle(_titleText, subTitleText.Length > 0);
        float words = Math.Max(_titleText.PreferredSize.X, _subTitleText.PreferredSize.X);
        _ribbon.Width = Math.Max(shortestRibbon, wordsBegin + words + ribbonTail);
    }

    public string GetTitleText() => _titleText.Text;

    /// <summary>A screen's name stands in the middle of its ribbon, or above its note.</summary>
    public static void PlaceTitle(Label title, bool hasNote) => title.Node.SetEdges(top: hasNote ? titleAbove : titleAlone);

    /// <summary>Those of the screens that are shown, the newest last.</summary>
    internal List<ScreenTitle> Titles { get; } = [];

    /// <summary>Each scene begins without the button for its lessons.</summary>
    public void UpdateTutorialButtonActive(string sceneName) => _tutorialButton.Active = false;

    /// <summary>Shows the return button with that action; hides it on the home screen and when there is none, unless a screen is open.</summary>
    public void SetOnClickReturnButton(Action? onClickReturnButton)
    {
        bool leadsBack = onClickReturnButton is not null && SceneLoader.Instance.currentSceneName != SceneName.Home;
        if (leadsBack || ScreenManager.isOpenAnyScreen)
            ShowReturnButton(onClickReturnButton);
        else
            HideReturnButton();
    }

    /// <param name="onClickReturnButton">None keeps the action that the button had.</param>
    public void ShowReturnButton(Action? onClickReturnButton = null)
    {
        SetReturnVisible(true);
        if (onClickReturnButton is null)
            return;
        _returnButton.Click.Clear();
        _returnButton.Click.Add(onClickReturnButton);
    }

    public void HideReturnButton() => SetReturnVisible(false);

    /// <summary>Presses the return button.</summary>
    public void InvokeOnClickReturnButton() => _returnButton.Click.Invoke();

    public void OnClickReturnSceneButton() => InvokeOnClickReturnButton();

    private const float wordsBegin = 62;
    private const float ribbonTail = 34;
    private const float shortestRibbon = 134;

    /// <summary>The middle of the title's line, from the ribbon's upper edge.</summary>
    private const float titleAbove = 18;
    private const float titleAlone = 25;

    [Bound]
    private Node _header = null!;

    [Bound]
    private Node _dialogHolder = null!;

    [Bound]
    private Node _ribbon = null!;

    [Bound]
    private Button _returnButton = null!;

    [Bound]
    private Node _tutorialButton = null!;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Label _subTitleText = null!;

    private void SetReturnVisible(bool visible)
    {
        isRetrunVisible = visible;
        _ribbon.Active = visible;
        _profile.Node.Active = !visible;
        ShowForceRanking();
    }
}
