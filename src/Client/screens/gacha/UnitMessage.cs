/*
 * Shows a fighter's name and line, plays the voice if a matching row exists, and tells through
 * toNext, which a tap sets, that the caller may go on.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Gacha;

/// <summary>What a new fighter says.</summary>
public sealed class UnitMessage : Component
{
    /// <summary>The player has read it.</summary>
    public bool toNext { get; private set; }

    public void Show(UnitMasterVO master)
    {
        var voice = MasterVO.Instance.voice_masters.Find(row =>
            row.unit_code == master.code && row.kind == (int)VoiceMasterVO.KIND_ENUM.GACHA_FIRST_GET
        );
        _nameText.Text = master.name;
        _messageText.Text = voice?.message ?? master.gacha_message ?? "";
        // Without a text there is nothing to tap, so toNext is true at once and the node stays
        // hidden.
        toNext = _messageText.Text.Length == 0;
        Node.Active = !toNext;
        if (voice is not null)
            SoundManager.Instance.PlayVoice(voice.voice_path);
    }

    public void Hide() => Node.Active = false;

    [Bound(Below = true)]
    private Label _nameText = null!,
        _messageText = null!;

    private void OnClick() => toNext = true;
}
