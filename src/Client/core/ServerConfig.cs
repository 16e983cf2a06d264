using Orvane.Extensions;

namespace Orvane.Core;

/// <summary>Where the client talks to, and the values of the current login.</summary>
public partial class ServerConfig
{
    public static ServerConfig Instance { get; set; } = new();

    /// <summary>The domain of the game's web site: a setting of the build.</summary>
    public static string Domain { get; set; } = "localhost";

    public string? time;
    public float realtimeSinceStartup;

    public string cdnS3Host => "https://s3." + Domain.Replace("api.", "");

    public string IMAGE_URL => cdnS3Host + "/images";

    public string GACHA_IMAGE_URL => IMAGE_URL + "/gacha";

    /// <summary><see cref="time"/>, parsed when it was told; null before the first answer.</summary>
    public DateTime? ServerTime { get; private set; }

    /// <summary>Takes the time that the server wrote into its answer.</summary>
    public void SetServerTime(string text)
    {
        ServerTime = text.ToDateTime(default);
        time = text;
        realtimeSinceStartup = App.realtimeSinceStartup;
    }
}
