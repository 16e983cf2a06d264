using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>
/// How one comes back from a battle to the scene in which it was entered. From a scene that has none the player comes home; a feature's own stands
/// in its folder and is found by itself.
/// </summary>
/// <param name="scenes">From where the battle was entered.</param>
public abstract class WayBack(params string[] scenes)
{
    /// <summary>Stands for the hunt of an alliance, which is no scene of its own.</summary>
    public const string FromHunt = "GuildHunt";

    /// <summary>Stands for a login that has led back into a battle at once.</summary>
    public const string FromLogin = "Login";

    /// <param name="arrive">To be called when the scene stands.</param>
    public abstract void Return(BattleVO battle, bool isWin, Action arrive);

    internal static WayBack? To(string scene) => ways.Value.GetValueOrDefault(scene);

    private static readonly Lazy<Dictionary<string, WayBack>> ways = new(static () =>
        OneOfEach
            .Of<WayBack>()
            .SelectMany(static way => way.scenes, static (way, scene) => (way, scene))
            .ToDictionary(entry => entry.scene, entry => entry.way)
    );

    private readonly string[] scenes = scenes;
}
