/*
 * Collects log messages in a queue and moves them into one text on the screen. SetLogEnabled joins
 * or leaves the log, and QueueLog may then be called from any thread, so each use of logQueue
 * takes its lock. The text itself is touched only from OnUpdate, by way of PrintAllLog, while the
 * console is shown. Messages stay in the queue while it is hidden or somebody has scrolled up.
 */
using System.Text;
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.LocalDebug;

/// <summary>
/// The developers' console: all that is logged, from whichever thread, in one text that grows at its end. While somebody reads further up, what
/// comes waits.
/// </summary>
public sealed partial class Logger : Component
{
    public const string DRAW_LOG_BUTTN_TITLE = "ログ表示";
    public const string NOT_DRAW_LOG_BUTTN_TITLE = "ログ非表示";

    public void OnClickReceiveLogButton() => SetLogEnabled(true);

    public void OnClickIgnoreLogButton() => SetLogEnabled(false);

    /// <summary>Hears the log or not. With it goes what the game tells only developers; errors are kept in their file all the same.</summary>
    public void SetLogEnabled(bool value)
    {
        Engine.Log.IsTracing = value;
        // Leaving first keeps a second call with true from hearing each message twice. Leaving
        // without having joined does nothing.
        Engine.Log.Received -= QueueLog;
        if (value)
            Engine.Log.Received += QueueLog;
        // Swaps the two log buttons, but must not bring them up while the toggle hides them.
        if (_debugModeToggle.IsOn)
            ShowButtons(true);
    }

    public void OnClickDrawLogButton()
    {
        _console.Active = !_console.Active;
        _drawLogWord.Text = _console.Active ? NOT_DRAW_LOG_BUTTN_TITLE : DRAW_LOG_BUTTN_TITLE;
        _drawLogButton.Get<Image>()!.Colour = _console.Active ? new(1, 0, 0) : new(0, 1, 0);
    }

    public void OnClickTitleButton() =>
        DialogManager.Open(
            YesNoDialog.Build("確認", "タイトルへ戻ります。よろしいですか？", App.ReturnToTitle, null, "タイトルへ", "キャンセル")
        );

    /// <summary>Any thread may come here.</summary>
    public void QueueLog(string condition, string stackTrace, LogKind type)
    {
        lock (logQueue)
            logQueue.Enqueue(new Log(condition, stackTrace, type));
    }

    /// <summary>Nobody reads more than the newest.</summary>
    public bool OmitLog()
    {
        bool hasOmitted = false;
        // Drops from the front, where the oldest are: of 130 waiting messages 30 go and 100 stay.
        lock (logQueue)
            for (; logQueue.Count > mostWaiting; hasOmitted = true)
                logQueue.Dequeue();
        return hasOmitted;
    }

    public void PrintAllLog()
    {
        ScrollToBottom();
        var lines = new StringBuilder();
        // Empties the queue under the lock and sets the text only after it, so other threads do
        // not wait for the label. Stack traces are added for exceptions alone.
        lock (logQueue)
            while (logQueue.TryDequeue(out var log))
            {
                lines.Append(log.decoratedCondition).Append('\n');
                if (log.type == LogKind.Exception)
                    lines.Append(log.stackTrace);
                lines.Append("--\n");
            }
        if (lines.Length > 0)
            _text.Text = Shorten(_text.Text + lines);
    }

    /// <summary>One text holds only so much: the oldest part gives way to a note.</summary>
    public static string Shorten(string text)
    {
        // Counts the note's own 17 characters, so a cut text is exactly longestText long. With
        // 14,000 characters, 133 are cut from the front, and 17 + 13,867 make 13,884. An earlier
        // note at the front is cut away when more text follows.
        int over = text.Length + omitted.Length - longestText;
        return over > 0 ? omitted + text[over..] : text;
    }

    /// <summary>
    /// Only a request; OnUpdate carries it out and clears it.
    /// </summary>
    public void ScrollToBottom() => scrollToBottom = true;

    /// <summary>
    /// Zero is the lower end; the small margin allows for rounding.
    /// </summary>
    public bool ScrolledToBottom => _scrollRect.NormalizedPosition.Y < 0.001f;

    public bool CannotScroll => _scrollRect.Content.Height <= _scrollRect.Node.Height;

    protected override void OnCreated()
    {
        SetLogEnabled(true);
        Engine.Log.Info("Logger Awake");
        // A scroll that leaves the view away from the end cancels a waiting jump to it.
        _scrollRect.Change.Add(_ => scrollToBottom &= ScrolledToBottom);
        _debugModeToggle.Change.Add(ShowButtons);
        ShowButtons(_debugModeToggle.IsOn);
    }

    protected override void OnUpdate()
    {
        // True only in the first update after the console was shown.
        bool hasAppeared = _console.Active && !wasActive;
        wasActive = _console.Active;
        if (!wasActive)
            return;
        // Whoever has shown it.
        if (hasAppeared)
            OmitLog();
        // On appearing, the queue is printed wherever the view stands. After that, news is printed
        // only while the view is at the end or the text is too short to scroll.
        if (hasAppeared || (HasNews && (ScrolledToBottom || CannotScroll)))
            PrintAllLog();
        if (!scrollToBottom)
            return;
        _scrollRect.NormalizedPosition = new(0, 0);
        scrollToBottom = false;
    }

    /// <summary>
    /// The next time this is enabled with the console open counts as appearing anew.
    /// </summary>
    protected override void OnDisabled() => wasActive = false;

    /// <summary>
    /// The log's event would otherwise go on calling, and holding, a destroyed console.
    /// </summary>
    protected override void OnDestroyed() => Engine.Log.Received -= QueueLog;

    private const string omitted = "...(省略されました)...\n\n";
    private const int longestText = 13_884;
    private const int mostWaiting = 100;

    [Bound]
    private Toggle _debugModeToggle = null!;

    [Bound]
    private Node _console = null!;

    [Bound]
    private Label _text = null!,
        _drawLogWord = null!;

    [Bound]
    private ScrollView _scrollRect = null!;

    [Bound]
    private Node _receiveButton = null!,
        _ignoreButton = null!,
        _drawLogButton = null!,
        _titleCheckButton = null!;

    private readonly Queue<Log> logQueue = [];
    private bool scrollToBottom;
    private bool wasActive;

    private bool HasNews
    {
        get
        {
            lock (logQueue)
                return logQueue.Count > 0;
        }
    }

    private void ShowButtons(bool isShown)
    {
        // At most one of the two is visible: the one that changes the present state.
        _ignoreButton.Active = isShown && Engine.Log.IsTracing;
        _receiveButton.Active = isShown && !Engine.Log.IsTracing;
        _drawLogButton.Active = _titleCheckButton.Active = isShown;
    }
}
