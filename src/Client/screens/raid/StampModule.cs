/*
 * Runs a drawer of stamps: a button opens or closes it, and a tapped stamp closes it and goes to
 * the sender given to Initialize. The player's own arrangement is fetched on opening if App.core
 * doesn't hold it yet. Each opening fills the drawer anew and each closing empties it, with
 * onChange told after either.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Raid;

/// <summary>Pictures that players send to each other: the drawer with those at hand.</summary>
public sealed class StampModule : Component
{
    /// <summary>Hears when the drawer opens and closes.</summary>
    public Action<bool>? onChange;

    /// <param name="onSend">Sends the one that the player chose.</param>
    public void Initialize(IReadOnlyCollection<StampMasterVO> stamps, Action<StampMasterVO> onSend) => _sendStampMethod = onSend;

    /// <summary>Opens the drawer, or closes it again.</summary>
    public void OnClickOpenStampButton(int category)
    {
        // The drawer is optional in the scene. Where it is missing the player only gets a notice,
        // and the later branches can rely on it. If fetching the arrangement fails, the drawer
        // stays shut without a message.
        if (_palette == null)
            NotYet.Tell("スタンプ");
        else if (_palette.Active)
            CloseStampWindown();
        else if (App.core.editStampVOList is not null)
            ShowPalette();
        else
            App.proxy.stampEditProxy.GetEditStampList(ShowPalette, static _ => { });
    }

    public void CloseStampWindown()
    {
        // Closing a drawer that is missing or already shut does nothing, so onChange isn't told
        // twice.
        if (_palette == null || !_palette.Active)
            return;
        _palette.Active = false;
        _stamps!.ClearChildren();
        onChange?.Invoke(false);
    }

    /// <param name="order">The sender's place among the parties, from 0.</param>
    public void ShowStampBalloon(int playerId, string stampName, int order) { }

    private const int places = 40;

    [Bound(Optional = true, Below = true)]
    private Node? _palette,
        _stamps;

    private Action<StampMasterVO>? _sendStampMethod;

    private void ShowPalette()
    {
        // When the arrangement had to be fetched, this runs on the answer, by which time the
        // module may be gone or hidden.
        if (this == null || !Node.ActiveInTree)
            return;
        // Two taps before the answer can bring two calls; clearing first keeps the stamps from
        // appearing twice.
        _stamps!.ClearChildren();
        foreach (var stamp in StampsAtHand().Take(places))
            Dialogs.New<StampIcon>(_stamps).Initialize(stamp, Choose);
        _palette!.Active = true;
        onChange?.Invoke(true);
    }

    private static IEnumerable<StampMasterVO?> StampsAtHand()
    {
        var stamps = App.core.stampMasters;
        // The own arrangement goes by place: places 2 and 1 come out as 1, 2. A place whose stamp
        // has no master yields null and still counts among those taken. A missing or empty
        // arrangement falls back to all stamps by position.
        return App.core.editStampVOList is { Count: > 0 } own
            ? own.OrderBy(place => place.Key).Select(place => stamps.GetValueOrDefault(place.Value))
            : stamps.Values.OrderBy(stamp => stamp.position);
    }

    private void Choose(StampMasterVO stamp)
    {
        // An unset place holds no stamp to send, so a tap on it leaves the drawer open.
        if (stamp.name == StampIcon.UNSET_ICON_NAME)
            return;
        CloseStampWindown();
        _sendStampMethod?.Invoke(stamp);
    }
}
