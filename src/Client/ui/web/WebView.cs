using System.Text;
using Orvane.Core;
using Orvane.UI;

namespace Shared;

/// <summary>
/// Shows pages of the web: headings, paragraphs, lists, pictures and links, by this game's own hand. Scripts do not run.
/// </summary>
public sealed class WebView : Component
{
    /// <summary>A page is shown, or could not be had: gets the status of the answer, 0 without one, and the page's address.</summary>
    public event Action<int, string>? PageFinished;

    /// <summary>The back key was pressed on the page. True lets the view close itself.</summary>
    public Func<bool>? ShouldClose { get; set; }

    /// <summary>Links lead to the player's own browser, not to another page in here.</summary>
    public bool OpensLinksOutside { get; set; }

    public void Load(string url)
    {
        Break();
        // Its window may wait, hidden, behind another: the page comes all the same.
        loading = App.Instance!.StartRoutine(LoadPage(url));
    }

    /// <summary>Shows a page that is here already.</summary>
    /// <param name="url">Where it would have come from.</param>
    public void LoadHTMLString(string html, string url)
    {
        Break();
        Fill(PageReader.Read(Encoding.UTF8.GetBytes(html), new Uri(url)));
        PageFinished?.Invoke(200, url);
    }

    /// <summary>Fills that rectangle from now on, and moves along with it.</summary>
    public void Follow(Node rectangle)
    {
        Node.MoveTo(rectangle);
        Node.SetEdges(0, 0, 0, 0);
    }

    public void Show()
    {
        _page.Node.Active = true;
        AnswerBackKey();
    }

    /// <summary>Goes after that time, together with whatever it lies on.</summary>
    public void Leave(float seconds)
    {
        Break();
        App.DropAndroidBackAction(AskToClose);
        Node.Interactive = false;
        Stage.Timers.Delay(seconds, Node.Destroy, realTime: true);
    }

    protected override void OnEnabled() => AnswerBackKey();

    protected override void OnDisabled() => App.DropAndroidBackAction(AskToClose);

    protected override void OnDestroyed() => Break();

    /// <summary>Seconds of real time that a page may take.</summary>
    private const double patience = 20;

    [Bound]
    private ScrollView _page = null!;

    [Bound]
    private Node _rows = null!;

    /// <summary>What each kind of block looks like, by its name.</summary>
    [Bound]
    private Node _patterns = null!;

    private ServerRequest? request;
    private Routine? loading;

    private void Break()
    {
        request?.Abandon();
        StopRoutine(loading);
    }

    private IEnumerator<Wait> LoadPage(string url)
    {
        var asked = request = ServerRequest.Start(url, new Dictionary<string, string>());
        double latest = Stage.Clock.Real + patience;
        yield return Wait.Until(() => asked.isDone || Stage.Clock.Real >= latest);
        int status = asked.isDone ? asked.Status : 0;
        string address = asked.url.Length > 0 ? asked.url : url;
        if (asked.isDone && asked.error.Length == 0)
        {
            var reading = ServerRequest.ReadAside(() => PageReader.Read(asked.bytes, new Uri(address)));
            yield return Wait.Until(() => reading.IsCompleted);
            if (reading.IsCompletedSuccessfully)
                Fill(reading.Result);
            else
                ShowFailure(url);
        }
        else
        {
            asked.Abandon();
            Log.Warning($"A page can't be shown: {(asked.isDone ? asked.error : "no answer")}");
            ShowFailure(url);
        }
        PageFinished?.Invoke(status, address);
    }

    internal void ShowFailure(string url)
    {
        const string again = "もう一度開く";
        Fill([
            new(PageBlock.Kind.Title, "ページを開けませんでした", []),
            new(
                PageBlock.Kind.Text,
                "本棚の奥までさがしましたが、見つかりません。\n通信の状態をお確かめのうえ、しばらくしてからお試しください。",
                []
            ),
            new(PageBlock.Kind.Text, again, [new(0, again.Length, url)]),
        ]);
        isFailure = true;
    }

    /// <summary>The failed page's link asks once more for it, whatever other links do.</summary>
    private bool isFailure;

    private void Fill(List<PageBlock> blocks)
    {
        isFailure = false;
        _rows.ClearChildren();
        foreach (var block in blocks)
            Add(block);
        _page.Stop();
        _page.NormalizedPosition = new(0, 1);
    }

    private void Add(PageBlock block)
    {
        var row = _patterns.Find(block.Is.ToString())!.Copy(_rows);
        if (block.Is == PageBlock.Kind.Picture)
        {
            ShowPicture(row, block.Text);
            return;
        }
        var label = row.Get<Label>();
        if (label == null)
            return;
        label.Text = block.Text;
        foreach (var link in block.Links)
        foreach (var place in label.PlacesOf(link.Start, link.Length))
            AddLink(row, place, link.Address);
    }

    private void AddLink(Node row, Area place, string target)
    {
        var link = _patterns.Find("Link")!.Copy(row);
        link.Anchors = (row.Pivot, row.Pivot);
        link.Size = new(place.Width, place.Height);
        link.Position = new(place.Left + link.Pivot.X * place.Width, place.Bottom + link.Pivot.Y * place.Height);
        link.Get<Button>()!.Click.Add(() => Go(target));
    }

    private void Go(string target)
    {
        if (OpensLinksOutside && !isFailure)
            Browser.Open(target);
        else
            Load(target);
    }

    private void ShowPicture(Node row, string url)
    {
        row.Active = false;
        var texture = row.Get<WWWTexture>()!;
        StartRoutine(texture.SetTexture(url, () =>
            {
                if (row.Get<Image>()!.Picture is not { } picture)
                    return;
                float share = Math.Min(1, _rows.Width / picture.Size.X);
                row.Size = picture.Size * share;
                row.Active = true;
            }));
    }

    /// <summary>Only while the page is seen: its window may wait behind another, or make room for a screen.</summary>
    private void AnswerBackKey()
    {
        if (IsRunning && _page.Node.Active)
            App.SetAndroidBackAction(AskToClose);
    }

    private void AskToClose()
    {
        if (ShouldClose is null || ShouldClose())
            Leave(0);
    }
}
