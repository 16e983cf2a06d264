using Orvane.Core;

namespace Orvane.VO;

public partial class SceneVO
{
    public void ReplacePlayerName()
    {
        if (App.core.playerVO?.name is not { Length: > 0 } playerName)
            return;
        name = WithPlayerName(name, playerName)!;
        message = WithPlayerName(message, playerName)!;
    }

    /// <summary>Takes a first line such as "/effect shake 2" out of the message.</summary>
    public void ExtractCommand()
    {
        if (message is null || !message.StartsWith('/'))
            return;
        var line = message.Split('\n')[0];
        var words = line.Split(' ');
        command = words[0].Replace("/", "");
        command_option = [.. words[1..]];
        message = message.Replace(line + "\n", "").Replace(line, "");
    }

    /// <summary>A poem's line names its picture in place of a background.</summary>
    public void ConvertBGNameToPoem()
    {
        if (position_kind != POSITION_KIND_POEM || string.IsNullOrEmpty(background_name))
            return;
        poem_name = background_name;
        background_name = "";
    }

    private static string? WithPlayerName(string? text, string playerName) =>
        text?.Replace(GameInfoVO.PLAYER_NAME_REPLACEMENT, playerName).Replace(GameInfoVO.PLAYER_NAME_REPLACEMENT_02, playerName);
}
