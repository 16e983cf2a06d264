/*
 * Sets or removes the player's title on the server, and copies the change into the player's record
 * only when the reply has come, so the callback already sees the new title.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Orvane.Proxy;

/// <summary>The title under which others see the player.</summary>
public sealed class TitleProxy : BaseProxy
{
    public void Set(string titleCode, Action callback) =>
        loader.PostJSON("/api/titles/set_title.json", new JObject { ["title_code"] = titleCode }, _ => Show(titleCode, callback));

    /// <summary>
    /// No title is kept as an empty text, not as null.
    /// </summary>
    public void Remove(Action callback) => loader.PostJSON("/api/titles/remove_title.json", callback: _ => Show("", callback));

    private static void Show(string title, Action callback)
    {
        App.core.playerVO.title_code = title;
        callback();
    }
}
