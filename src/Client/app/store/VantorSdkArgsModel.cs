namespace Vantor.Games.Client.Sdk.Wrapper;

/// <summary>What the store's launcher tells the game when it starts it: <c>/viewer_id=… /onetime_token=… /access_token=…</c>.</summary>
public sealed class VantorSdkArgsModel
{
    public static readonly string DEFAULT_PREFIX = "/";
    public static readonly string KEY_VIEWER_ID = "viewer_id=";
    public static readonly string KEY_ONETIME_TOKEN = "onetime_token=";
    public static readonly string KEY_ACCESS_TOKEN = "access_token=";

    /// <summary>How the program was started, its own path first.</summary>
    public static string[] LaunchArguments { get; set; } = Environment.GetCommandLineArgs();

    public string ViewerId = "";
    public string AccessToken = "";
    public string OnetimeToken = "";

    /// <summary>The launcher tells something with it.</summary>
    public static bool IsTold(string argument) =>
        Array.Exists(keys, key => argument.StartsWith(DEFAULT_PREFIX + key, StringComparison.Ordinal));

    /// <returns>Null when nothing was told.</returns>
    public static VantorSdkArgsModel? Load(string? prefix = null) => Parse(LaunchArguments, prefix ?? DEFAULT_PREFIX);

    /// <param name="args">The program's path and what follows it.</param>
    public static VantorSdkArgsModel? Parse(string[]? args, string prefix)
    {
        if (args is null || args.Length < 2)
            return null;
        var model = new VantorSdkArgsModel();
        foreach (string argument in args.Skip(1).Where(argument => argument.StartsWith(prefix, StringComparison.Ordinal)))
            model.Take(argument[prefix.Length..]);
        return model;
    }

    private static readonly string[] keys = [KEY_VIEWER_ID, KEY_ONETIME_TOKEN, KEY_ACCESS_TOKEN];

    private void Take(string told)
    {
        if (told.StartsWith(KEY_VIEWER_ID, StringComparison.Ordinal))
            ViewerId = told[KEY_VIEWER_ID.Length..];
        else if (told.StartsWith(KEY_ONETIME_TOKEN, StringComparison.Ordinal))
            OnetimeToken = told[KEY_ONETIME_TOKEN.Length..];
        else if (told.StartsWith(KEY_ACCESS_TOKEN, StringComparison.Ordinal))
            AccessToken = told[KEY_ACCESS_TOKEN.Length..];
    }
}
