namespace Orvane.Core;

/// <summary>The comment with which the player last looked for companions.</summary>
public partial class RaidCommentText : SavableSingleton<RaidCommentText>, IPlayersOwn
{
    public string? commentText;
}
