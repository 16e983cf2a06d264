/*
 * Fills the window with a rival's details and parties, and leaves what a challenge means to
 * whoever opened it. Initialize has to run before the button is pressed, because it stores the
 * action that OnClickChallenge needs.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.PvP;

/// <summary>All whom a rival brings, before one challenges him.</summary>
public sealed class PvPEventDetailDialog : DialogBase
{
    /// <param name="challenge">What the button does, once the dialog is gone.</param>
    public void Initialize(PvPRivalListVO rival, Action challenge)
    {
        this.challenge = challenge;
        if (MasterVO.Instance.UnitMasterDic.ContainsKey(rival.favorite_unit_code ?? ""))
            _profileFaceIcon.Set(rival.favorite_unit_code!);
        _playerName.Text = rival.name;
        _rankText.Text = $"ランク {rival.rank}　レート {rival.rival_rate}";
        _partyStrength.Text = $"{rival.power}";
        foreach (var (index, party) in _partyUnitsParents.Index())
        {
            party.Initialize(rival.UnitCodesOf(index));
            // A party without units is hidden and its row's height taken off the window, so with
            // one of three empty the window is one row shorter.
            party.Node.Parent!.Active = party.Count > 0;
            if (party.Count == 0)
                _window.Height -= party.Node.Parent.Height;
        }
    }

    [Bound]
    private SimpleUnitIcon _profileFaceIcon = null!;

    [Bound]
    private Label _playerName = null!,
        _rankText = null!,
        _partyStrength = null!;

    /// <summary>High enough for three parties.</summary>
    [Bound]
    private Node _window = null!;

    [Bound]
    private PartyUnitIcon[] _partyUnitsParents = null!;

    private Action challenge = null!;

    private void OnClickChallenge()
    {
        // Added before Close and only here, so closing the dialog in another way challenges
        // nobody.
        onBeforeClose += challenge;
        Close();
    }
}
