namespace Orvane.Core;

/// <summary>Something small that the player unfolds over a list, a room or the chat: the back key folds it up before it closes what lies below.</summary>
public interface IUnfolds
{
    /// <returns>False when it was closed already.</returns>
    bool FoldUp();
}
