namespace Orvane.TapStart;

/// <summary>The client's version and the player's public id, in the corners of the title.</summary>
public sealed class TitlePlayerInfo : Component
{
    public void SetData(string verText, string? idText)
    {
        clientVersion.Text = verText;
        displayId.Text = string.IsNullOrEmpty(idText) ? "ID: ---------" : idText;
    }

    [Bound]
    private Label clientVersion = null!;

    [Bound]
    private Label displayId = null!;
}
