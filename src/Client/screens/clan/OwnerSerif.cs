using Orvane.Core;
using Orvane.VO;

namespace Scenes.Clan;

/// <summary>What the guide says of the war. Each line waits for a tap anywhere.</summary>
public sealed class OwnerSerif : Component
{
    /// <summary>For the caller to run: shows one line after the other.</summary>
    public IEnumerator<Wait> Say(params IReadOnlyList<string> lines)
    {
        Node.Active = true;
        _more.Active = true;
        foreach (string line in lines)
        {
            tapped = false;
            _ownerSerifText.Text = Fill(line);
            yield return Wait.Until(() => tapped);
        }
    }

    public void Tap() => tapped = true;

    /// <summary>The last line stays, but a tap leads no further: the player has something to choose.</summary>
    public void Rest() => _more.Active = false;

    public void Clear() => _ownerSerifText.Text = "";

    [Bound]
    private Label _ownerSerifText = null!;

    /// <summary>The mark that asks for a tap.</summary>
    [Bound]
    private Node _more = null!;

    private bool tapped;

    /// <summary>The player's alliance has its name in some lines.</summary>
    private static string Fill(string line) =>
        MasterVO.Instance.ClanMasterDic.Find(App.core.playerVO.clan_code) is { } clan ? line.Replace("(clan)", clan.name) : line;
}
