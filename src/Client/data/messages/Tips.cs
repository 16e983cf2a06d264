using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Picks the tips that are read while one waits.</summary>
public sealed class Tips
{
    public TipsMasterVO currentTips { get; private set; } = new();

    public TipsMasterVO currentEventTips { get; private set; } = new();

    /// <summary>The event whose page the player last opened.</summary>
    public string CurrentEventCode = "";

    public string downloadImagePath => currentTips.image_path;

    public string downloadEventImagePath => currentEventTips.image_path;

    public TipsMasterVO GetCurrentTips() => currentTips;

    public TipsMasterVO GetCurrentEventTips() => currentEventTips;

    /// <summary>Chooses the next tip by weight and tells which picture it needs; empty for none.</summary>
    public string NextDownloadImagePath(bool isEvent)
    {
        var pool = Pool();
        if (pool.Count == 0)
            return "";
        var candidates = pool.FindAll(tip => isEvent ? tip.isEvent && tip.event_code == CurrentEventCode : !tip.isEvent);
        var chosen = Draw(candidates, static tip => tip.IsView);
        if (chosen is null)
            return currentTips.image_path;
        if (isEvent)
            currentEventTips = chosen;
        else
            currentTips = chosen;
        return chosen.image_path;
    }

    /// <summary>A tip without a picture, for a wait that has already begun.</summary>
    public TipsMasterVO GetTextTips() => Draw(Pool().FindAll(static tip => !tip.HasImage), static _ => true) ?? new TipsMasterVO();

    private static List<TipsMasterVO> Pool() =>
        MasterAsset.Instance.masterVO?.tips_masters?.FindAll(static tip => (tip.isDefault || tip.isEvent) && tip.IsAvailable()) ?? [];

    /// <summary>The first tip that brings the drawn number below zero and may be shown.</summary>
    private static TipsMasterVO? Draw(List<TipsMasterVO> candidates, Func<TipsMasterVO, bool> isShown)
    {
        int total = candidates.Sum(static tip => tip.weight);
        int drawn = total > 0 ? App.Chance.Next(total) : 0;
        foreach (var tip in candidates)
        {
            drawn -= tip.weight;
            if (drawn < 0 && isShown(tip))
                return tip;
        }
        return null;
    }
}
