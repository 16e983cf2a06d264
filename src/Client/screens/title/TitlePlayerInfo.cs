namespace Orvane.TapStart;

/// <summary>The client's version and the player's public id, in the corners of the title.</summary>
public sealed class TitlePlayerInfo : Component
{
    public void SetData(string verText, string? idText)
    {
        _clientVersion.Text = verText;
        _displayId.Text = string.IsNullOrEmpty(idText) ? "ID: ---------" : idText;
    }

    [Bound]
    private Label _clientVersion = null!;

    [Bound]
    private Label _displayId = null!;
}
