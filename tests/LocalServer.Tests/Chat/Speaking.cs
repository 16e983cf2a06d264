/*
 * Posts a chat message in the body that "messages" expects, sending the channel as its number and
 * receiver 0 unless one is named.
 */
namespace LocalServer.Tests.Chat;

internal static class Speaking
{
    public static Task Say(this TestClient client, ChatChannel channel, string content, int receiver = 0) =>
        client.Post(
            "messages",
            new
            {
                message = new
                {
                    content,
                    kind = (int)channel,
                    receiver_id = receiver,
                },
            }
        );
}
