using System.Text.RegularExpressions;
using Orvane.Core;

namespace Orvane.VO;

public partial class SceneVO
{
    /// <summary>The player himself speaks, who needs no introduction. Others may have the same name.</summary>
    public bool isSaidByPlayer { get; private set; }

    public void ReplacePlayerName()
    {
        if (App.core.playerVO is not { name.Length: > 0, NameInTexts: var playerName })
            return;
        isSaidByPlayer |= name is GameInfoVO.PLAYER_NAME_REPLACEMENT or GameInfoVO.PLAYER_NAME_REPLACEMENT_02;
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

    /// <summary>In one pass: the name may hold one of the words that stand for it.</summary>
    private static string? WithPlayerName(string? text, string playerName) =>
        text is null ? null : PlayerNamePlaces().Replace(text, _ => playerName);

    [GeneratedRegex(@"\(player\)|主人公")]
    private static partial Regex PlayerNamePlaces();
}
