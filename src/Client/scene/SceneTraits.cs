using static Orvane.Core.AppLoader;

namespace Orvane.Core;

/// <summary>What a scene wants of the way there and away; what it does not name is as usual.</summary>
internal sealed record SceneTraits
{
    public bool HasHeader { get; init; } = true;

    /// <summary>Opened where it is shown already, it begins anew; any other scene only closes what lies over it.</summary>
    public bool BeginsAnew { get; init; }

    /// <summary>It lies between two others: whoever asks for the scene before means the one before it.</summary>
    public bool IsOnTheWay { get; init; }

    /// <summary>It lifts the darkness itself.</summary>
    public bool LightsItself { get; init; }

    /// <summary>Nobody goes back from there to where he was before.</summary>
    public bool ForgetsWaysBack { get; init; }

    /// <summary>What the player sees on the way there. Of two scenes the plainer veil counts.</summary>
    public MODAL_TYPE VeilBefore { get; init; } = MODAL_TYPE.TIPS;

    /// <summary>What he sees when he leaves.</summary>
    public MODAL_TYPE VeilAfter { get; init; } = MODAL_TYPE.TIPS;

    public static SceneTraits Of(string sceneName) => all.GetValueOrDefault(sceneName, usual);

    public static MODAL_TYPE VeilBetween(string from, string to) =>
        (from, to) is (SceneName.Dummy, SceneName.SoloBattle) or (SceneName.SoloBattle, SceneName.Dummy)
            ? MODAL_TYPE.NORMAL
            : plainestFirst.First(veil => veil == Of(from).VeilAfter || veil == Of(to).VeilBefore);

    private static readonly MODAL_TYPE[] plainestFirst =
    [
        MODAL_TYPE.NORMAL,
        MODAL_TYPE.NORMAL_BLACK,
        MODAL_TYPE.EVENT_TIPS,
        MODAL_TYPE.TIPS,
    ];

    private static readonly SceneTraits usual = new();
    private static readonly SceneTraits withoutHeader = new() { HasHeader = false };

    private static readonly Dictionary<string, SceneTraits> all = new()
    {
        [SceneName.TapStart] = new() { HasHeader = false, BeginsAnew = true },
        [SceneName.Initialize] = withoutHeader,
        [SceneName.PlayerCreate] = withoutHeader,
        [SceneName.AssetBundleDownload] = withoutHeader,
        [SceneName.MemorialCard] = withoutHeader,
        [SceneName.Vote] = withoutHeader,
        [SceneName.LoginBonus] = withoutHeader,
        [SceneName.Garden] = new() { BeginsAnew = true, ForgetsWaysBack = true },
        [SceneName.Gacha] = new() { LightsItself = true },
        [SceneName.WorldStory] = new() { VeilBefore = MODAL_TYPE.NORMAL, VeilAfter = MODAL_TYPE.NORMAL },
        [SceneName.EventPage] = new() { VeilBefore = MODAL_TYPE.EVENT_TIPS, VeilAfter = MODAL_TYPE.EVENT_TIPS },
        [SceneName.SoloBattle] = new() { IsOnTheWay = true },
        [SceneName.Dummy] = new()
        {
            HasHeader = false,
            IsOnTheWay = true,
            VeilBefore = MODAL_TYPE.NORMAL_BLACK,
            VeilAfter = MODAL_TYPE.NORMAL_BLACK,
        },
    };
}
