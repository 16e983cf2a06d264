using Orvane.Core;
using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>To the arena in the event's own season: its duels count for the alliance. It opens later than the event, and ends with it.</summary>
public sealed class PvPEventSceneButton : Component
{
    public void Show(EventMasterVO? war)
    {
        pvpMaster = war is null ? null : MasterVO.Instance.pvp_masters.Find(row => row.event_code == war.code);
        Get<Button>()!.Interactable = pvpMaster is { isOpen: true };
        _note.Text =
            pvpMaster is not { isOpen: false } season ? "闘技で貢献度をためる"
            : App.Now < season.beginningAt ? $"{season.beginningAt:MM/dd HH:mm} から"
            : "終わりました";
    }

    private void OnClick() => Ways.Open(Place.PvpEvent, pvpMaster!.code);

    [Bound]
    private Label _note = null!;

    private PvpMasterVO? pvpMaster;
}
