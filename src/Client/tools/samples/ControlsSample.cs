/*
 * Creates a sheet of controls from its template and fills its list with 24 numbered entries. The
 * small methods below turn a control's value into a label's text or switch the music slider on and
 * off.
 */
namespace Orvane.Tools;

/// <summary>All controls on one sheet, to look at and to play with.</summary>
public sealed class ControlsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Controls").Create();
}

public sealed class ControlsSheet : Component
{
    protected override void OnCreated()
    {
        for (int page = 1; page <= 24; page++)
        {
            var entry = _entry.Copy(_content);
            entry.Find("EntryText")!.Get<Label>()!.Text = $"{page} 頁目";
        }
        // The pattern is hidden only after copying; the copies are never switched on themselves.
        _entry.Active = false;
    }

    [Bound]
    private Slider _music = null!;

    [Bound]
    private Label _musicNumber = null!;

    [Bound]
    private Label _rateNote = null!;

    [Bound]
    private Label _sent = null!;

    [Bound]
    private Node _content = null!;

    [Bound]
    private Node _entry = null!;

    /// <summary>
    /// Shown without decimals: 49.7 reads as 50.
    /// </summary>
    private void ShowMusic(float volume) => _musicNumber.Text = $"{volume:0}";

    private void SwitchMusic(bool on) => _music.Interactable = on;

    private void ShowRate(bool sixty) => _rateNote.Text = sixty ? "60 fps で動きます。" : "30 fps にすると、電池が長もちします。";

    private void Send(string letter) => _sent.Text = letter.Length == 0 ? "" : $"送りました： {letter}";
}
